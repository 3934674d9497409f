namespace ZOLT;

/// <summary>Asks which bubbles with a reward were collected.</summary>
public sealed class BattleServiceCommand_ENERGY_PACK_REWARD_COLLECTED()
    : BattleServiceCommand(eType.ENERGY_PACK_REWARD_COLLECTED)
{
    /// <summary>Answer: amounts by bubble id; empty in a battle without bubbles.</summary>
    public IReadOnlyDictionary<string, int> Collected { get; set; } = new Dictionary<string, int>();
}

/// <summary>Makes one bubble appear.</summary>
/// <param name="isCollected">The player has it at once, as if it had been tapped.</param>
public sealed class BattleServiceCommand_ENERGY_PACK_GENERATE(string bubbleId, bool isCollected = false)
    : BattleServiceCommand(eType.ENERGY_PACK_GENERATE)
{
    public string BubbleId => bubbleId;

    public bool IsCollected => isCollected;
}
