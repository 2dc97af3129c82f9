namespace Marivos;

/// <summary>
/// No button that takes diamonds at once appears under the hand, or a second tap in the same place would pay for what the first has only
/// opened. What it stands on makes room instead, by moving a little up or down.
/// </summary>
public static class HandRoom
{
    /// <summary>In units of the canvas: so far a hand that taps again may stray.</summary>
    private const float Stray = 30;

    extension(Button button)
    {
        public bool LiesUnderHand => IsWithin(button.FromHand, button.Reach);

        private bool IsDear => button is { Shown: true, Toll: Toll.Dear };

        /// <summary>Where the hand is, seen from the middle of the button.</summary>
        private Vector2 FromHand => button.ToLocal(button.Get<Pointer>().Place) - button.Centre;
        private Vector2 Reach => button.Extent / 2 + new Vector2(Stray);
    }

    extension(Box holder)
    {
        /// <summary>How far up it has to move; below zero: down.</summary>
        public float WayFromHand(float mostUp, float mostDown)
        {
            Button[] prices = [.. holder.All<Button>().Where(button => button.IsDear)];
            if (prices is [])
                return 0;
            holder.Arrange();
            if (Array.Find(prices, price => price.LiesUnderHand) is not { } price)
                return 0;
            float up = price.Reach.Y + price.FromHand.Y;
            float down = price.Reach.Y - price.FromHand.Y;
            if (up <= mostUp && (up <= down || down > mostDown))
                return up;
            return down <= mostDown ? -down : 0; // else it would leave the screen, and the pointer waits for a hand at rest anyway
        }

        /// <summary>The same for a window that has to stay on the screen.</summary>
        /// <param name="headroom">So far above its edge reaches what moves with it.</param>
        public float WayFromHand(float headroom)
        {
            Canvas canvas = holder.Get<Stage>().Canvas;
            float middle = canvas.ToLocal(holder.ToWorld(holder.Centre)).Y;
            float below = middle - holder.Height / 2;
            float above = canvas.Height - middle - holder.Height / 2;
            return holder.WayFromHand(above - headroom, below);
        }
    }

    private static bool IsWithin(Vector2 point, Vector2 reach) => MathF.Abs(point.X) < reach.X && MathF.Abs(point.Y) < reach.Y;
}
