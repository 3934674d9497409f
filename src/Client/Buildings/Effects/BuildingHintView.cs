using Vantor;

namespace ZOLT.Building;

/// <summary>Shows a hint over a building for as long as this script is switched on.</summary>
public sealed class BuildingHintView : Base
{
    private SceneObject? hintObject;

    /// <summary>The path of the hint's template. It is loaded only when it is first shown.</summary>
    public string buildingHintPrefabLink { get; set; } = "";

    protected override void OnEnabled() => hintObject ??= Engine.Assets.Load<Template>(buildingHintPrefabLink)?.Copy(SceneObject);

    protected override void OnDisabled()
    {
        hintObject.OrNull()?.Destroy();
        hintObject = null;
    }
}
