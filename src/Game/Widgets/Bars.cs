namespace Marivos;

/// <summary>How far something has come.</summary>
public sealed class Bar : Box, ILateUpdate
{
    public required Plate Fill { get; init; }
    public required Label Label { get; init; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }
    public Tone Tone
    {
        get => Fill.Tone;
        set => Fill.Tone = value;
    }

    /// <summary>From 0 to 1.</summary>
    public float Part
    {
        get;
        set => field = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
    }

    protected override bool RestsWhileHidden => true;

    public Sequence Glide(float part, float seconds = 0.4f)
    {
        this.StopAnimations();
        return Animate().Append(seconds, Movements.Counting(Part, part, now => Part = now));
    }

    public void ILateUpdate(float deltaTime) => Fit();

    protected override void OnShown(bool shown)
    {
        base.OnShown(shown);
        if (shown)
            Fit();
    }

    private void Fit()
    {
        float length = MathF.Max(Width * Part, Height * 0.6f);
        Fill.Active = Part > 0;
        Fill.Width = MathF.Max(length, Height * 1.8f);
        Fill.Fill = length / Fill.Width; // a short fill ends straight, else it would look like a ball lying in the bar
    }
}

/// <summary>A part of a ring with round ends, clockwise from where it is turned to. It never changes sides.</summary>
public sealed class Arc : Box
{
    public required Image Ring { get; init; }
    public required Drawn Start { get; init; }
    public required Drawn End { get; init; }

    /// <summary>The share of the whole ring that it covers when it is full.</summary>
    public float Sweep { get; init; } = 1;

    public Colour Colour
    {
        get => Ring.Tint;
        set => Ring.Tint = Start.Tint = End.Tint = value;
    }

    public float Part
    {
        get;
        set
        {
            field = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            Ring.Fill = field * Sweep;
            Start.Active = End.Active = Ring.Fill is > 0 and < 1;
            (float sin, float cos) = MathF.SinCos(Ring.Fill * MathF.Tau);
            End.Place = new Vector2(sin, cos) * Start.Y;
        }
    }
}

/// <summary>A ring that empties around a number or a picture.</summary>
public sealed class Ring : Box
{
    public required Arc Arc { get; init; }
    public required Label Label { get; init; }
}

/// <summary>Tells where a list stands, and can be dragged. It fades while all of the list is in view.</summary>
public sealed class ScrollMark : Box, ITouched, IDragged, IWheeled, ILateUpdate
{
    /// <summary>Where on the knob the finger holds it, from its middle; a press beside it takes it there by its middle.</summary>
    private float _grip;

    public required ScrollRect List { get; init; }
    public required Box Knob { get; init; }

    private int Axis => Width > Height ? 0 : 1;

    public void Touch(TouchPhase phase)
    {
        if (phase != TouchPhase.Press)
            return;
        Touch finger = Get<Pointer>().Current;
        BeginDrag(finger);
        Drag(finger);
    }

    public bool BeginDrag(Touch touch)
    {
        float beside = (ToLocal(touch.Start) - Centre - Knob.Place)[Axis];
        _grip = MathF.Abs(beside) < Knob.Extent[Axis] / 2 ? beside : 0;
        return true;
    }

    public void EndDrag(Touch touch) { }

    public void Drag(Touch touch)
    {
        if (Extent[Axis] - Knob.Extent[Axis] is > 0 and var way)
            List.SetNormalizedPosition(Math.Clamp(((ToLocal(touch.Place) - Centre)[Axis] - _grip) / way + 0.5f, 0, 1), Axis);
    }

    public void Wheel(Vector2 notches) => List.Wheel(notches);

    public void ILateUpdate(float deltaTime)
    {
        CatchesTaps = List.Active && (Axis == 0 ? List.hScrollingNeeded : List.vScrollingNeeded);
        Alpha = CatchesTaps ? 1 : 0;
        if (!CatchesTaps)
            return;
        Vector2 size = Extent;
        Vector2 place = default;
        size[Axis] = MathF.Max(54, Extent[Axis] * List.Extent[Axis] / List.content.Extent[Axis]);
        place[Axis] = (Math.Clamp(List.normalizedPosition[Axis], 0, 1) - 0.5f) * (Extent - size)[Axis];
        Knob.Extent = size;
        Knob.Place = place;
    }
}

public sealed class BarSlider : Slider
{
    public required Bar Bar { get; init; }

    protected override void ShowValue()
    {
        base.ShowValue();
        Bar.Part = Value;
    }
}

/// <summary>A balance on dark glass; the plus leads to the shop.</summary>
public sealed class Counter : Box
{
    public required Icon Icon { get; init; }
    public required Label Label { get; init; }
    public required SlabButton Plus { get; init; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }
}

/// <summary>The oil in the tank: green, red when hardly any is left.</summary>
public sealed class OilGauge : Box
{
    public required Icon Icon { get; init; }
    public required Bar Bar { get; init; }
    public required SlabButton Plus { get; init; }

    /// <summary>The time to the next drop; hidden until somebody shows it.</summary>
    public required Tag Next { get; init; }

    public void Show(long oil, long tank)
    {
        float part = tank > 0 ? oil / (float)tank : 0;
        Bar.Part = part;
        Bar.Tone = part <= 0.1f ? Theme.Red : Theme.Green;
        Bar.Text = $"{oil}/{tank}";
    }
}
