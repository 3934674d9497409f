/*
 * Carries out four commands by marking the player's account or by pointing the session's device at
 * another profile. The next login then finds that mark or that profile and does the real work; any
 * other command changes nothing here.
 */
using Dorvane.BaseGame.Essential.Accounts;

namespace ZOLT.Server;

/// <summary>Runs the developers' commands that only a server can. They count from the next login on.</summary>
internal sealed class CheatEffect : ActionEffect<Cheat>
{
    protected override void Check(ActionTurn turn, Cheat action)
    {
        if (action.command is "state.load" or "profile.attach" && turn.Services.Players.Find(ProfileIn(action)) is null)
        {
            throw new ValidationException($"\"{action.command}\" needs the id of a profile that this server has.");
        }
    }

    protected override object? Run(ActionTurn turn, Cheat action)
    {
        switch (action.command)
        {
            case "reset":
                turn.Account.IsReset = true;
                break;
            case "state.load":
                turn.Account.StateToLoad = ProfileIn(action);
                break;
            case "profile.attach":
                GiveDevice(turn, ProfileIn(action));
                break;
            case "profile.detach":
                // No player exists under the new id yet, so the device's next login sets one up.
                string newProfile = turn.Services.Options.Chance.NewId().ToString();
                turn.Write("INSERT INTO setting VALUES ($1, 'begins with its next login')", newProfile); // or the save would seem to have lost a village
                GiveDevice(turn, newProfile);
                break;
        }

        return null;
    }

    /// <summary>
    /// The second argument, or an empty text when there are fewer than two.
    /// </summary>
    private static string ProfileIn(Cheat action) => action.args?.ElementAtOrDefault(1) ?? "";

    private static void GiveDevice(ActionTurn turn, string profileId) =>
        turn.Write("UPDATE device SET profile_id = $1 WHERE digest = $2", profileId, turn.Player.Session.Device);
}
