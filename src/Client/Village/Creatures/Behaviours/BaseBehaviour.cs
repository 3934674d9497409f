namespace ZOLT;

/// <summary>Something that a creature does for a while. It is prepared once, then begun and ended any number of times.</summary>
public abstract class BaseBehaviour : View
{
    public bool Active { get; private set; }

    public bool Inited { get; private set; }

    public void Init(object data)
    {
        OnInit(data);
        Inited = true;
    }

    public void Enter(object? data)
    {
        if (!Active)
        {
            Active = true;
            OnEnter(data);
        }
    }

    public void Exit(object? data)
    {
        if (Active)
        {
            Active = false;
            OnExit(data);
        }
    }

    public override void ManageUpdate()
    {
        base.ManageUpdate();
        if (Inited && Active)
        {
            Step();
        }
    }

    /// <exception cref="InvalidCastException">The data belongs to another behaviour.</exception>
    protected abstract void OnInit(object data);

    protected abstract void OnEnter(object? data);

    protected abstract void OnExit(object? data);

    protected abstract void Step();

    protected override void OnStart() => RegisterUpdateScript();
}
