using System.Numerics;

namespace ZOLT;

/// <summary>A bubble comes or goes, or the time to tap them begins or ends.</summary>
public sealed class BattleEnergyCommand(
    BattleEnergyCommand.eCmdType energyCmdType, BattleEnergyPack? pack = null, IBattleSharkDataInfo? shark = null)
    : BattleCommand(eType.ENERGY)
{
    public enum eCmdType
    {
        FULL = 0,
        UPDATE = 1,
        PACK_ADD = 2,
        PACK_REMOVED = 3,

        /// <summary>Sent by the view that was tapped.</summary>
        PACK_CLICK = 4,
        PLAYER_PICKUP_START = 5,
        PLAYER_PICKUP_END = 6,
        PACK_HINT_TRIGGER = 7,
    }

    public eCmdType EnergyCmdType => energyCmdType;

    public BattleEnergyPack? Pack => pack;

    /// <summary>The shark that collected the bubble.</summary>
    public IBattleSharkDataInfo? Shark => shark;

    /// <summary>False when something kept the bubble from working.</summary>
    public bool DisplayPickUpHint { get; init; } = true;

    /// <summary>Where the views have shown the bubble, in pixels of the screen from its lower left.</summary>
    public Vector2 Position { get; init; }
}
