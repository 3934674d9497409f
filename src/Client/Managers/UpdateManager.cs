namespace ZOLT;

/// <summary>Calls the managed updates of all registered scripts.</summary>
public sealed class UpdateManager : Manager
{
    private UpdateLists lists = null!;

    protected override void OnCreated() => lists = Engine.Part<UpdateLists>();

    protected override void OnUpdate() => lists.Frame.Walk(lists.Guard);

    protected override void OnLateUpdate() => lists.Late.Walk(lists.Guard);

    protected override void OnFixedStep() => lists.Fixed.Walk(lists.Guard);
}

/// <summary>The first script in the order of updates: it lets the facade carry out queued messages.</summary>
internal sealed class GlobalManager : UpdateWrapper
{
    public Action? OnUpdateAction { get; set; }

    public override void ManageUpdate() => OnUpdateAction?.Invoke();

    protected override void OnCreated() => RegisterUpdateScript();
}
