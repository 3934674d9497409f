using Vantor;

namespace ZOLT;

/// <summary>The place of the battle as a still picture, without its sharks. Nothing of the scene is drawn while it shows.</summary>
public sealed class BattleResultBackground : Script
{
    private const string EnvironmentCamera = "Environment_Camera";

    /// <summary>The picture is so many times smaller than the window, which softens it.</summary>
    private const int Shrink = 4;

    /// <summary>Seconds in which the page slides in. The place is still drawn beside it.</summary>
    private const float SlideTime = 0.4f;

    private Camera? battleCamera;

    public TextureView Picture { get; set; } = null!;

    protected override void OnEnabled() => StartRoutine(Freeze());

    /// <summary>The pages that follow lie before the empty place.</summary>
    protected override void OnDisabled()
    {
        if (battleCamera.OrNull() is { } camera)
        {
            (camera.Target, camera.Enabled) = (null, true);
        }
    }

    private IEnumerator<Wait?> Freeze()
    {
        List<Camera> cameras = Engine.Objects.FindScripts<Camera>();
        battleCamera = cameras.Find(static camera => camera.SceneObject.Name == EnvironmentCamera);
        if (battleCamera is null)
        {
            yield break;
        }

        // A retreat ends the battle in the middle of a fight, whose picture is cut at the foot.
        battleCamera.SceneObject.GetScript<BattleCameraSetScissorRectHelper>()?.ResetScissor();
        cameras.Find(static camera => camera.SceneObject.Tag == "MainCamera")?.Enabled = false;
        IWindow window = Engine.Platform.Window;
        Picture.Texture = battleCamera.Target = new RenderTexture(Math.Max(1, window.Width / Shrink), Math.Max(1, window.Height / Shrink));

        // The window has nothing to show beside the page until the place is drawn there again.
        DrawingWorld world = Engine.Part<DrawingWorld>();
        world.Withhold();
        yield return null;
        world.Withhold();
        yield return Wait.EndOfFrame;
        battleCamera.OrNull()?.Target = null;
        yield return Wait.Seconds(SlideTime);
        battleCamera.OrNull()?.Enabled = false;
    }
}
