/*
 * Opens the page of a shark or a species in the served game and plays it as a player would, with
 * taps, held buttons and passing time. InitializeAsync gives each test the same four sharks, and
 * each test then adds the food it needs and opens the page through Open. What the page shows is
 * compared with the shark's own data, and several tests end by checking that the session with the
 * server still lives. The rest cover what surrounds the page: selling, the roster, recycled models
 * and the short pages.
 */
using System.Numerics;
using Dorvane.BaseGame;
using Vantor;
using static ZOLT.InfoSharkVisual;

namespace ZOLT.Client.Tests.SharkPages;

/// <summary>The page of a shark or a species, in the whole game with a server of its own.</summary>
public sealed class SharkInfoTests : ServedGame
{
    /// <summary>
    /// Looked up at each use, so it follows whichever page is open now; it presumes that there is
    /// one.
    /// </summary>
    private SharkInfoPanel Page => Run.Find<SharkInfoPanel>()!;

    private InfoSharkVisual Model => Page.listObj.Item!.sharkVisual;

    private Vector2 LevelUpButton => Page.activityView.levelUpButton.SceneObject.GetScript<Placement>()!.ScreenMiddle;

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Begin(OnlyPages);
        // The last number is the level, chosen to lie near what a test needs: 97 is close to the
        // hundredth level, and the baby at 9 grows up with one more.
        Cheat("tutorial.close", "exp.add 3000", "shark.add 100002 97", "shark.add 100006 9", "shark.add 200003 50", "shark.add 300004 50");
        Pages.RemoveAllTutorialPages();
    }

    [Fact]
    public void APressBuysOneLevelAndHoldingGoesOnToTheLast()
    {
        Cheat("food.add 900000000");
        FishData shark = Shark("300004");
        Open(new SharkInfoPanelCustomizer().Display(shark));
        double stock = Page.activityView.Stock.Value;
        Tap(Page.activityView.levelUpButton);
        LetPass(1);
        Assert.Equal(51, shark.Level);
        Assert.True(Page.activityView.Stock.Value < stock, "The page shows what the level has cost.");

        Hold(() => shark.Level == 55);
        // The label must keep up with the shark while the button is held, not only once it is let
        // go.
        Assert.Equal((55, "55"), (shark.Level, Page.battleView.levelGroup.levelText.Text));

        Hold(() => shark.IsMaxLevel);
        // At the last level the button makes way for the sign that says so.
        Assert.Equal((true, false), (Page.activityView.maxLevelGroup.Active, Page.activityView.levelUpButton.SceneObject.Active));
        Assert.Equal((2, false), (Page.infoView.starView.Row.Count, Page.touchBlocker.Active));
        AssertSessionLives();
    }

    [Fact]
    public void EveryQuickTapBuysALevel()
    {
        Cheat("food.add 900000000");
        FishData shark = Shark("300004");
        Open(new SharkInfoPanelCustomizer().Display(shark));
        // Six taps, 0.17 seconds apart, lead from level 50 to 56. A tap swallowed by the one
        // before would leave the level short.
        for (int i = 0; i < 6; i++)
        {
            Run.Game.Press(LevelUpButton);
            Run.Game.Release(LevelUpButton);
            Run.Game.Run(0.17);
        }

        Assert.Equal(56, shark.Level);
    }

    /// <summary>Also while a script waits that teaches nothing, as the one does that will ask how the player likes the game.</summary>
    [Fact]
    public void ASlowMachineFeedsAsFastAsTheButtonSays()
    {
        Cheat("food.add 900000000");
        FishData shark = Shark("300004");
        Open(new SharkInfoPanelCustomizer().Display(shark));
        Run.Game.Press(LevelUpButton);
        // Twenty frames of 0.1 seconds hold the button for two seconds. The 9 to 12 levels gained
        // from 50 must come from the time that passed, not from the number of frames.
        for (int i = 0; i < 20; i++)
        {
            Run.Frame(0.1);
        }

        Run.Game.Release(LevelUpButton);
        Assert.InRange(shark.Level, 59, 62);
    }

    /// <summary>The button counts fish and the level counts growth.</summary>
    [Theory]
    [InlineData("300004", false)]
    [InlineData("200003", true)]
    public void FoodThatIsWorthMoreThanOnePointOfGrowthSaysSo(string species, bool saysSo)
    {
        FishData shark = Shark(species);
        Open(new SharkInfoPanelCustomizer().Display(shark));
        int worth = Feed.SharkFeedingService.GetFoodConfig(DataManager.PlayerData!, shark.Id).exp;
        // The sign is shown exactly when one food is worth more than one point. Its words are
        // filled in either way, which is why the next check holds for both species.
        Assert.Equal((saysSo, saysSo), (worth > 1, Page.activityView.Worth.Active));
        Assert.Contains($" = {worth} ", Page.activityView.WorthWords.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void AHeldButtonStopsAtTheFirstPressThatFeedsNothing()
    {
        Cheat("food.clear");
        Open(new SharkInfoPanelCustomizer().Display(Shark("200003")));
        // The button is never released here, so only the lack of food can end the feeding.
        Run.Game.Press(LevelUpButton);
        LetPass(1);
        Assert.False(Page.activityView.InFeeding);
        Assert.Equal(50, Shark("200003").Level);
    }

    [Fact]
    public void TheHundredthLevelLightsAStarAndRaisesTheSkill()
    {
        Cheat("food.add 900000000");
        FishData shark = Shark("100002");
        Open(new SharkInfoPanelCustomizer().Display(shark));
        // Holding ends one level early, so that the single tap below is what reaches 100.
        Hold(() => shark.Level == 99);
        SharkInfoSkillItemView skill = Page.battleView.battleView.skillView.GetAll()[0];
        Assert.Equal((0, 1), (Page.infoView.starView.Row.Count, skill.Skill!.Level));

        Tap(Page.activityView.levelUpButton);
        Run.RunUntil(() => skill.animator.IsIn("Risen"), 30);
        LetPass(1);
        Assert.Equal((1, 2), (Page.infoView.starView.Row.Count, skill.Skill.Level));
    }

    [Fact]
    public void ABabyHasNoSkillsUntilItGrowsUpBeforeThePlayersEyes()
    {
        Cheat("food.add 900000000");
        Open(new SharkInfoPanelCustomizer().Display(Shark("100006")));
        Assert.Empty(Page.battleView.battleView.skillView.GetAll());

        Tap(Page.activityView.levelUpButton);
        LetPass(1);
        // The tap has bought the level, but the model stays a baby while the animation runs.
        Assert.Equal((true, eGameplayState.GROW_UP_ANIMATION), (Model.IsBaby, Model.GameplayState));
        // A touch must not break off the growing up.
        Page.listObj.Touch();
        Assert.Equal(eGameplayState.GROW_UP_ANIMATION, Model.GameplayState);

        LetPass(1.2);
        Assert.False(Model.IsBaby);
        Assert.NotEmpty(Page.battleView.battleView.skillView.GetAll());
        AssertSessionLives();
    }

    [Fact]
    public void LeafingStopsAtBothEndsAndMarksWhatWasSeen()
    {
        // The first shark is listed again at the end. The right button is nevertheless gone at the
        // third, so a repeated shark gets no second place.
        List<FishData> sharks = [Shark("100002"), Shark("100006"), Shark("200003"), Shark("100002")];
        bool wasGone = false;
        // The callback looks for the page itself, which proves that it runs only after the page
        // has left the list of pop-ups.
        Open(new SharkInfoPanelCustomizer().Display(sharks[1]).In(sharks).OnClose(() => wasGone = Pages.GetPopUpPageInfo(PageEnum.SHARK_LIST_INFO) is null));
        Assert.Equal((true, false, true), (sharks[0].IsNew, sharks[1].IsNew, sharks[2].IsNew));

        Tap(Page.listObj.rightButton!);
        LetPass(0.3);
        Assert.Equal(sharks[2].Id, Page.unit!.Id);
        Assert.Equal((true, false), (Page.listObj.leftButton!.SceneObject.Active, Page.listObj.rightButton!.SceneObject.Active));

        Page.Leave();
        // Only sharks that were shown lose their mark: the first was never leafed to and is still
        // new.
        Assert.Equal((true, true, false), (wasGone, sharks[0].IsNew, sharks[2].IsNew));
    }

    /// <summary>
    /// Each row gives the place sold, the number listed and who follows. Selling the first of three
    /// moves on to the second, selling the last moves back to it, and selling the only one closes
    /// the page.
    /// </summary>
    [Theory]
    [InlineData(0, 3, "100006")]
    [InlineData(2, 3, "100006")]
    [InlineData(0, 1, null)]
    public void TheNeighbourTakesThePlaceOfASoldShark(int sold, int listed, string? follower)
    {
        List<FishData> sharks = [.. new[] { Shark("100002"), Shark("100006"), Shark("200003") }.Take(listed)];
        Open(new SharkInfoPanelCustomizer().Display(sharks[sold]).In(sharks));
        Pages.PopUpPage(PageEnum.SHARK_SELL, arg: new SellSharkPanel.Param { Fish = sharks[sold] });
        Tap(Await<SellSharkPanel>()._bSell);
        LetPass(0.5);
        Assert.Null(DataManager.Fishes!.Get(sharks[sold].Id));
        Assert.Equal(follower, Run.Find<SharkInfoPanel>()?.unit!.BreedId);
        AssertSessionLives();
    }

    [Fact]
    public void SomebodyElsesSharkIsNotFedButItsNewStarIsShown()
    {
        // The stranger shares its id with one of the player's own sharks, so a page that went by
        // the id alone would feed the wrong one or mark it as seen.
        FishData stranger = new(Shark("100002").Id, "", Shark("100002").Breed, 200, skillLevel: null, isNew: true, skin: 1);
        Open(new SharkInfoPanelCustomizer().Display(stranger).LevelUpFrom(1));
        Run.RunUntil(() => Page.infoView.starView.SceneObject.GetScriptInTree<SparkBurst>() is not null, 30);
        LetPass(1);
        Assert.Equal(2, Page.infoView.starView.Row.Count);
        Assert.False(Page.activityView.SceneObject.IsActive);
        Assert.True(Shark("100002").IsNew);
    }

    /// <summary>A text that is missing, or a table that names a species that isn't there, shows only on some tab of some species.</summary>
    [Fact]
    public void EveryTabOfEverySpeciesCanBeShown()
    {
        List<string> all = DataManager.Breeds.GetBreedIDsWithConditon<Breed>(static _ => true);
        // An exact count, so that a species lost from the table is noticed; it has to change
        // together with the table.
        Assert.Equal(84, all.Count);
        Open(new SharkInfoPanelCustomizer().Display(all[0]).In(all).Breedable());
        foreach ((int place, string breedId) in all.Index())
        {
            Page.listObj.Switch(place);
            Run.RunUntil(() => Page.unit!.Id == breedId, 5);
            // These three species are the ones for which the info view stays hidden.
            Assert.Equal(breedId is not ("100014" or "100020" or "200018"), Page.infoView.SceneObject.Active);
            for (int tab = 0; tab < Page.tabGroup.Bar.Tabs.Count; tab++)
            {
                Page.tabGroup.Switch(tab);
                // A brace betrays a placeholder that was never filled, and _DESC a key shown in
                // place of its text.
                Assert.DoesNotContain(Page.SceneObject.GetScriptsInTree<Label>(), static label => label.Text.Contains('{') || label.Text.Contains("_DESC"));
            }

            string key = LocalizeKeyEncoder.FamilyDescription(DataManager.Breeds.Get<Breed>(breedId).FamilyID);
            Assert.DoesNotContain(key, LumentaLocalization.TryGet(key));
        }

        AssertSessionLives();
    }

    [Fact]
    public void ParentsAndTheRosterTurnThePage()
    {
        Open(new SharkInfoPanelCustomizer().Display("200003"));
        Tap(Page.pediaView.sharkCards[1]);
        LetPass(0.3);
        // The second card on the species page belongs to a parent, and tapping it turns the same
        // page to that species.
        Assert.Equal("300001", Page.unit!.Id);

        Page.Visit(new SharkInfoPanelCustomizer().Display("200003"));
        Page.tabGroup.Switch(Page.tabGroup.Bar.Tabs.Count - 1);
        SharkPediaInfoRosterItemView item = Await<SharkPediaInfoRosterItemView>();
        Assert.False(item.IsSelected);
        // The first tap selects the entry, and the second, on its button, opens the shark.
        Tap(item);
        Tap(item.button);
        LetPass(0.3);
        // The page now shows the player's own shark, so its unit has that shark's id and not the
        // species'.
        Assert.Equal(Shark("200003").Id, Page.unit.Id);
    }

    [Fact]
    public void AModelThatComesLateIsNotPlacedAndARecycledVisualServesAgain()
    {
        InfoSharkVisualFactory factory = new SceneObject("Factory").AddScript<InfoSharkVisualFactory>();
        InfoSharkVisual visual = factory.GetInfoSharkVisual("100001", forceBaby: false, sync: false);
        // Recycled before its model has loaded, the visual is handed out again for another
        // species. Only the second model may end up beneath it, though both were asked for.
        visual.Recycle();
        Assert.Same(visual, factory.GetInfoSharkVisual("200016", forceBaby: false, sync: false));
        LetPass(1);
        Assert.Equal(DataManager.Breeds.Get<Breed>("200016").VisualId, Assert.Single(visual.SceneObject.Children).Name);
    }

    /// <summary>
    /// The rows probe the edges: 50 still counts as Special while 50.5 is Common, both read 50%,
    /// and 0 is shown as 1%. Beyond 100 or below 0 no look is chosen at all.
    /// </summary>
    [Theory]
    [InlineData(50f, "Special", "50%")]
    [InlineData(50.5f, "Common", "50%")]
    [InlineData(0f, "Rare", "1%")]
    [InlineData(100.01f, null, null)]
    [InlineData(-1f, null, null)]
    public void TheShareOfOwnersChoosesItsLook(float rate, string? look, string? text)
    {
        BreedHoldingRateView view = Run.Engine.Assets.Load<Template>("pages/Sharks/HoldingRate")!.Copy(null).GetScript<BreedHoldingRateView>()!;
        view.Init("100028");
        view.Show(rate);
        // SingleOrDefault throws if two looks are active at once, so this also checks that they
        // exclude each other.
        BreedHoldingRateField? shown = view.groups.SingleOrDefault(static group => group.field.Active);
        Assert.Equal((look, text), (shown?.field.Name, shown?.text.Text));
    }

    [Fact]
    public void TheShortPagesOpen()
    {
        Pages.PopUpPage(PageEnum.SHARK_SPECIES_INFO, arg: new SimpleObject<string?>("100002"));
        Assert.EndsWith("1", Await<SharkInfoSpecies>().ownedText.Text);
        Pages.PopUpPage(PageEnum.SHARK_LEVELUP, arg: new SimpleObject<FishData>(Shark("100002")));
        Tap(Await<SharkInfoPower>().selectBtn!);
        Assert.Null(Pages.GetPopUpPageInfo(PageEnum.SHARK_LEVELUP));
    }

    private static FishData Shark(string breedId) => DataManager.Fishes!.GetWithBreedId(breedId)!;

    private void Open(SharkInfoPanelCustomizer customizer)
    {
        SharkInfo.Open(Pages, customizer);
        Await<SharkInfoPanel>();
        // A page that opens with a level-up gets no frames here, so the test can watch its effects
        // from the start. Any other page gets 20 to settle.
        Run.Game.Frames(customizer.IsLeveledUp() ? 0 : 20);
    }

    private void Hold(Func<bool> until)
    {
        // The place is kept from before the press, because the button may have vanished at the
        // last level by the time it is released.
        Vector2 button = LevelUpButton;
        Run.Game.Press(button);
        Run.RunUntil(until, 1500);
        Run.Game.Release(button);
        LetPass(1);
    }
}
