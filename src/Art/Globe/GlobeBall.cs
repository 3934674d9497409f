using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A small round sea of its own: deep water, shallows, banks of sand and coral. What stands on it comes from elsewhere.</summary>
/// <remarks>Worker threads draw it; it shows itself a moment later.</remarks>
public sealed class GlobeBall : Script
{
    /// <summary>Where land begins, in the noise that makes it.</summary>
    private const float Shore = 0.3f;

    /// <summary>Cosines of the angles between which land sinks around a place that is kept free.</summary>
    private const float FreeFrom = 0.925f;
    private const float FreeTo = 0.96f;

    private readonly Mesh mesh = new(new MeshData());
    private bool isDrawn;

    /// <summary>From the middle to the surface of the water.</summary>
    public float Radius { get; set; } = 10;

    /// <summary>Rows and columns of each of its six sides: less for a globe that is small on the screen.</summary>
    public int Detail { get; set; } = 72;

    /// <summary>Draws the globe with open sea around some places, such as those of islands.</summary>
    /// <param name="places">Directions from the middle.</param>
    public void Draw(params IReadOnlyList<Vector3> places)
    {
        isDrawn = true;
        int detail = Detail;
        Engine.Work.Run(this, () => DrawBall(places, detail), made => mesh.Changed(made));
    }

    protected override void OnCreated()
    {
        SceneObject ball = new("Water", SceneObject);
        ball.Transform.LocalScale = new Vector3(Radius);
        ball.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (mesh, new Material(Shaders.Reef)));
    }

    protected override void OnStart() => StartRoutine(DrawPlain());

    /// <summary>Whoever wants places kept free has said so by the second frame.</summary>
    private IEnumerator<Wait?> DrawPlain()
    {
        yield return null;
        if (!isDrawn)
        {
            Draw();
        }
    }

    /// <summary>A cube blown up to a ball: its triangles are everywhere of about one size.</summary>
    private static MeshData DrawBall(IReadOnlyList<Vector3> free, int detail)
    {
        MeshData mesh = new();
        ReadOnlySpan<Vector3> axes = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];
        for (int axis = 0; axis < 3; axis++)
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                AddSide(mesh, axes[axis] * side, axes[(axis + 1) % 3], axes[(axis + 2) % 3], free, detail);
            }
        }

        MeshOrder.TurnFrontsToNormals(mesh);
        return mesh;
    }

    private static void AddSide(MeshData mesh, Vector3 front, Vector3 across, Vector3 up, IReadOnlyList<Vector3> free, int detail)
    {
        int first = mesh.Positions.Count;
        for (int row = 0; row <= detail; row++)
        {
            for (int column = 0; column <= detail; column++)
            {
                Vector3 direction = Direction(column, row);
                Ground ground = GroundAt(direction, free);
                Vector3 beside = Direction(column + 1.5f, row);
                Vector3 above = Direction(column, row + 1.5f);
                Vector3 place = direction * ground.Height;
                Vector3 normal = Vector3.Normalize(
                    Vector3.Cross((beside * GroundAt(beside, free).Height) - place, (above * GroundAt(above, free).Height) - place));
                mesh.Positions.Add(place);
                mesh.Normals.Add(Vector3.Dot(normal, direction) < 0 ? -normal : normal);
                mesh.Colors.Add(Color32.FromVector(ground.Color));
                mesh.Finishes.Add(new SurfaceFinish(SurfaceKind.Plain, ground.Gloss));
            }
        }

        for (int row = 0; row < detail; row++)
        {
            for (int column = 0; column < detail; column++)
            {
                int corner = first + (row * (detail + 1)) + column;
                mesh.Indices.AddRange([corner, corner + 1, corner + detail + 2, corner, corner + detail + 2, corner + detail + 1]);
            }
        }

        // Equal angles instead of equal steps keep the corners as fine as the middle.
        Vector3 Direction(float column, float row) => Vector3.Normalize(front + (across * Bend(column)) + (up * Bend(row)));

        float Bend(float step) => MathF.Tan(((step / detail) - 0.5f) * MathF.PI / 2);
    }

    private static Ground GroundAt(Vector3 direction, IReadOnlyList<Vector3> free)
    {
        float land = SolidNoise.Soft(direction * 2.6f) + (0.4f * SolidNoise.Soft(direction * 5.3f)) + (0.1f * SolidNoise.Soft(direction * 11));
        for (int i = 0; i < free.Count; i++)
        {
            land = float.Lerp(land, MathF.Min(land, 0), Tone.Step(FreeFrom, FreeTo, Vector3.Dot(direction, free[i])));
        }

        Vector3 water = Tone.Mix(Tone.Hex("143f9c"), Tone.Hex("2380c8"), Tone.Step(-0.55f, 0.05f, land)) * (1 + (0.1f * SolidNoise.Soft(direction * 9)));
        water = Tone.Mix(water, Tone.Hex("4cc8d4"), Tone.Step(0, Shore, land));

        // Everything changes over more than one triangle, or the shores would look like saws.
        float height = Tone.Step(Shore, Shore + 0.16f, land);
        float growth = SolidNoise.Soft(direction * 7.5f);
        Vector3 top = Tone.Mix(Tone.Hex("c79c68"), Tone.Hex("a8608c"), Tone.Step(0.02f, 0.34f, growth));
        top = Tone.Mix(top, Tone.Hex("3f9c94"), Tone.Step(-0.02f, -0.34f, growth));
        return new Ground(
            1 + (0.04f * height),
            Tone.Mix(water, Tone.Mix(Tone.Hex("d8c08c"), top, Tone.Step(0.3f, 0.9f, height)), Tone.Step(0.02f, 0.3f, height)),
            float.Lerp(0.7f, 0.1f, height));
    }

    /// <param name="Height">Of 1 is the surface of the water.</param>
    private readonly record struct Ground(float Height, Vector3 Color, float Gloss);
}
