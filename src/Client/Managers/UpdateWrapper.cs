using Vantor;

namespace ZOLT;

/// <summary>A script whose updates are driven by <see cref="UpdateManager"/>, once it has registered for them.</summary>
/// <remarks>
/// Register in the start hook. A disabled script keeps its place in the order; a destroyed one leaves the lists by itself.
/// </remarks>
public abstract class UpdateWrapper : Script
{
    private UpdateList.Node? updateNode;
    private UpdateList.Node? lateUpdateNode;
    private UpdateList.Node? fixedUpdateNode;

    private UpdateLists Lists => Engine.Part<UpdateLists>();

    /// <summary>Runs every frame for registered scripts.</summary>
    public virtual void ManageUpdate()
    {
    }

    /// <summary>Runs after all updates of the frame.</summary>
    public virtual void ManageLateUpdate()
    {
    }

    /// <summary>Runs in every fixed step.</summary>
    public virtual void ManageFixedUpdate()
    {
    }

    public void RegisterUpdateScript() => updateNode ??= Lists.Frame.Add(this);

    public void RegisterLateUpdateScript() => lateUpdateNode ??= Lists.Late.Add(this);

    public void RegisterFixedUpdateScript() => fixedUpdateNode ??= Lists.Fixed.Add(this);

    public void UnRegisterUpdateScript() => Leave(Lists.Frame, ref updateNode);

    public void UnRegisterLateUpdateScript() => Leave(Lists.Late, ref lateUpdateNode);

    public void UnRegisterFixedUpdateScript() => Leave(Lists.Fixed, ref fixedUpdateNode);

    private void Leave(UpdateList list, ref UpdateList.Node? node)
    {
        if (list.IsEmpty)
        {
            Engine.Log.Error("some base is not in list? Add/Remove is not same");
        }

        if (node is not null)
        {
            list.Remove(node);
            node = null;
        }
    }
}
