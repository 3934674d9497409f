/*
 * Puts the map event table together from five story builders, three sets of rows and fixed
 * settings. Stories stand in the list in the order in which the builders are called.
 */
namespace ZOLT;

/// <remarks>Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticMapEventConfig : MapEventConfig, IBuiltInTable
{
    public StaticMapEventConfig()
    {
        // Shared by the two builders whose events have listed opponents, so the deck rows are read
        // and grouped only once.
        OpponentDecks decks = new();
        stories =
        [
            .. IdleStories.Build(),
            .. TeaseStories.Build(decks),
            .. NStarStories.Build(decks),
            .. EndlessStories.Build(),
            .. BossFightStories.Build(),
        ];
        // Pools and shark levels are kept beside the stories; events name their pool by number, as
        // NStarStories does with the story id.
        shark_pools = BuiltInRows.Read<MapEventSharkPoolConfig>("MapEvent.shark_pools");
        player_shark_levels = BuiltInRows.Read<MapEventBattlePlayerSharkLevelConfig>("MapEvent.player_shark_levels");
        opponent_shark_levels =
            BuiltInRows.Read<MapEventBattleOpponentSharkLevelConfig>("MapEvent.opponent_shark_levels");
        settings = new()
        {
            max_point = 3,
            refresh_cd = 14400,
            hourly_chest_id = "202020",
            hourly_chest_cd = 14400,
            retry_cost_type = ItemTypeConfig.Diamond,
            retry_cost_amount = 5,
            duration = 86400,
        };
        configKey = nameof(GameConfigKey.MapEvent);
    }
}
