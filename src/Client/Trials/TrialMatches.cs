/*
 * Builds a match out of a level and a given team, and reports the start of a match to the tracker.
 * Make takes the opponents from the level's virtual data and the player's name and id from the
 * profile. Track reads the finished match and the arena's record, so it comes after Make.
 */
using System.Globalization;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Turns levels of the trials into battles.</summary>
internal static class TrialMatches
{
    public static ArenaMatch Make(TrialBattleLevelConfig level, string sectionId, List<FishData> team, long now)
    {
        BattleVirtualData data = level.VirtualData;
        BattleGame game = new()
        {
            BattleSession = string.Create(
                CultureInfo.InvariantCulture, $"PVE_{DataManager.ProfileId}_{now}_section_{sectionId}_level_{level.Id}"),
            BattleStartTime = now,
        };
        ArenaPlayer opponent = new($"trial_{sectionId}_{level.Id}", LumentaLocalization.TryGet($"{level.Id}_TITLE".ToUpperInvariant()))
        {
            // The sharks and OpponentSharkPatches both come from data.OpponentTeam, so a patch has
            // the same index as its entry in that list; changing the source of one means changing
            // the other.
            sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam(data.OpponentTeam, Battle.BattleGroup.OPPONENT, DataManager.Breeds),
        };
        ArenaPlayer player = new(DataManager.ProfileId!, DataManager.ProfileName ?? "") { sharkData = new BattleFishList(team) };
        BattleMatch.Rule rule = new() { AIReactionOffset = data.AIReactionOffset, isAIAvailable = level.IsAIAvailable };
        return new ArenaMatch(game, rule, player, opponent)
        {
            LevelId = data.LevelId,
            PlayerSharkPatches = data.PlayerTeam.ConvertAll(static shark => shark.Patch),
            OpponentSharkPatches = data.OpponentTeam.ConvertAll(static shark => shark.Patch),
        };
    }

    public static void Track(ArenaMatch match, BattleServiceConfigSourceCollection sources)
    {
        ArenaProxy arena = DataManager.Arena!;
        // The cast and the sharkData behind it need an ArenaPlayer with a team on the player's
        // side, as Make provides.
        ClientTracker.Send(new ClientTracker_START_BATTLE
        {
            battle_start_id = match.BattleGameData.BattleSession,
            tier_level = arena.Tier,
            sea_area_id = arena.CurrentExploration,
            shark_power_dynamic = BattlePowerHelper.TeamPower(((ArenaPlayer)match.Player).sharkData!.battleFishes, sources),
            shark_power = PowerOf(match.Player),
            battle_score = arena.CurrentScore,
            profile_uid_oppenent = "",
            shark_power_opponent = PowerOf(match.Opponent).ToString(CultureInfo.InvariantCulture),
            event_id = "",
        });
    }

    /// <summary>
    /// Adds up the members' own values: 100, 250 and 300 give 650, and a side without members gives
    /// 0.
    /// </summary>
    private static int PowerOf(ArenaParticipable side) => side.GetTeamMembers().Sum(shark => shark.MatchmakingPower);
}
