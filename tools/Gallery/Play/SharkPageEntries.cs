/*
 * Shows shark pages and cards for one shared, well-stocked player. CollectorGame holds the
 * commands and the building steps, fetches the page manager once and hands it to the Show overload
 * that each entry implements. The entries look up sharks by breed id and rely on the shared
 * commands having added them, so removing a command there can break an entry further down.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT.Gallery;

/// <summary>A player of level ten or so, with one complete family, a secret species in sight, food and hearts.</summary>
public abstract class CollectorGame : PlayedGame
{
    protected override IEnumerable<string> Preparations =>
    [
        "exp.add 3000", "food.add 90000000", "item.add 104001 9000", "shark.add 100006 8", "shark.add 100002 97", "shark.add 200016 240",
        "shark.add 100001 100", "shark.add 100003 12", "shark.add 300001 30", "shark.add 300002 55", "shark.add 100004 20", "shark.add 200011 20",
        "shark.add 300004 130", "shark.add 300020 310", "shark.add 200047 500",
    ];

    protected override bool StartsAgain => true;

    /// <summary>
    /// Opens the areas first and then finishes the first breeding room. The index needs at least
    /// one such room to exist, while TryRunAction's result is ignored, so a refused finish does not
    /// stop the entry.
    /// </summary>
    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        OpenAreas(actions, 6);

        actions.TryRunAction(new FinishBuilding { buildingId = DataManager.Buildings!.GetWithType(BuildingType.BREEDING_ROOM)[0].Id });
    }

    /// <summary>
    /// Sealed so that entries implement the overload below and receive the page manager directly.
    /// </summary>
    protected sealed override void Show(AppFacade facade) => Show(facade.GetManager<PageManager>(ManagerName.PageManager)!);

    protected abstract void Show(PageManager pages);
}

public sealed class SharkListEntry : CollectorGame
{
    public override string Name => "play-sharks";

    public override string Summary => "a player's sharks: one is about to grow up, one to light a star; and the book of all species";

    protected override void Show(PageManager pages) => pages.PopUpPage(PageEnum.SHARK_LIST, arg: new SharksPanelCustomizer().Shark());
}

public sealed class StrangerEntry : CollectorGame
{
    public override string Name => "play-stranger";

    public override string Summary => "the page of a golden shark that is somebody else's, opened just after it has grown";

    protected override void Show(PageManager pages)
    {
        Breed breed = DataManager.Breeds.Get<Breed>("200016");
        // Built by hand and given straight to the page instead of being looked up among the
        // player's fishes, which is what makes it somebody else's.
        FishData stranger = new("stranger", "", breed, 300, skillLevel: null, isNew: false, SharkSkinID.Master.Code);
        // LevelUpFrom gets 299, one below the 300 given to the shark, so the page has a single
        // step of growth to show.
        SharkInfo.Open(pages, new SharkInfoPanelCustomizer().Display(stranger).LevelUpFrom(299));
    }
}

public sealed class CardsEntry : CollectorGame
{
    public override string Name => "play-cards";

    public override string Summary => "the rarer kinds of cards and portraits, and the child of a pair";

    /// <summary>
    /// Lays out card templates on one sheet and fills each through its own script. The sharks young
    /// and 200047 must be among the player's fishes, or the portraits fail on null.
    /// </summary>
    protected override void Show(PageManager pages)
    {
        SceneObject sheet = new("Cards", pages.Canvases![PopUpLayer.ECONOMY]);
        sheet.AddScript<Panel>();
        // Three columns; cards join the sheet in the order of the Add calls below, so moving a
        // call moves its card.
        sheet.AddScript<Grid>(grid => (grid.Columns, grid.CellHeight, grid.Gap, grid.Padding) = (3, 312, 36, 54));
        FishData young = DataManager.Fishes!.GetWithBreedId("100006")!;
        Add("SelectableBreedCard").GetScript<UIListItem>()!.Init(new SharkCardData("100001"));
        Add("SpeciesListCard").GetScript<UIListItem>()!.Init(new SharkCardData("100024"));
        // Kept in a variable because two scripts on the same card are needed: the list item is
        // filled first, and then the unlocking starts.
        SceneObject reward = Add("RecipeRewardCard");
        reward.GetScript<UIListItem>()!.Init(new SharkCardData("300004"));
        reward.GetScript<SharkCardRecipeRewardItem>()!.StartUnlock();
        Add("SocialSpeciesCard").GetScript<SharkCardController>()!.Init("200006");
        Add("TrainingCard").GetScript<SharkCardController>()!.Init(young);
        Add("EventSlot").GetScript<SharkCardEventController>()!.Refresh(null);
        Portrait().SetData(new SharkPortraitViewStrategy(DataManager.Breeds.Get<Breed>("100028")));
        Portrait().SetDataForPedia(young.Breed, young, null, null);
        Portrait().SetDataForBreeding(DataManager.Fishes.GetWithBreedId("200047")!);

        // Loaded without Add, which looks only under pages/Cards, whereas this template lies among
        // the shark pages.
        SceneObject child = pages.Engine.Assets.Load<Template>("pages/Sharks/items/Breeding")!.Copy(sheet);
        (child.GetScript<Placement>()!.Free, child.GetScript<Placement>()!.Bottom) = (true, 30);
        // Takes the parents from the recommended recipe for 200006, so the pair follows the game's
        // data and is not fixed here.
        child.GetScript<UIListItem>()!.Init(new BreedingCandidate().Init(new RecommendedRecipe("200006").Get().Parents, null));

        SceneObject Add(string card) => pages.Engine.Assets.Load<Template>("pages/Cards/" + card)!.Copy(sheet);
        // Each call makes another portrait, which is why the three calls above can show three
        // different kinds of data.
        SharkPortraitView Portrait() => Add("Portrait").GetScript<SharkPortraitView>()!;
    }
}
