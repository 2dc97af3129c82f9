namespace Marivos.Engine;

// Finding room in the atlas.
public sealed partial class Pictures
{
    /// <summary>Small pictures come in swarms: for them a plot of this side is cleared at once.</summary>
    private const int Clearing = 512;

    /// <summary>So many times as dear is a picture in view as one that was in view a moment ago.</summary>
    private const double InViewPrice = 100;

    /// <summary>So many plots are looked at in a frame, in search of room, before the other pictures are left for the next.</summary>
    private const int PlotsInAFrame = 20_000;

    /// <summary>Frames until another clearing is looked for, when there was none.</summary>
    private const int BetweenClearings = 60;

    private readonly List<Picture> _leaving = new(1024);
    private readonly Func<Picture, Atlas.Need, double> _price;
    private long _searched;
    private int _nextClearing;

    private bool MaySearch => _atlas.Searched - _searched < PlotsInAFrame;

    private bool Reserve(Picture picture, Sheet sheet, bool urgent)
    {
        picture.Reach = MathF.Max(sheet.Reach, sheet.Shadow?.Reach ?? 0);
        if (!Settle(picture, sheet, urgent))
            return false;
        if (sheet.Shadow == null)
            return true;
        picture.Shadow ??= new Picture(this, $"{picture.Name} shadow", null) { Caster = picture, Reach = sheet.Shadow.Reach };
        if (Settle(picture.Shadow, sheet.Shadow, urgent))
            return true;
        Drop(picture);
        return false;
    }

    /// <summary>
    /// What is held can't be moved, so it keeps to the first corner: elsewhere it would stand in the way of large pictures.
    /// </summary>
    private bool Settle(Picture picture, Sheet sheet, bool urgent)
    {
        bool held = picture is { Recipe: null, Caster: null };
        picture.Plot = (held ? MakeRoom(sheet, _atlas.Corner, urgent) : null) ?? MakeRoom(sheet, _atlas.Whole, urgent);
        if (picture.Plot != null)
            _atlas.Let(picture.Plot, picture);
        return picture.Plot != null;
    }

    /// <summary>
    /// What is only wanted ahead of need pushes out nothing that was drawn in the last seconds. A large picture that is needed may
    /// even push out smaller ones in view; the frame then waits until they have found another place.
    /// </summary>
    private Atlas.Plot? MakeRoom(Sheet sheet, Atlas.Plot within, bool urgent)
    {
        var need = new Atlas.Need(sheet.Width, sheet.Height, urgent);
        if (_atlas.Take(need.Width, need.Height, within) is { } free)
            return free;
        if (need is { Width: < Clearing, Height: < Clearing })
        {
            if (Clear(FindClearing(within, urgent) ?? _atlas.Cheap(need, within, _price)))
                return _atlas.Take(need.Width, need.Height, within);
            if (!urgent)
                return null;
        }
        need = need with { SmallBytes = urgent && within == _atlas.Whole ? sheet.Bytes * 3 / 4 : 0 };
        return Clear(_atlas.Cheapest(need, within, _price)) ? _atlas.Take(need.Width, need.Height, within) : null;
    }

    private Atlas.Plot? FindClearing(Atlas.Plot within, bool urgent)
    {
        if (FrameNumber < _nextClearing)
            return null;
        Atlas.Plot? clearing = _atlas.Cheapest(new Atlas.Need(Clearing, Clearing, urgent), within, _price);
        if (clearing == null)
            _nextClearing = FrameNumber + BetweenClearings;
        return clearing;
    }

    private bool Clear(Atlas.Plot? plot)
    {
        plot?.Gather(_leaving);
        foreach (Picture tenant in _leaving)
        {
            Picture picture = tenant.Caster ?? tenant;
            _cut |= Age(picture) <= 1;
            picture.Halvings = 0;
            Drop(picture);
        }
        _leaving.Clear();
        return plot != null;
    }

    private double Price(Picture tenant, Atlas.Need need)
    {
        Picture picture = tenant.Caster ?? tenant;
        int age = Age(picture);
        return picture.Recipe == null || !picture.Ready ? double.PositiveInfinity
            : age > (need.Urgent ? 1 : Patience) ? picture.Bytes / Math.Sqrt(age)
            : picture.Bytes < need.SmallBytes ? picture.Bytes * InViewPrice
            : double.PositiveInfinity;
    }

    /// <summary>Frames since it was drawn.</summary>
    private int Age(Picture picture) => FrameNumber - picture.Used;
}
