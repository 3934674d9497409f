using Dorvane.ClientSDK;
using Vantor;

namespace ZOLT;

/// <summary>Tells when an action or a login has ended, and how.</summary>
public sealed class RemoteServiceActionTask : NetActionContext
{
    public bool Completed { get; private set; }

    public bool Success { get; private set; }

    public void Invoke(bool success) => (Success, Completed) = (success, true);

    /// <summary>Lets a routine wait for the end.</summary>
    public CoroutinedNetActionTask ToCoroutine() => new(this);
}

/// <summary>Waits for a <see cref="RemoteServiceActionTask"/>.</summary>
public sealed class CoroutinedNetActionTask(RemoteServiceActionTask task) : WaitCondition
{
    public override bool KeepWaiting => !task.Completed;
}
