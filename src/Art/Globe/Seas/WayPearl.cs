/*
 * Shows a small glowing ball whose colour can be set for each pearl.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A pearl that marks a way over the water of a globe.</summary>
public sealed class WayPearl : Script
{
    /// <summary>
    /// The shape is drawn once, when the first pearl needs it, and its data serves all pearls.
    /// </summary>
    private static readonly Lazy<MeshData> Drawn = new(static () =>
    {
        ShapePen pen = new();
        using ShapePen.Finished _ = pen.With(Vector3.One, gloss: 1, glow: 0.25f);
        pen.Ball(0.14f, 10, 6);
        return pen.Done();
    });

    /// <summary>
    /// One for each pearl, so a tint leaves the others alone and can be set before OnCreated.
    /// </summary>
    private readonly Material material = new(Shaders.Scenery);

    [NotAuthored]
    public Color32 Tint
    {
        get => material.Values.GetColor("tint");
        set => material.Values.SetColor("tint", value);
    }

    protected override void OnCreated() =>
        SceneObject.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (new Mesh(Drawn.Value), material));
}
