using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The open ocean of a globe, with ice at its poles. What stands on it comes from elsewhere.</summary>
/// <remarks>Worker threads draw it; it shows itself a moment later.</remarks>
public sealed class GlobeBall : Script
{
    /// <summary>Once round the globe on its chart: the patterns of the water meet again after so many units.</summary>
    private const float Girth = 60;

    private static readonly GlobeAreaLook Ocean = new()
    {
        WaterCol = Tone.Hex("2a84d6"),
        ShallowCol = Tone.Hex("35a8dc"),
        ShoreLandCol = Tone.Hex("8ce4e4"),
        AirCol = Tone.Hex("8fe0ff"),
        CubeIntensity = 0.7f,
    };

    /// <summary>From the middle to the surface of the water.</summary>
    public float Radius { get; set; } = GlobeShape.Radius;

    /// <summary>Rows from pole to pole: fewer for a globe that is small on the screen.</summary>
    public int Detail { get; set; } = 56;

    /// <summary>Paints green lands on it, for a globe on which no islands stand.</summary>
    public bool HasLands { get; set; }

    protected override void OnCreated()
    {
        Mesh mesh = new(new MeshData());
        Material water = new(Shaders.Sea) { Queue = DrawingQueue.Opaque + 2 };
        Ocean.Paint(water);
        SceneObject ball = new("Ocean", SceneObject);
        ball.Transform.LocalScale = new Vector3(Radius);
        ball.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (mesh, water));
        (int rows, bool hasLands) = (Audience.IsAbsent ? 2 : Detail, HasLands);
        Engine.Work.Run(this, () => Draw(rows, hasLands), made => mesh.Changed(made));
    }

    private static MeshData Draw(int rows, bool hasLands)
    {
        ShapePen pen = new();
        for (int row = 0; row <= rows; row++)
        {
            for (int column = 0; column <= rows * 2; column++)
            {
                Vector3 way = GlobeShape.WayTo(180f * column / rows, 90 - (180f * row / rows));
                float noise = SolidNoise.Soft(way * 2.4f) + (0.4f * SolidNoise.Soft(way * 5.3f));
                float toIce = (GlobeShape.Radius * MathF.Acos(MathF.Min(MathF.Abs(way.Y), 1))) - 1.7f + (1.4f * noise);
                float toLand = hasLands ? 0.5f - (6 * noise) : MathF.Max(1.2f, 2.35f + (2.2f * noise));
                Vector3 land = toIce < toLand ? Tone.Hex("eef8ff") : Tone.Hex("86c85a");
                pen.Point(way, way);
                pen.Mesh.Colors[^1] = Color32.FromVector(new Vector4(land, SeaChart.Encode(MathF.Min(toIce, toLand))));

                // Rows spread towards the poles as columns close in, so that waves keep their shape.
                pen.Mesh.Uvs.Add(new Vector2(Girth * column / (rows * 2), Girth / MathF.Tau * MathF.Atanh(-0.995f * way.Y)));
            }
        }

        pen.JoinRows(0, rows * 2, rows);
        return pen.Done();
    }
}
