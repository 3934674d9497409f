/*
 * Checks which renderers a camera's draw list takes and in what order. Put creates each one at a
 * distance along the Z axis, and after Fill the names in the list are compared with the expected
 * order.
 */
using System.Numerics;

namespace Vantor.Tests;

public sealed class DrawListTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly Mesh mesh = new(Shapes.Box(1));

    public void Dispose() => game.Dispose();

    [Fact]
    public void SolidThingsComeNearFirstAndTransparentOnesByLayerOrderAndDistance()
    {
        Camera camera = new SceneObject("Eye").AddScript<Camera>();
        Put("solid far", Shaders.Scenery, 20);
        Put("glass near", Shaders.Picture, 5);
        Put("glass far", Shaders.Picture, 30);
        Put("glass in front by layer", Shaders.Picture, 40).SortingLayer = 1;
        // This one and the one of layer 1 are the farthest glass, so by distance they would be
        // drawn first. Layer counts before order and order before distance, which puts them last.
        Put("glass in front by order", Shaders.Picture, 50).SortingOrder = 1;
        Put("solid near", Shaders.Scenery, 10);
        Put("behind the camera", Shaders.Scenery, -10);
        Put("of a hidden layer", Shaders.Scenery, 10).SceneObject.Layer = 14;
        SceneObject page = new("Page");
        page.AddScript<Canvas>();
        SceneObject model = Put("of a page", Shaders.Scenery, 0).SceneObject;
        model.Parent = page;
        game.Engine.Part<CanvasSystem>().Settle();
        // Moved in front of the camera after Settle, the model is missing from the list because of
        // its page and not because of its place.
        model.Transform.Position = new Vector3(0, 0, 10);
        camera.LayerMask = ~(1 << 14);

        DrawList list = new();
        list.Fill(camera, game.Engine.Part<DrawingWorld>().Renderers);
        Assert.Equal(
            ["solid near", "solid far", "glass far", "glass near", "glass in front by order", "glass in front by layer"],
            list.Items.Select(item => item.Renderer.SceneObject.Name));
    }

    private MeshRenderer Put(string name, string shader, float distance)
    {
        SceneObject thing = new(name);
        thing.Transform.Position = new Vector3(0, 0, distance);
        return thing.AddScript<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (mesh, new Material(shader)));
    }
}
