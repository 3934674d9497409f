/*
 * Builds a small stage at start, with a camera and one square for each material from
 * RareMaterials, and lets the camera draw them into a tiny texture. Preload then hands the stage
 * to Clear, which destroys it at the end of the frame. Camera and samples are all children of the
 * stage, so they go with it.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>
/// Draws once, unseen, what the game needs only now and then. A shader is built when it is first used, and that stall belongs
/// behind the loading page and not into a shark's first dash.
/// </summary>
public sealed class ShaderPreloadManager : Script
{
    private const int OwnLayer = 30;
    private const int Pixels = 8;

    public void Preload()
    {
        SceneObject stage = new("Shaders", SceneObject);
        stage.Transform.Position = new Vector3(0, 0, -10000);
        // Its mask holds only the samples' layer, and its own target keeps the picture off the
        // screen.
        stage.AddScript<Camera>(camera =>
            (camera.Target, camera.LayerMask, camera.Effects) = (new RenderTexture(Pixels, Pixels), Layers.Mask(OwnLayer), false));
        Mesh square = IconPictures.Square(1);
        // Skinned drawing needs weights: each corner hangs on joint 0, which Bind below makes the
        // sample's own transform.
        square.Data.Joints.AddRange(square.Data.Positions.Select(static _ => JointWeights.Single(0)));
        foreach (Material material in RareMaterials())
        {
            SceneObject sample = new(material.Shader, stage) { Layer = OwnLayer };
            sample.Transform.LocalPosition = new Vector3(0, 0, 2);
            Renderer renderer = material.Shader is Shaders.Skin or Shaders.Ghost
                ? sample.AddScript<SkinnedMeshRenderer>(skin =>
                {
                    skin.Mesh = square;
                    skin.Bind([sample.Transform]);
                })
                : sample.AddScript<MeshRenderer>(rigid => rigid.Mesh = IconPictures.Square(1));
            renderer.SharedMaterial = material;
        }

        StartRoutine(Clear(stage));
    }

    protected override void OnStart() => Preload();

    private static IEnumerator<Wait?> Clear(SceneObject stage)
    {
        // Destroying the stage before the camera has drawn would leave the shaders unbuilt.
        yield return Wait.EndOfFrame;
        stage.Destroy();
    }

    private static Material[] RareMaterials()
    {
        PictureTexture paint = new(new Picture(1, 1), smallerCopies: true);
        Material veiled = new(Shaders.Scenery);
        Material painted = new(Shaders.Skin);
        Material sign = new(Shaders.Picture);
        veiled.Values.SetVector("veil", Vector4.Zero);
        painted.Values.SetTexture("picture", paint);
        sign.Values.SetTexture("picture", paint);
        // Skin comes twice, with and without a picture, so that both ways are drawn.
        return [veiled, painted, sign, new(Shaders.Skin), new(Shaders.Ghost)];
    }
}
