namespace Marivos.Content;

/// <summary>A place in the plan of a screen: from its upper left corner, with y downwards.</summary>
public readonly record struct Rect(float Left, float Top, float Width, float Height)
{
    public float Right => Left + Width;
    public float Bottom => Top + Height;
    public float MidX => Left + Width / 2;
    public float MidY => Top + Height / 2;
    public Vector2 Size => new(Width, Height);

    public static Rect Between(float left, float top, float right, float bottom) => new(left, top, right - left, bottom - top);

    public static Rect Around(float cx, float cy, float width, float height) => new(cx - width / 2, cy - height / 2, width, height);

    public static Rect Disc(float cx, float cy, float radius) => Around(cx, cy, radius * 2, radius * 2);

    public Rect Inset(float by) => Between(Left + by, Top + by, Right - by, Bottom - by);
}

/// <summary>The edges to which something keeps its distance when the box around it grows. Between two opposite ones it stretches.</summary>
[Flags]
public enum Side
{
    Middle = 0,
    Left = 1,
    Right = 2,
    Top = 4,
    Bottom = 8,
    TopLeft = Top | Left,
    TopRight = Top | Right,
    BottomLeft = Bottom | Left,
    BottomRight = Bottom | Right,
    Wide = Left | Right,
    High = Top | Bottom,
    All = Wide | High,
}

/// <summary>Last touches that fit on the line that makes a widget.</summary>
public static class Finishing
{
    extension<T>(T node)
        where T : Node
    {
        /// <summary>The name by which the robot finds it.</summary>
        public T Named(string name) => node.With(it => it.Name = name);

        public T Hidden(bool hidden = true) => node.With(it => it.Active = !hidden);

        public T With(Action<T> change)
        {
            change(node);
            return node;
        }
    }
}
