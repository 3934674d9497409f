/*
 * Plays through the species book, the page of a single species and the presentation of a new one,
 * as a player would. A test begins with Start or Enter, whose cheats give it sharks, experience
 * and items; Open then brings up the book, Card scrolls to a species and OpenPageOf goes on to its
 * page, while Present shows the presentation without the book. The checks read both the views and
 * the shared DataManager, so game time or frames have to pass between a tap and its check.
 */
using Dorvane.BaseGame;
using Dorvane.BaseGame.Shop;
using Vantor;
using ZOLT.GameAction;
using ZOLT.GameAction.Shop;
using ZOLT.GameAction.Trial;

namespace ZOLT.Client.Tests.Encyclopedia;

/// <summary>The book of all species and the presentation of a new one, in the whole game with a server of its own.</summary>
public sealed class SharkBookTests : ServedGame
{
    /// <summary>
    /// Looked up on each use, so it follows the panel that is open now. It is null before Open.
    /// </summary>
    private SharksPanel Book => Run.Find<SharksPanel>()!;

    [Fact]
    public void TheBookHasAllSpeciesAndTheAnnouncedOnesOnlySaySo()
    {
        Start([.. new[] { "100001", "100003", "300001", "300002", "100022", "200034", "300020", "300041" }.Select(static breed => $"shark.add {breed} 1")]);
        Open();
        // Reads the list's data and not its cards, since a card is only looked for after a jump to
        // it.
        List<string> listed = [.. Book.pediaList.datas.SelectMany(static family => family.breeds).Select(static card => card.breedId)];
        List<string> announced = listed.FindAll(static id => SharkPediaDataCache.Instance.Get(id).IsComingSoon);
        Assert.Equal((17, 103, 19), (Book.pediaList.datas.Count, listed.Distinct().Count(), announced.Count));

        // The second of these families awaits announced species too.
        Assert.All(["100001", "300041"], breed => Assert.Equal(SharkPediaFamilyView.FamilyState.COLLECTED, FamilyOf(Card(breed)).State));
        foreach (string breedId in announced)
        {
            SharkPediaFamilyCardView card = Card(breedId);
            card.Click();
            Assert.False(card.selectedGroup.Active);
            Assert.False(FaceOf(card).IsPrint);
        }

        AssertSessionLives();
    }

    [Fact]
    public void ATabIsMarkedAsSeenAtOnceWhileItsCardsGoOnSayingWhatIsNew()
    {
        Start("shark.add 100001 1", "shark.add 100003 1");
        Open();
        // Opening the book has already cleared the stored news, yet the mark on the first tab
        // stays until that tab is visited.
        Assert.Empty(DataManager.BreedCollections!.GetNewBreedIDs());
        Assert.Equal((true, false), (Book.newMarks[0].Active, Book.newMarks[1].Active));
        Tap(Card("100001"));
        // A tap takes the tag off the tapped card alone.
        Assert.Equal(("", "New!"), (FaceOf(Card("100001")).Tag, FaceOf(Card("100003")).Tag));

        Tap(Card("100003"));
        Assert.Equal((false, true), (FaceOf(Card("100001")).Chosen, FaceOf(Card("100003")).Chosen));

        Book.tabButtons.Switch(0);
        Run.Game.Frames(2);
        // The sharks lose their flag on the switch, while the faces drawn for this visit keep
        // their tags.
        Assert.DoesNotContain(DataManager.Fishes!.GetAll(), static fish => fish.IsNew);
        Assert.Equal(["New!", "New!"], Book.sharkList.SceneObject.GetScriptsInTree<SharkCardFace>().Select(static face => face.Tag));
        Assert.False(Book.newMarks[0].Active);
        AssertSessionLives();
    }

    [Fact]
    public void ASpeciesIsBoughtOnItsCardAndStaysUnlocked()
    {
        Start("exp.add 15000", "item.add 104001 9000");
        Open();
        Tap(Card("300016"));
        Assert.False(Card("300016").unlockBreedButton.costButtonController.SceneObject.IsActive, "This one waits for a higher level.");

        SharkPediaFamilyCardView card = Card("100004");
        Tap(card);
        Tap(card.unlockBreedButton.costButtonController);
        // Gives the purchase and the card's change time to happen before the card is read.
        LetPass(0.3);
        Assert.Equal((false, false), (FaceOf(card).IsPrint, card.selectedGroup.Active));
        Assert.NotNull(card.SceneObject.GetScriptInTree<SparkBurst>());
        AssertSessionLives();
        // After a new start the unlocking must still be known, so it cannot have lived in the view
        // alone.
        Restart();
        Assert.True(DataManager.BreedCollections!.IsUnlocked("100004"));
    }

    [Fact]
    public void ASecretSpeciesComesOutWhenItsFamilyIsThere()
    {
        Start("shark.add 100007 1", "shark.add 100010 1", "shark.add 200012 1");
        Open();
        // Serves as the counterpart: a tap on this card must not open the page of a found species.
        Tap(Card("100020"));
        Assert.Null(Pages.GetPopUpPageInfo(PageEnum.SHARK_FIND_NEW_SPECIE_INFO));
        // Owning the other three does not reveal 100014 yet; it becomes displayable with the
        // confirmation below.
        Assert.DoesNotContain("100014", SharksPanel.GetDisplayableSharkBreeds());

        SharkPediaFamilyCardView card = Card("100014");
        SceneObject sparkle = card.SceneObject.GetScript<SharkCardPediaIsFoundController>()!.vfxGameObject;
        Assert.Equal((true, ""), (sparkle.Active, FaceOf(card).Title));
        Tap(card);
        Tap(Await<SharkInfoFindNewSpeciePanel>().confirmButton);
        LetPass(0.3);
        Assert.Equal((false, false), (sparkle.Active, FaceOf(card).IsPrint));
        Assert.Contains("100014", SharksPanel.GetDisplayableSharkBreeds());
        AssertSessionLives();
    }

    [Fact]
    public void NeitherFarmsNorOffersNorAdviceNameASecretSpecies()
    {
        Start();
        // The shop's config is not there right after the start, and the query below needs it.
        Run.RunUntil(static () => DataManager.SharkShopConfig is not null);
        string[] secret = [.. DataManager.Breeds.GetBreedIDsWithConditon<Breed>(static breed => breed.IsHidenType)];
        SharkShop shop = DataManager.SharkShopConfig!;
        Assert.Empty(
            from offer in shop.data.offers.Values
            where SharkShopRedeemActionHelper.IsOpenTo(DataManager.PlayerData!, shop, offer)
            from ware in offer.reward!.items
            select ItemConfigService.GetBreedID(DataManager.GameConfigCollection, ware.itemId!) into breedId
            where secret.Contains(breedId)
            select breedId);

        Run.Engine.Assets.Load<TrialFarmSharkWanderSceneConfig>(TrialFarmSharkWanderSceneConfig.Path)!.CurrentWanderData.SectionId =
            DataManager.TrialFarm!.GetSectionIDWithAreaID(3);
        Pages.PopUpPage(PageEnum.FAMILYFARM_LIST);
        // The family of the secret 100014, with only its other three members.
        Assert.Equal(
            ["100010", "200012", "100007"],
            Await<FamilyFarmListPanel>().list.SceneObject.GetScriptsInTree<FamilyFarmSharkItem>().Select(static row => row.Breed.Id));

        Open();
        // The tab may be hidden when the page opens, hence includeInactive. The test then fills it
        // through Init without switching to it.
        SharkInfoMatchTabView advice = OpenPageOf("100019").SceneObject.GetScriptInTree<SharkInfoMatchTabView>(includeInactive: true)!;
        advice.Init(new BreedDisplayWrapper(DataManager.Breeds.Get<Breed>("100019")));
        BreedMatchRecommendConfig table = DataManager.GameConfigCollection.GetBreedMatchRecommendConfig();
        Assert.Equal(table.GetTeamates("100019").Except(secret).Count(), advice.teammatesList.Count);

        // Picks a breed whose rivals are all secret or that has none. With nothing left to show,
        // the group of rivals has to disappear while the mates stay.
        advice.Init(new BreedDisplayWrapper(
            DataManager.Breeds.GetBreedsWithConditon<Breed>(breed => table.Get(breed.Id) is not null && !table.GetOpponets(breed.Id).Except(secret).Any())[0]));
        Assert.Equal((true, false), (advice.Mates.Active, advice.Rivals.Active));
    }

    /// <summary>A grown giant has no use for a small shark beside it, and a small one none for a giant that nobody owns yet.</summary>
    [Fact]
    public void ASharksPageNamesMatesAndRivalsOfItsOwnWeight()
    {
        Start();
        BreedMatchRecommendConfig table = DataManager.GameConfigCollection.GetBreedMatchRecommendConfig();
        Assert.All(DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(static _ => true), breed =>
        {
            // A breed listed as its own mate does not count, nor does a repeated one; two others
            // have to remain.
            Assert.Equal(2, table.GetTeamates(breed.Id).Except([breed.Id]).Distinct().Count());
            // The range includes both ends: a breed with 3 stars may be paired with 2, 3 or 4.
            Assert.All(
                table.GetTeamates(breed.Id).Concat(table.GetOpponets(breed.Id)),
                other => Assert.InRange(DataManager.Breeds.Get<Breed>(other).Star, breed.Star - 1, breed.Star + 1));
        });
    }

    [Fact]
    public void TheBreedButtonOpensTheNestOverTheBookWithTheParentsThatItShows()
    {
        Enter("exp.add 1500", "food.add 900000", "item.add 101001 500", "item.add 104001 9000", "shark.add 100003 1", "shark.add 300001 1");
        Actions.TryRunAction(new GameAction.Pedia.UnlockBreed { breedId = "200006", fromPedia = true });
        Open();
        SharkInfoPanel page = OpenPageOf("200006");
        Tap(page.pediaView.goButton);
        // Here the player has no nest yet, so the button must not close the page.
        Assert.True(page.IsValid, "Without a nest a hint says so, and the page stays.");

        ClosePopUps();
        Assert.True(Actions.TryRunAction(new UnlockArea { areaId = 2 }));
        Actions.TryRunAction(new FinishBuilding { buildingId = DataManager.Buildings!.GetWithType(BuildingType.BREEDING_ROOM)[0].Id });
        Open();
        Tap(OpenPageOf("200006").pediaView.goButton);
        Run.RunUntil(() =>
        {
            // Other pages may pop up on the way and cover the nest, so they are closed on each
            // check; the three named here belong to the path and stay.
            ClosePopUps(PageEnum.BREED_ENTRANCE, PageEnum.SHARK_LIST, PageEnum.SHARK_LIST_INFO);
            return Run.Find<BreedingEntrancePanel>() is { IsRunning: true };
        }, 600);
        Assert.Contains(Run.Find<BreedingEntrancePanel>()!.SceneObject.GetScriptsInTree<Label>(), static label => label.Text == "Silky Shark");
        Run.Find<BreedingEntrancePanel>()!.CloseSelf();
        // The book has to be still open underneath once the nest is closed.
        Assert.Contains(PageEnum.SHARK_LIST, Pages.GetNormalPopUpPages());
    }

    /// <summary>The four rarest species work on the last farm, which a new player has yet to open, and two are announced and in the game at once.</summary>
    [Fact]
    public void EverySpeciesCanBePresented()
    {
        Start();
        foreach (string breedId in DataManager.Breeds.GetBreedIDsWithConditon<Breed>(static _ => true))
        {
            PediaBrief brief = Present(breedId);
            brief.groupView.ShowSharkList();
            brief.groupView.ShowCloseUp();
            brief.groupView.ShowNewCloseUp();
            // A brace would be a placeholder that nobody filled in.
            Assert.DoesNotContain('{', brief.familyCollectionText.Text);
            // Demands something of these four only: their button has to be disabled. For other
            // species either state passes.
            Assert.True(brief.goButton.Disabled || breedId is not ("100025" or "100028" or "200018" or "200047"));
        }

        AssertSessionLives();
    }

    [Fact]
    public void ThePresentationOfASpeciesOfTheHomeWatersLeadsToTheirFarm()
    {
        Enter("exp.add 200000", "shark.add 100001 1");
        foreach (string level in (string[])["PvE_02_1", "PvE_02_2", "PvE_02_3"])
        {
            Assert.True(Actions.TryRunAction(new FinishTrial { section = "PvE_02", level = level, win = true, log = "{}", battle_session = level }));
        }

        // The globe is made for the first visit and only shown again for the second. The third begins on it, at another farm.
        Visit();
        GoAndComeHome();
        Visit();
        // Moves the focus away first; otherwise the third visit would find the globe already at
        // PvE_01 and prove nothing.
        Run.Facade.SendMessageCommand(NotiConst.TRIAL_FOCUS_CAMERA, new TrialWorldFocusData("PvE_02"));
        Run.RunUntil(() => Run.Find<TrialEarthObjectTraffic>()!.CurrentFocus?.SectionId == "PvE_02");
        Visit();
        AssertSessionLives();

        void Visit()
        {
            PediaBrief brief = Present("100001");
            Run.RunUntil(() => brief.Buttons.Active, 300);
            Tap(brief.goButton);
            Run.RunUntil(() => Run.Find<TrialFarmEntryPanel>() is { IsRunning: true }, 900);
            Assert.Equal("PvE_01", Run.Find<TrialEarthObjectTraffic>()!.CurrentFocus!.SectionId);
            // The planned trip has to be used up on arrival, or it could still be pending at the
            // next visit.
            Assert.False(GoPlan.IsGoToScheduleGoToTrialActive);
        }
    }

    [Theory]
    [InlineData(PediaBrief.Type.NewShark, "100007")]
    [InlineData(PediaBrief.Type.FoundHidden, "100007", "100010", "200012")]
    [InlineData(PediaBrief.Type.FamilyCollection, "100007", "100010", "200012", "100014")]
    public void ThePresentationTellsHowFarTheFamilyHasCome(PediaBrief.Type type, params string[] owned)
    {
        Start([.. owned.Select(static id => $"shark.add {id} 1")]);
        PediaBrief brief = Present("100007");
        Assert.Equal(type, brief.type);
        Run.RunUntil(() => brief.Buttons.Active, 300);
        // Owning three of the family still lights one card; all four light up when the fourth is
        // owned too.
        Assert.Equal(
            type == PediaBrief.Type.FamilyCollection ? 4 : 1, brief.SceneObject.GetScriptsInTree<PediaBriefCardView>().Count(static face => face.Light.Active));
    }

    private static SharkCardFace FaceOf(Script card) => card.SceneObject.GetScript<SharkCardFace>()!;

    private static SharkPediaFamilyView FamilyOf(Script card) => card.SceneObject.GetScriptInParents<SharkPediaFamilyView>()!;

    /// <summary>
    /// The cheats of a test come on top of these, so "exp.add 15000" is added to the 1500 given
    /// here. Tutorial pages are removed, as they would lie over the pages under test.
    /// </summary>
    private void Start(params string[] cheats)
    {
        Begin(OnlyPages);
        Cheat(["tutorial.close", "exp.add 1500", .. cheats]);
        Pages.RemoveAllTutorialPages();
    }

    private void Open()
    {
        LetPass(1);
        ClosePopUps();
        Pages.PopUpPage(PageEnum.SHARK_LIST, arg: new SharksPanelCustomizer().Pedia());
        Await<SharksPanel>();
    }

    private SharkInfoPanel OpenPageOf(string breedId)
    {
        Tap(Card(breedId));
        // The first tap chooses the card, and the second goes to its info button. Card is called
        // again to find the card as it is after the first tap.
        Tap(Card(breedId).SceneObject.GetScriptInTree<SharkCardInfoButtonController>()!);
        return Await<SharkInfoPanel>();
    }

    private SharkPediaFamilyCardView Card(string breedId)
    {
        Book.pediaList.JumpToBreed(breedId);
        Run.Game.Frames(2);
        // Single throws if the species has no card or more than one. The frames before it let the
        // list build its cards after the jump.
        return Book.SceneObject.GetScriptsInTree<SharkPediaFamilyCardView>().Single(card => card.BreedID == breedId);
    }

    private PediaBrief Present(string breedId)
    {
        ClosePopUps();
        // Waits until the previous presentation is gone, or Await could return the old one when
        // species are shown in a row.
        Run.RunUntil(() => Run.Find<PediaBrief>() is null, 60);
        Pages.PopUpPage(PageEnum.SHARK_PEDIA_BRIEF, arg: new SimpleObject<string>(breedId));
        return Await<PediaBrief>(60);
    }
}
