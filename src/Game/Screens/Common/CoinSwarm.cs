namespace Marivos;

/// <summary>Ten icons that spread, swing over to a counter and vanish in it. Kept with their movements for the next time.</summary>
public sealed class CoinSwarm
{
    private const float SpreadSeconds = 0.3f;
    private const float GrowSeconds = 0.2f;
    private const float ShrinkSeconds = 0.3f;
    private const float SpreadRadius = 150;
    private const float IconSize = 94;
    private const float ExpIconSize = 102;
    private const float Edge = 40;

    private static readonly float[] FlightSeconds = [0.2f, 0.2f, 0.4f, 0.6f, 0.8f, 0.8f, 0.6f, 0.4f, 0.2f, 0.4f];

    private readonly Box _panel;
    private readonly Flight[] _flights = new Flight[CoinAnimPanel.AnimaUICount];
    private readonly Action<CoinSwarm, int> _landed;
    private readonly Action<CoinSwarm> _gone;
    private int _flightsOver;

    /// <param name="landed">Called for each icon, with its number.</param>
    /// <param name="gone">The last has vanished.</param>
    public CoinSwarm(Box panel, Action<CoinSwarm, int> landed, Action<CoinSwarm> gone)
    {
        _panel = panel;
        _landed = landed;
        _gone = gone;
        panel.Add(Goal);
        for (int i = 0; i < _flights.Length; i++)
            _flights[i] = new Flight(this, i);
    }

    public GoodsType Goods { get; private set; }
    public int Landed { get; private set; }

    /// <summary>A copy of the counter's icon: the counter itself may lie under a dialog, or be gone before the icons arrive.</summary>
    private Icon Goal { get; } = new();

    public void Launch(GoodsType goods, Picture? picture, Vector2 start, Box target)
    {
        Goods = goods;
        Landed = _flightsOver = 0;
        Vector2 middle = _panel.ToLocal(target.ToWorld(target.Centre));
        Vector2 corner = _panel.ToLocal(target.ToWorld(target.Centre + target.Extent / 2));
        Goal.Place = middle;
        Goal.Extent = Vector2.Abs(corner - middle) * 2;
        Goal.Picture = goods == GoodsType.Exp ? null : (target as Image)?.Picture; // the level is written on its star
        foreach (Flight flight in _flights)
            flight.Begin(picture, start);
        Goal.Scale = 1;
        Goal.Active = true;
    }

    public void Hide()
    {
        Goal.Active = false;
        foreach (Flight flight in _flights)
            flight.Icon.Active = false;
    }

    private void Land(int number)
    {
        Landed++;
        _landed(this, number);
    }

    private void Vanish(Icon icon)
    {
        icon.Active = false;
        if (++_flightsOver == _flights.Length)
            _gone(this);
    }

    private sealed class Flight
    {
        private readonly CoinSwarm _swarm;
        private readonly int _number;
        private readonly Sequence _movement;
        private readonly Route _arc = new();
        private Vector2 _start;
        private Vector2 _spread;

        public Flight(CoinSwarm swarm, int number)
        {
            _swarm = swarm;
            _number = number;
            swarm._panel.Add(Icon);
            _movement = swarm
                ._panel.Animate()
                .Append(SpreadSeconds, Spread, Ease.Linear)
                .Append(FlightSeconds[number], Swing, Ease.Linear)
                .Call(Land)
                .Append(ShrinkSeconds, Shrink)
                .Then(Vanish);
        }

        public Icon Icon { get; } = new();

        public void Begin(Picture? picture, Vector2 start)
        {
            Icon.Picture = picture;
            Icon.Extent = new Vector2(_swarm.Goods == GoodsType.Exp ? ExpIconSize : IconSize);
            Icon.Active = true;
            (float sin, float cos) = MathF.SinCos(-_number * MathF.Tau / CoinAnimPanel.AnimaUICount);
            _start = start;
            _spread = start + new Vector2(cos, sin) * SpreadRadius;
            LayArc();
            _movement.Restart();
        }

        /// <summary>The first half swings right and down, the other left and up.</summary>
        private void LayArc()
        {
            Vector2 goal = _swarm.Goal.Place;
            Vector2 early = TweenTools.Point(_spread, goal);
            float edge = _swarm._panel.Height / 2 - Edge;
            Vector2 bend =
                _number < CoinAnimPanel.AnimaUICount / 2
                    ? new Vector2(early.X + 200, MathF.Max(early.Y - 400, -edge))
                    : new Vector2(early.X - 200, MathF.Min(early.Y + 600, edge));
            Span<Vector2> places = stackalloc Vector2[6];
            TweenTools.BezierCurveWithThree(_spread, bend, goal, places);
            _arc.LaySmoothly(places);
        }

        private void Spread(float share)
        {
            Icon.Place = Vector2.Lerp(_start, _spread, Ease.OutQuad(share));
            Icon.Scale = float.Lerp(0.4f, 1, Ease.OutBack(MathF.Min(share * SpreadSeconds / GrowSeconds, 1)));
        }

        private void Swing(float share)
        {
            float swell = MathF.Sin(share * MathF.PI);
            Icon.Place = _arc.At(Ease.InSine(share), out _);
            Icon.Scale = 1 + 0.2f * swell;
            Icon.Rotation = (_number - 4.5f) * 9 * swell;
        }

        private void Land() => _swarm.Land(_number);

        /// <summary>Into the counter, which it makes throb.</summary>
        private void Shrink(float share)
        {
            Icon.Scale = 1 - share;
            _swarm.Goal.Scale = float.Lerp(1.3f, 1, share);
        }

        private void Vanish() => _swarm.Vanish(Icon);
    }
}
