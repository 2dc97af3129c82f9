namespace Marivos;

// Decorations and previews. The pictures of a look are the affair of the room's pieces; all else that belongs to it hangs on its
// variant, a trigger below the decoration's.
public partial class Building
{
    private const double FocusedItemZ = -40.1;

    private static readonly Colour PreviewColor = Colour.Of(0x5DFF68).Fade(0.47f);

    /// <summary>A whole room in the colour of a single ghost would be lost in the dark around it.</summary>
    private static readonly Colour PlannedColor = Colour.Of(0xDCFFE4);

    /// <summary>The depth that pieces had before they were brought to the front.</summary>
    private readonly Dictionary<PieceLook, double> _customIDLocZDic = [];

    public float BoundsWidth => Plan.Fields.Bounds[0];
    public float BoundsHeight => Plan.Fields.Bounds[1];
    public Vector2 BoundsOffset => new(Plan.Fields.Bounds[2], Plan.Fields.Bounds[3]);

    /// <summary>In a new room, all that can be decorated is new to the player.</summary>
    public void SetUpRedDotDIYItemData()
    {
        if (Data.RedDotDIYItemIds != null)
            return;
        Data.RedDotDIYItemIds = [.. DIYCustomIds];
        SaveData();
    }

    public bool HaveNewDIYItem() => Data.RedDotDIYItemIds is [_, ..];

    public void ClearRedDotDIYItem()
    {
        Data.RedDotDIYItemIds = [];
        SaveData();
    }

    public void PayDIYCountEvent()
    {
        Data.PayDIYCount++;
        SaveData();
    }

    public void PayDIY_AD_CountEvent()
    {
        Data.PayDIY_Ad_Count++;
        SaveData();
    }

    public static BITrigger? GetDIYTrigger(Node node) => node is BITrigger { BIType: BuildingItemType.DIYItem } variant ? variant : null;

    public string GetDIYItemPrefabName(string nameKey, int order) => DIYItemTemplateOf(Slot.Template, nameKey, order);

    public static string DIYItemTemplateOf(string prefabName, string nameKey, int order) => $"{prefabName}_{nameKey}_{order}";

    /// <summary>The variant that the player has chosen, whichever is being tried on. If it was never made, the first there is.</summary>
    public BITrigger? GetCurDIYItemTrigger(BITrigger fTrigger) =>
        VariantOf(fTrigger, Data.GetCurDIYItemOrderId(fTrigger.CustomId)) ?? VariantsOf(fTrigger).FirstOrDefault();

    /// <summary>A variant is made when it is first shown, and kept. For a look that does not exist the plainest stands in.</summary>
    public virtual void DisplayDIYItem(BITrigger fTrigger, int orderId)
    {
        BITrigger? chosen = Variant(orderId) ?? Variant(0);
        foreach (BITrigger variant in VariantsOf(fTrigger))
            variant.Active = variant == chosen;
        if (chosen?.DIYVisitorPosList.Count == fTrigger.VisitorCons.Count)
            foreach ((BITrigger seat, Vector2 place) in fTrigger.VisitorCons.Zip(chosen.DIYVisitorPosList))
                seat.Place = place;
        int shown = chosen?.DIYOrder ?? 0;
        if (fTrigger.DIYOrder != shown)
            Look.ShowStyle(fTrigger.CustomId, fTrigger.DIYOrder = shown);

        BITrigger? Variant(int order)
        {
            if (VariantOf(fTrigger, order) is { } known)
                return known;
            BITrigger? made = AssetsManager.GetDIYItemPrefab(GetDIYItemPrefabName(fTrigger.DIYNameKey, order))?.Instantiate<BITrigger>();
            if (made != null)
                fTrigger.Add(made);
            return made;
        }
    }

    /// <param name="save">The player's choice; otherwise it is only tried on.</param>
    public void ChangeDIYItem(string customId, int orderID, bool save)
    {
        if (FindTrigger(customId) is not { CanDIY: true } trigger)
            return;
        DisplayDIYItem(trigger, orderID);
        if (!save)
            return;
        Data.SetDIYItemOrder(customId, orderID);
        SaveData();
    }

    /// <summary>What its plainest look is like in this very room, where rooms of its kind differ.</summary>
    public string? SampleOf(string customId) => Look.PiecesOf(customId).FirstOrDefault()?.Sample;

    /// <summary>Whether a decoration can be lifted out of the dark by itself.</summary>
    public bool StandsOut(string customId) => Look.PiecesOf(customId).Any(CanComeForward);

    /// <summary>Looks at a decoration and brings it to the front, or puts it back. Floors and rugs stay under the furniture.</summary>
    public void SetFocusDIYItemZ(string customId, bool enter, Action? completeCb = null)
    {
        if (FindTrigger(customId) is not { } trigger)
            return;
        SceneView.Focus(trigger.WorldPlace, SceneViewCtrl.FocusTargetSize, enter ? completeCb : null);
        foreach (PieceLook piece in Look.PiecesOf(customId).Where(CanComeForward))
            if (enter && _customIDLocZDic.TryAdd(piece, piece.Z))
                piece.Z += FocusedItemZ;
            else if (!enter && _customIDLocZDic.Remove(piece, out double before))
                piece.Z = before;
    }

    /// <summary>What the camera may see while decorating: least x and y, then greatest x and y.</summary>
    public Vector4 GetDIYBoundsLimit()
    {
        Vector2 middle = WorldPlace + BoundsOffset;
        Vector2 half = new Vector2(BoundsWidth, BoundsHeight) / 2;
        return new Vector4(middle - half, middle.X + half.X, middle.Y + half.Y);
    }

    /// <summary>A green ghost of the room as it would be built.</summary>
    public void BuildingPreview()
    {
        CollectCoinView?.Active = false;
        HandleTriggersByLevel(isPreview: true);
        ChangeDIYPreviewColor();
    }

    public void ChangeDIYPreviewColor()
    {
        ChangeBuildingColor(PlannedColor);
        buildingContainer.Active = true;
    }

    /// <summary>What the next level brings stands there as a green ghost.</summary>
    public void EnterUpgradePreview()
    {
        if (IsMaxLevel())
            return;
        BuildingUpgradeInfo step = NextUpgradeInfo();
        foreach (string id in step.LockIds)
            FindTrigger(id)?.Active = false;
        foreach (BITrigger coming in step.UnlockIds.Select(FindTrigger).OfType<BITrigger>())
            ShowAndChangeFacilityColor(coming, PreviewColor);
        AdjustItemPos(Data.Level + 1);
    }

    public void ExitUpgradePreview() => HandleTriggersByLevel();

    public void ShowAndChangeFacilityColor(BITrigger unlockFacility, Colour color)
    {
        unlockFacility.Active = true;
        SetMaterialColor(unlockFacility, color);
    }

    public void ChangeBuildingColor(Colour color) => SetMaterialColor(buildingContainer, color);

    /// <summary>Tints floors, walls and furniture at and below a node. People, buttons and the light of lamps keep their colours.</summary>
    public static void SetMaterialColor(Node node, Colour color) => Dye(node, color, false);

    private static IEnumerable<BITrigger> VariantsOf(BITrigger decoration) => decoration.Children.Select(GetDIYTrigger).OfType<BITrigger>();

    private static BITrigger? VariantOf(BITrigger decoration, int order)
    {
        for (int i = 0; i < decoration.Children.Count; i++)
            if (GetDIYTrigger(decoration.Children[i]) is { } variant && variant.DIYOrder == order)
                return variant;
        return null;
    }

    private static bool CanComeForward(PieceLook piece) => piece.Plan is not { Blocks: false, On: null };

    private static void Dye(Node node, Colour color, bool furniture)
    {
        furniture |= node is PieceLook;
        if (furniture && node is Drawn { Pass: Pass.Things or Pass.Floor } picture)
            picture.Tint = color;
        for (int i = 0; i < node.Children.Count; i++)
            if (node.Children[i].Tag != UICommon.Tag_Person)
                Dye(node.Children[i], color, furniture);
    }
}
