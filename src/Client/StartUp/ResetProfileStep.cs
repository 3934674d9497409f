using Dorvane.BaseGame.Essential.Accounts;
using Vantor;

namespace ZOLT;

/// <summary>Wipes the player and what this machine remembers, and ends the game. Only development builds do it.</summary>
internal sealed class ResetProfileStep : IStartUpStep
{
    public float Progress => 0.6f;

    public IEnumerable<Wait?> Run(StartUpRun run)
    {
        if (!run.ResetsProfile || !run.Config.Data.ClientDebugOn)
        {
            yield break;
        }

        RemoteServiceActionTask reset = run.Remote.GameActions.RunActionWithTask(new Cheat { command = "reset", args = [] });
        yield return reset.ToCoroutine();
        if (reset.Success)
        {
            run.Engine.Preferences.Clear();
            run.Engine.App.Quit();
        }
        else
        {
            run.Engine.Log.Error("reset fail");
        }
    }
}
