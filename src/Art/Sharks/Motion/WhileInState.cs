using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Keeps a switch of the animator on for as long as a state plays.</summary>
public sealed class WhileInState : StateScript
{
    public string Parameter { get; set; } = "";

    public override void OnEnter(Animator animator, int layer) => animator.Set(Parameter, true);

    public override void OnExit(Animator animator, int layer) => animator.Set(Parameter, false);
}
