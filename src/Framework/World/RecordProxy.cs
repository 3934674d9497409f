namespace Dorvane.BaseGame.Core.World;

/// <summary>A proxy over one class of record. It always holds a record, from its construction on.</summary>
public abstract class RecordProxy<TRecord> : DataProxy
    where TRecord : GameData, new()
{
    /// <summary>The record itself, for the proxy's own rules.</summary>
    protected TRecord Record { get; private set; } = new();

    /// <remarks>A record of another class is not taken over; the load that offered it fails with the key.</remarks>
    public override void AssignGameData(GameData? gameData)
    {
        if (gameData is TRecord record)
        {
            Record = record;
        }
    }

    public override GameData GetGameData() => Record;
}
