using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Scenery whose light is baked, for a camera that looks along the z axis.</summary>
internal sealed record LitScenery(MeshData Mesh, IReadOnlyList<BakedLamp> Lamps)
{
    /// <summary>Turns what was drawn as it is seen, with z towards the viewer: in the world z leads away from the camera.</summary>
    /// <param name="spread">Degrees by which the camera may look aside: what it can't see is left out.</param>
    /// <param name="blockSize">Near blocks of this size are drawn first.</param>
    /// <param name="left">Counts as 0 in the world.</param>
    public static LitScenery Of(MeshData seen, IEnumerable<BakedLamp> lamps, float spread, float blockSize, float left = 0)
    {
        Matrix4x4 toWorld = Matrix4x4.CreateTranslation(-left, 0, 0) * Matrix4x4.CreateScale(1, 1, -1);
        MeshData mesh = new();
        mesh.Append(seen, toWorld);
        return new LitScenery(
            MeshOrder.NearFirst(MeshOrder.WithoutBacks(mesh, Vector3.UnitZ, spread), Vector3.UnitZ, blockSize),
            [.. lamps.Select(lamp => lamp with { Position = Vector3.Transform(lamp.Position, toWorld) })]);
    }
}
