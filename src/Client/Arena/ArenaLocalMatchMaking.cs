using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Finds opponents for players of the lowest tiers without a server.</summary>
public static class ArenaLocalMatchMaking
{
    /// <summary>Every opponent has one shark of each; they take turns in leading.</summary>
    private static readonly string[] Classes = ["Tank", "Fighter", "Assassin"];

    public static ArenaLocalMatchMakingConfig SO =>
        GlobalAssetbundleReference.GetInstance().ArenaLocalMatchMakingConfig.GetResrouce<ArenaLocalMatchMakingConfig>()
        ?? throw new InvalidOperationException("The arena's first opponents are missing.");

    public static bool IsTierInLocalMatch(int tier) => tier < SO.Tier.Count;

    /// <summary>The player may pay for another opponent.</summary>
    public static bool IsSkipOpponentAvailableForTier(int tier) => tier >= SO.SkipOpponentTier;

    public static string GetRandomNPCName()
    {
        List<string> names = SO.OpponentPlayerNames;
        return names[GameEngine.Current.Random.Range(0, names.Count)];
    }

    /// <summary>The opponent that fits the player's score. A higher score meets the same or a stronger one.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The server finds the tier's opponents.</exception>
    public static ArenaPlayer MakeOpponent(int tier)
    {
        ArenaLocalMatchMakingTierConfig row = SO.Tier[tier];
        ArenaConfig arena = DataManager.ConfigArena;
        int begin = arena.Get(tier)!.score;
        int width = (arena.Get(tier + 1)?.score ?? begin + 1) - begin;
        int score = DataManager.Arena!.CurrentScore;
        int place = Math.Clamp((score - begin) * row.Teams / width, 0, row.Teams - 1);
        int power = row.FirstPower + ((row.LastPower - row.FirstPower) * place / Math.Max(1, row.Teams - 1));

        string own = Classes[place % Classes.Length];
        BreedRepository breeds = DataManager.Breeds;
        Breed captain = PreparedTeam.Choose(breeds, own, power / Classes.Length, place, []);
        List<BattleVirtualSharkConfig> team =
            PreparedTeam.Make(breeds, power, captain, [.. Classes.Where(other => other != own)], place);
        return new ArenaPlayer("LocalOpponent", GetRandomNPCName())
        {
            type = ArenaPlayer.Type.ENPC,
            score = score,
            weight_score = score,
            sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam(team, Battle.BattleGroup.OPPONENT, breeds),
        };
    }
}
