using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>Opponents for the lowest tiers, whom the game makes itself.</summary>
public sealed class ArenaLocalMatchMakingConfig : DataAsset, IAuthoredCheck
{
    /// <summary>From the lowest tier up. In the tiers above, the server finds opponents.</summary>
    public List<ArenaLocalMatchMakingTierConfig> Tier = [];

    /// <summary>The tier from which on the player may ask for another opponent.</summary>
    public int SkipOpponentTier;

    /// <summary>Names of opponents that the computer plays. They say so.</summary>
    public List<string> OpponentPlayerNames = [];

    void IAuthoredCheck.Check(Action<string> report)
    {
        if (OpponentPlayerNames.Count == 0)
        {
            report("opponents need names");
        }
    }
}

/// <summary>The opponents of one tier. Each of its teams meets players of an equal part of the tier's scores.</summary>
[Authored]
public sealed class ArenaLocalMatchMakingTierConfig
{
    public int FirstPower;
    public int LastPower;
    public int Teams = 1;

    /// <summary>Opponents fire their skills.</summary>
    public bool AIAvailable = true;

    public bool BubbleAvailable = true;
}
