using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The player's arms on a pole, planted on an island that is his. It stands along its y axis and shows them towards z.</summary>
public sealed class IslandShield : Script
{
    private static readonly Lazy<MeshData> Drawn = new(Draw);

    protected override void OnCreated() => SceneObject.AddScript<MeshRenderer>(static renderer =>
        (renderer.Mesh, renderer.SharedMaterial) = (new Mesh(Drawn.Value), new Material(Shaders.Scenery)));

    private static MeshData Draw()
    {
        ShapePen pen = new();
        pen.Post(1.9f, 0.04f, Palette.Wood);
        using ShapePen.Moved _ = pen.At(0, 1.3f, 0.08f, turnX: -18);
        Plate(pen, 0.44f, 0, Palette.Gold);
        Plate(pen, 0.35f, 0.02f, Palette.Teal);
        pen.Sheet(
            3, 4, static (u, v) => new Vector3(((u - 0.5f) * 0.42f * (1 - v)) + (0.14f * v * v), (v * 0.42f) - 0.14f, 0.04f), static (_, _) => Palette.Cream);
        return pen.Done();
    }

    private static void Plate(ShapePen pen, float size, float forward, Vector3 color) => pen.Sheet(
        2, 6, (u, v) => new Vector3(((u * 2) - 1) * size * MathF.Sqrt(1.001f - MathF.Pow(1 - v, 2.5f)), size * ((v * 2.2f) - 1.25f), forward), (_, _) => color,
        both: true);
}
