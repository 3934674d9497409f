namespace ZOLT;

/// <summary>Something has happened to the order of one producer. The body of "ProduceEvent".</summary>
/// <param name="id">The producer.</param>
public abstract class ProduceCommand(string id)
{
    public string Id { get; } = id;
}

/// <summary>The goods have been taken.</summary>
/// <param name="produceItemExt">What came, and as its first value how much of it an event has added.</param>
/// <param name="skipStorageCheck">All producers of the village were harvested at once.</param>
public sealed class ProduceOrderCollectedCommand(string id, ItemExtension produceItemExt, bool skipStorageCheck) : ProduceCommand(id)
{
    public ItemExtension ProduceItemExt { get; } = produceItemExt;

    public bool SkipStorageCheck { get; } = skipStorageCheck;
}
