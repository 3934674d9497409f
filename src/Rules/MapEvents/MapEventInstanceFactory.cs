using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>Makes living events out of their records.</summary>
public static class MapEventInstanceFactory
{
    /// <exception cref="NewMapEventInvalidException">The record is missing or of no known kind.</exception>
    /// <exception cref="ValidationException">The tables do not know the event.</exception>
    public static MapEventInstance Create(MapEventData? data, GameConfigCollection configs) => data switch
    {
        MapEventDataIdleEvent idle => new MapEventInstanceIdleEvent(idle, configs),
        MapEventDataBattleEvent battle => new MapEventInstanceBattleEvent(battle, configs),
        MapEventDataBossFightEvent boss => new MapEventInstanceBossFightEvent(boss, configs),
        _ => throw new NewMapEventInvalidException(),
    };
}
