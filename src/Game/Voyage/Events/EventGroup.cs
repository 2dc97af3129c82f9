namespace Marivos;

/// <summary>What each of the three groups of events keeps about its event under way, and about the next one.</summary>
public sealed class EventGroup(EventControlGroup kind, Action close)
{
    public EventControlGroup Kind => kind;

    /// <summary>For new events.</summary>
    public bool IsOpen { get; set; }

    /// <summary>The second of the voyage from which the next event may come.</summary>
    public float DueAt { get; set; }

    /// <summary>The player has done something about the event.</summary>
    public bool IsActedOn { get; set; }

    /// <summary>The event's own count-down runs, and the nearing port does not cut it short.</summary>
    public bool CountsDown { get; set; }

    /// <summary>The passenger to whom it happens, if any.</summary>
    public Visitor? Visitor { get; set; }

    /// <summary>What lets that passenger carry on.</summary>
    public Action? CarryOn { get; set; }

    public void CloseBeforePort()
    {
        IsOpen = false;
        if (!CountsDown)
            close();
    }

    /// <summary>A room that is rebuilt sends its guests away, and a cabin changes hands: an event ends with its passenger's wait.</summary>
    public void CloseIfAbandoned()
    {
        if (Visitor is { HasMovedOn: true })
            close();
    }

    /// <summary>Parts from the passenger, if there is one. The action is none for somebody who has moved on.</summary>
    public bool Release(out Action? carryOn)
    {
        carryOn = null;
        if (Visitor is not { } visitor)
            return false;
        carryOn = visitor.HasMovedOn ? null : CarryOn;
        Visitor = null;
        CarryOn = null;
        CountsDown = false;
        visitor.DropEvent();
        return true;
    }
}
