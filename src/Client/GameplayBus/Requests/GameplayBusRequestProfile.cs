namespace ZOLT;

/// <summary>When a kind of request may interrupt the player.</summary>
/// <remarks>The record's name is that of this class, two underscores and the id by which requests name it.</remarks>
public sealed class GameplayBusRequestProfile : DataAsset
{
    public const string NamePrefix = nameof(GameplayBusRequestProfile) + "__";

    /// <summary>Requests are refused.</summary>
    public bool Discard { get; set; }

    /// <summary>Larger ones are looked at first.</summary>
    public int Priority { get; set; }

    /// <summary>All must hold for the request to run.</summary>
    public List<GameplayBusConditionData> Conditions { get; set; } = [];

    /// <summary>Where there are any and all hold, the request is dropped.</summary>
    public List<GameplayBusConditionData> SkipConditions { get; set; } = [];

    /// <summary>Frames that a request waits at least.</summary>
    public int DelayFrames { get; set; }

    /// <summary>Seconds that a request waits at most; 0 for ever.</summary>
    public float LeftTime { get; set; }

    public string Id => Name.StartsWith(NamePrefix, StringComparison.Ordinal) ? Name[NamePrefix.Length..] : Name;

    public static GameplayBusRequestProfile? Find(string id) =>
        GlobalAssetbundleReference.GetInstance().GameplayBusRequestProfile.GetResource<GameplayBusRequestProfile>(id);

    /// <summary>Whether this is the moment for such a request.</summary>
    public bool Suits(IGameplayInfo gameplayInfo) => Conditions.TrueForAll(condition => condition.Match(gameplayInfo));
}
