/*
 * Turns the outline that SeaChart traced into flat dashes on a worker thread, then bends them onto
 * the globe. Sight is read once, in OnCreated, so it must be set before.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A dotted line around the sea of an island, as on a chart. It stands where that <see cref="GlobeSea"/> does.</summary>
public sealed class SeaBorder : Script
{
    private const float HalfWidth = 0.04f;

    public IslandSight Sight { get; set; }

    protected override void OnCreated()
    {
        Mesh mesh = new(new MeshData());
        SceneObject.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (mesh, new Material(Shaders.Scenery)));
        IslandSight sight = Sight;
        Engine.Work.Run(this, () => Draw(SeaChart.Of(sight).Outline), made => mesh.Changed(made));
    }

    private static MeshData Draw(Vector2[] outline)
    {
        ShapePen pen = new();
        using ShapePen.Finished _ = pen.With(Tone.Hex("cfc8a4"), gloss: 0, glow: 0.9f);
        // Drawing every second edge leaves the gaps: 96 points give 48 dashes. The count must be
        // even, or the last dash would lack its end.
        for (int dash = 0; dash < outline.Length; dash += 2)
        {
            (Vector2 from, Vector2 to) = (outline[dash], outline[dash + 1]);
            Vector2 aside = Vector2.Normalize(new Vector2(from.Y - to.Y, to.X - from.X)) * HalfWidth;
            pen.Quad(Corner(from - aside), Corner(to - aside), Corner(to + aside), Corner(from + aside));
        }

        return GlobeShape.Bent(pen.Done());

        // 0.04 lies over the chart's water at 0.015, which would otherwise cover the line.
        int Corner(Vector2 place) => pen.Point(new Vector3(place.X, 0.04f, place.Y), Vector3.UnitY);
    }
}
