/*
 * Sets up a camera that looks at the middle of the world, and one box for it to see.
 * SmallToolsEntry opens this scene too and takes the box as the world's first renderer, so another
 * renderer added ahead of it would be picked instead.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT.Gallery.Drawing;

public sealed class LitBox : GalleryEntry
{
    public override string Name => "lit-box";

    public override string Summary => "One box in open water: the least that must work.";

    public override void Open(GameEngine engine)
    {
        SceneObject eye = new("Camera");
        eye.Transform.Position = new Vector3(2, 2.5f, -6);
        // Needs the position set before it, as the direction is worked out from there.
        eye.Transform.LookAt(Vector3.Zero);
        eye.AddScript<Camera>(camera => camera.FieldOfView = 40);

        ShapePen pen = new() { Color = Palette.LightWood };
        pen.Box(2, 2, 2);
        SceneObject box = new("Box");
        box.AddScript<MeshRenderer>(renderer =>
        {
            renderer.Mesh = new Mesh(pen.Done());
            renderer.SharedMaterial = new Material(Shaders.Scenery);
        });
    }
}
