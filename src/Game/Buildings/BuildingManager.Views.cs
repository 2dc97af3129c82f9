namespace Marivos;

// Buttons and bubbles are lent to the rooms and never destroyed. The latest of a row is a hair in front of the one before.
public sealed partial class BuildingManager
{
    private const double OptionZ = -1;
    private const double OperationZ = -2;
    private const double StaffButtonZ = -6;
    private const double Hair = -0.00001;

    private readonly Dictionary<Type, ObjPool<Node>> _viewPools = [];
    private BuildSmogAnim? _buildSmogAnim;

    /// <summary>It stays hidden until the caller shows it.</summary>
    public DIYOptionView PopDIYOption(
        int index,
        BuildingType BType,
        string customId,
        string diyName,
        Node parent,
        Vector2 locPos,
        bool isNew
    )
    {
        var view = Pop<DIYOptionView>(parent, locPos, OptionZ + index * Hair);
        view.Init(BType, customId, diyName, isNew);
        view.Active = false;
        return view;
    }

    public EmployeeUnlockView PopEmployeeUnlockView(Vector2 locPos, int index, Node parent, int employeeId)
    {
        var view = Pop<EmployeeUnlockView>(parent, locPos, StaffButtonZ + index * Hair);
        view.Init(employeeId);
        return view;
    }

    public EmployeeUpgradeBtn PopEmployeeUpgradeBtn(EmployeeSaveData employeeSaveData, int index, Vector2 locPos, Node parent)
    {
        var view = Pop<EmployeeUpgradeBtn>(parent, locPos, StaffButtonZ + index * Hair);
        view.Init(employeeSaveData);
        return view;
    }

    public ResidentView PopResidentView(int bId, Vector2 locPos, Node parent)
    {
        var view = Pop<ResidentView>(parent, locPos, OptionZ);
        view.Init(bId);
        return view;
    }

    /// <param name="pos">In the world.</param>
    public ManualOperationView PopOperationView(
        OperationType operationType,
        Node parent,
        Vector2 pos,
        float costTime,
        BuildingFsmImpl fsmImpl,
        TaskInfo? task
    )
    {
        var view = Pop<ManualOperationView>(parent, parent.ToLocal(pos), OperationZ);
        view.Init(operationType, costTime, fsmImpl, task);
        return view;
    }

    public BuildingEngineer PopBuildingEngineer(Building building, BuildingState buildingState, Node parent, bool flipX)
    {
        var view = Pop<BuildingEngineer>(parent, Vector2.Zero, 0);
        view.Init(building, buildingState, flipX);
        return view;
    }

    public void PushDIYOption(DIYOptionView view) => Push(view);

    public void PushEmployeeUnlockView(EmployeeUnlockView view) => Push(view);

    public void PushEmployeeUpgradeBtn(EmployeeUpgradeBtn view) => Push(view);

    public void PushResidentView(ResidentView view) => Push(view);

    public void PushBuildingEngineer(BuildingEngineer view) => Push(view);

    public void PushOperationView(ManualOperationView view)
    {
        view.Close();
        Push(view);
    }

    /// <summary>There is one cloud: a second call takes it away from the first.</summary>
    public void PlaySmogAnim(Node con, float scale)
    {
        _buildSmogAnim ??= Assets.GetViewPrefab(UICommon.Prefab_BuildSmogAnim)!.Instantiate<BuildSmogAnim>();
        con.Add(_buildSmogAnim);
        _buildSmogAnim.Scale = scale;
        _buildSmogAnim.Place = Vector2.Zero;
        _buildSmogAnim.Active = true;
        _buildSmogAnim.Play();
        UserManager.SmogAnimVibration(400);
    }

    /// <summary>A view's template has the name of its class.</summary>
    private T Pop<T>(Node parent, Vector2 place, double depth)
        where T : Node
    {
        if (!_viewPools.TryGetValue(typeof(T), out ObjPool<Node>? pool))
            _viewPools[typeof(T)] = pool = new ObjPool<Node>(Assets.GetViewPrefab(typeof(T).Name)!.Instantiate<Node>);
        var view = (T)pool.Pop();
        parent.Add(view);
        view.Place = place;
        view.Z = depth;
        view.Scale = 1;
        view.Active = true;
        return view;
    }

    private void Push<T>(T view)
        where T : Node
    {
        view.Active = false;
        Body.tmpCon.Add(view);
        _viewPools[typeof(T)].Push(view);
    }
}
