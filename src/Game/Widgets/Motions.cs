namespace Marivos;

public enum Entrance
{
    Pop,
    SlideUp,
    Fade,
    Unroll,
    Rise,
}

/// <summary>How the parts of a screen come in, and how they stay alive.</summary>
public static class Motions
{
    extension<T>(T node)
        where T : Box
    {
        /// <summary>Comes in now. Play the answer backwards to leave the same way.</summary>
        public Sequence Enter(Entrance entrance, float delay = 0)
        {
            float y = node.Y;
            float alpha = node.Alpha;
            (float Seconds, Curve Ease, Action<float> Move) step = entrance switch
            {
                Entrance.Pop => (0.3f, Ease.OutBack, node.Scaling(0.3f, 1)),
                Entrance.SlideUp => (0.3f, Ease.OutCubic, node.MovingY(y - node.Height - 200, y)),
                Entrance.Unroll => (
                    0.2f,
                    Ease.OutBack,
                    share =>
                    {
                        node.ScaleX = (1 + share) / 2;
                        node.Alpha = Appearing(share) * alpha;
                    }
                ),
                Entrance.Rise => (
                    0.35f,
                    Ease.OutBack,
                    share =>
                    {
                        node.Y = y - 160 * (1 - share);
                        node.Rotation = -12 * (1 - share);
                        node.Alpha = Appearing(share) * alpha;
                    }
                ),
                _ => (0.25f, Ease.OutQuad, node.Fading(0, alpha)),
            };
            step.Move(0);
            return node.Animate().Insert(delay, step.Seconds, step.Move, step.Ease);
        }

        /// <summary>Comes in by itself each time that it is shown.</summary>
        public T Enters(Entrance entrance, float delay = 0) => With(node, new Entering(() => node.Enter(entrance, delay)));

        /// <summary>Clockwise, once in so many seconds.</summary>
        public T Turns(float seconds = 24) => With(node, new Swaying(seconds, (share, _) => node.Rotation = -360 * share));

        public T Bobs(float height = 6) =>
            With(node, new Swaying(1.4f, (share, before) => node.Y += (Wave(share) - Wave(before)) * height) { OwnStart = true });

        public T Breathes(float scale = 1.1f) =>
            With(node, new Swaying(1.6f, (share, _) => node.Scale = float.Lerp(1, scale, Wave(share))));

        public T Beats() => With(node, new Heartbeat());
    }

    private static float Appearing(float share) => Math.Clamp(share * 3, 0, 1);

    private static float Wave(float share) => (1 - MathF.Cos(share * MathF.Tau)) / 2;

    private static T With<T>(T node, Node motion)
        where T : Node
    {
        node.Add(motion);
        return node;
    }

    private sealed class Entering(Func<Sequence> enter) : Node
    {
        private Sequence? _running;

        protected override void OnShown(bool shown)
        {
            // An entrance that is cut short must not leave its node half way: the next one starts from where the node rests.
            if (_running is { Running: true })
                _running.Complete();
            _running = shown ? enter() : null;
        }
    }

    /// <summary>Tells the share of its period, now and in the frame before.</summary>
    private sealed class Swaying(float period, Action<float, float> move) : Node, IUpdate
    {
        private float _share;

        /// <summary>Neighbours should not move in step.</summary>
        public bool OwnStart { get; init; }

        protected override bool RestsWhileHidden => true;

        public void Update(float deltaTime) => MoveTo((_share + deltaTime / period) % 1);

        protected override void OnStart() => MoveTo(OwnStart ? MathF.Abs(ToWorld().X * 0.37f) % 1 : 0);

        private void MoveTo(float share)
        {
            if (share != _share)
                move(share, _share);
            _share = share;
        }
    }
}

/// <summary>For as long as it is switched on, what it hangs on beats twice, every few seconds.</summary>
public sealed class Heartbeat : Node
{
    private const int Beats = 2;
    private const float RestSeconds = 2;

    protected override void OnShown(bool shown)
    {
        this.StopAnimations();
        Parent?.Scale = 1;
        if (shown)
            Beat(Parent!);
    }

    private void Beat(Node heart)
    {
        Sequence pulse = Animate();
        for (int beat = 0; beat < Beats; beat++)
            pulse.Append(0.1f, heart.Scaling(1, 0.9f)).Append(0.1f, heart.Scaling(0.9f, 1.1f)).Append(0.15f, heart.Scaling(1.1f, 1));
        pulse.Interval(RestSeconds).Loop();
    }
}

/// <summary>Coloured paper that tumbles down over its box for as long as it is shown.</summary>
public sealed class Confetti : Box, IUpdate
{
    private float _time;

    protected override bool RestsWhileHidden => true;

    public void Update(float deltaTime)
    {
        _time += deltaTime;
        for (int i = 0; i < Children.Count; i++)
        {
            // Irrational steps scatter the pieces evenly, without drawing on the game's chance.
            float across = i * 0.618034f % 1;
            float start = i * 0.754878f % 1;
            float pace = 0.6f + i * 0.56984f % 1;
            Node piece = Children[i];
            piece.X = (across - 0.5f) * Width + MathF.Sin(_time * pace * 2 + i) * 26;
            piece.Y = (0.5f - (start + _time * pace * 0.13f) % 1) * (Height + 40);
            piece.Rotation = i * 47 + _time * 140 * (pace - 1.1f);
            piece.ScaleY = MathF.Cos(_time * 5 * pace + i);
        }
    }
}
