using ZOLT.Client;

namespace ZOLT;

/// <summary>Offers the next level of a producing building, and says what it makes now and then.</summary>
public sealed class FoodProduceUpgradePanel : BuildingUpgradePanel
{
    /// <summary>From here on the figures are shortened, or they would not fit.</summary>
    private const long LongestNumber = 10_000_000;

    /// <summary>What it makes in an hour, and how much it holds.</summary>
    public UIList figures { get; set; } = null!;

    public FoodProduceAdsExtraBonusView bonus { get; set; } = null!;

    protected override void Refresh()
    {
        bonus.Initialize(buildingData.Id!);
        FoodProduceVisualHelper now = new(buildingData);
        FoodProduceVisualHelper? next = buildingData.NextLevelIllusion is { } higher ? new FoodProduceVisualHelper(higher) : null;

        Func<long, string> write = Math.Max(now.Capacity, next?.Capacity ?? 0) < LongestNumber ? Amounts.Write : Amounts.Short;
        figures.Fill<Outcome>(
        [
            new(now.Icon, DescribeSpeed(write(now.Speed)), Gain(now.Speed, next?.Speed)),
            new("chest", LumentaLocalization.TryGet("FARM_CAPACITY", ("NUM", write(now.Capacity))), Gain(now.Capacity, next?.Capacity)),
        ]);

        string DescribeSpeed(string speed) =>
            DataManager.PlayerData!.GetBoostData().GetPercent(BoostData.TargetType.PRODUCTIVITY, buildingData.ConfigId) is > 0 and var boost
                ? LumentaLocalization.TryGet("FARM_SPEED_BOOSTED", ("NUM", speed), ("BOOST", boost))
                : LumentaLocalization.TryGet("FARM_SPEED", ("NUM", speed));

        string Gain(long before, long? after) => after > before ? $"+{write(after.Value - before)}" : "";
    }
}

/// <summary>The figures of a producing building at its level.</summary>
public sealed class FoodProduceVisualHelper(BuildingData building)
{
    private readonly ProduceConfigItem config =
        DataManager.ConfigProduce.GetByBuildingLevelId(building.LevelConfig.id, 0)!;

    /// <summary>Of what it makes.</summary>
    public string Icon => ItemIcons.Of(config.item_id);

    /// <summary>Units until it is full.</summary>
    public long Capacity => (long)(config.generate_duration / config.generate_rate);

    /// <summary>Units in an hour.</summary>
    public long Speed => config.generate_duration < 1000 ? 0 : Capacity * 3600 / (config.generate_duration / 1000);
}
