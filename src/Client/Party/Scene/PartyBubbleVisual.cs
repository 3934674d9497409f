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

    /// <summary>A finger may also slide over it, however fast or slowly.</summary>
    protected override void OnUpdate()
    {
        if (Engine.Input is { IsOverUi: false, Touches: [var finger] } && finger.Delta != Vector2.Zero
            && CameraManager?.VillageCamera is { } camera)
        {
            Vector2 middle = camera.WorldToScreen(Transform.Position).AsVector2();
            Vector2 rim = camera.WorldToScreen(Transform.Position + new Vector3(0, SceneObject.GetScript<WorldIcon>()!.Size / 2, 0)).AsVector2();
            if (finger.Passes(middle, Vector2.Distance(middle, rim)))
            {
                Behaviour.SweepBubble();
            }
        }
    }

    protected override void OnStart() => SceneObject.AddScript<TouchEventListener>(touches => touches.onClick += _ => Behaviour.ClickBubble());
}
