namespace ZOLT;

/// <summary>One lesson: when it begins, and what happens in it. Its name is the id under which it is stored as finished.</summary>
public sealed class TutorialScriptData : DataAsset
{
    public string Version = "1.0";

    /// <summary>All must hold for the lesson to begin.</summary>
    public List<GameplayBusConditionData> Conditions = [];

    /// <summary>For players who know it already: the lesson counts as finished.</summary>
    public List<GameplayBusConditionData> SkipConditions = [];

    public eSkipConditionType SkipConditionType;
    public List<TutorialActionData> Actions = [];

    public enum eSkipConditionType
    {
        AND = 0,
        OR = 1,
    }

    public string Id => Name;
}

/// <summary>The lessons of the game in the order in which they are offered.</summary>
public sealed class TutorialScriptCollectionData : DataAsset
{
    public string Id = "";
    public string Version = "";
    public List<TutorialScriptData> Scripts = [];

    /// <summary>Whoever has finished this one counts as a player who knows the game.</summary>
    public TutorialScriptData? ScriptForTrackerMilestone;
}

/// <summary>Which collection a player gets.</summary>
public sealed class TutorialConfiguration : DataAsset
{
    public TutorialScriptCollectionData? Collection;

    /// <summary>Others, for groups of players that the server compares; the first that fits counts.</summary>
    public List<TutorialScriptCollectionTestItem> ABTestCollectionItems = [];
}

[Authored]
public sealed class TutorialScriptCollectionTestItem
{
    public GameplayBusConditionData_ABTest? Condition;
    public TutorialScriptCollectionData? Collection;
}
