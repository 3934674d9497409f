namespace ZOLT;

/// <summary>Asks the gameplay bus to do something as soon as the moment suits.</summary>
public sealed class GameplayBusRequestOrder
{
    /// <summary>Names the record that says which moments suit.</summary>
    public required string ProfileId { get; init; }

    public required Action Action { get; init; }

    /// <summary>What waits, for whoever looks into the queue.</summary>
    public string Log { get; init; } = "";
}
