using Vantor;

namespace ZOLT;

/// <summary>Shows what its camera sees in a widget, drawn at twice the window's size so that it stays sharp there.</summary>
public sealed class CameraToUI : Script
{
    private const int Sharpness = 2;

    public TextureView? target { get; set; }

    /// <summary>Whether the scene's fog lies between the camera and what it sees.</summary>
    public bool enableFrog { get; set; }

    private Camera Source => SceneObject.GetScript<Camera>()!;

    /// <summary>The light of the world without its fog.</summary>
    internal static LightSetting ClearLight(GameEngine engine, Camera camera)
    {
        LightSetting light = camera.Light ?? engine.Part<DrawingWorld>().Light;
        return light with { Fog = light.Fog with { Rate = 0, BelowRate = 0, BehindRate = 0 } };
    }

    protected override void OnCreated() => Source.Enabled = false;

    protected override void OnStart()
    {
        Source.Target = new RenderTexture(Engine.Platform.Window.Width * Sharpness, Engine.Platform.Window.Height * Sharpness);
        Source.Light = enableFrog ? Source.Light : ClearLight(Engine, Source);
        Source.Enabled = true;
        target!.Texture = Source.Target;
        target.SceneObject.Active = true;
    }
}
