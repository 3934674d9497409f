using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The session of one breeding building.</summary>
[SerializableDataClass("BreedingStatusData")]
public sealed class BreedingStatusData : SerializableDataBase
{
    [SerializableDataField("breeding_type")]
    public BreedingType type;

    [SerializableDataField("breeding_state")]
    public BreedingState state;

    [SerializableDataField("breeding_id")]
    public string? sessionId;

    /// <summary>The building's uid, by which the session is found.</summary>
    [SerializableDataField("building_id")]
    public string buildingId = "";

    /// <summary>Server seconds at which the session, or its timer, started; 0 when finished.</summary>
    [SerializableDataField("start_time")]
    public long startTime;

    [SerializableDataField("parent_uids")]
    public List<string> parents_uid = [];

    /// <summary>In the recipe's order.</summary>
    [SerializableDataField("parent_breeds")]
    public List<string> parents_breed = [];

    [SerializableDataField("child_breed")]
    public string? child_breed;

    /// <summary>Odds in percent of parent A, parent B and the child.</summary>
    [SerializableDataField("possibilities")]
    public List<int> possibilities = [];

    [SerializableDataField("retry_times")]
    public int retry_times;

    /// <summary>How often each of the three odds was raised.</summary>
    [SerializableDataField("all_increase_possibility_times")]
    public List<int> all_increase_possibility_times = [0, 0, 0];

    /// <summary>The price taken at the start.</summary>
    [SerializableDataField("cost_snapshot")]
    public ItemDesc? cost_snapshot;

    [SerializableDataField("borrow_start_time")]
    public long borrowStartTime;

    /// <summary>When nobody has lent a parent by then, the game does; 0 means never.</summary>
    [SerializableDataField("borrow_ai_lend_time")]
    public long borrowAILendTime;

    [SerializableDataField("borrow_expired_time")]
    public long borrowExpiredTime;

    /// <summary>The live event whose recipes the session uses.</summary>
    [SerializableDataField("breeding_event")]
    public string? breedingEvent;

    /// <summary>What is borrowed is always the recipe's first parent.</summary>
    public string GetBorrowedBreed() => parents_breed[0];
}

public enum BreedingType
{
    Normal = 0,
    Clan = 1,
    WorldWide = 2,
}

public enum BreedingState
{
    /// <summary>Idle.</summary>
    NULL = 0,

    CHOOSING = 1,

    /// <summary>The parents are chosen; the wheel has not yet decided for the child.</summary>
    CHOOSED = 2,

    /// <summary>The child has won and its timer runs.</summary>
    BREEDING = 3,

    WAITING_HELP = 4,
}
