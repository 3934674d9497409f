using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The open battle, the opponents skipped and the bubbles collected. Both counts start anew at midnight UTC.</summary>
public sealed class BattleStatusProxy : RecordProxy<BattleStatus>
{
    private MatchMakingSkipConfig skipConfig = null!;

    /// <summary>The battle that was started and not closed yet.</summary>
    public BattleGame? LastBattleGame => Record.lastBattleGame;

    public BattleMatchMakingStatus.eState MatchMakingState
    {
        get => Record.matchmakingStatus.state;
        set => Record.matchmakingStatus.state = value;
    }

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        skipConfig = gameConfigCollection.GetMatchMakingSkipConfig();
    }

    public BattleGame NewBattleGame(BattleGame battleGame) => Record.lastBattleGame = battleGame;

    public void CloseBattleGame() => Record.lastBattleGame = null;

    /// <summary>Opponents skipped today.</summary>
    public int GetCurrentSkipCount(long time) =>
        TimeUtil.HasNewDayBegun(time, Record.matchmakingStatus.lastSkipOpponentTimeStamp)
            ? 0
            : Record.matchmakingStatus.skipCount;

    public void AddSkipCount(long actionTime)
    {
        Record.matchmakingStatus.skipCount = GetCurrentSkipCount(actionTime) + 1;
        Record.matchmakingStatus.lastSkipOpponentTimeStamp = actionTime;
    }

    public int GetFreeSkipCount(long time) => Math.Max(0, skipConfig.GetMaxFreeCount() - GetCurrentSkipCount(time));

    /// <summary>The price of today's next skip; nothing is an amount of 0.</summary>
    public Item GetNextSkipCost(long time)
    {
        ItemFactory factory = GameConfigCollection.GetItemFactory();
        return skipConfig.GetCost(GetCurrentSkipCount(time) + 1) is [{ amount: > 0 } price, ..]
            ? factory.SpawnItem(price)
            : factory.SpawnItem(ItemTypeConfig.Coin, 0);
    }

    public void CheatSkipCount()
    {
        Record.matchmakingStatus.skipCount = 0;
        Record.matchmakingStatus.lastSkipOpponentTimeStamp = 0;
    }

    public bool IsCollectedBubbleExpired(long actionTime) =>
        TimeUtil.HasNewDayBegun(actionTime, Record.bubbleStatus.lastBubbleCollectedTimeStamp);

    /// <summary>A copy of today's amounts by bubble id.</summary>
    public Dictionary<string, int> GetPlayerCollectedBubbles(long actionTime) =>
        IsCollectedBubbleExpired(actionTime) ? [] : new Dictionary<string, int>(Record.bubbleStatus.collectedBubbles);

    /// <param name="collected">Today's amounts, with those of the running battle.</param>
    /// <exception cref="ArenaBubbleConfigNotExistException">There is no such bubble.</exception>
    public bool CanCollectBubble(string bubbleId, int amount, IReadOnlyDictionary<string, int> collected)
    {
        if (!GameConfigCollection.GetBattleAreaConfig().Bubbles.TryGetValue(bubbleId, out BattleAreaBubbleConfigItem? bubble))
        {
            throw new ArenaBubbleConfigNotExistException(bubbleId);
        }

        return bubble.IsWithinLimit(amount, collected.GetValueOrDefault(bubbleId));
    }

    /// <exception cref="ArenaBubbleConfigNotExistException">There is no such bubble.</exception>
    /// <exception cref="ArenaBubbleDailyCollectOverflowException">It is too much for one day; nothing has changed.</exception>
    public void CollectBubble(string bubbleId, int amount, long actionTime)
    {
        if (!CanCollectBubble(bubbleId, amount, GetPlayerCollectedBubbles(actionTime)))
        {
            throw new ArenaBubbleDailyCollectOverflowException(bubbleId);
        }

        if (IsCollectedBubbleExpired(actionTime))
        {
            Record.bubbleStatus.collectedBubbles.Clear();
        }

        Dictionary<string, int> collected = Record.bubbleStatus.collectedBubbles;
        collected[bubbleId] = collected.GetValueOrDefault(bubbleId) + amount;
        Record.bubbleStatus.lastBubbleCollectedTimeStamp = actionTime;
    }
}
