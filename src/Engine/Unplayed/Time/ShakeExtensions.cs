/*
 * Sets single axes of a node and shakes them. A shake gives ShakeTool.Shake a function that reads
 * the value, one that writes it, and the callback. X, Y and rotation are read and written in world
 * terms, while scale is the node's own. Depth alone goes another way, as an offset from where it
 * started, and ShakePosition runs that beside the shake of X and Y.
 */
namespace Marivos.Engine;

/// <summary>Places and angles are those in the world. Our nodes are flat: they turn about one axis and have no scale in depth.</summary>
public static class TransformExtensions
{
    extension(Node node)
    {
        // Reads the place and writes it back with one part changed, so Y stays as it was.
        public void SetPositionX(float x) => node.WorldPlace = node.WorldPlace with { X = x };

        public void SetPositionY(float y) => node.WorldPlace = node.WorldPlace with { Y = y };

        public void SetPositionZ(double z) => node.WorldZ = z;

        public void SetPositionXY(Vector2 place) => node.WorldPlace = place;

        public void SetScaleX(float x) => node.ScaleX = x;

        public void SetScaleY(float y) => node.ScaleY = y;

        public void SetScaleXY(Vector2 scale)
        {
            node.ScaleX = scale.X;
            node.ScaleY = scale.Y;
        }

        public void SetRotationZ(float degrees) => node.WorldRotation = degrees;
    }
}

public static partial class ShakeExtensions
{
    extension(Node node)
    {
        public void ShakePositionX(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => node.WorldPlace.X, node.SetPositionX, then);

        public void ShakePositionY(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => node.WorldPlace.Y, node.SetPositionY, then);

        /// <summary>Only the way from the start is shaken: depths are finer than a float, and must come back exactly.</summary>
        public void ShakePositionZ(float magnitude, float speed, float duration, Action? then = null)
        {
            // Near 100000 a float steps by about 0.008, so 100000.001 would come back as 100000.
            // The double start is read once and only the offset passes through as a float; an
            // offset of 0 gives start exactly.
            double start = node.Z;
            ShakeTool.Shake(node, magnitude, speed, duration, () => 0f, away => node.Z = start + away, then);
        }

        public void ShakePosition(float magnitude, float speed, float duration, Action? then = null)
        {
            // Gets no callback, since the second shake has it; passed to both, it would be handed
            // over twice.
            node.ShakePositionZ(magnitude, speed, duration);
            node.ShakePositionXY(magnitude, speed, duration, then);
        }

        public void ShakeScaleX(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => node.ScaleX, node.SetScaleX, then);

        public void ShakeScaleY(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => node.ScaleY, node.SetScaleY, then);

        // Both scales go as one Vector2, so there is a single shake and the callback is passed
        // once.
        public void ShakeScaleXY(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => new Vector2(node.ScaleX, node.ScaleY), node.SetScaleXY, then);

        public void ShakeScale(float magnitude, float speed, float duration, Action? then = null) =>
            node.ShakeScaleXY(magnitude, speed, duration, then);

        public void ShakeRotationZ(float magnitude, float speed, float duration, Action? then = null) =>
            ShakeTool.Shake(node, magnitude, speed, duration, () => node.WorldRotation, node.SetRotationZ, then);

        public void ShakeRotation(float magnitude, float speed, float duration, Action? then = null) =>
            node.ShakeRotationZ(magnitude, speed, duration, then);
    }
}
