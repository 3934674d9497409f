/*
 * Waits in a routine for two moments, the village scene standing and the loading page gone, logs
 * the seconds since the program's start for each, then destroys itself.
 */
using System.Diagnostics;
using Vantor;

namespace ZOLT.Game;

/// <summary>Tells once when the player can begin to play, and how long that took.</summary>
internal sealed class ReadyReport : Script
{
    public Stopwatch SinceStart { get; set; } = null!;

    protected override void OnStart() => StartRoutine(Watch());

    private IEnumerator<Wait?> Watch()
    {
        AppFacade facade = Engine.Part<AppFacade>();
        yield return Wait.Until(() =>
            facade.GetManager<SceneSwitchManager>(ManagerName.SceneSwitch) is { IsSwitching: false } scenes
            && scenes.GetCurrentScene() == SceneType.VILLAGE);
        // Lets the frame in which the condition came true finish, so that its time counts too.
        yield return Wait.EndOfFrame;
        Report("first frame of the village");
        yield return Wait.Until(() => LoadingPageManager.Of(Engine).Page is null);
        yield return Wait.EndOfFrame;
        Report("village ready");
        Destroy();
    }

    private void Report(string what) => Engine.Log.Info($"{what} {SinceStart.Elapsed.TotalSeconds:0.00}");
}
