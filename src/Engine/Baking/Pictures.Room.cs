namespace Marivos.Engine;

// Finding room in the atlas.
public sealed partial class Pictures
{
    /// <summary>Small pictures come in swarms: for them a plot of this side is cleared at once.</summary>
    private const int Clearing = 512;

    /// <summary>So many times as dear is a picture in view as one that was in view a moment ago.</summary>
    private const double InViewPrice = 100;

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
        picture.Plot?.Tenant = picture;
        return picture.Plot != null;
    }

    /// <summary>
    /// What is only wanted ahead of need pushes out nothing that was drawn in the last seconds. A large picture that is needed may
    /// even push out smaller ones in view; the frame then waits until they have found another place.
    /// </summary>
    private Atlas.Plot? MakeRoom(Sheet sheet, Atlas.Plot within, bool urgent)
    {
        (int width, int height) = (sheet.Width, sheet.Height);
        return _atlas.Take(width, height, within) ??
            (width < Clearing && height < Clearing ? Clear(Clearing, Clearing, 0) : null) ??
            Clear(width, height, urgent && within == _atlas.Whole ? sheet.Bytes * 3 / 4 : 0);

        Atlas.Plot? Clear(int wide, int high, long smallBytes)
        {
            if (_atlas.Cheapest(wide, high, within, tenant => Price(tenant, urgent, smallBytes)) is not { } tenants)
                return null;
            foreach (Picture tenant in tenants.Select(tenant => tenant.Caster ?? tenant))
            {
                _cut |= Age(tenant) <= 1;
                tenant.Halvings = 0;
                Drop(tenant);
            }
            return _atlas.Take(width, height, within);
        }
    }

    private double Price(Picture tenant, bool urgent, long smallBytes)
    {
        Picture picture = tenant.Caster ?? tenant;
        int age = Age(picture);
        return picture.Recipe == null || !picture.Ready ? double.PositiveInfinity
            : age > (urgent ? 1 : Patience) ? picture.Bytes / Math.Sqrt(age)
            : picture.Bytes < smallBytes ? picture.Bytes * InViewPrice
            : double.PositiveInfinity;
    }

    /// <summary>Frames since it was drawn.</summary>
    private int Age(Picture picture) => FrameNumber - picture.Used;
}
