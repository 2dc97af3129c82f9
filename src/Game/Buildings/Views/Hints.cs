/*
 * Plays three short effects: income that rises, a hand that taps, and a cloud of dust. Each Play
 * sets the starting pose itself, so the same node can be used again. The income view and the cloud
 * end by themselves, while the hand loops until Stop. Reach and Billow work out the whole pose
 * from a share between 0 and 1 and keep nothing between frames.
 */
namespace Marivos;

/// <summary>Income that pops up, rises and fades, and then goes back to its pool.</summary>
public sealed class EventAddResView : Node
{
    public const float AnimDua = 3;

    private const float Rise = 2;
    private const float InFrontOfMarkers = -8;

    public required NumMeshRenderer resNumText { get; init; }

    public void Play(int value, Node parent, Vector2 locPos)
    {
        parent.Add(this);
        Place = locPos;
        Z = InFrontOfMarkers;
        // The fade of an earlier use ended at 0.01, so a view from the pool must be made opaque
        // again.
        Alpha = 1;
        resNumText.Text = $"+{(BigNum)value}";
        this.PopIn();
        Animate()
            .Append(AnimDua, this.MovingY(locPos.Y, locPos.Y + Rise), Ease.OutQuad)
            .Join(AnimDua, this.Fading(1, 0.01f), Ease.InOutQuad)
            .Then(() => MarivosManager.I.PushEventAddResView(this));
    }
}

/// <summary>A hand that taps at what has been waiting too long.</summary>
public sealed class HandCtrl2D : Node
{
    public const float MoveDisY = -1;
    public const float HandDownDua = 0.5f;
    public const float HandUpDua = 0.4f;
    public const float StayDua = 0.1f;
    public const float HandOriY = -0.717f;
    public static readonly Vector2 HandAnimScale = new(1.05f, 0.8f);

    public required Node con { get; init; }
    public required Node handTrans { get; init; }

    public void Play(Vector2 tarPos, float eulerAngles, float offsetX, float offsetY)
    {
        this.StopAnimations();
        Active = con.Active = true;
        Rotation = eulerAngles;
        WorldPlace = tarPos + new Vector2(offsetX, offsetY);
        Reach(0);
        // One round takes 0.5 + 0.1 + 0.4 + 0.1 = 1.1 seconds; the second move runs the share
        // backwards.
        Animate().Append(HandDownDua, Reach).Interval(StayDua).Append(HandUpDua, share => Reach(1 - share)).Interval(StayDua).Loop();
    }

    public void Stop()
    {
        this.StopAnimations();
        Active = false;
    }

    public void ShowCon(bool show) => con.Active = show;

    private void Reach(float share)
    {
        Vector2 scale = Vector2.Lerp(HandAnimScale, Vector2.One, share);
        // At share 0 the hand is at -1.717 and squashed, at share 1 at -0.717 and in full shape.
        handTrans.Y = HandOriY + MoveDisY * (1 - share);
        handTrans.ScaleX = scale.X;
        handTrans.ScaleY = scale.Y;
    }
}

/// <summary>A cloud of dust with sparks, in which a room changes. About two units wide; it hides itself at its end.</summary>
public sealed class BuildSmogAnim : Node
{
    private const float Seconds = 1.3f;
    private const float GoldenAngle = 2.39996f;
    private const float Stagger = 0.25f;

    public required IReadOnlyList<Node> Puffs { get; init; }
    public required IReadOnlyList<Node> Sparks { get; init; }

    public void Play()
    {
        this.StopAnimations();
        Active = true;
        Billow(0);
        Animate().Append(Seconds, Billow, Ease.Linear).Then(() => Active = false);
    }

    private void Billow(float share)
    {
        for (int i = 0; i < Puffs.Count; i++)
        {
            // Like the seeds of a sunflower they cover the floor evenly, and those in the middle come first.
            float far = MathF.Sqrt((i + 0.5f) / Puffs.Count);
            // A puff at the middle lives from share 0 to 0.75, one at the rim from 0.25 to 1, so
            // the last is gone just as the cloud hides.
            float life = Math.Clamp((share - far * Stagger) / (1 - Stagger), 0, 1);
            Node puff = Puffs[i];
            puff.Place = Around(i) * far * (0.45f + 0.55f * Ease.OutCubic(life)) + new Vector2(0, 0.1f + life * life * 0.35f);
            // Full size is reached in the first quarter of its life, and the last factor shrinks
            // it to nothing.
            puff.Scale = (1.15f - far * 0.45f) * Ease.OutBack(MathF.Min(1, life * 4)) * (1 - Ease.InCubic(life));
            puff.Rotation = (i % 2 * 2 - 1) * life * 35;
            puff.Z = Around(i).Y * far * 1e-3;
        }
        for (int i = 0; i < Sparks.Count; i++)
        {
            // Spark 0 flies from share 0.2 to 0.7, and each next one 0.03 later. Spark 10 ends
            // exactly at 1; any after it would be cut off.
            float life = Math.Clamp((share - 0.2f - i * 0.03f) / 0.5f, 0, 1);
            Node spark = Sparks[i];
            spark.Place = Around(i) * (0.4f + 0.8f * Ease.OutQuad(life)) + new Vector2(0, 0.2f + float.SinPi(life * 0.7f) * 0.5f);
            spark.Scale = float.SinPi(life);
            spark.Rotation = life * 200;
        }
    }

    private static Vector2 Around(int i) => new(MathF.Cos(i * GoldenAngle), MathF.Sin(i * GoldenAngle) * 0.6f);
}
