namespace Vantor;

/// <summary>Behaviour of an animation state. It runs on all layers, whatever their weight.</summary>
[Authored]
public abstract class StateScript
{
    public virtual void OnEnter(Animator animator, int layer)
    {
    }

    public virtual void OnUpdate(Animator animator, int layer)
    {
    }

    public virtual void OnExit(Animator animator, int layer)
    {
    }
}
