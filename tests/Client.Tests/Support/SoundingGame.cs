using Vantor;

namespace ZOLT.Client.Tests.Support;

internal static class SoundingGame
{
    /// <summary>Gives a bare engine what scripts of pages and scenes count on to sound and to know their scene.</summary>
    public static void AddSound(this GameEngine engine)
    {
        AppFacade facade = engine.Part<AppFacade>();
        facade.AddManager<SceneSwitchManager>(ManagerName.SceneSwitch);
        facade.AddManager<AudioManager>(ManagerName.Audio);
    }
}
