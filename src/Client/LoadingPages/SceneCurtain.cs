using Vantor;

namespace ZOLT;

/// <summary>Shows the last picture of a scene that has gone, until the next one is drawn.</summary>
public sealed class SceneCurtain : Base
{
    private const string Template = "ui/SceneCurtain.prefab";

    private string left = "";

    public TextureView Picture { get; set; } = null!;

    /// <summary>Hangs it over the scene that is about to go.</summary>
    public static void Hang(GameEngine engine, Texture picture)
    {
        SceneCurtain curtain = engine.Assets.Load<Template>(Template)!.Copy<SceneCurtain>();
        curtain.SceneObject.SurvivesScenes = true;
        curtain.Picture.Texture = picture;
    }

    protected override void OnCreated() => left = Engine.Scenes.Current;

    protected override void OnLateUpdate()
    {
        bool isNextThere = Engine.Scenes.Current != left && Engine.Part<DrawingWorld>().Cameras.Count > 0;
        if (isNextThere || !SceneSwitchManager.IsSwitching)
        {
            SceneObject.Destroy();
        }
    }
}
