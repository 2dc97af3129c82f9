/*
 * Gives on/off buttons that can exclude one another, and a slider with a value from 0 to 1. Toggle
 * changes go through Switch, which keeps the group's Chosen in step, and Claim turns off the
 * toggle chosen before. Slider presses and drags both end in the Value setter, which moves the
 * handle before it notifies.
 */
namespace Marivos.Engine;

/// <summary>Of its toggles one is on at a time.</summary>
public sealed class ToggleGroup
{
    /// <summary>A tap on the one that is on leaves none on.</summary>
    public bool AllowSwitchOff { get; init; }

    public Toggle? Chosen { get; internal set; }
}

/// <summary>A button that stays on or off.</summary>
public class Toggle : ButtonPro
{
    private bool _on;

    public ToggleGroup? Group
    {
        get;
        set
        {
            // Here the field still holds the group being left, which must not keep pointing at
            // this toggle.
            if (field?.Chosen == this)
                field.Chosen = null;
            field = value;
            if (_on)
                Claim(false);
        }
    }

    public bool isOn
    {
        get => _on;
        set => Switch(value, true);
    }
    public Action<bool>? onValueChanged { get; set; }

    public void SetIsOnWithoutNotify(bool on) => Switch(on, false);

    protected override void OnPointerClick()
    {
        // Without a group the pattern matches too, so a lone toggle can be tapped off.
        if (!_on || Group is not { AllowSwitchOff: false })
            isOn = !_on;
        base.OnPointerClick();
    }

    private void Switch(bool on, bool tell)
    {
        if (on == _on)
            return;
        _on = on;
        if (on)
            Claim(tell);
        else if (Group?.Chosen == this)
            Group.Chosen = null;
        OnLookChanged();
        if (tell)
            onValueChanged?.Invoke(on);
    }

    private void Claim(bool tell)
    {
        if (Group == null)
            return;
        Toggle? before = Group.Chosen;
        // Set before the other is switched off: it then no longer finds itself chosen, and does
        // not clear the new choice. Its listener hears false before this one's hears true.
        Group.Chosen = this;
        before?.Switch(false, tell);
    }
}

/// <summary>A value from 0 to 1 along its width, set by a tap or by dragging.</summary>
public class Slider : Box, ITouched, IDragged
{
    public Slider() => CatchesTaps = true;

    /// <summary>Rides along it.</summary>
    public Box? Handle { get; init; }
    public Action<float>? onValueChanged { get; set; }

    public float Value
    {
        get;
        set
        {
            // Clamp lets NaN through, and NaN equals nothing, so the check below would never stop
            // it.
            value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            if (field == value)
                return;
            field = value;
            ShowValue();
            onValueChanged?.Invoke(value);
        }
    }

    public void Touch(TouchPhase phase)
    {
        if (phase == TouchPhase.Press)
            Follow(Get<Pointer>().Current.Place);
    }

    public bool BeginDrag(Touch touch) => Answers;

    public void Drag(Touch touch) => Follow(touch.Place);

    public void EndDrag(Touch touch) { }

    protected override void OnShown(bool shown) => ShowValue();

    protected virtual void ShowValue() => Handle?.Anchor = new Vector2(Value, 0.5f);

    private void Follow(Vector2 pixel)
    {
        // Local X counts from the pivot: 50 right of a middle pivot at width 200 gives 0.25 + 0.5
        // = 0.75.
        if (Answers)
            Value = ToLocal(pixel).X / Width + Pivot.X;
    }
}
