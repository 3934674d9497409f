using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Battle;

namespace ZOLT;

/// <summary>Finds opponents for players of the lowest tiers without a server.</summary>
public static class ArenaLocalMatchMaking
{
    private const string SkipOpponentFeature = "SKIP_OPPONENT";
    private const string FallbackName = "Templar";

    public static ArenaLocalMatchMakingConfig SO =>
        GlobalAssetbundleReference.GetInstance().ArenaLocalMatchMakingConfig.GetResrouce<ArenaLocalMatchMakingConfig>()
        ?? throw new InvalidOperationException("The arena's first opponents are missing.");

    public static bool IsTierInLocalMatch(int tier) => tier < SO.GetCurrentTier().Count;

    /// <summary>How many sharks the player needs for the next duel.</summary>
    public static int GetCurrentTierMemberCount(int tier) => IsTierInLocalMatch(tier)
        ? (MatchForScore(tier) ?? MatchesOf(tier)[0]).Team.OpponentTeam.Count
        : ArenaProxy.GroutMemberCount;

    public static bool IsAIAvailableInCurrentTier(int tier) => SO.GetCurrentTier()[tier].AIAvailable;

    public static bool IsBubbleAvailableInCurrentTier(int tier) => SO.GetCurrentTier()[tier].BubbleAvailable;

    /// <summary>The player may pay for another opponent.</summary>
    public static bool IsSkipOpponentAvailableForTier(int tier) =>
        tier >= (SO.LocalArenaFeatureUnlockConfig.Find(static setting => setting.Feature == SkipOpponentFeature)?.UnlockTier ?? 0);

    public static string GetRandomNPCName() => Draw(SO.OpponentPlayerNames) ?? FallbackName;

    public static string GetRandomDefaultProfileName() => Draw(SO.DefaultProfileNames) ?? FallbackName;

    /// <summary>The action that starts the match which is prepared for the player's score.</summary>
    /// <param name="battleFishes">The player's arena team, which fights unless the match brings another one.</param>
    /// <param name="match">The chosen match, with its rules.</param>
    /// <exception cref="ArgumentException">The server finds the tier's opponents.</exception>
    public static StartBattle GetLocalStartBattle(int tier, IEnumerable<FishData?> battleFishes, out ArenaLocalMatchMakingTierConfigTeam match)
    {
        if (!IsTierInLocalMatch(tier))
        {
            throw new ArgumentException($"Invalid Local StartBattle tier {tier}");
        }

        match = MatchForScore(tier) ?? Draw(MatchesOf(tier))!;
        List<FishData> lent = BattleVirtualTeam.GenerateVirtualSharkTeam(match.Team.PlayerTeam, Battle.BattleGroup.PLAYER, DataManager.Breeds).battleFishes;
        ArenaPlayer player = ArenaBattles.MakePlayer(lent.Count > 0 ? lent : battleFishes);
        return new StartBattle
        {
            mode = BattleGame.BattleMode.NORMAL,
            player = player,
            opponent = new ArenaPlayer(player.Id, GetRandomNPCName())
            {
                type = ArenaPlayer.Type.ENPC,
                score = player.score,
                weight_score = player.score,
                sharkData = match.MakeOpponents(DataManager.Breeds),
            },
        };
    }

    private static List<ArenaLocalMatchMakingTierConfigTeam> MatchesOf(int tier) => SO.GetCurrentTier()[tier].MatchMakingTeamList;

    private static ArenaLocalMatchMakingTierConfigTeam? MatchForScore(int tier) =>
        MatchesOf(tier).Find(static match => match.Holds(DataManager.Arena!.CurrentScore));

    private static T? Draw<T>(List<T> all)
        where T : class => all.Count == 0 ? null : GameEngine.Current.Random.Pick(all);
}
