using System.Numerics;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Prepared matches for the lowest tiers, and names for whoever has none.</summary>
public sealed class ArenaLocalMatchMakingConfig : DataAsset
{
    /// <summary>From the lowest tier up. In the tiers above, the server finds opponents.</summary>
    public List<ArenaLocalMatchMakingTierConfig> Tier = [];

    /// <summary>Other tiers for players in a group of one of the server's comparisons. The first that fits counts.</summary>
    public List<ArenaLocalMatchMakingTierGroupItem> TierABTestGroup = [];

    /// <summary>Names of opponents that the computer plays: characters, whom nobody takes for a person.</summary>
    public List<string> OpponentPlayerNames = [];

    /// <summary>What follows "Player_" in a new player's name.</summary>
    public List<string> DefaultProfileNames = [];

    public List<LocalArenaFreatureLockSetting> LocalArenaFeatureUnlockConfig = [];

    /// <summary>The tiers that hold for this player.</summary>
    public List<ArenaLocalMatchMakingTierConfig> GetCurrentTier() =>
        TierABTestGroup.Find(static group => group.ABTestCondition?.Match(DataManager.PlayerData!) == true)?.Tier ?? Tier;
}

[Authored]
public sealed class ArenaLocalMatchMakingTierGroupItem
{
    public GameplayBusConditionData_ABTest? ABTestCondition;

    public List<ArenaLocalMatchMakingTierConfig> Tier = [];
}

/// <summary>The matches of one tier.</summary>
[Authored]
public sealed class ArenaLocalMatchMakingTierConfig : IAuthoredCheck
{
    /// <summary>Opponents fire their skills.</summary>
    public bool AIAvailable = true;

    public bool BubbleAvailable = true;

    public List<ArenaLocalMatchMakingTierConfigTeam> MatchMakingTeamList = [];

    void IAuthoredCheck.Check(Action<string> report)
    {
        if (MatchMakingTeamList.Count == 0 || MatchMakingTeamList.Exists(static match => match.Team.OpponentTeam.Count == 0))
        {
            report("a tier needs matches, and every match an opponent");
        }
    }
}

/// <summary>One prepared match.</summary>
[Authored]
public sealed class ArenaLocalMatchMakingTierConfigTeam
{
    /// <summary>The first score for which it is meant, and the first for which it no longer is.</summary>
    public Vector2 ScoreRange;

    /// <summary>Without rows for the player, the player's own arena team fights.</summary>
    public BattleVirtualData Team = new();

    public float SkillChargeFactor = 1;

    public float BiteDamageFactor = 1;

    public bool BlockAvatarUIVFX;

    public BattleFishList MakeOpponents(BreedRepository breeds) =>
        BattleVirtualTeam.GenerateVirtualSharkTeam(Team.OpponentTeam, Battle.BattleGroup.OPPONENT, breeds);

    public bool Holds(int score) => score >= ScoreRange.X && score < ScoreRange.Y;
}

/// <summary>The tier from which on the arena offers something.</summary>
[Authored]
public sealed class LocalArenaFreatureLockSetting
{
    public string Feature = "";

    public int UnlockTier;
}
