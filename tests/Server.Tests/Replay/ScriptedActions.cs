/*
 * Turns a step number into an action for the player's present state. The constructor joins three
 * sources into one list: the steps written here, those of PartySteps and GlobeSteps, and a
 * GuessedAction for each handled type that the first two do not cover. The indexer goes through
 * the list once in order and then draws from it with the same dice that the steps use, so both the
 * order of the list and the number of draws shape the whole script.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.Essential.LiveEvents;
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.GameAction;
using ZOLT.GameAction.Breeding;
using ZOLT.GameAction.ClanNext;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Server.Tests.Replay;

/// <summary>
/// Makes an action of every kind that has a handler, so a new handler takes part by itself. Its parameters are guessed; a
/// line here makes better ones.
/// </summary>
/// <remarks>A step may ask for what is impossible: the script asks the action's check first, as the game's pages do.</remarks>
internal sealed class ScriptedActions
{
    private static readonly string[] Resources = [ItemTypeConfig.Coin, ItemTypeConfig.Diamond, ItemTypeConfig.SocialPoint, ItemTypeConfig.Exp];

    private static readonly string[] BuildingKinds = ["1001", "1002", "1003", "1004", "1005", "3001", "3002", "3201", "4001", "4002", "4201", "4301", "4401",
        "4601", "4801"];

    private static readonly string[] Promotions = ["HappyBreedingPromotion", ""];

    private static readonly string[] Events = ["HappyFeeding", "EarlyShark", ""];

    /// <summary>Only the server knows whether these are possible.</summary>
    private static readonly Type[] Excluded = [typeof(Cheat), typeof(ProcessMessageAction), typeof(ActiveLiveEventConfig), typeof(LentSharkWorldWide),
        typeof(LentShark)];

    private readonly Func<PlayerData> player;
    private readonly Random dice;
    private readonly List<Func<ReplayAction>> steps;
    /// <summary>
    /// Gives each FinishTutorial a new script id. It rises whenever the step is invoked, even if
    /// the action is then found impossible, so ids may have gaps but do not repeat.
    /// </summary>
    private int tutorials;

    /// <summary>
    /// The player must be available already, because the constructor invokes steps that read it.
    /// Create this after the login.
    /// </summary>
    public ScriptedActions(Func<PlayerData> player, Random dice)
    {
        (this.player, this.dice) = (player, dice);
        // Resources, food and stars come first, so that feeding, building and breeding have
        // something to spend in the first pass. Breeding also follows its own course: AnyPair,
        // then the steps for a CHOOSED room, then those for a BREEDING one. Inserting a step
        // shifts the later ones and changes what a given seed plays.
        steps =
        [
            () => new ExchangeTutorialCoupon { couponID = $"{dice.Next(1, 24)}" },
            () => new Cheat { command = "item.add", args = ["item.add", Any(Resources)!, $"{dice.Next(1, 50_000)}"] },
            () => new Cheat { command = "food.add", args = ["food.add", $"{dice.Next(1, 100_000)}"] },
            () => new Cheat { command = "shark.star", args = ["shark.star", "1"] },
            () => new FeedShark { sharkId = AnyShark, foodAmount = dice.Next(1, 5_000), eventID = Any(Events), reason = "Feeding" },
            () => new FeedShark { sharkId = AnyShark, foodAmount = dice.Next(1, 100), feedWithGiantFood = true, reason = "Feeding" },
            () => new FeedShark { sharkId = AnyShark, foodAmount = dice.Next(1, 60), feedWithAds = true, reason = "Feeding" },
            () => new SellShark { sharkId = AnyShark },
            () => new BuyBuilding { buildingConfigId = Any(BuildingKinds), position = AnyPlace },
            () => new SendRewardBuilding { buildingConfigId = Any(BuildingKinds), position = AnyPlace },
            () => new FinishBuilding { buildingId = AnyBuilding },
            () => new UpgradeBuilding { buildingId = AnyBuilding },
            () => new SkipBuildingTime { buildingId = AnyBuilding },
            () => new SellBuilding { buildingId = AnyBuilding },
            () => new MoveBuilding { buildingId = AnyBuilding, position = AnyPlace },
            () => new UnlockArea { areaId = player().GetPlayerStatus().UnlockedProgress + 1 },
            () => new UnlockLandMark { landmarkId = dice.Next(1, 30) },
            AnyPair,
            () => new SpinTheWheel { breedingRoomId = AnyRoom(BreedingState.CHOOSED), eventID = Any(Promotions) },
            () => new IncreaseFoalPossibility { breedingRoomId = AnyRoom(BreedingState.CHOOSED), index = dice.Next(0, 3) },
            () => new GiveUpBreeding { breedingRoomId = AnyRoom(BreedingState.CHOOSED) },
            () => new SkipBreedingTime { breedingRoomId = AnyRoom(BreedingState.BREEDING) },
            () => new FinishBreeding { breedingRoomId = AnyRoom(BreedingState.BREEDING), sharkName = "Ann", rapidGrowth = dice.Next(2) == 0 },
            () => new BorrowShark { breedingRoomId = AnyRoom(BreedingState.NULL), parentUids = ["300002", SharkOf("100003")],
                parentBreedIds = ["300002", "100003"], forSocial = true },
            () => new BorrowSharkWorldWide { breedingRoomId = AnyRoom(BreedingState.NULL), parentUids = ["300002", SharkOf("100003")],
                parentBreedIds = ["300002", "100003"] },
            () => new AcceptLentShark { breedingRoomId = AnyRoom(BreedingState.WAITING_HELP), isPlayer = true },
            () => new CancelSocialBreeding { breedingRoomId = AnyRoom(BreedingState.WAITING_HELP) },
            () => new CreateClan { clanData = new() { clanName = "Fins", badgeId = dice.Next(0, 20), badgeBgId = 1 } },
            () => new ResetOnLeaveClan { clanId = "clan-1" },
            () => new FinishTutorial { scriptId = $"{++tutorials}", collectionId = "main1", scriptVersion = "1" },
        ];

        // Both must be added before the written types are collected, or their actions would be
        // guessed a second time.
        steps.AddRange(new PartySteps(player, dice).All);
        steps.AddRange(new GlobeSteps(player, dice).All);

        // Each step is invoked once just to learn the type of its action; the action is thrown
        // away. This uses up draws of the dice and the first tutorial id, so the first
        // FinishTutorial that is played has script id 2.
        HashSet<Type> written = [.. Excluded, .. steps.Select(step => step().GetType())];
        // Handled types that are declared in the test assembly itself are left out. Each remaining
        // type gets one GuessedAction, which is reused for all its turns.
        steps.AddRange(
            from type in ActionHandlers.Instance.HandledActions
            where !written.Contains(type) && type.Assembly != typeof(ScriptedActions).Assembly
            let guess = new GuessedAction(type)
            select (Func<ReplayAction>)(() => guess.Next(player(), dice)));
    }

    /// <summary>Every step in turn, then drawn ones: so each handler is met in any script that is long enough.</summary>
    public ReplayAction this[int number] => (number < steps.Count ? steps[number] : steps[dice.Next(steps.Count)])();

    /// <summary>
    /// Null when the player has no sharks.
    /// </summary>
    private string? AnyShark => Any(player().GetFishes().GetAll())?.Id;

    private string? AnyBuilding => Any(player().GetBuildings().GetAll())?.Id;

    /// <summary>Two of the player's sharks that have a recipe, in any free room.</summary>
    private StartBreeding AnyPair()
    {
        // Keeps the recipes whose parents are all owned and draws one. If there is none, Any
        // returns null and the fixed pair takes its place, whether or not the player owns it.
        string[] parents = Any([.. player().GameConfigCollection.GetBreedRecipeConfig().Recipes
            .Where(recipe => recipe.parents.TrueForAll(player().GetFishes().OwnsBreed))
            .Select(recipe => recipe.parents.ToArray())]) ?? ["300002", "100003"];
        // Both lists follow the order of parents, so a uid and the breed at the same index belong
        // together.
        return new() { breedingRoomId = AnyRoom(BreedingState.NULL), parentUids = [.. parents.Select(SharkOf)], parentBreedIds = [.. parents] };
    }

    /// <summary>
    /// Gives the empty string for a breed that the player does not own, so the list of parents
    /// keeps its length.
    /// </summary>
    private string SharkOf(string breedId) => player().GetFishes().GetWithBreedId(breedId)?.Id ?? "";

    /// <summary>
    /// A room without a breeding status counts as NULL, which is how free rooms are found. The
    /// result is null when no room is in the wanted state.
    /// </summary>
    private string? AnyRoom(BreedingState state) => Any([.. player().GetBuildings().GetWithType(BuildingType.BREEDING_ROOM)
        .Select(room => room.Id).Where(room => (player().GetBreedingStatuses().Find(room!)?.state ?? BreedingState.NULL) == state)]);

    /// <summary>
    /// The upper bounds are exclusive: the first coordinate runs from -9 to 8, the second from -30
    /// to -1. The place may be occupied.
    /// </summary>
    private BuildingPosition AnyPlace => new(new GridPos(dice.Next(-9, 9), dice.Next(-30, 0)));

    /// <summary>
    /// For an empty list this is the default of T, so null for the strings and arrays used here;
    /// AnyPair relies on that for its fallback.
    /// </summary>
    private T? Any<T>(IReadOnlyList<T> list) => list.Count == 0 ? default : list[dice.Next(list.Count)];
}
