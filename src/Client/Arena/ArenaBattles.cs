/*
 * Builds the fighters and rules of a battle from the player's data, then takes the battle from a
 * filled-in action to its scene. Callers make the sides with the Make methods, put them into a
 * StartBattle and hand it to Start with a function that builds the match. Start checks the teams,
 * runs the action and only then touches the snapshot, the loading page and the match.
 */
using ZOLT.Client;
using ZOLT.GameAction.Battle;

namespace ZOLT;

/// <summary>Puts together the battles of the arena and the globe, and starts them.</summary>
internal static class ArenaBattles
{
    /// <summary>
    /// Free slots are dropped, so the place of a shark in the result can differ from its slot: a
    /// team of A, null, B becomes A, B.
    /// </summary>
    public static ArenaPlayer MakePlayer(IEnumerable<FishData?> team)
    {
        int score = DataManager.Arena!.CurrentScore;
        return new ArenaPlayer(DataManager.ProfileId!, DataManager.ProfileName ?? "")
        {
            score = score,
            weight_score = score,
            sharkData = new BattleFishList(team.OfType<FishData>().ToList()),
        };
    }

    /// <summary>The tier says how long opponents hesitate.</summary>
    public static BattleMatch.Rule MakeDuelRule() => new() { AIReactionOffset = DataManager.Arena!.GetRoomConfig().skill_trigger_timer };

    /// <summary>
    /// The tier must be one of the local tiers, because the first two lookups use it as an index
    /// into their list and throw beyond its end.
    /// </summary>
    public static BattleMatch.Rule MakeLocalRule(int tier, ArenaLocalMatchMakingTierConfigTeam match) => new()
    {
        isAIAvailable = ArenaLocalMatchMaking.IsAIAvailableInCurrentTier(tier),
        isBubbleAvailable = ArenaLocalMatchMaking.IsBubbleAvailableInCurrentTier(tier),
        AIReactionOffset = DataManager.Arena!.GetRoomConfig().skill_trigger_timer,
        SkillChargeFactor = match.SkillChargeFactor,
        BiteDamageFactor = match.BiteDamageFactor,
        blockUIAvatarVFX = match.BlockAvatarUIVFX,
    };

    /// <summary>The opponents that a map event has drawn, with the name and score of whoever leads them.</summary>
    public static ArenaPlayer MakeEventOpponent(List<FishData> team, ArenaPlayer? leader)
    {
        // Without a leader the opponent gets the player's own score, so both sides stand level.
        int score = DataManager.Arena!.CurrentScore;
        return new ArenaPlayer(leader?.Id ?? "BattleEventOpponent", leader?.Name ?? ArenaLocalMatchMaking.GetRandomNPCName())
        {
            type = leader?.type ?? ArenaPlayer.Type.ENPC,
            score = leader?.score ?? score,
            weight_score = leader?.weight_score ?? score,
            sharkData = new BattleFishList(team),
        };
    }

    /// <summary>For each shark the skill that the tournament gives its species; null for the others.</summary>
    public static List<List<string>?> GetRecommendedSkills(IEnumerable<FishData> team) =>
    [
        .. team.Select(static shark => DataManager.ConfigBossTournament.GetBonus(shark.BreedId) is { } skill ? new List<string> { skill } : null),
    ];

    /// <summary>Opens the battle in the player's records, prepares it and goes to its scene.</summary>
    /// <returns>False when nothing has begun.</returns>
    public static bool Start(ArenaManager arena, StartBattle action, Func<BattleGame, BattleMatch> makeMatch)
    {
        BattleManager battles = arena.BattleManager;
        List<IUnitFightable> own = action.player!.GetTeamMembers();
        List<IUnitFightable> opponents = action.opponent!.GetTeamMembers();
        // Both teams need at least one member, and no other battle may be running; up to here
        // nothing has changed.
        if (battles.InBattle || own.Count == 0 || opponents.Count == 0)
        {
            return false;
        }

        // Compares each own shark with each opponent, so a single shark on both sides is enough to
        // stop the start.
        if (own.Exists(shark => opponents.Exists(shark.EqualTo)))
        {
            arena.PageManager?.PopUpPage(
                PageEnum.BASIC_ERROR_HANDLING,
                PageAnimationType.SHOW_WITHOUT_ANIM,
                new ErrorHandlingUIViewParam(
                    "Dev Error",
                    "There is a shark marked as same id as your owned , it may cuased by cheat code 'state.load'."),
                single: true);
            return false;
        }

        // The powers must be on the action before it runs, since they are part of what it is
        // given.
        action.playerTeamPower = action.player.MatchmakingPower;
        action.opponentTeamPower = action.opponent.MatchmakingPower;
        // The cast demands an ArenaPlayer on the player's side; the opponent is not cast, as it
        // may be a boss.
        action.playerTeamPowerDynamic =
            BattlePowerHelper.TeamPower(((ArenaPlayer)action.player).sharkData!.battleFishes, battles.Sources);
        if (!arena.GameActionManager.TryRunAction(action, out BattleGame? game))
        {
            return false;
        }

        // Taken only once the action has run, so a refused start keeps the earlier snapshot.
        arena.CreateSnapshot();
        LoadingPageManager.Of(arena.Engine).ShowLoadingPage(showHint: false);
        // makeMatch is called only here, with the game that the action has just produced, so it
        // never runs for a refused start.
        battles.VirtualMatch.MatchGame(BattleService.eVirtualMode.NULL, makeMatch(game!));
        return true;
    }
}
