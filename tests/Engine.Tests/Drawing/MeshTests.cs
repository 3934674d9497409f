/*
 * Checks what is done to mesh data before drawing: splitting it, cutting it into runs, leaving out
 * backs and baking a pose. Results are compared with corners, counts or places worked out from
 * simple shapes. The last test instead follows weak references to see that a destroyed object lets
 * go of its meshes and material.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vantor.Tests;

public sealed class MeshTests
{
    [Fact]
    public void LargeMeshesSplitIntoPiecesWithTheSameTriangles()
    {
        // The grid has 301 by 301 vertices, 90,601 in all.
        MeshData mesh = Shapes.Square(10, Vector3.UnitY, parts: 300);
        IReadOnlyList<MeshData> pieces = MeshPieces.Split(mesh);

        Assert.All(pieces, piece => Assert.InRange(piece.Positions.Count, 3, MeshData.MaxVertices));
        // Corner positions are compared because indices count within their own piece. The
        // triangles must also keep their order across the pieces.
        Assert.Equal(CornersOf(mesh), pieces.SelectMany(CornersOf));
    }

    [Fact]
    public void OnlyRunsOutsideThePictureAreLeftOut()
    {
        MeshData wall = Shapes.Square(40, Vector3.UnitZ, parts: 60);
        // The half with x above 0 may sway by 3, so its runs can enter the picture from farther
        // away than their resting corners suggest.
        wall.Finishes.AddRange(wall.Positions.Select(static place => SurfaceFinish.Plain with { Sway = place.X > 0 ? 3 : 0 }));
        MeshRun[] runs = MeshRun.Cut(wall);
        Matrix4x4 place = Matrix4x4.CreateRotationZ(0.05f) * Matrix4x4.CreateTranslation(5, 0, 9);
        Frustum seen = new(Projections.Orthographic(-2, 2, -2, 2, 0.1f, 20));

        Assert.Equal(wall.Indices.Count, runs.Sum(static run => run.End - run.First));
        // The view covers 4 by 4 of a wall of 40 by 40, so at least half of the runs must be left
        // out, but not all of them.
        Assert.InRange(runs.Count(run => run.IsSeen(seen, place)), 1, runs.Length / 2);
        // A run may be left out if each of its vertices, grown by its own sway, misses the view.
        // The opposite, a run that is kept although it lies outside, is allowed.
        Assert.All(runs.Where(run => !run.IsSeen(seen, place)), run => Assert.All(wall.Indices[run.First..run.End], vertex =>
        {
            Vector3 corner = Vector3.Transform(wall.Positions[vertex], place);
            float reach = wall.Finishes[vertex].Sway;
            Assert.False(seen.Touches(new Bounds(corner, corner).Grown(reach)));
        }));
    }

    [Fact]
    public void BacksAreLeftOutAndMirroredMeshesKeepTheirFronts()
    {
        MeshData boxes = Shapes.Box(1);
        // The negative scale mirrors the box, which reverses the winding of its triangles unless
        // that is made good.
        boxes.Append(Shapes.Box(1), Matrix4x4.CreateScale(-2, 1, 1));
        MeshData seen = MeshOrder.WithoutBacks(boxes, Vector3.UnitZ, spreadDegrees: 5);

        // Of each box one side looks at the camera and four lie edge on.
        Assert.Equal(2 * 5 * 2, seen.TriangleCount);
        Assert.DoesNotContain(Vector3.UnitZ, seen.Normals);
    }

    [Fact]
    public void APoseCanBeBakedIntoAMesh()
    {
        using HeadlessGame game = new();
        SceneObject arm = new("Arm");
        SceneObject hand = new("Hand", arm);
        hand.Transform.LocalPosition = new Vector3(0, 1, 0);
        MeshData mesh = new();
        mesh.Positions.AddRange([Vector3.Zero, new Vector3(0, 1.5f, 0), new Vector3(0, 2, 0)]);
        mesh.Joints.AddRange([JointWeights.Single(0), JointWeights.Between(0, 1, 0.5f), JointWeights.Single(1)]);
        mesh.Indices.AddRange([0, 1, 2]);
        SkinnedMeshRenderer skin = arm.AddScript<SkinnedMeshRenderer>(renderer => renderer.Mesh = new Mesh(mesh));
        skin.Bind([arm.Transform, hand.Transform]);

        hand.Transform.LocalAngles = new Vector3(90, 0, 0);
        arm.Transform.Position = new Vector3(5, 5, 5);

        // The hand's joint sits at y 1 and turns by 90 degrees, which takes the last vertex from
        // (0, 2, 0) to (0, 1, 1). The middle one is the mean of (0, 1.5, 0) from the arm and (0,
        // 1, 0.5) from the hand. The arm's move to (5, 5, 5) does not enter the baked places.
        Vector3[] expected = [Vector3.Zero, new(0, 1.25f, 0.25f), new(0, 1, 1)];
        Assert.All(skin.BakePose().Positions.Zip(expected), pair => Assert.InRange(Vector3.Distance(pair.First, pair.Second), 0, 1e-4f));
        // The bounds are wider than the baked mesh: y is 5 + 1.5, where the arm alone would carry
        // the middle vertex, though blended it lies at 6.25.
        Assert.InRange(Vector3.Distance(skin.WorldBounds.Max, new Vector3(5, 6.5f, 6)), 0, 1e-4f);
    }

    /// <summary>A manager may remember a thing of a scene that has gone; meshes and pictures must not stay in memory for that.</summary>
    [Fact]
    public void WhoRemembersADestroyedThingDoesNotKeepItsMeshes()
    {
        using HeadlessGame game = new();
        (SceneObject thing, WeakReference[] held) = Show();
        thing.Destroy();
        game.Run(0.1);
        GC.Collect();

        Assert.All(held, static one => Assert.Null(one.Target));
        // Using the thing here also keeps it reachable during the collection above, so the meshes
        // went while it was still remembered.
        Assert.Equal(2, thing.Scripts.Count);

        // Without inlining, the locals that hold the meshes end with this call and cannot keep
        // them alive in the caller.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static (SceneObject Thing, WeakReference[] Held) Show()
        {
            (Mesh still, Mesh moving, Material material) = (new(Shapes.Box(1)), new(Shapes.Box(1)), new(Shaders.Scenery));
            SceneObject thing = new();
            thing.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (still, material));
            thing.AddScript<SkinnedMeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (moving, material));
            return (thing, [new(still), new(moving), new(material)]);
        }
    }

    private static IEnumerable<Vector3> CornersOf(MeshData mesh) => mesh.Indices.Select(index => mesh.Positions[index]);
}
