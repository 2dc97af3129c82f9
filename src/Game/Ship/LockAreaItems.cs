namespace Marivos;

/// <summary>Holds a decoration that appears when its lock area is cleared.</summary>
public sealed class LockAreaItem : Node
{
    public required int AreaID { get; init; }
}

/// <summary>Holds all <see cref="LockAreaItem"/>s of a deck.</summary>
public sealed class LockAreaItemBase : Node
{
    /// <summary>Before the deck sets up its lock areas, which look for their decorations in the register.</summary>
    public void Init()
    {
        DecorateManager.I.InitDic();
        foreach (LockAreaItem item in Children.OfType<LockAreaItem>())
            DecorateManager.I.SetDecorateItem(item.AreaID, item);
    }
}

/// <summary>The decorations of the deck that was set up last, by lock area.</summary>
public sealed class DecorateManager : Manager<DecorateManager>
{
    private readonly Dictionary<int, List<Node>> _decorates = [];

    public void InitDic() => _decorates.Clear();

    public void SetDecorateItem(int id, Node trans) => _decorates.GetOrAdd(id).Add(trans);

    public IReadOnlyDictionary<int, List<Node>> GetDecorateDic() => _decorates;
}

/// <summary>The cargo hold is there from the start, but must not be seen through the rubble that covers it.</summary>
public sealed class LowerHoldHelper
{
    public required IReadOnlyList<BuildingType> DisableBuildType { get; init; }

    /// <summary>Hides the rooms of those kinds for as long as their area is not cleared.</summary>
    public void Init()
    {
        foreach (Building room in DisableBuildType.SelectMany(type => BuildingManager.I.GetBuildings(type, true)))
            room.Active = room.SaveModel.IsAreaUnlock(room.Config.ShadowID);
    }
}
