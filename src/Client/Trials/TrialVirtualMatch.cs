/*
 * Builds the battle of a trial level and starts it as a virtual match. TrialManager calls Make
 * first and keeps the result, because it recognises a running trial by that very object, and then
 * passes the same object to LaunchVirtualMatch. Nothing is stored here between calls: the team
 * comes from the manager, the opponents from the level. A level's suggested power is reckoned from
 * the same list of opponents.
 */
using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Turns levels of the trials into battles.</summary>
public static class TrialVirtualMatch
{
    private const int SubstituteLevel = 30;

    /// <summary>Tells of a battle and starts it.</summary>
    public static void LaunchVirtualMatch(TrialManager trials, ArenaMatch match)
    {
        BattleManager battles = trials.BattleManager;
        // The start is reported before MatchGame takes the match over.
        Track(match, BattlePowerHelper.TeamPower(trials.BattleTeam, battles.Sources));
        battles.VirtualMatch.MatchGame(BattleService.eVirtualMode.CHEAT_PLAY, match);
    }

    /// <summary>The player's team; for a player who never chose one, three substitutes.</summary>
    public static BattleFishList GeneratePlayerSharkTeam(List<FishData?> team) =>
        new(team.Count > 0 ? [.. team.OfType<FishData>()] : Enumerable.Range(1, ArenaProxy.GroutMemberCount).Select(Substitute).ToList());

    /// <summary>What a level's opponents are worth together, with what their leader adds and as strong as the level lets them be.</summary>
    public static int GetOpponentPowerFromVirtualData(BattleVirtualData so, BattleServiceConfigSourceCollection sources) => BattlePowerHelper.TeamPower(
        BattleVirtualTeam.GenerateVirtualSharkTeam(so.OpponentTeam, Battle.BattleGroup.OPPONENT, sources.Configs.GetBreedRepository()).battleFishes,
        sources,
        so.OpponentTeam.ConvertAll(static shark => shark.Patch));

    /// <summary>Builds the battle of a level.</summary>
    public static ArenaMatch Make(TrialManager trials, string sectionId, TrialBattleLevelConfig level, long now)
    {
        // The first access puts the opponents together; later ones get the same object, which the
        // level's suggested power also uses.
        BattleVirtualData data = level.VirtualData;
        // One time serves as start time and as part of the session id, so a later try at the same
        // level gets an id of its own.
        BattleGame game = new()
        {
            BattleSession = $"PVE_{DataManager.ProfileId}_{now}_section_{sectionId}_level_{level.Id}",
            BattleStartTime = now,
        };
        ArenaPlayer opponent = new($"trial_{sectionId}_{level.Id}", TrialTexts.Title(level.Id))
        {
            sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam(data.OpponentTeam, Battle.BattleGroup.OPPONENT, DataManager.Breeds),
        };
        ArenaPlayer player = new(DataManager.ProfileId!, DataManager.ProfileName ?? "") { sharkData = GeneratePlayerSharkTeam(trials.BattleTeam) };
        // Opponents fire skills from the place LevelsWithoutSkills on: with 2, places 0 and 1 only
        // bite and place 2 is the first with skills.
        BattleMatch.Rule rule =
            new() { AIReactionOffset = data.AIReactionOffset, isAIAvailable = level.isAIAvailable, SkillChargeFactor = level.SkillChargeFactor };
        return new ArenaMatch(game, rule, player, opponent)
        {
            LevelId = data.LevelId,
            PlayerSharkPatches = data.PlayerTeam.ConvertAll(static shark => shark.Patch),
            OpponentSharkPatches = data.OpponentTeam.ConvertAll(static shark => shark.Patch),
        };
    }

    /// <summary>
    /// Number 2 gives the id Virtual_PLAYER_2 and the breed 200020, so the tables need such a breed
    /// for each number from 1 to GroutMemberCount.
    /// </summary>
    private static FishData Substitute(int number)
    {
        string id = $"Virtual_PLAYER_{number}";
        Breed breed = DataManager.Breeds.Get<Breed>($"{number}00020");
        string name = Base64Util.Encode(id);
        return new FishData(id, name, breed, SubstituteLevel, skillLevel: null, isNew: false, 0);
    }

    /// <summary>
    /// The caller reckons teamPower from the trial team; the other two power figures are the
    /// MatchmakingPower of each side.
    /// </summary>
    private static void Track(ArenaMatch match, int teamPower)
    {
        ArenaProxy arena = DataManager.Arena!;
        ClientTracker.Send(new ClientTracker_START_BATTLE
        {
            battle_start_id = match.BattleGameData.BattleSession,
            tier_level = arena.Tier,
            sea_area_id = arena.CurrentExploration,
            shark_power_dynamic = teamPower,
            shark_power = match.Player.MatchmakingPower,
            battle_score = arena.CurrentScore,
            profile_uid_oppenent = "",
            shark_power_opponent = match.Opponent.MatchmakingPower.ToString(),
            event_id = "",
        });
    }
}
