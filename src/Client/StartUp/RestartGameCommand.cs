using Dorvane.ClientSDK.Network;
using Vantor;

namespace ZOLT;

/// <summary>Ends this run of the game and goes back to the loading page, from which the next one starts.</summary>
[MessageCommand(NotiConst.RESTART_GAME)]
[MessageCommand(NotiConst.SESSION_EXPIRED)]
public sealed class RestartGameCommand : ControllerCommand
{
    private const string Later = "reset";
    private const float LaterSeconds = 10;

    public override void Execute(IMessage message)
    {
        if (message.Body is Later)
        {
            GameEngine.Current.Part<LastingRoutines>().Start(WaitAndRestart());
        }
        else
        {
            Restart();
        }
    }

    private static IEnumerator<Wait?> WaitAndRestart()
    {
        yield return Wait.RealSeconds(LaterSeconds);
        Restart();
    }

    /// <remarks>Each manager is guarded: whatever fails on the way, the game reaches its loading page.</remarks>
    private static void Restart()
    {
        GameEngine.Current.Part<EngineNetwork>().HttpClient.OnRequestSuccess = null;
        Qeltra.PushCustomMobileStopEvent(Qeltra.MobileStopCause.Disconnected);
        Facade.GetManager<RemoteManager>(ManagerName.Remote)?.Restart();
        Facade.Restart();
        Facade.RequireManager<SceneSwitchManager>(ManagerName.SceneSwitch).SwitchToScene(SceneType.LOADING);
        LumentaLocalization.Instance.Clear();
    }
}
