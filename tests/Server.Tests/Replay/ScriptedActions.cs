using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using ZOLT.GameAction;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Server.Tests.Replay;

/// <summary>One step for each action that has a handler; a new handler needs a line here.</summary>
/// <remarks>A step may ask for what is impossible: the script asks the action's check first, as the game's pages do.</remarks>
internal sealed class ScriptedActions(Func<PlayerData> player, Random dice)
{
    private static readonly string[] Resources = [ItemTypeConfig.Coin, ItemTypeConfig.Diamond, ItemTypeConfig.SocialPoint, ItemTypeConfig.Exp];

    private static readonly string[] BuildingKinds = ["1001", "1002", "1003", "1004", "1005", "3201", "4001", "4002", "4201", "4301", "4401", "4601", "4801"];

    private static readonly string[] Events = ["HappyFeeding", "EarlyShark", ""];

    private int tutorials;

    /// <summary>Every step in turn, then drawn ones: so each handler is met in any script that is long enough.</summary>
    public ReplayAction this[int number] => (number < Steps.Length ? Steps[number] : Steps[dice.Next(Steps.Length)])();

    private Func<ReplayAction>[] Steps =>
    [
        () => new ExchangeTutorialCoupon { couponID = $"{dice.Next(1, 24)}" },
        () => new Cheat { command = "item.add", args = ["item.add", Any(Resources)!, $"{dice.Next(1, 50_000)}"] },
        () => new Cheat { command = "food.add", args = ["food.add", $"{dice.Next(1, 100_000)}"] },
        () => new Cheat { command = "shark.star", args = ["shark.star", "1"] },
        () => new FeedShark { sharkId = AnyShark, foodAmount = dice.Next(1, 5_000), eventID = Any(Events), reason = "Feeding" },
        () => new FeedShark { sharkId = AnyShark, foodAmount = dice.Next(1, 100), feedWithGiantFood = true, reason = "Feeding" },
        () => new FeedShark { sharkId = AnyShark, foodAmount = dice.Next(1, 60), feedWithAds = true, reason = "Feeding" },
        () => new SellShark { sharkId = AnyShark },
        () => new EatHuman { rewardType = dice.Next(5) },
        () => new DestroySubmarine(),
        () => new WatchAds(),
        () => new BuyBuilding { buildingConfigId = Any(BuildingKinds), position = AnyPlace },
        () => new SendRewardBuilding { buildingConfigId = Any(BuildingKinds), position = AnyPlace },
        () => new FinishBuilding { buildingId = AnyBuilding },
        () => new UpgradeBuilding { buildingId = AnyBuilding },
        () => new SkipBuildingTime { buildingId = AnyBuilding },
        () => new SellBuilding { buildingId = AnyBuilding },
        () => new MoveBuilding { buildingId = AnyBuilding, position = AnyPlace },
        () => new UnlockArea { areaId = player().GetPlayerStatus().UnlockedProgress + 1 },
        () => new UnlockLandMark { landmarkId = dice.Next(1, 30) },
        () => new FinishTutorial { scriptId = $"{++tutorials}", collectionId = "main1", scriptVersion = "1" },
        () => new OldPlayer(),
        () => new SetPlayerOTAStageAction { stage = dice.Next(8) },
        () => new TutorialBuildingHint { mode = (TutorialBuildingHint.eMode)dice.Next(2), buildingType = BuildingType.STORAGE },
        () => new TutorialGameplayMark { mode = (TutorialGameplayMark.eMode)dice.Next(2), id = $"{dice.Next(9)}" },
        () => new TutorialUIHint { mode = (TutorialUIHint.eMode)dice.Next(2), ui = $"{dice.Next(9)}" },
    ];

    private string? AnyShark => Any(player().GetFishes().GetAll())?.Id;

    private string? AnyBuilding => Any(player().GetBuildings().GetAll())?.Id;

    private BuildingPosition AnyPlace => new(new GridPos(dice.Next(-9, 9), dice.Next(-30, 0)));

    private T? Any<T>(IReadOnlyList<T> list) => list.Count == 0 ? default : list[dice.Next(list.Count)];
}
