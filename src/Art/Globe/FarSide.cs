using Vantor;

namespace ZOLT.Art;

/// <summary>Spares the drawing of all meshes below its object while that lies far behind the horizon of its globe.</summary>
public sealed class FarSide : Script
{
    /// <summary>Wide seas and high towers still show a while after their middle has set.</summary>
    private const float Hidden = -0.45f;

    private bool isHidden;

    protected override void OnUpdate()
    {
        if (Engine.Part<GlobeViewer>().Facing(Transform.Position, Transform.Forward) < Hidden != isHidden)
        {
            isHidden = !isHidden;
            SceneObject.GetScriptsInTree<MeshRenderer>(includeInactive: true).ForEach(renderer => renderer.Enabled = !isHidden);
        }
    }
}
