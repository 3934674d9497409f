using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>The mesh of a shark in the making, with what every part of it needs to know.</summary>
internal sealed class SharkClay
{
    public SharkClay(SharkRecipe recipe, SharkDetail detail)
    {
        Recipe = recipe;
        Detail = detail;
        Surface = new BodySurface(recipe);
        Socket = EyeSocket.Find(recipe, Surface);
        Rig = SharkRig.Of(recipe, Surface, Socket.Center);
    }

    public SharkRecipe Recipe { get; }

    public SharkDetail Detail { get; }

    public BodySurface Surface { get; }

    public EyeSocket Socket { get; }

    public SharkRig Rig { get; }

    public MeshData Mesh { get; } = new();

    /// <summary>Sharks have two of nearly everything.</summary>
    public static ReadOnlySpan<int> Sides => [1, -1];

    public int Add(Vector3 place, Vector3 normal, Vector2 paint, JointWeights joints, in Finish finish)
    {
        Mesh.Positions.Add(place);
        Mesh.Normals.Add(Shaping.Unit(normal));
        Mesh.Uvs.Add(paint);
        Mesh.Joints.Add(joints);
        Mesh.Colors.Add(finish.Color);
        Mesh.Finishes.Add(new SurfaceFinish(SurfaceKind.Plain, finish.Gloss, finish.Glow));
        Mesh.Light.Add(new BakedLight(finish.Openness, 1, Vector3.Zero));
        return Mesh.Positions.Count - 1;
    }

    /// <summary>Fronts are turned to the normals at the end, so the corners only have to run around.</summary>
    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    public void Triangle(int a, int b, int c)
    {
        // Rings that shrink to a point leave triangles without a face.
        Vector3 front = Vector3.Cross(Mesh.Positions[b] - Mesh.Positions[a], Mesh.Positions[c] - Mesh.Positions[a]);
        if (front.LengthSquared() > 1e-16f)
        {
            Mesh.Indices.AddRange([a, b, c]);
        }
    }

    /// <summary>Joins vertices that were added row by row.</summary>
    public void Sheet(int first, int rows, int columns)
    {
        for (int row = 0; row < rows; row++)
        {
            for (int column = 0; column < columns; column++)
            {
                int corner = first + (row * (columns + 1)) + column;
                Quad(corner, corner + 1, corner + columns + 2, corner + columns + 1);
            }
        }
    }

    /// <summary>The finished mesh at the size of the living animal.</summary>
    public MeshData ScaledMesh()
    {
        MeshData scaled = new();
        scaled.Append(Mesh, Matrix4x4.CreateScale(Recipe.Length));
        scaled.TrimExcess();
        return scaled;
    }

    /// <summary>A round rod through some places, such as a barbel, a horn or a tentacle.</summary>
    public void Rod(
        ReadOnlySpan<Vector3> places, Func<float, float> radius, int sides, Vector2 paint, Func<float, JointWeights> joints, Finish finish, float flat = 1)
    {
        int first = Mesh.Positions.Count;
        Vector3 up = Vector3.UnitY;
        for (int i = 0; i < places.Length; i++)
        {
            float way = i / (places.Length - 1f);
            Vector3 along = Shaping.Unit(places[Math.Min(i + 1, places.Length - 1)] - places[Math.Max(i - 1, 0)]);
            up = MathF.Abs(Vector3.Dot(along, up)) > 0.95f ? Vector3.UnitX : up;
            Vector3 across = Shaping.Unit(Vector3.Cross(along, up));
            up = Vector3.Cross(across, along);
            for (int side = 0; side <= sides; side++)
            {
                (float sin, float cos) = MathF.SinCos(side * MathF.Tau / sides);
                Vector3 outward = (across * cos) + (up * (sin * flat));
                Add(places[i] + (outward * radius(way)), (across * (cos * flat)) + (up * sin) + (along * 0.001f), paint, joints(way), finish);
            }
        }

        Sheet(first, places.Length - 1, sides);
    }

    /// <summary>A horn or thorn that ends in a point.</summary>
    public void Thorn(Vector3 root, Vector3 direction, float length, float radius, Vector2 paint, JointWeights joints, in Finish finish, int sides = 5)
    {
        direction = Shaping.Unit(direction);
        Vector3 across = Shaping.Unit(Vector3.Cross(direction, new Vector3(0.3f, 0.1f, 1)));
        Vector3 other = Vector3.Cross(direction, across);
        int first = Mesh.Positions.Count;
        for (int side = 0; side < sides; side++)
        {
            (float sin, float cos) = MathF.SinCos(side * MathF.Tau / sides);
            Vector3 outward = (across * cos) + (other * sin);
            Add(root + (outward * radius), outward, paint, joints, finish with { Openness = finish.Openness * 0.8f });
        }

        int tip = Add(root + (direction * length), direction, paint, joints, finish);
        for (int side = 0; side < sides; side++)
        {
            Triangle(first + side, first + ((side + 1) % sides), tip);
        }
    }
}

/// <summary>How a spot of the model answers the light.</summary>
/// <param name="Openness">0 in a deep crease, 1 in the open.</param>
internal readonly record struct Finish(float Gloss, float Openness, Color32 Color, float Glow = 0)
{
    public static readonly Finish Skin = new(0.5f, 1, Color32.White);

    public static readonly Finish Wet = new(0.85f, 1, Color32.White);

    public static readonly Finish Fin = new(0.35f, 1, Color32.White);
}
