using Dorvane.BaseGame.Essential.Accounts;

namespace ZOLT.Server;

/// <summary>Runs the developers' commands that only a server can.</summary>
internal sealed class CheatEffect : ActionEffect<Cheat>
{
    /// <summary>These move profiles between devices and stores, or count days on a server's own clock. A player's own server has neither.</summary>
    private static readonly string[] Unavailable = ["state.load", "profile.attach", "profile.detach", "quest.logindate"];

    protected override object? Run(ActionTurn turn, Cheat action)
    {
        if (Unavailable.Contains(action.command))
        {
            throw new ValidationException($"This server cannot carry out \"{action.command}\".");
        }

        if (action.command == "reset")
        {
            turn.Player.Account!.IsReset = true;
        }

        return null;
    }
}
