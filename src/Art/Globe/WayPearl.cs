using Vantor;

namespace ZOLT.Art;

/// <summary>A pearl that marks a way over the water of a globe.</summary>
public sealed class WayPearl : Script
{
    private static readonly Lazy<MeshData> Drawn = new(static () =>
    {
        ShapePen pen = new();
        pen.Pearl(0.15f, 0.6f);
        return pen.Done();
    });

    protected override void OnCreated() => SceneObject.AddScript<MeshRenderer>(static renderer =>
        (renderer.Mesh, renderer.SharedMaterial) = (new Mesh(Drawn.Value), new Material(Shaders.Reef)));
}
