/*
 * Adds the arena's commands to the shared table of cheats, by name. Register is the way in: short
 * commands are lambdas that set a value on the player's arena, gacha or battle status, and longer
 * ones have a method here. They take their numbers from the CheatCommand, and the player and the
 * action's time from it as well.
 */
using Dorvane.BaseGame.Core.Actions;
using ZOLT.GameAction.Battle;
using static ZOLT.GameAction.CheatCommand;

namespace ZOLT.GameAction;

/// <summary>Commands for the arena's tiers, chests and duels.</summary>
internal static class ArenaCheats
{
    /// <summary>
    /// Shared by the made-up battle and the action that finishes it, so that both name the same
    /// session.
    /// </summary>
    private const string BattleSession = "cheat";

    public static void Register(Dictionary<string, Action<CheatCommand>> commands)
    {
        commands["arena.tier"] = IfGiven(SetTier);
        // The number is an offset from the score of the player's present room, not a total: if the
        // room's score is 300, an argument of 25 sets 325.
        commands["arena.tierscore"] = IfGiven(command =>
            Arena(command).SetScore(Arena(command).GetRoomConfig().score + command.Number(1), command.Context.ActionTime));
        commands["arena.enteredtier"] = IfGiven(command => Arena(command).EnteredTier = command.Number(1));
        commands["arena.chestprogress"] = IfGiven(command => Arena(command).ChestClaimProgress = command.Number(1));
        commands["arena.chestclaim"] = IfGiven(command => Arena(command).ChestClaimCount = command.Number(1));
        commands["arena.chestrefresh"] = IfGiven(command => Arena(command).ForceSetChestGeneratedTimeStamp(command.Soon));
        commands["arena.subschestprogress"] = IfGiven(command => Arena(command).DeluxeChestClaimProgress = command.Number(1));
        commands["arena.subschestrefresh"] = command => Arena(command).DeluxeChestCreateLocalTime = 0;
        commands["arenagacha.clear"] = command => command.Player.GetArenaGacha().CheatClear();
        commands["matchmaking.resetskip"] = command => command.Player.GetBattleStatus().CheatSkipCount();
        commands["battle.cheatfinish"] = FinishUnfought;
    }

    private static ArenaProxy Arena(CheatCommand command) => command.Player.GetArena();

    private static void SetTier(CheatCommand command)
    {
        int tier = command.Number(1);
        ArenaConfig table = command.Context.GameConfigCollection.GetArenaConfig();
        if (tier < 0)
        {
            throw new ValidationException($"invalid target tier value: {tier}");
        }

        // The highest tier itself is allowed. A tier inside the range can still be missing from
        // the table, which the lookup below catches.
        if (tier > table.GetMaxTier())
        {
            throw new ValidationException($"overflow maximum tier: {table.GetMaxTier()}");
        }

        ArenaProxy arena = Arena(command);
        // Sets the score at which the tier is listed. The lookup throws before SetScore runs, so a
        // refused tier leaves the arena unchanged. The day's counts then start again from zero.
        arena.SetScore((table.Get(tier) ?? throw new ValidationException($"invalid tier in configuration: {tier}")).score, command.Context.ActionTime);
        arena.WinToday = 0;
        arena.LoseToday = 0;
        arena.LoseTodayCurrentTier = 0;
    }

    /// <summary>Books a duel with the given rounds won and lost.</summary>
    private static void FinishUnfought(CheatCommand command)
    {
        FinishBattle finish = new() { battleSession = BattleSession, winRoundCount = command.Number(1), loseRoundCount = command.Number(2) };
        // Registered before the finish is handled, so that the session it names exists. Both
        // players are blank, as no duel was fought.
        command.Player.GetBattleStatus().NewBattleGame(
            new BattleGame { BattleSession = BattleSession, Player = new ArenaPlayer(), Opponent = new ArenaPlayer() });
        ActionHandlers.Instance.PreHandle(command.Context, finish);
    }
}
