using Dorvane.BaseGame.Essential.Accounts;

namespace ZOLT.Server;

/// <summary>Runs the developers' commands that only a server can.</summary>
internal sealed class CheatEffect : ActionEffect<Cheat>
{
    protected override object? Run(ActionTurn turn, Cheat action)
    {
        if (action.command == "reset")
        {
            turn.Player.Account!.IsReset = true;
        }

        return null;
    }
}
