using Vantor;

namespace ZOLT;

/// <summary>Draws a shark as the village needs it: without what only shows from near, and bright enough to stand out from the reef.</summary>
public sealed class SharkInSceneMaterial : Script
{
    private const string SeenFromAfar = "DISTANT";

    /// <remarks>The switch is set on a copy, because pages show the same model from near.</remarks>
    protected override void OnCreated() => SceneObject.GetScriptInTree<SkinnedMeshRenderer>()?.Material?.Switch(SeenFromAfar, on: true);
}
