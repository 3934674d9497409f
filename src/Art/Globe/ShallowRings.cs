using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The sea around an island on a globe: rings of water that grow lighter towards the shore. Stands like a <see cref="LandmarkModel"/>.</summary>
public sealed class ShallowRings : Script
{
    private const int Sides = 48;

    private readonly Mesh mesh = new(new MeshData());

    /// <summary>From the middle of the globe to its water, in units of this object.</summary>
    public float GlobeRadius { get; set; } = 10;

    /// <summary>From the island's middle to the edge of its sea.</summary>
    public float Width { get; set; } = 3.2f;

    /// <summary>Sets the colours from the open sea to the shore.</summary>
    public void Paint(GlobeAreaLook look)
    {
        ReadOnlySpan<(float Reach, float Height, Vector3 Color)> rings =
        [
            (1, -0.05f, look.Water), (0.985f, 0.045f, look.Water), (0.83f, 0.05f, look.Water), (0.82f, 0.075f, look.Shallow),
            (0.69f, 0.08f, look.Shallow), (0.68f, 0.105f, look.Shore), (0.2f, 0.11f, look.Shore),
        ];
        MeshData data = new();
        foreach ((float reach, float height, Vector3 color) in rings)
        {
            for (int side = 0; side <= Sides; side++)
            {
                float angle = side * MathF.Tau / Sides;
                float wobble = 1 + (0.05f * MathF.Sin((angle * 3) + (reach * 4))) + (0.03f * MathF.Sin((angle * 7) - (reach * 9)));
                (float sin, float cos) = MathF.SinCos(angle);
                float way = Width * reach * wobble;

                // The water's surface falls away with the curve of the globe.
                float drop = GlobeRadius - MathF.Sqrt((GlobeRadius * GlobeRadius) - (way * way));
                Vector3 place = new(sin * way, cos * way, height - drop);
                data.Positions.Add(place);
                data.Normals.Add(Vector3.Normalize(place + new Vector3(0, 0, GlobeRadius)));
                data.Colors.Add(Color32.FromVector(color));
                data.Finishes.Add(new SurfaceFinish(SurfaceKind.Plain, 0.8f, look.Glow));
            }
        }

        for (int ring = 0; ring < rings.Length - 1; ring++)
        {
            for (int side = 0; side < Sides; side++)
            {
                int corner = (ring * (Sides + 1)) + side;
                data.Indices.AddRange([corner, corner + 1, corner + Sides + 2, corner, corner + Sides + 2, corner + Sides + 1]);
            }
        }

        MeshOrder.TurnFrontsToNormals(data);
        mesh.Changed(data);
    }

    protected override void OnCreated() =>
        SceneObject.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (mesh, new Material(Shaders.Reef)));
}
