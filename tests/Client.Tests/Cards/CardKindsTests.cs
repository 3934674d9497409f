/*
 * Puts cards, portraits and list entries on a bare sheet in a served game and checks what they
 * tell about a species or a shark. InitializeAsync prepares the player and the sheet before each
 * test, so the expected looks depend on its cheats and unlocks. The tests copy templates onto the
 * sheet with Add, feed them ids, card data or strategies, and read the outcome through FaceOf or
 * from the view's own parts. The tests on recipes and arena leagues use no card and ask the
 * helpers directly.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.GameAction.Pedia;

namespace ZOLT.Client.Tests.Cards;

/// <summary>The rarer kinds of cards, for a player who has both parents of an unlocked species.</summary>
public sealed class CardKindsTests : ServedGame
{
    /// <summary>
    /// These ids get their meaning from InitializeAsync: 100003 is given as a shark, 200006 and
    /// 200002 are unlocked but not given, and 100028 is left alone. Whoever changes the setup
    /// changes the expected marks too.
    /// </summary>
    private const string Owned = "100003";
    private const string Breedable = "200006";
    private const string WithoutParents = "200002";
    private const string Locked = "100028";

    /// <summary>
    /// Parent of whatever the tests build; it is null until the last step of InitializeAsync.
    /// </summary>
    private SceneObject sheet = null!;

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Begin(OnlyPages);
        Cheat("tutorial.close", "exp.add 1500", "item.add 104001 9000", "shark.add 100003 1", "shark.add 300001 1");
        // The cheats come first, so experience, items and both sharks are there when the unlocks
        // are tried. The results are dropped: an unlock that failed would first show in the tests
        // that count on it.
        Actions.TryRunAction(new UnlockBreed { breedId = Breedable, fromPedia = true });
        Actions.TryRunAction(new UnlockBreed { breedId = WithoutParents, fromPedia = true });
        sheet = new SceneObject("Cards", Pages.Canvases![PopUpLayer.NORMAL]);
    }

    [Fact]
    public void SharksGoByTheirSpeciesUntilThePlayerNamesThem()
    {
        // Three stored names count as no name: the opponent's "Virtual_OPPONENT_2", "name_" with
        // the breed's id, and the breed's own name. "Virtual Vera" shows that beginning with
        // "Virtual" is not enough for that.
        Breed breed = DataManager.Breeds.Get<Breed>("300001");
        (string Name, string Shown)[] cases =
        [
            ("Virtual_OPPONENT_2", "Swell Shark"), ("name_300001", "Swell Shark"), (breed.BreedName, "Swell Shark"), ("Virtual Vera", "Virtual Vera"),
        ];
        Assert.All(cases, one => Assert.Equal(one.Shown, NameOf(Base64Util.Encode(one.Name))));
        // Goes in without encoding. Even without its space it has six characters, not a multiple
        // of four, so it is no Base64 text and the species has to stand in.
        Assert.Equal("Swell Shark", NameOf("no code"));

        // Also a shark of another player has its own name.
        string NameOf(string stored) => SharkNames.Of(new FishData("Stranger", stored, breed, 1, skillLevel: null, isNew: false, skin: 0));
    }

    /// <summary>One card and one portrait serve all species in turn: nothing of the last one may stay.</summary>
    [Fact]
    public void CardsAndPortraitsTellHowFarThePlayerHasComeWithASpecies()
    {
        // Two templates share one controller because they differ in one case: 200002 bears no mark
        // on the species card but an egg on the social one, where another player can lend the
        // missing parent.
        SharkCardController card = Add<SharkCardController>("SpeciesListCard");
        SharkCardController social = Add<SharkCardController>("SocialSpeciesCard");
        SharkPortraitView portrait = Add<SharkPortraitView>("Portrait");
        (string Breed, string Mark, string SocialMark, SceneObject? Badge)[] cases =
        [
            (Locked, "", "", portrait.lockImage),
            (Breedable, "egg", "egg", portrait.breedableImage),
            (WithoutParents, "", "egg", portrait.unLockImage),
            (Owned, "", "", null),
        ];
        foreach ((string breedId, string mark, string socialMark, SceneObject? badge) in cases)
        {
            card.Init(breedId);
            social.Init(breedId);
            portrait.SetData(new SharkPortraitViewStrategy(DataManager.Breeds.Get<Breed>(breedId)));
            Assert.Equal((mark, socialMark, breedId == Locked), (FaceOf(card).Mark, FaceOf(social).Mark, FaceOf(card).IsLocked));
            // SingleOrDefault throws if two badges are active at once and gives null if none is,
            // which is what the owned species expects.
            Assert.Same(badge, new[] { portrait.lockImage, portrait.breedableImage, portrait.unLockImage }.SingleOrDefault(static one => one.Active));
            Assert.Equal(breedId == Owned ? 0 : 1, portrait.sharkImage.Grey);
        }

        Breed breed = DataManager.Breeds.Get<Breed>(Breedable);
        // One below AdultAge is young enough for the baby picture, which the icon's ending proves.
        FishData baby = new("Baby", "", breed, breed.AdultAge - 1, null, isNew: false, skin: 0);
        portrait.SetData(new SharkPortraitViewPediaRosterStrategy(breed, baby, callback: null, callbackContext: null));
        Assert.EndsWith("_Baby", portrait.sharkImage.Icon);

        // A shark that is to be fed may be of a species that the player doesn't own any more.
        object? tapped = null;
        // The loop above expects Grey 1 for 200006, as it isn't owned. Set up for feeding, the
        // same species must show Grey 0, and a tap must hand the context "fed" to the callback.
        portrait.SetDataForFeeding(baby);
        portrait.SetCallback(context => tapped = context, "fed");
        ((IPointerClick)portrait).OnPointerClick(null!);
        Assert.Equal(("fed", 0), (tapped, portrait.sharkImage.Grey));
        Assert.EndsWith("_Baby", portrait.sharkImage.Icon);

        // The card last showed 100003, so the empty title also proves that the old one was
        // cleared. A species still to come is told by its condition and doesn't count as locked.
        card.Init("100024");
        Assert.Equal(("", "Coming soon!", false), (FaceOf(card).Title, FaceOf(card).Condition, FaceOf(card).IsLocked));
    }

    [Fact]
    public void OfTheSpeciesOfAnAreaOneAtMostIsChosenAndItsButtonOpensItsPage()
    {
        SharkCardRecipeRewardItem[] cards = [Add<SharkCardRecipeRewardItem>("RecipeRewardCard"), Add<SharkCardRecipeRewardItem>("RecipeRewardCard")];
        // The data goes in through UIListItem, the way of a list, and not through the card's own
        // script.
        cards[0].SceneObject.GetScript<UIListItem>()!.Init(new SharkCardData(Owned));
        cards[1].SceneObject.GetScript<UIListItem>()!.Init(new SharkCardData(Locked));
        // The second click moves the choice from the first card to the second, giving [false,
        // true]. A third click, on the chosen card, leaves none chosen.
        cards[0].Click();
        cards[1].Click();
        Assert.Equal([false, true], cards.Select(static card => FaceOf(card).Chosen));
        cards[1].Click();
        Assert.False(FaceOf(cards[1]).Chosen);

        // The card is locked and no longer chosen, and still its info button has to open the page
        // of that species.
        cards[1].SceneObject.GetScriptInTree<SharkCardInfoButtonController>()!.button.Click();
        Assert.Equal(Locked, Await<SharkInfoPanel>(60).unit!.Id);
    }

    [Fact]
    public void AListThatKnowsNothingButIdsShowsTheirSpecies()
    {
        SharkCardController card = Add<SharkCardController>("SharkCard");
        // Entry and unlock area are added by hand, because this list hands over a bare id string
        // instead of a SharkCardData.
        UIListItem entry = card.SceneObject.AddScript<UIListItem>();
        card.SceneObject.AddScript<SharkCardUnlockArea>(view => view.cardController = card);
        // The second id must replace the first one's title on the same card.
        foreach (string breedId in new[] { Owned, Breedable })
        {
            entry.Init(breedId);
            Assert.Equal(SharkNames.Of(DataManager.Breeds.Get<Breed>(breedId)), FaceOf(card).Title);
        }
    }

    [Fact]
    public void ATapMarksAPlainEntryAndTheNextOneLiftsTheMark()
    {
        Panel mark = sheet.Add<Panel>(0, 0, 10, 10);
        // The view is made of plain parts, so its fields are filled here; the panel given as
        // highlight is the mark that the test watches.
        FishItemView entry = sheet.Add<ClickArea>(0, 0, 100, 10).SceneObject.AddScript<FishItemView>(
            view => (view.highlight, view.sharkLevel, view.icon) = (mark, sheet.Add<Label>(0, 0, 10, 10), sheet.Add<IconView>(0, 0, 10, 10)));
        entry.SetData(DataManager.Fishes!.GetWithBreedId(Owned)!);
        Assert.Equal(("1", SharkPictures.Of(entry.data!.Breed)), (((Label)entry.sharkLevel!).Text, entry.icon!.Icon));

        List<bool> marked = [];
        for (int tap = 0; tap < 2; tap++)
        {
            ((IPointerClick)entry).OnPointerClick(null!);
            // True needs both the panel and the flag. A false could come from either alone, so the
            // panel is checked once more after the second tap.
            marked.Add(mark.Enabled && entry.selected);
        }

        Assert.Equal([true, false], marked);
        Assert.False(mark.Enabled);
    }

    [Fact]
    public void APlaceShowsItsSharkOrTheButtonToAddOne()
    {
        SharkCardEventController place = Add<SharkCardEventController>("EventSlot");
        place.Refresh(DataManager.Fishes!.GetWithBreedId(Owned));
        Assert.Equal((true, false), (place.card.SceneObject.Active, place.addBtn.SceneObject.Active));
        // The 2 given here is what the button's command has to carry later, as the asked list
        // shows.
        place.Init(2);
        place.Refresh(null);
        List<object?> asked = [];
        Run.Facade.Controller.RegisterCommand(NotiConst.MAP_EVENT_SHARK_MISSION_CHANGE_SHARK, new Note(asked.Add));
        place.addBtn.Click();
        Assert.Equal([2], asked);
        // Nothing stands in the place now, so a tap on the icon may neither open the info page nor
        // take the button away.
        place.cardIconBtn.Click();
        Assert.True(place.addBtn.SceneObject.Active);
        Assert.Null(Pages.GetPopUpPageInfo(PageEnum.SHARK_LIST_INFO));
    }

    [Fact]
    public void OnlyRecipesWithTwoUnlockedParentsAreWithinReach()
    {
        List<BreedRecipe> recipes = [new RecommendedRecipe(Locked).Get(), new RecommendedRecipe("300002").Get()];
        Assert.Equal("300002", Assert.Single(RecommendedRecipe.FindRecipesWithUnlockedParents(recipes)).Child);
        Assert.Equal("300002", Assert.Single(GoBreedingHelper.SelectSocialBreedingRecipesWithProperParents(recipes)).Child);
        Assert.IsType<DefaultGoBreedingStrategy>(GoBreedingHelper.CreateStrategy("300002"));
        GoBreedingStrategy way = Assert.IsType<GoNomarlBreedingStrategy>(GoBreedingHelper.CreateStrategy(Breedable));
        // Left and right must not be swapped: each fish has to be of the breed that the strategy
        // names for its side.
        Assert.Equal([way.GetLeftFish()!.BreedId, way.GetRightFish()!.BreedId], [way.GetLeftBreed().Id, way.GetRightBreed().Id]);

        // Where one parent is missing, another player can lend it.
        string[] children = [Breedable, WithoutParents, Locked];
        // Being without a parent doesn't cost 200002 its recipe, so it counts 1 like 200006, while
        // the locked 100028 counts 0.
        Assert.Equal([1, 1, 0], children.Select(static child => new RecommendedRecipe(child).GetAvailableSocialRecipes().Count));
    }

    [Fact]
    public void ADisabledEntryAnswersATapInItsOwnWay()
    {
        List<object?> taps = [];
        bool isOpen = false;
        SharkCardListItemController card = Add<SharkCardListItemController>("SpeciesListCard");
        // Enabled is a delegate that reads isOpen when it is asked, so the second tap gets another
        // answer without a new Init.
        SharkCardData data = new(Owned) { Enabled = () => isOpen };
        data.SetCallback(taps.Add, "open");
        data.SetDisableCallback(taps.Add, "closed");
        card.SceneObject.GetScript<UIListItem>()!.Init(data);
        card.Click();
        isOpen = true;
        card.Click();
        Assert.Equal(["closed", "open"], taps);
        // Data made from an id is no shark, even if the player owns one of that species; data made
        // from a fish is.
        Assert.Equal([false, true], new SharkCardData[] { data, new(DataManager.Fishes!.GetWithBreedId(Owned)!) }.Select(static one => one.IsShark()));
    }

    /// <summary>
    /// The expected league is looked up: the query unpacks the enter rewards of each league and
    /// takes the first breed among them. First throws if the configuration gives no breed at all.
    /// </summary>
    [Fact]
    public void ALeagueIsNamedThatGivesTheSpecies()
    {
        (int tier, string species) =
            (from league in DataManager.ConfigArena.GetAll()
             from reward in ItemPackService.UnpackItems(DataManager.ConfigArena.GetEnterRewards(league.tier).Select(DataManager.ItemGenerator.SpawnItem))
             where reward is BreedItem
             select (league.tier, ((BreedItem)reward).BreedId)).First();
        // The hint counts one higher than the configuration, so tier 2 reads as league 3.
        Assert.Equal($"Reach league {tier + 1} of the arena", BreedUnlockFilter.ArenaHint(species));
        Assert.Null(BreedUnlockFilter.ArenaHint(Owned));
    }

    private static SharkCardFace FaceOf(Script card) => card.SceneObject.GetScript<SharkCardFace>()!;

    /// <summary>
    /// Each call makes a new copy, so one template can be added twice. The name is the path below
    /// pages/Cards/.
    /// </summary>
    private T Add<T>(string card)
        where T : Script => Run.Engine.Assets.Load<Template>("pages/Cards/" + card)!.Copy(sheet).GetScript<T>()!;
}
