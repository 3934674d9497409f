using System.Globalization;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Sharks are sent away and come back with rewards.</summary>
public sealed class MapEventInstanceIdleEvent(MapEventDataIdleEvent data, GameConfigCollection gameConfigCollection)
    : MapEventInstance<MapEventDataIdleEvent, MapEventConfigIdleEvent>(data, gameConfigCollection)
{
    /// <summary>How much of what the player's sharks fall short is forgiven.</summary>
    private const float PowerGapShare = 0.3f;

    /// <summary>A player who has sent sharks gets them and their rewards back, however late.</summary>
    public override bool CanExpire() => !IsJoined() && base.CanExpire();

    public override bool IsCompleted(long time) => IsJoined() && (IsFishFreed() || LeftTime(time) <= 0);

    public override List<ItemDesc> GetRewardDescList() => [.. Config.rewards];

    public override void JoinEvent(List<string>? fishIds, long actionTime)
    {
        base.JoinEvent(fishIds, actionTime);
        Data.fishes = fishIds;
    }

    public override void EndEvent()
    {
        Data.fishFreed = true;
        Data.fishes = null;
    }

    public bool IsFishFreed() => Data.fishFreed;

    public bool IsForFish(string fishId) => Data.fishes?.Contains(fishId) == true;

    /// <summary>How many sharks are to be sent.</summary>
    public int SharkCountCondition() => string.IsNullOrEmpty(Config.quest_parameter1)
        ? 1
        : int.Parse(Config.quest_parameter1, NumberStyles.AllowLeadingSign);

    /// <summary>The power that the sharks sent must have together. It follows the strength of all the player's sharks.</summary>
    public int PowerCondition(List<FishData> sharks)
    {
        int required = Config.shark_power_requirement;
        List<FishData> adults = sharks.FindAll(shark => shark.IsAdult);
        int expected = adults.Count == 0
            ? 0
            : (int)(adults.Average(FishDataHelper.ComputeMatchmakingPower) * SharkCountCondition());
        if (expected == 0)
        {
            return required;
        }

        return expected < required ? (int)(((required - expected) * PowerGapShare) + expected) : expected;
    }

    /// <summary>Seconds.</summary>
    public int Duration() => Config.event_duration;

    /// <summary>Seconds until the sharks are back; 0 when none are away.</summary>
    public int LeftTime(long time) =>
        IsJoined() ? (int)Math.Clamp(Data.JoinTime + Duration() - time, 0, int.MaxValue) : 0;

    public Item SkipCost(long time) => GameConfigCollection.ComputeSkipCost(LeftTime(time));

    /// <summary>These sharks may be sent.</summary>
    public bool IsValid(PlayerData playerData, List<string> fishIds) =>
        SharkCountEnough(fishIds) && PowerEnough(playerData, fishIds);

    /// <remarks>A shark named twice is one shark.</remarks>
    public bool SharkCountEnough(List<string> fishIds)
    {
        List<string> sent = fishIds.FindAll(fishId => !string.IsNullOrEmpty(fishId));
        return sent.Count == SharkCountCondition() && sent.Distinct().Count() == sent.Count;
    }

    public bool PowerEnough(PlayerData playerData, List<string> fishIds)
    {
        FishDatasProxy fishes = playerData.GetFishes();
        return fishes.GetAllWithCondition(shark => fishIds.Contains(shark.Id)).Sum(FishDataHelper.ComputeMatchmakingPower)
            >= PowerCondition(fishes.GetAll());
    }

    /// <summary>Moves the start so that the sharks are back at a time.</summary>
    public void CheatProgress(long endTime) => Data.JoinTime = endTime - Duration();
}
