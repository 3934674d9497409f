/*
 * Builds three collections keyed by ids as text: areas, the pools they point to, and the bubbles
 * that the pools list. The constructor works out areas and pools by number and reads the bubbles
 * from built-in rows. Pools refer to bubbles by id alone, so the ids given to AddPool have to
 * agree with the bubble ids in those rows.
 */
namespace ZOLT;

/// <remarks>
/// Area n draws from the pools 1000 + 10 n and 1001 + 10 n. All weights are 0, so no bubble drifts by.
/// Patches in content/server/tables change some of its values.
/// </remarks>
public sealed class StaticBattleAreaConfig : BattleAreaConfig, IBuiltInTable
{
    private const int AreaCount = 15;
    private const int FirstPool = 1000;

    public StaticBattleAreaConfig()
    {
        for (int area = 0; area < AreaCount; area++)
        {
            int opening = FirstPool + (10 * area);
            areas.Add($"{area}", new()
            {
                area_id = area,
                opening_bubbles_pool_id = opening,
                combat_bubbles_pool_id = opening + 1,
            });
        }

        // Phase 0 makes the opening pools and phase 1 the combat pools, so area 14 gets 1140 and
        // 1141. The numbers must match those set in the areas above. Up to 100 areas fit below
        // pool 2000.
        for (int phase = 0; phase <= 1; phase++)
        {
            for (int area = 0; area < AreaCount; area++)
            {
                AddPool(FirstPool + (10 * area) + phase, 2001, 2101, 1001, 1002, 1011);
            }
        }

        AddPool(2000, 1001);
        // Pools 2001 to 2009 hold one bubble each, 1021 to 1029.
        for (int pool = 1; pool <= 9; pool++)
        {
            AddPool(2000 + pool, 1020 + pool);
        }

        foreach (BattleAreaBubbleConfigItem row in BuiltInRows.Read<BattleAreaBubbleConfigItem>("BattleArea.bubbles"))
        {
            bubbles.Add($"{row.bubble_id}", row);
        }

        configKey = nameof(GameConfigKey.BattleArea);
    }

    private void AddPool(int pool, params ReadOnlySpan<int> bubbleIds)
    {
        List<BattleAreaBubblePoolElementConfigItem> content = [];
        foreach (int id in bubbleIds)
        {
            content.Add(new() { id = id });
        }

        pools.Add($"{pool}", new() { pool_id = pool, bubbles = content });
    }
}
