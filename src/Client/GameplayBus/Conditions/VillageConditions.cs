/*
 * Asks about the player's buildings, breeding rooms and party. The building condition filters all
 * buildings by type, id, level and state, then compares how many are left. The breeding condition
 * finds a room first and then looks up the breeding record by that room's id. Building and party
 * states are worked out for the server's present time, so answers can change while the stored data
 * stays the same.
 */
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>How many buildings of a kind the player has.</summary>
public sealed class GameplayBusConditionData_Building : GameplayBusConditionData
{
    /// <summary>0 for any.</summary>
    public int Type;

    /// <summary>The building's id in its table; empty for any.</summary>
    public string Id = "";

    public int Level;
    public GameplayBusCompareCollection LevelCompare = new();
    public int Count;
    public GameplayBusCompareCollection CountCompare = new();

    /// <summary>None for any.</summary>
    public BuildingState buildingState;

    public enum BuildingState
    {
        None = 0,
        Constructing = 1,
        Upgrading = 2,
        Claim = 3,
        Working = 4,
    }

    /// <summary>
    /// Level 3 and Count 2, both with MORE_EQUAL, ask for at least two buildings of level 3 or
    /// higher. With EQUAL and Count 0 the condition matches when no building passes the filter.
    /// </summary>
    public override bool Match(IGameplayInfo gameplayInfo) =>
        CountCompare.Compare(Count, GetComparedBuildings(gameplayInfo.PlayerData).Count);

    /// <summary>The player's buildings of this kind.</summary>
    public List<BuildingData> GetComparedBuildings(PlayerData playerData) => playerData.GetBuildings().GetAll().FindAll(building =>
        (Type == 0 || building.Type == Type)
        && (Id.Length == 0 || building.ConfigId == Id)
        && LevelCompare.Compare(Level, building.Level)
        && (buildingState == BuildingState.None || StateOf(building) == buildingState));

    private static BuildingState StateOf(BuildingData building)
    {
        long now = TimeUtil.ServerTime;
        // The first state that applies wins, so a building with something to claim is Claim even
        // if it is also working or upgrading. Reordering the tests would change which conditions
        // match. None remains for buildings to which nothing applies, and cannot be asked for,
        // since the filter reads it as any.
        return building.CanClaim(now) ? BuildingState.Claim
            : building.IsWorking() ? BuildingState.Working
            : building.InUpgrading(now) ? BuildingState.Upgrading
            : building.InConstructing(now) ? BuildingState.Constructing
            : BuildingState.None;
    }
}

/// <summary>Where the first breeding room of a kind stands.</summary>
public sealed class GameplayBusConditionData_Breeding : GameplayBusConditionData
{
    public BreedingState Status;
    public eBreedingType Type;

    /// <summary>How often the odds have been raised.</summary>
    public int PossibilityIncreased;

    public GameplayBusCompareCollection PossibilityIncreasedCompare = new();

    public enum eBreedingType
    {
        NORMAL = 0,
        SOCIAL = 1,
    }

    public override bool Match(IGameplayInfo gameplayInfo)
    {
        string room = Type switch
        {
            eBreedingType.NORMAL => BuildingConfig.BreedingRoom,
            eBreedingType.SOCIAL => BuildingConfig.SocialBreedingRoom,
            _ => throw new InvalidOperationException("breed building type error"),
        };
        // Only the first room in the list is looked at. Without one nothing matches, not even the
        // status NULL.
        if (gameplayInfo.PlayerData.GetBuildings().GetWithConfigId(room).FirstOrDefault()?.Id is not { } building)
        {
            return false;
        }

        BreedingStatusData? breeding = gameplayInfo.PlayerData.GetBreedingStatuses().Find(building);
        // A room without a breeding record counts as state NULL with 0 raises. Otherwise the
        // entries are added up: 2 and 1 are compared as 3.
        return (breeding?.state ?? BreedingState.NULL) == Status
            && PossibilityIncreasedCompare.Compare(PossibilityIncreased, breeding?.all_increase_possibility_times.Sum() ?? 0);
    }
}

public sealed class GameplayBusConditionData_PartyState : GameplayBusConditionData
{
    public PartyStatusProxy.ePartyState State;

    public override bool Match(IGameplayInfo gameplayInfo) =>
        PartyStatusProxy.GetState(gameplayInfo.PlayerData.GetPartyStatusProxy().GetActiveParty(), TimeUtil.ServerTime) == State;
}
