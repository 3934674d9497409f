using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shows the living scene of a farm on a page. Sits beside the <see cref="TextureView"/> that carries its picture.</summary>
public sealed class TrialFarmWanderShow : Script
{
    /// <summary>The scene lies far from everything that other cameras see.</summary>
    private static readonly Vector3 Place = new(-3000, 0, 0);

    private SceneObject? scene;
    private Vector2 size;

    public Template Scene { get; set; } = null!;

    /// <summary>Makes the scene anew, with what the farm's settings hold now.</summary>
    public void Open()
    {
        scene.OrNull()?.Destroy();
        size = default;
        scene = Scene.Copy(null, Place, Quaternion.Identity);
        scene.GetScript<TrialFarmWanderSpaceTransformation>()!.TargetImage = SceneObject.GetScript<TextureView>();
        Fit();
    }

    protected override void OnUpdate() => Fit();

    protected override void OnDestroyed() => scene.OrNull()?.Destroy();

    /// <summary>The picture has a point for each pixel of the screen.</summary>
    private void Fit()
    {
        Placement place = SceneObject.GetScript<Placement>()!;
        Vector2 pixels = place.ScreenPoint(Vector2.One) - place.ScreenPoint(Vector2.Zero);
        if (!scene.Alive() || pixels == size || pixels.X < 1 || pixels.Y < 1)
        {
            return;
        }

        size = pixels;
        RenderTexture picture = new((int)MathF.Round(pixels.X), (int)MathF.Round(pixels.Y));
        SceneObject.GetScript<TextureView>()!.Texture = picture;
        scene.GetScript<TrialFarmWanderSpaceTransformation>()!.WanderSpaceCamera.Target = picture;
    }
}
