using System.Globalization;
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>Draws bubbles from the pools of the battle's area and keeps to the day's limits.</summary>
internal sealed class BattleBubbleSource(IBattleService service)
{
    private readonly BattleAreaConfig config = service.Configs.GetBattleAreaConfig();
    private readonly ItemFactory items = service.Configs.GetItemFactory();

    /// <summary>Amounts by bubble id: what was collected today before the battle and what has appeared in it.</summary>
    private readonly Dictionary<string, int> today = new(service.Log.CollectedBubblesBeforeBattle);

    /// <summary>A bubble of the area's pool. Null when the pool has none or its limits are reached.</summary>
    /// <remarks>Always one draw from a pool that holds bubbles.</remarks>
    public BattleEnergyPack? Draw(bool isOpening, int livePacks, BattleSharkData? shark)
    {
        if (!config.Areas.TryGetValue(Key(service.Log.BattleFieldId), out BattleAreaConfigItem? area)
            || !config.Pools.TryGetValue(
                Key(isOpening ? area.opening_bubbles_pool_id : area.combat_bubbles_pool_id), out BattleAreaBubblePoolConfigItem? pool)
            || pool.bubbles.Count == 0)
        {
            return null;
        }

        float drawn = service.Random(0, 1) * pool.bubbles.Sum(bubble => bubble.weight);
        int reached = 0;
        BattleAreaBubblePoolElementConfigItem chosen =
            pool.bubbles.Find(bubble => drawn < (reached += bubble.weight)) ?? pool.bubbles[0];
        return chosen.weight == 0 ? null : Make(Key(chosen.id), livePacks, shark);
    }

    /// <summary>A bubble of this kind, or the one that takes its place when the day's limit is reached.</summary>
    public BattleEnergyPack? Make(string bubbleId, int livePacks, BattleSharkData? shark)
    {
        BattleAreaBubbleConfigItem? row = Find(bubbleId);
        if (row is not null && !IsAllowed(row))
        {
            row = Find(Key(row.fallback_bubble_id));
        }

        if (row is null || !IsAllowed(row) || service.Assets.GetEnergyPackData(row.bubble_name) is not { } data)
        {
            return null;
        }

        Item? reward = row.reward_id.Length > 0 ? items.SpawnItem(row.reward_id, row.reward_amount) : null;
        if (reward is null
            && !service.Settings.BattleEnergyPackFactoryData.PackGenerateConditions.TrueForAll(
                condition => condition.Match(shark, service.Data)))
        {
            return null;
        }

        string id = Key(row.bubble_id);
        today[id] = today.GetValueOrDefault(id) + 1;
        return new BattleEnergyPack(
            data, row, string.Create(CultureInfo.InvariantCulture, $"{data.Name}__{service.Frame}_{livePacks}"), reward);
    }

    private static string Key(int id) => id.ToString(CultureInfo.InvariantCulture);

    private BattleAreaBubbleConfigItem? Find(string bubbleId) => config.Bubbles.GetValueOrDefault(bubbleId);

    private bool IsAllowed(BattleAreaBubbleConfigItem row) => row.IsWithinLimit(1, today.GetValueOrDefault(Key(row.bubble_id)));
}
