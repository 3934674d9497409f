using System.Numerics;

namespace Vantor;

/// <summary>
/// The triangles of a mesh before they are sent to the graphics card. Worker threads build them; lists that a mesh does
/// not need stay empty, all others have one entry a vertex.
/// </summary>
public sealed class MeshData
{
    /// <summary>Indices are 16 bits wide on the graphics card; larger meshes are drawn in pieces.</summary>
    public const int MaxVertices = 65530;

    public List<Vector3> Positions { get; } = [];

    public List<Vector3> Normals { get; } = [];

    /// <summary>Places in the material's picture: 0, 0 is its upper left, 1, 1 its lower right.</summary>
    public List<Vector2> Uvs { get; } = [];

    /// <summary>Colours as on a screen; the shaders make them linear.</summary>
    public List<Color32> Colors { get; } = [];

    public List<SurfaceFinish> Finishes { get; } = [];

    public List<BakedLight> Light { get; } = [];

    public List<JointWeights> Joints { get; } = [];

    /// <summary>For shoals: the round that the vertex's fish swims; positions are then relative to the fish.</summary>
    public List<SwimRound> Rounds { get; } = [];

    /// <summary>Three indices a triangle, clockwise when seen from the front.</summary>
    public List<int> Indices { get; } = [];

    public int TriangleCount => Indices.Count / 3;

    public Bounds ComputeBounds()
    {
        Bounds bounds = Bounds.Around(Positions);
        return Rounds.Count == 0
            ? bounds
            : Rounds.Distinct().Aggregate(Bounds.Empty, (all, round) =>
                all.Union(new Bounds(round.Center, round.Center).Grown(round.Radius + bounds.Radius)));
    }

    /// <summary>Adds a copy of another mesh, moved, turned and scaled. Mirroring keeps the fronts in front.</summary>
    /// <remarks>
    /// Where only one of the two meshes fills a list, the other's vertices get the value that leaves them unchanged: white,
    /// plain, in open light.
    /// </remarks>
    public void Append(MeshData other, in Matrix4x4 placement)
    {
        int before = Positions.Count;
        int after = before + other.Positions.Count;
        Matrix4x4 place = placement;
        bool mirrored = place.GetDeterminant() < 0;
        Matrix4x4 normalMatrix = Matrix4x4.Invert(place, out Matrix4x4 inverse) ? Matrix4x4.Transpose(inverse) : place;

        Join(Positions, other.Positions.Select(position => Vector3.Transform(position, place)), Vector3.Zero);
        Join(Normals, other.Normals.Select(normal => Normalized(Vector3.TransformNormal(normal, normalMatrix))), Vector3.UnitY);
        Join(Uvs, other.Uvs, Vector2.Zero);
        Join(Colors, other.Colors, Color32.White);
        Join(Finishes, other.Finishes, SurfaceFinish.Plain);
        Join(Light, other.Light, BakedLight.Open);
        Join(Joints, other.Joints, JointWeights.Single(0));
        Join(Rounds, other.Rounds, default);

        Indices.EnsureCapacity(Indices.Count + other.Indices.Count);
        for (int i = 0; i < other.Indices.Count; i += 3)
        {
            Indices.Add(before + other.Indices[i]);
            Indices.Add(before + other.Indices[i + (mirrored ? 2 : 1)]);
            Indices.Add(before + other.Indices[i + (mirrored ? 1 : 2)]);
        }

        void Join<T>(List<T> list, IEnumerable<T> added, T filler)
        {
            int count = list.Count;
            if (added.TryGetNonEnumeratedCount(out int more) && more > 0)
            {
                // Otherwise a list grows by doubling, and most meshes stay as they are then.
                list.EnsureCapacity(count + more);
            }

            list.AddRange(added);
            if (count == 0 && list.Count > 0 && before > 0)
            {
                list.InsertRange(0, Enumerable.Repeat(filler, before));
            }
            else if (count > 0 && list.Count < after)
            {
                list.AddRange(Enumerable.Repeat(filler, after - list.Count));
            }
        }
    }

    /// <summary>For what stays for long: lists that have grown are up to twice as long as what they hold.</summary>
    public void TrimExcess()
    {
        Positions.TrimExcess();
        Normals.TrimExcess();
        Uvs.TrimExcess();
        Colors.TrimExcess();
        Finishes.TrimExcess();
        Light.TrimExcess();
        Joints.TrimExcess();
        Rounds.TrimExcess();
        Indices.TrimExcess();
    }

    /// <summary>Throws when lists or indices do not fit together, with the name of the faulty one.</summary>
    public void Verify()
    {
        int count = Positions.Count;
        CheckLength(Normals, nameof(Normals));
        CheckLength(Uvs, nameof(Uvs));
        CheckLength(Colors, nameof(Colors));
        CheckLength(Finishes, nameof(Finishes));
        CheckLength(Light, nameof(Light));
        CheckLength(Joints, nameof(Joints));
        CheckLength(Rounds, nameof(Rounds));
        if (Indices.Count % 3 != 0 || Indices.Exists(index => index < 0 || index >= count))
        {
            throw new InvalidOperationException($"{nameof(Indices)} must hold three vertices a triangle, from 0 to {count - 1}.");
        }

        void CheckLength<T>(List<T> list, string name)
        {
            if (list.Count != 0 && list.Count != count)
            {
                throw new InvalidOperationException($"{name} has {list.Count} entries for {count} vertices.");
            }
        }
    }

    private static Vector3 Normalized(Vector3 vector)
    {
        float length = vector.Length();
        return length > 1e-12f ? vector / length : Vector3.UnitY;
    }
}
