namespace Marivos;

public static class PortTones
{
    /// <summary>What its emblem lies on.</summary>
    public static Tone Tone(this PortType port) =>
        port switch
        {
            PortType.Barcelona or PortType.HongKong => Theme.Red,
            PortType.Amsterdam or PortType.Melbourne => Theme.Green,
            PortType.Venice => Theme.Purple,
            PortType.Egypt => Theme.Yellow,
            _ => Theme.Blue,
        };
}

/// <summary>A port's card, in the list and under the map. Its rim tells: blue here, green next, yellow new, grey shut.</summary>
public sealed class PortItem : Box
{
    public required Plate ItemImage { get; init; }
    public required Framed PortIcon { get; init; }
    public required Label PortName { get; init; }
    public required Box NewIcon { get; init; }
    public required Amount TimeText { get; init; }
    public required Amount StaminaText { get; init; }
    public required Amount LockText { get; init; }
    public required IReadOnlyList<Framed> visitorList { get; init; }
    public required SlabButton SetBtn { get; init; }
    public required Box InLocation { get; init; }

    /// <summary>On the button of the port that is chosen already; it leads on to the passengers.</summary>
    public required Box SetBtnIcon { get; init; }
    public required Box LookAD { get; init; }

    public PortData PortData { get; private set; } = null!;
    public Box SetBtnRect => SetBtn;

    public void Init(PortPanel panel, PortData portData)
    {
        PortData = portData;
        SetBtn.RemoveAllListeners();
        SetBtn.OnClick(() => panel.CheckSetEndPort(portData.Id));
        UpdateItem();
    }

    public void UpdateItem()
    {
        SailingSaveData voyage = Get<MarivosSaveModel>().SailingSaveData;
        PortCollectionManager ports = Get<PortCollectionManager>();
        PortType port = PortData.Id;
        bool open = voyage.UnLockPortDic.TryGetValue(port, out bool isNew);
        bool here = port == voyage.StartPort;
        bool next = port == voyage.EndPort;
        ItemImage.Tint = (
            !open ? Theme.Grey
            : isNew ? Theme.Yellow
            : here ? Theme.Blue
            : next ? Theme.Green
            : Theme.Cream
        ).Lip;
        PortIcon.Shows = $"{port}";
        PortIcon.Tone = open ? port.Tone() : Theme.Grey;
        PortIcon.Unknown = !open;
        PortName.Key = PortData.NameKey;
        NewIcon.Active = isNew;
        TimeText.Active = StaminaText.Active = open;
        TimeText.Text = ports.GetTime(here ? 0 : ports.GetSailingTime(voyage.StartPort, port));
        StaminaText.Text = $"{(here ? 0 : Get<StaminaManager>().CaluSailCost(port))}";
        LockText.Active = LookAD.Active = !open;
        LockText.Label.Say(R.Strings.Map_des_grade, PortData.UnlockLevel);
        InLocation.Active = here;
        SetBtn.Active = open && !here;
        SetBtnIcon.Active = next;
        ShowGuests(open);
    }

    private void ShowGuests(bool open)
    {
        List<RoleType> roles = Get<AssetsManager>().GetRoleTypesInPort(PortData.Id);
        foreach ((int index, Framed photo) in visitorList.Index())
        {
            photo.Active = index < roles.Count;
            if (!photo.Active)
                continue;
            bool met = open && Get<SolicitingManager>().IsRoleUnlocked(roles[index]);
            photo.Shows = $"img_photo_{(int)roles[index]}";
            photo.Unknown = !met;
            photo.Tone = met ? Theme.Blue : Theme.Grey;
        }
    }
}

/// <summary>A port's island on the map, with its sign.</summary>
public sealed class ConPortItem : Box
{
    private static readonly Colour Picked = Colour.Of(0xFFF000);

    public required Button PortItemBtn { get; init; }

    /// <summary>What stands on the island, and the shade over one that is not open yet.</summary>
    public required IReadOnlyList<Icon> PortItemImage { get; init; }
    public required Box Unlock { get; init; }
    public required Box selected { get; init; }
    public required Label PortName { get; init; }
    public required Amount TimeText { get; init; }
    public required Box NewIcon { get; init; }

    /// <summary>The liner, at the island where it lies.</summary>
    public required Box locationIcon { get; init; }

    public PortData PortData { get; private set; } = null!;

    public static string GetTime(float time) =>
        time >= 3600
            ? I18n.GetFormattedText(R.Strings.Hangup_des_time, (int)(time / 3600))
            : I18n.GetFormattedText(R.Strings.Map_des_time, (int)(time / 60));

    public void Init(PortData portData)
    {
        PortData = portData;
        UpdateItem();
    }

    public void UpdateItem()
    {
        SailingSaveData voyage = Get<MarivosSaveModel>().SailingSaveData;
        PortType port = PortData.Id;
        bool open = voyage.UnLockPortDic.TryGetValue(port, out bool isNew);
        Unlock.Active = !open;
        NewIcon.Active = isNew;
        locationIcon.Active = port == voyage.StartPort;
        foreach (Icon thing in PortItemImage)
            thing.Unknown = !open;
        PortName.Key = open ? PortData.NameKey : R.Strings.Map_des_unlock;
        string icon =
            !open ? "sign/lock"
            : locationIcon.Active ? "anchor"
            : port == voyage.EndPort ? "sign/place"
            : "sign/clock";
        TimeText.Compose(
            icon,
            () =>
                !open ? I18n.GetFormattedText(R.Strings.Map_des_grade, PortData.UnlockLevel)
                : locationIcon.Active ? I18n.GetText(R.Strings.Map_des_stop)
                : GetTime(Get<PortCollectionManager>().GetSailingTime(voyage.StartPort, port))
        );
    }

    public void SetItemImage(PortType portType)
    {
        selected.Active = portType == PortData.Id;
        PortName.Tint = selected.Active ? Picked : Theme.White;
    }
}
