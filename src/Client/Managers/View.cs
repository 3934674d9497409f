namespace ZOLT;

/// <summary>A script that hears messages by name and can call itself later.</summary>
public abstract class View : Base, IView
{
    private readonly Invokers invokers = new();

    /// <summary>What the view listens to. Fill it before the base class's created hook.</summary>
    protected List<string> MessageList { get; } = [];

    public virtual void OnMessage(IMessage message)
    {
    }

    /// <summary>Timed calls advance only while the view is registered for updates and runs.</summary>
    public override void ManageUpdate() => invokers.ManageUpdate(Engine.Time.FrameTime);

    protected void RegisterInvokeOnce(Action action, float time) => invokers.RegisterOnce(action, time);

    protected void RegisterInvokeRepeating(Action action, float time, float repeatRate) =>
        invokers.RegisterRepeating(action, time, repeatRate);

    protected void CancelInvoke(Action action) => invokers.Remove(action);

    protected override void OnCreated() => RegisterMessage(this, MessageList);

    protected override void OnDestroyed() => RemoveMessage(this, MessageList);
}
