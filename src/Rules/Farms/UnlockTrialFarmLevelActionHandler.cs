/*
 * Takes a trial land one level deeper. Check tests the land, the cost and the sharks offered;
 * PreHandle then empties the land, raises its level, restarts production, pays the level's reward
 * and reports to tracking. The steps of PreHandle depend on their order, since production and
 * reward are both read from the land's present level.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.TrialFarm;

[ActorActionHandleClass(typeof(UnlockTrialFarmLevel))]
public static class UnlockTrialFarmLevelActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, UnlockTrialFarmLevel action)
    {
        PlayerData player = context.PlayerData;
        ISpecification<string> levelRule = new GameDataSpecificationBuilder<string>(context.GameConfigCollection, player)
            .Create((configs, data) => new UnlockTrialFarmLevelMaxLevelSpecification(configs, data))
            .Add((configs, data) => new UnlockTrialFarmLevelCostSpecification(configs, data, context.ActionTime))
            .GetSpecification()!;
        // The lock is tested first, so a null or unknown id is refused here and does not reach the
        // rules, which need an existing land.
        if (!player.GetTrialFarm().IsLandUnlocked(action.sectionID ?? "") || !levelRule.IsSatisfiedBy(action.sectionID!))
        {
            throw new ValidationException($"Cannot unlock new level of section:{action.sectionID}");
        }

        List<TrialFarmConfigElementSlot> slots = player.GetTrialFarm().GetSlotsOfNextLevel(action.sectionID!);
        UnlockTrialFarmSlotSharkSpecification sharkRule = new(context.GameConfigCollection, player);
        // Sharks answer slots by position. The counts are compared because Zip would silently stop
        // at the shorter list, and Distinct refuses one shark in two slots: for three slots, a, b,
        // b has only two distinct ids. Sharks already on this land may be sent again.
        if (action.fishes.Count != slots.Count
            || action.fishes.Distinct().Count() != slots.Count
            || !slots.Zip(action.fishes).All(place => sharkRule.IsSatisfiedBy(action.sectionID!, place.First, place.Second)))
        {
            throw new ValidationException($"Shark is unable to unlock new level of section:{action.sectionID}");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, UnlockTrialFarmLevel action)
    {
        PlayerData player = context.PlayerData;
        TrialFarmProxy farm = player.GetTrialFarm();
        string section = action.sectionID!;
        // Before the first level there is no order to harvest, and HarvestAll would throw.
        if (farm.IslandProducing(section))
        {
            TrialFarmHarvest.HarvestAll(context, section);
            // Cleared after the harvest, which adds to the resources itself. Nothing carries over:
            // with a cost of 500 and 530 made, the next level still starts from 0.
            farm.ClearResources(section);
        }

        // Going from level 2 to 3, the order and the reward below both use the row of level 3
        // because the level rises first.
        farm.UnlockLevel(section, action.fishes);
        farm.UpdateLandFarmProduce(section, context.ActionTime);
        ItemDesc reward = farm.GetRewardOfCurrentLevel(section);
        ItemCommandService.Produce(context.CreateItemActionContext(nameof(UnlockTrialFarmLevel)), reward.id, reward.amount);
        player.Save();
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("idle_start")
            .AddString("idle_level_info", $"{section}_{farm.GetLandLevel(section)}")
            .AddNumber("shark_breed_nb", player.GetFishes().GetAllFishBreed().Count)
            .AddNumber("player_level", player.GetPlayerStatus().Level)
            .Build();
        // Both lists follow the order of the action's sharks, so the nth level belongs to the nth
        // id.
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("idle_start_shark")
            .AddString("shark_uid_list", string.Join('#', action.fishes))
            .AddString("shark_level_list", string.Join('#', action.fishes.Select(sharkId =>
                player.GetFishes().Get(sharkId)!.Level.ToString())))
            .Build();
    }
}
