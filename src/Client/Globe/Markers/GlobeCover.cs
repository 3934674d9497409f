using Vantor;

namespace ZOLT;

/// <summary>Lies on a part of a page that hides the globe behind it: markers keep out from under it.</summary>
public sealed class GlobeCover : Script
{
    protected override void OnEnabled() => Engine.Part<GlobeMarkerList>().Covers.Add(SceneObject.GetScript<Placement>()!);

    protected override void OnDisabled() => Engine.Part<GlobeMarkerList>().Covers.Remove(SceneObject.GetScript<Placement>()!);
}
