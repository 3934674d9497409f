using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The group in which the player is, of one of the server's comparisons.</summary>
public sealed class GameplayBusConditionData_ABTest : GameplayBusConditionData
{
    public string GroupKey = "";
    public int GoupId;
    public GameplayBusCompareCollection Compare = new();

    public override bool Match(IGameplayInfo gameplayInfo) => Match(gameplayInfo.PlayerData);

    public bool Match(PlayerData player) => Compare.Compare(GoupId, player.GetABGroupData().GetGroupId(GroupKey));
}

public sealed class GameplayBusConditionData_PlayerExp : GameplayBusConditionData
{
    public int PlrayerExp;
    public GameplayBusCompareCollection Compare = new();

    public override bool Match(IGameplayInfo gameplayInfo) =>
        Compare.Compare(PlrayerExp, gameplayInfo.PlayerData.GetPlayerStatus().Exp);
}

public sealed class GameplayBusConditionData_PlayerRank : GameplayBusConditionData
{
    public int PlrayerRank;
    public GameplayBusCompareCollection Compare = new();

    public override bool Match(IGameplayInfo gameplayInfo) =>
        Compare.Compare(PlrayerRank, gameplayInfo.PlayerData.GetPlayerStatus().Level);
}

/// <summary>Whether the reward for an amount of prosperity has been taken.</summary>
public sealed class GameplayBusConditionData_Prosperity : GameplayBusConditionData
{
    public int Prosperity;

    public override bool Match(IGameplayInfo gameplayInfo) =>
        Prosperity >= 1 && gameplayInfo.PlayerData.GetProsperityProgress().GetLastClaimedProsperity() >= Prosperity;
}

public sealed class GameplayBusConditionData_Storage : GameplayBusConditionData
{
    public string FoodId = "";
    public int Amount;
    public GameplayBusCompareCollection Compare = new();

    public override bool Match(IGameplayInfo gameplayInfo) =>
        Compare.Compare(Amount, gameplayInfo.PlayerData.GetStorage().GetItemAmount(FoodId));
}

/// <summary>How many sharks of a kind the player has.</summary>
public sealed class GameplayBusConditionData_Shark : GameplayBusConditionData
{
    public int Level;
    public GameplayBusCompareCollection LevelCompare = new();
    public int Star;
    public GameplayBusCompareCollection StarCompare = new();
    public int Count;
    public GameplayBusCompareCollection CountCompare = new();

    /// <summary>Empty for any species.</summary>
    public string BreedId = "";

    public override bool Match(IGameplayInfo gameplayInfo) =>
        CountCompare.Compare(Count, GetComparedShark(gameplayInfo.PlayerData.GetFishes().GetAll()).Count);

    /// <summary>Those sharks that are of the kind.</summary>
    public List<FishData> GetComparedShark(List<FishData> sharks) => sharks.FindAll(shark =>
        (BreedId.Length == 0 || shark.IsSameBreed(BreedId))
        && LevelCompare.Compare(Level, shark.Level)
        && StarCompare.Compare(Star, shark.Breed.Star));
}

/// <summary>Whether a tutorial script is finished. Where no tutorial runs, any answer will do.</summary>
public sealed class GameplayBusConditionData_TutorialStatus : GameplayBusConditionData
{
    public string TutorialId = "";
    public eStepStatus Status;

    public enum eStepStatus
    {
        IDLE = 0,
        COMPLETE = 1,
    }

    public override bool Match(IGameplayInfo gameplayInfo)
    {
        TutorialStatusProxy tutorial = gameplayInfo.PlayerData.GetTutorialStatus();
        return !tutorial.IsTutorialActive() || tutorial.IsTutorialComplete(TutorialId) == (Status == eStepStatus.COMPLETE);
    }
}

/// <summary>Whether a tutorial has left a mark, when, and how often.</summary>
public sealed class GameplayBusConditionData_GameplayMark : GameplayBusConditionData
{
    public string Id = "";
    public bool TimestampCheck;

    /// <summary>Seconds that are added to the mark's time before the present is held against it.</summary>
    public long TimestampOffset;

    public GameplayBusCompareCollection TimestampCompare = new();
    public bool CountCheck;
    public long Count;
    public GameplayBusCompareCollection CountCompare = new();

    public override bool Match(IGameplayInfo gameplayInfo) => gameplayInfo.PlayerData.GetTutorialStatus().IsGameplayMarkActive(
        Id,
        time => !TimestampCheck || TimestampCompare.Compare(time + TimestampOffset, TimeUtil.ServerTime),
        count => !CountCheck || CountCompare.Compare(Count, count));
}
