using Dorvane.BaseGame.Core.Log;

namespace ZOLT;

/// <summary>Draws bubbles from the pools of the battle's area and keeps to the day's limits.</summary>
internal sealed class BattleBubbleSource(IBattleService service)
{
    private readonly BattleAreaConfig config = service.Configs.GetBattleAreaConfig();
    private readonly ItemFactory items = service.Configs.GetItemFactory();

    /// <summary>Amounts by bubble id: what was collected today before the battle and what has appeared in it.</summary>
    private readonly Dictionary<string, int> today = new(service.Log.CollectedBubblesBeforeBattle);

    private readonly HashSet<string> reported = [];

    /// <summary>A bubble's id from the area's pool; null when the draw gives none.</summary>
    /// <remarks>Always one draw from a pool that holds bubbles.</remarks>
    public string? GetRandomPackId(bool isOpening) =>
        FindPool(isOpening) is { bubbles.Count: > 0 } pool && Pick(pool.bubbles, static bubble => bubble.weight, service.Random(0, 1)) is { } chosen
            ? Key(chosen.id)
            : null;

    /// <summary>The entry in whose share of all weights a number from 0 to 1 falls; null where that has no weight.</summary>
    public static T? Pick<T>(List<T> entries, Func<T, int> weightOf, float random)
        where T : class
    {
        float drawn = random * entries.Sum(weightOf);
        int reached = 0;
        T? chosen = entries.Find(entry => drawn < (reached += weightOf(entry))) ?? entries.FirstOrDefault();
        return chosen is null || weightOf(chosen) == 0 ? null : chosen;
    }

    /// <summary>A bubble of this kind, or the one that takes its place when the day's limit is reached.</summary>
    public BattleEnergyPack? Make(string bubbleId, int livePacks, BattleSharkData? shark)
    {
        BattleAreaBubbleConfigItem? row = Find(bubbleId);
        if (row is not null && !IsAllowed(row))
        {
            row = row.fallback_bubble_id == 0 ? null : Find(Key(row.fallback_bubble_id));
        }

        if (row is null || !IsAllowed(row))
        {
            return null;
        }

        if (service.Assets.GetEnergyPackData(row.bubble_name) is not { } data)
        {
            return Missing<BattleEnergyPack>($"Generate with missing energy packSO : {row.bubble_name}");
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
            data, row, $"{data.Name}__{service.Frame}_{livePacks}", reward);
    }

    private static string Key(int id) => id.ToString();

    private BattleAreaBubbleConfigItem? Find(string bubbleId) =>
        config.Bubbles.GetValueOrDefault(bubbleId) ?? Missing<BattleAreaBubbleConfigItem>($"No bubble config for [{bubbleId}]");

    private BattleAreaBubblePoolConfigItem? FindPool(bool isOpening)
    {
        string areaId = Key(service.Log.BattleFieldId);
        if (!config.Areas.TryGetValue(areaId, out BattleAreaConfigItem? area))
        {
            return Missing<BattleAreaBubblePoolConfigItem>($"No battle area config for [{areaId}]");
        }

        string poolId = Key(isOpening ? area.opening_bubbles_pool_id : area.combat_bubbles_pool_id);
        return config.Pools.GetValueOrDefault(poolId) ?? Missing<BattleAreaBubblePoolConfigItem>($"No bubble pool config for [{poolId}]");
    }

    /// <summary>A faulty table costs a bubble and not the battle. It is asked again in every frame, and reported once.</summary>
    private T? Missing<T>(string error)
        where T : class
    {
        if (reported.Add(error))
        {
            ShareLog.Instance.Error(error);
        }

        return null;
    }

    private bool IsAllowed(BattleAreaBubbleConfigItem row) => row.IsWithinLimit(1, today.GetValueOrDefault(Key(row.bubble_id)));
}
