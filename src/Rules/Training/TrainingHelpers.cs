using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>What a training costs and brings, by how far the shark's skills have come.</summary>
public static class TrainingHelper
{
    /// <summary>Rooms in which a training takes less time.</summary>
    private static readonly string[] DeluxeRooms = [BuildingConfig.DeluxeTrainingRoom, BuildingConfig.GoldenTrainingRoom];

    public static bool IsDeluxeRoom(PlayerData playerData, string? buildingId) =>
        DeluxeRooms.Contains(playerData.GetBuildings().Get(buildingId)?.ConfigId);

    /// <summary>Whether the shark has something to learn, and the tables know its price and its time: the rarest sharks outgrow them.</summary>
    public static bool CanTrain(GameConfigCollection configs, PlayerData playerData, FishData shark) =>
        playerData.GetFishes().CanTrain(shark.Id)
        && configs.GetTrainCostConfig().GetWithProgress(ProgressOf(shark)) is not null
        && playerData.GetFishes().GetTrainableSkills(shark.Id)
            .TrueForAll(skill => configs.GetTrainConfig().GetWithSkillLevel(skill.skillLevel) is not null);

    /// <exception cref="ValidationException">There is no such shark, or no price for it.</exception>
    public static TrainCostConfigItem GetCostConfigItem(GameConfigCollection configs, PlayerData playerData, string? fishId)
    {
        FishData shark = playerData.GetFishes().Get(fishId) ?? throw new ValidationException($"there is no shark {fishId} to train");
        int progress = ProgressOf(shark);
        return configs.GetTrainCostConfig().GetWithProgress(progress)
            ?? throw new ValidationException($"no available training cost for progress {progress}");
    }

    private static int ProgressOf(FishData shark) => 1 + shark.GetSkills(false).Sum(skill => skill.skillLevel - 1);
}

public static class StartTrainingSharkHelper
{
    /// <param name="source">The action.</param>
    /// <param name="configs">The tables.</param>
    /// <param name="playerData">The player.</param>
    /// <param name="discount">Percent.</param>
    public static Item Cost(StartTrainingShark source, GameConfigCollection configs, PlayerData playerData, int discount) =>
        configs.GetItemFactory().SpawnItem(
            playerData.GetFishes().Get(source.fishId)!.Breed.TrainFood,
            (long)(TrainingHelper.GetCostConfigItem(configs, playerData, source.fishId).costAmount * (100L - discount) * 0.01));

    public static bool ResourcesEnough(StartTrainingShark source, ItemActionContext context, int discount) =>
        ItemQueryService.Enough(context, [Cost(source, context.GameConfigCollection, context.PlayerData, discount)]);
}

public static class SkipTrainingSharkHelper
{
    public static Item GetCost(SkipTrainingShark source, GameConfigCollection configs, PlayerData playerData, long now) =>
        configs.ComputeSkipCost(playerData.GetTrainingStatuses().Find(source.buildingId)?.LeftTime(now) ?? 0);

    public static bool CanSkip(SkipTrainingShark source, ItemActionContext context, long now) =>
        ItemQueryService.Enough(context, [GetCost(source, context.GameConfigCollection, context.PlayerData, now)]);
}

public static class GetTrainingSkillIndexHelper
{
    private const int RetryPrice = 10;

    public static Item RetryCost(GameConfigCollection configs) => configs.GetItemFactory().SpawnItem(ItemTypeConfig.Diamond, RetryPrice);

    public static bool CanRetry(ItemActionContext context) =>
        ItemQueryService.Enough(context, [RetryCost(context.GameConfigCollection)]);
}
