/*
 * Ties a bubble on the stage to the behaviour that rules it: taps go to the behaviour, and
 * bursting reports back to it before the object is destroyed.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Party;

/// <summary>A bubble as the player sees and taps it.</summary>
public sealed class PartyBubbleVisual : View
{
    public PartyBubbleData Data { get; private set; } = null!;

    public PartyBehaviourBubble Behaviour { get; private set; } = null!;

    public void Init(PartyBubbleData data, PartyBehaviourBubble behaviour) => (Data, Behaviour) = (data, behaviour);

    public void Burst()
    {
        Behaviour.OnBubbleDestroyed(CameraManager!.VillageCamera!.WorldToScreen(Transform.Position).AsVector2());
        Behaviour.PartyInstance.VisualConfig.BubbleBurst?.Copy(null, Transform.Position, Quaternion.Identity);
        AudioManager.Play("ZOLT_UI_PartyBonus_OS");
        SceneObject.Destroy();
    }

    /// <summary>
    /// A tap does not burst the bubble here; that is left to Burst, which the creature carrying the
    /// bubble calls.
    /// </summary>
    protected override void OnStart() => SceneObject.AddScript<TouchEventListener>(touches => touches.onClick += _ => Behaviour.ClickBubble());
}
