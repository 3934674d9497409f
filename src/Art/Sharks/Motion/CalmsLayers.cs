using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Sends other layers to rest when a state begins.</summary>
/// <remarks>A trigger is used up by the first layer that takes it, so one alone must tell the others.</remarks>
public sealed class CalmsLayers : StateScript
{
    public List<int> Layers { get; set; } = [];

    /// <summary>The state in which they rest.</summary>
    public string Rest { get; set; } = "idle";

    public float FadeIn { get; set; } = 0.2f;

    public override void OnEnter(Animator animator, int layer)
    {
        foreach (int other in Layers)
        {
            if (!animator.IsIn(Rest, other))
            {
                animator.Play(Rest, other, fadeIn: FadeIn);
            }
        }
    }
}
