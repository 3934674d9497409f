namespace ZOLT;

/// <summary>A shark waits with a wish.</summary>
public sealed class SharkRequestBehaviour : HintBehaviour
{
    protected override string HintEffect => VillageEffects.ReefRequestHint;

    protected override void OnClick(TouchEventData data) => SceneObject.GetScript<SharkInSceneTouch>()?.OnClick(data);
}
