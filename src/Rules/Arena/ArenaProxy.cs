using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The player's standing in the arena: tier, explored sea areas, team and the two chests.</summary>
public sealed class ArenaProxy : RecordProxy<Arena>
{
    /// <summary>Sharks in a team.</summary>
    public const int GroutMemberCount = 3;

    private ArenaConfig arenaConfig = null!;

    /// <summary>Where a chest stands.</summary>
    public enum ChestState
    {
        /// <summary>Battles add to it.</summary>
        Collecting = 0,

        /// <summary>It can be claimed.</summary>
        Full = 1,

        /// <summary>The next one is not there yet.</summary>
        Waiting = 2,
    }

    /// <summary>Where a sea area stands.</summary>
    public enum AreaState
    {
        Unlocked = 0,
        Current = 1,
        ToUnlockNext = 2,
        ToUnlock = 3,
    }

    public int Tier => Record.tier;

    /// <summary>The highest tier whose entry rewards have been taken.</summary>
    public int EnteredTier
    {
        get => Record.enteredTier;
        set => Record.enteredTier = value;
    }

    public int CurrentScore => arenaConfig.GetTotalScore(Record.tier, Record.tierProgress);

    public int MaxScore => arenaConfig.GetTotalScore(Record.maxTier, Record.maxTierProgress);

    public int WinCount
    {
        get => Record.winCount;
        set => Record.winCount = value;
    }

    public int LoseCount
    {
        get => Record.loseCount;
        set => Record.loseCount = value;
    }

    /// <summary>Positive for wins in a row, negative for losses.</summary>
    public int WinOrLoseInRow
    {
        get => Record.winOrLoseInRow;
        set => Record.winOrLoseInRow = value;
    }

    public int WinToday
    {
        get => Record.winToday;
        set => Record.winToday = value;
    }

    public int LoseToday
    {
        get => Record.loseToday;
        set => Record.loseToday = value;
    }

    public int LoseTodayCurrentTier
    {
        get => Record.loseTodayCurrentTier;
        set => Record.loseTodayCurrentTier = value;
    }

    /// <summary>Percent; 100 before the first battle.</summary>
    public int WinRate => Record.winCount + Record.loseCount == 0
        ? 100
        : (int)(Record.winCount * 100L / (Record.winCount + Record.loseCount));

    /// <summary>The team's shark uids by slot.</summary>
    public List<string> BattleFishes => Record.battleFishes;

    /// <summary>Sea areas in the order in which they were explored.</summary>
    public List<int> Explorations => Record.exploredAreas;

    /// <summary>The areas in which map events may appear.</summary>
    public List<int> EventAreas => Record.exploredAreas;

    public int ExplorationsCount => Record.exploredAreas.Count;

    public int CurrentExploration => Record.exploredAreas[^1];

    /// <summary>Points towards the battle chest; what goes beyond the chest is lost.</summary>
    public int ChestClaimProgress
    {
        get => Chests.chestClaimProgress;
        set => Chests.chestClaimProgress = Math.Min(value, GetRoomConfig().chestPoint);
    }

    /// <summary>Battle chests counted on the player's day.</summary>
    public int ChestClaimCount
    {
        get => Chests.chestClaimedCount;
        set => Chests.chestClaimedCount = value;
    }

    /// <summary>The next claim makes another battle chest available at once.</summary>
    public bool BonusChestFlag
    {
        get => Chests.bonusChestFlag;
        set => Chests.bonusChestFlag = value;
    }

    /// <summary>Seconds that make server time the player's local time.</summary>
    public long ChestLocalTimeOffset
    {
        get => Chests.localTimeOffset;
        set => Chests.localTimeOffset = value;
    }

    /// <summary>Points towards the deluxe chest; what goes beyond the chest is lost.</summary>
    public int DeluxeChestClaimProgress
    {
        get => Chests.deluxeChestClaimProgress;
        set => Chests.deluxeChestClaimProgress = Math.Min(value, GetRoomConfig().chest_point_sub_bonus);
    }

    /// <summary>Local seconds from which the deluxe chest is there; 0 before the first.</summary>
    public long DeluxeChestCreateLocalTime
    {
        get => Chests.deluxeChestCreateLocalTime;
        set => Chests.deluxeChestCreateLocalTime = value;
    }

    private ArenaChestStatus Chests => Record.chestStatus;

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        arenaConfig = gameConfigCollection.GetArenaConfig();
        if (Record.exploredAreas.Count == 0)
        {
            Record.exploredAreas.Add(0);
        }
    }

    /// <summary>The battles of today have been counted for a whole day.</summary>
    public bool IsDayOver(long time) => time > Record.dayStartTimestamp + TimeSpan.SecondsPerDay;

    /// <summary>Counts the battles of today anew.</summary>
    public void StartDay(long time)
    {
        Record.dayStartTimestamp = time;
        Record.winToday = 0;
        Record.loseToday = 0;
        Record.loseTodayCurrentTier = 0;
    }

    public void InitScore() => SetScore(arenaConfig.InitialScore, 0);

    /// <summary>Places the player by a total score, never below the present tier.</summary>
    public void SetScore(int totalScore, long actionTime)
    {
        int score = Math.Max(totalScore, GetRoomConfig().score);
        int oldTier = Record.tier;
        Record.tier = arenaConfig.GetTierByScore(score);
        if (Record.tier > oldTier)
        {
            OnPromotion(actionTime);
        }

        Record.tierProgress = Record.tier == arenaConfig.GetMaxTier() ? 0 : score - GetRoomConfig().score;
        if (MaxScore < score)
        {
            Record.maxTier = Record.tier;
            Record.maxTierProgress = Record.tierProgress;
        }
    }

    /// <summary>The row of the player's tier; that of the lowest tier when the table lacks it.</summary>
    public ArenaConfigItem GetRoomConfig() =>
        arenaConfig.Get(Record.tier) ?? arenaConfig.Get(0) ?? throw new InvalidOperationException("The arena has no tiers");

    public void AssignBattleSharks(List<string> sharkUids) => Record.battleFishes = sharkUids;

    /// <summary>Fills a team that is not complete with the player's first sharks.</summary>
    public void InitBattleFishes()
    {
        if (Record.battleFishes.Count < GroutMemberCount)
        {
            Record.battleFishes =
                [.. DataOwner!.GetFishes().GetAll().Take(GroutMemberCount).Select(fish => fish.Id)];
        }
    }

    public void AddExploration(int areaId) => Record.exploredAreas.Add(areaId);

    /// <summary>An area can be explored from any explored neighbour.</summary>
    public bool CanExploreNow(int areaId)
    {
        ExplorationConfig explorations = GameConfigCollection.GetExplorationConfig();
        return !Record.exploredAreas.Contains(areaId)
            && Record.exploredAreas.Exists(explored => explorations.Get(explored)?.relations.Contains(areaId) == true);
    }

    public AreaState GetAreaState(int areaId)
    {
        if (areaId == CurrentExploration)
        {
            return AreaState.Current;
        }

        if (Record.exploredAreas.Contains(areaId))
        {
            return AreaState.Unlocked;
        }

        return CanExploreNow(areaId) ? AreaState.ToUnlockNext : AreaState.ToUnlock;
    }

    /// <summary>Each tier entitles the player to one more explored area.</summary>
    public bool NeedExplore() => ExplorationsCount < Tier + 1;

    public bool HasUnlockByExploration(IBreedGettable breed) =>
        breed.CanUnlockByExploration() && Record.exploredAreas.Contains(breed.UnlockExplorationId);

    /// <summary>Starts the count of claims anew on each of the player's days.</summary>
    public void UpdateChestDateStr(DateTime localDateTime)
    {
        if (LocalClock.HasNewDayBegun(TimeUtil.ConvertDateTimeToSeconds(localDateTime), Chests.ClaimDay))
        {
            Chests.chestClaimedCount = 0;
            Chests.ClaimDay = TimeUtil.ConvertDateTimeToSeconds(localDateTime);
        }
    }

    public void ForceSetChestGeneratedTimeStamp(long time) => Chests.chestGeneratedTime = time;

    /// <summary>After a claim, sets when the next battle chest is there.</summary>
    /// <remarks>The cool-down counts from the first sight of the ready chest, not from the claim.</remarks>
    public void UpdateChestGeneratedTimeStamp()
    {
        long next = Chests.chestShownTime + (arenaConfig.ChestCD * TimeSpan.SecondsPerHour);
        if (Chests.chestClaimedCount >= arenaConfig.ChestMaximum)
        {
            next = Math.Max(next, Chests.ClaimDay + TimeSpan.SecondsPerDay - Chests.localTimeOffset);
        }

        Chests.chestGeneratedTime = next;
    }

    /// <summary>Notes the first sight of a chest that is there.</summary>
    public void UpdateChestShownTime(long time)
    {
        if (time >= Chests.chestGeneratedTime
            && (Chests.chestShownTime == 0 || Chests.chestShownTime < Chests.chestGeneratedTime))
        {
            Chests.chestShownTime = time;
        }
    }

    public ChestState GetArenaChestState(long time)
    {
        if (time < Chests.chestGeneratedTime)
        {
            return ChestState.Waiting;
        }

        return Chests.chestClaimProgress >= GetRoomConfig().chestPoint ? ChestState.Full : ChestState.Collecting;
    }

    public int GetChestWaitTime(long time) => Wait(Chests.chestGeneratedTime - time);

    public ChestState GetArenaDeluxeChestState(long time)
    {
        if (time + Chests.localTimeOffset < Chests.deluxeChestCreateLocalTime)
        {
            return ChestState.Waiting;
        }

        return Chests.deluxeChestClaimProgress >= GetRoomConfig().chest_point_sub_bonus
            ? ChestState.Full
            : ChestState.Collecting;
    }

    public int GetDeluxeChestWaitTime(long time) =>
        Wait(Chests.deluxeChestCreateLocalTime - Chests.localTimeOffset - time);

    private static int Wait(long seconds) => (int)Math.Clamp(seconds, 0, int.MaxValue);

    /// <summary>A promotion brings a chest: the one that is waited for, or one more after the next claim.</summary>
    private void OnPromotion(long actionTime)
    {
        if (actionTime < Chests.chestGeneratedTime)
        {
            Chests.chestClaimedCount--;
            Chests.chestGeneratedTime = actionTime;
        }
        else
        {
            Chests.bonusChestFlag = true;
        }
    }
}
