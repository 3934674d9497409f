namespace ZOLT.Client;

/// <summary>What cards and info pages show of a unit.</summary>
public interface IUnitDisplayable : IUnitIdentifiable
{
    int MaxLevel { get; }

    long Exp { get; }

    long MaxExp { get; }

    /// <summary>How large the encyclopedia shows it.</summary>
    float Scale { get; }

    bool IsNew { get; }

    /// <summary>The unit as it fights, as of the last <see cref="Sync"/>.</summary>
    IUnitFightable Fightable { get; }

    bool IsAdult();

    void Sync();
}
