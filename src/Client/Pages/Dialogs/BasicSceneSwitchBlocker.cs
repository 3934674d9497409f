using Vantor;

namespace ZOLT;

/// <summary>Freezes the picture while the game changes its scene behind it.</summary>
public sealed class BasicSceneSwitchBlocker : PopupUIPanel
{
    public TextureView _target { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        SceneSwitchManager.UnloadingScene += Stay;
        StartRoutine(Grap());
    }

    protected override void OnDestroyed()
    {
        SceneSwitchManager.UnloadingScene -= Stay;
        base.OnDestroyed();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _target.Texture = null;
    }

    /// <summary>Copies the screen of this frame, which shows from the next one on.</summary>
    private IEnumerator<Wait?> Grap()
    {
        IWindow window = Engine.Platform.Window;
        RenderTexture picture = new(window.Width, window.Height);
        Engine.Part<DrawingWorld>().GrabScreen(picture);
        yield return Wait.EndOfFrame;
        _target.Texture = picture;
    }

    /// <summary>The page goes with its scene; its picture does not.</summary>
    private void Stay()
    {
        if (_target.Texture is { } picture)
        {
            SceneCurtain.Hang(Engine, picture);
        }
    }
}
