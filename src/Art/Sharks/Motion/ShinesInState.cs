using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>A script of a shark's model that can let its skin shine.</summary>
public interface IShiningSkin
{
    /// <summary>Lets the skin shine by itself, 0 to 1.</summary>
    void SetEmission(float emission);
}

/// <summary>Lets the skin shine for as long as a state plays, however it ends.</summary>
public sealed class ShinesInState : StateScript
{
    public float Emission { get; set; }

    public override void OnEnter(Animator animator, int layer) => animator.SceneObject.GetScript<IShiningSkin>()?.SetEmission(Emission);

    public override void OnExit(Animator animator, int layer) => animator.SceneObject.GetScript<IShiningSkin>()?.SetEmission(0);
}
