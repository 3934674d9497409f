/*
 * Unloads a mesh and a picture while a renderer still uses them and checks what stands in their
 * place. The class is its own asset maker: once added to the library, it builds both things by
 * path when Load asks for them.
 */
using System.Numerics;
using Dorvane.BaseGame;

namespace Vantor.Tests;

public sealed class StandInTests : IAssetMaker
{
    [Fact]
    public void WhatIsUnloadedWhileItShowsIsReplacedByAPlainThingOfItsSize()
    {
        using HeadlessGame game = new();
        AssetLibrary assets = game.Engine.Assets;
        assets.AddMaker(this);
        Mesh mesh = assets.Load<Mesh>("Fish/Body")!;
        PictureTexture skin = assets.Load<PictureTexture>("Fish/Skin")!;
        SkinnedMeshRenderer fish = new SceneObject("Fish").AddScript<SkinnedMeshRenderer>(r => (r.Mesh, r.SharedMaterial) = (mesh, new Material(Shaders.Skin)));
        fish.SharedMaterial!.Values.SetTexture("picture", skin);
        fish.Bind([fish.Transform]);
        (Bounds bounds, int meshVersion, int skinVersion) = (fish.WorldBounds, mesh.Version, skin.Version);

        assets.Unload("Fish/Body");
        assets.Unload("Fish/Skin");
        game.Frame();
        Assert.False(mesh.Alive() || skin.Alive());
        // The body had 32 triangles in its square and 12 in its box. Now 12 are left, as many as a
        // box needs, within the same bounds.
        Assert.Equal((12, bounds), (mesh.Data.TriangleCount, fish.WorldBounds));
        Assert.Equal(2, skin.Picture.Pixels.Distinct().Count());
        Assert.True(mesh.Version > meshVersion && skin.Version > skinVersion, "The graphics card has to hear of it.");
        // Loading the path again makes a new mesh and does not revive the unloaded one.
        Assert.NotSame(mesh, assets.Load<Mesh>("Fish/Body"));
    }

    object? IAssetMaker.Make(string path, Type type, AssetLibrary assets) => path switch
    {
        "Fish/Body" => new Mesh(Body()),
        "Fish/Skin" => new PictureTexture(new Picture(64, 64)),
        _ => null,
    };

    private static MeshData Body()
    {
        MeshData body = Shapes.Square(2, Vector3.UnitY, parts: 4);
        body.Append(Shapes.Box(1), Matrix4x4.CreateTranslation(3, 1, 0));
        // Comes after Append so that the box's vertices get a weight too; joint 0 is the one that
        // Bind is given.
        body.Joints.AddRange(Enumerable.Repeat(JointWeights.Single(0), body.Positions.Count));
        return body;
    }
}
