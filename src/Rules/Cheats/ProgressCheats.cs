/*
 * Registers commands that change quests, logins, refresh times, trials and the tutorial. Two
 * wrappers shape the entries: IfGiven skips a command that has no argument, and Saved stores the
 * player after the change. Where both are used, IfGiven stands outside, so a skipped command
 * doesn't save either. Entries without Saved make no call to Save here.
 */
using Dorvane.BaseGame.Core.Actions;
using static ZOLT.GameAction.CheatCommand;

namespace ZOLT.GameAction;

/// <summary>Commands that move quests, lessons and trials on or back, and cut waits short.</summary>
internal static class ProgressCheats
{
    /// <summary>
    /// Written as the progress itself; the goal of the quest isn't read.
    /// </summary>
    private const int MuchProgress = 999;

    public static void Register(Dictionary<string, Action<CheatCommand>> commands)
    {
        // The first number is required and throws when missing; the second counts as 0 when left
        // out.
        commands["quest.newmilestone"] = command =>
            command.Player.GetMilestoneQuest().CheatUnlock(command.Number(1), command.Number(2, otherwise: 0));
        commands["quest.newobjective"] = command => command.Player.GetMilestoneObjective().CheatUnlock(command.Number(1));
        // A slot for which GetBySlot gives null is passed over silently.
        commands["quest.complete"] = command => command.Player.GetDailyQuest().GetBySlot(command.Number(1))?.SetProgress(MuchProgress);
        commands["quest.refresh"] = Saved(command => command.Player.GetDailyQuest().CheatRefresh(command.Soon));
        commands["quest.logindate"] = IfGiven(Saved(command =>
            command.Player.GetDailyQuest().CheatSignOnDates(command.Number(1), command.Context.ActionTime)));
        commands["login.date"] = IfGiven(Saved(command => command.Player.GetDailyLoginProxy().CheatLoginDate(command.Number(1))));
        // Read as a long and passed on as it stands, without adding the action time. An int would
        // end at 2,147,483,647.
        commands["login.time"] = IfGiven(Saved(command => command.Player.GetDailyLoginProxy().CheatLastLoginTime(command.Timestamp(1))));
        commands["reefrequest.refresh"] = IfGiven(Saved(command => command.Player.GetReefRequestProxy().SetNextRefreshTime(command.Soon)));
        commands["sainteraction.refresh"] = IfGiven(Saved(command =>
            command.Player.GetSeaAnimalInteractionProxy().UpdateNextRefreshTime(command.Number(1))));
        // Without a party nothing is assigned, and Soon isn't evaluated, so a malformed number
        // goes unnoticed then.
        commands["party.prepare"] = IfGiven(command => command.Player.GetPartyStatusProxy().GetPlayerParty()?.startTime = command.Soon);
        commands["donate.refresh"] = command => command.Player.GetClubStatus().Reset();
        commands["foodrush"] = command => command.Player.GetTrialFarm().ClearFoodRushClaimTimes();
        commands["trial.reset"] = Saved(command =>
        {
            command.Player.GetTrial().ResetProgress();
            command.Player.GetTrialFarm().ResetProgress();
        });
        commands["tutorial.close"] = command => command.Player.GetTutorialStatus().CloseTutorial();
        commands["migrate"] = Saved(Migrate);
    }

    private static Action<CheatCommand> Saved(Action<CheatCommand> change) => command =>
    {
        // An exception leaves the method here, so the player is saved only after a change that ran
        // to its end.
        change(command);
        command.Player.Save();
    };

    /// <summary>Treats the player as one of an older version once more.</summary>
    private static void Migrate(CheatCommand command)
    {
        HandlerContext context = command.Context;
        // Removed first, so that the migration call below finds the player without the flag.
        command.Player.GetPlayerStatus().RemoveFlag(PlayerStatus.ePlayerFlag.IsMigrated);
        command.Player.OnMirgratePlayer(0, context.PlayerID, context.Random, context.ActionTime, context.Tessel);
    }
}
