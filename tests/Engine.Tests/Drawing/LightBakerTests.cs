/*
 * Bakes sun, openness and lamp light into a small scene and compares three vertices of its floor:
 * below a roof, in the open and behind a wall. A second bake must first give the same light as the
 * one before.
 */
using System.Numerics;

namespace Vantor.Tests;

public sealed class LightBakerTests
{
    /// <summary>A floor, a roof over its left half and a wall beside it.</summary>
    [Fact]
    public void RoofsTakeSunAndOpennessAndWallsStopLamps()
    {
        MeshData scene = Shapes.Square(8, Vector3.UnitY, parts: 8);
        // The floor's vertices come first, so this count keeps LightAt from finding one of the
        // roof or wall.
        int floor = scene.Positions.Count;
        scene.Append(Shapes.Box(1), Matrix4x4.CreateScale(4, 0.3f, 8) * Matrix4x4.CreateTranslation(-2, 1.5f, 0));
        scene.Append(Shapes.Box(1), Matrix4x4.CreateScale(0.3f, 3, 8) * Matrix4x4.CreateTranslation(2.5f, 0, 0));

        LightBaker baker = new(scene.ComputeBounds().Grown(1), Vector3.UnitY);
        baker.Lamps.Add(new BakedLamp(new Vector3(1, 1, 0), Vector3.One, 2));
        baker.AddCaster(scene);
        baker.Bake(scene);
        List<BakedLight> first = [.. scene.Light];
        baker.Bake(scene);
        Assert.Equal(first, scene.Light);

        BakedLight below = LightAt(-2, 0);
        BakedLight open = LightAt(1, 2);
        // The line from here to the lamp crosses the wall at x 2.5 at a height of 0.5, well below
        // its top at 1.5.
        BakedLight behindWall = LightAt(4, 0);
        Assert.True(below.Sun < 0.2f && open.Sun > 0.9f, $"sun {below.Sun} below the roof, {open.Sun} beside it");
        Assert.True(below.Occlusion < open.Occlusion - 0.2f, $"openness {below.Occlusion} below the roof, {open.Occlusion} beside it");
        Assert.True(behindWall.Lamps.X < open.Lamps.X / 4, $"lamp {behindWall.Lamps.X} behind the wall, {open.Lamps.X} before it");

        BakedLight LightAt(float x, float z) => scene.Light[scene.Positions.FindIndex(0, floor, place => Vector3.Distance(place, new Vector3(x, 0, z)) < 0.1f)];
    }
}
