using Dorvane.BaseGame;
using Vantor;

namespace ZOLT.Client.Tests.GameplayBus;

/// <summary>When pages may open that the player has not asked for.</summary>
public sealed class NewsTests : VillageGame
{
    [Fact]
    public void NewsComeWithTheVillageOneAtATimeAndNeverUnderAHand()
    {
        Enter();
        AwaitVillage();
        Ask("SystemParty", PageEnum.MAILBOX);
        Ask("IapPopUp", PageEnum.QUEST);
        for (int move = 0; move < 4; move++)
        {
            Run.Game.MoveTo(new(2 + move, 2));
            LetPass(15);
            Assert.False(Pages.IsAnyPageShowed());
        }

        Pages.PopUpPage(PageEnum.APP_SETTING);
        LetPass(1);
        ClosePopUps();
        LetPass(1.5);
        Assert.False(Pages.IsAnyPageShowed());

        GoAndComeHome();
        Assert.Equal([PageEnum.MAILBOX], Pages.GetNormalPopUpPages());

        ClosePopUps();
        LetPass(60);
        Assert.Empty(Pages.GetNormalPopUpPages());
        LetPass(35);
        Assert.Equal([PageEnum.QUEST], Pages.GetNormalPopUpPages());
    }

    [Fact]
    public void AnOfferIsNoNewsToWhoHasSeenItInTheShop()
    {
        Enter();
        AwaitVillage();
        Ask("IapPopUp", PageEnum.QUEST);
        Run.Game.Frames(460);
        Pages.PopUpPage(PopUpLayer.ECONOMY, PageEnum.IAP_SHOP);
        LetPass(1);
        Pages.RemovePopupPage(PageEnum.IAP_SHOP);
        LetPass(95);
        Assert.Empty(Pages.GetNormalPopUpPages());
    }

    /// <summary>The pack with a second gift shows on the calendar, which opens by itself for both together.</summary>
    [Fact]
    public void TheCalendarGreetsOnceForTheGiftAndThePackTogether()
    {
        Enter("exp.add 9000");
        AwaitVillage();
        LeaveNewLevels();
        Assert.Equal(1, CountCalendars());
        Assert.True(Run.Facade.RequireManager<PromotionPacksManager>(ManagerName.PromotionPacks).DailyGiftPack!.IsForPurchase());
        AssertSessionLives();

        int CountCalendars() => Enumerable.Range(0, 3).Count(_ =>
        {
            GoAndComeHome();
            bool isOpen = Pages.GetPopUpPageInfo(PageEnum.DAILYLOGIN) is not null;
            ClosePopUps();
            return isOpen;
        });
    }

    /// <summary>Who starts the game gets the gifts of the day with its welcome, and not a quarter of an hour later in the middle of something.</summary>
    [Fact]
    public void TheGiftsOfTheDayFollowTheHarvestThatWelcomesThePlayer()
    {
        Enter("exp.add 9000");
        AwaitVillage();
        LeaveNewLevels();
        LetPass(3);
        Assert.Empty(Pages.GetNormalPopUpPages());

        Pages.PopUpPage(PopUpLayer.NORMAL_HIGH, PageEnum.TRIAL_HARVEST);
        LetPass(1);
        Assert.Equal([PageEnum.DAILYLOGIN], Pages.GetNormalPopUpPages());
    }

    [Fact]
    public void NewsLeaveThePlayerAloneWhoDecorates()
    {
        Enter();
        AwaitVillage();
        Ask("SystemParty", PageEnum.MAILBOX);
        Do(() => Placement.StartDecorate(DataManager.Buildings!.NewBuildingIllusion("9001", 1)));
        ClosePopUps();
        Run.Facade.GetManager<SchedulePageManager>(ManagerName.SchedulePage)!.SchedulePopUpPage(PageEnum.QUEST, new(), PageAnimationType.NULL);
        LetPass(3);
        Assert.Empty(Pages.GetNormalPopUpPages());

        Do(Placement.CancelBuild);
        Run.RunUntil(() => Run.Find<HintUIView>() is null);
        LetPass(1);
        Assert.Equal([PageEnum.QUEST], Pages.GetNormalPopUpPages());
    }

    /// <summary>A page would take the tap on the building, and its hint with it.</summary>
    [Theory]
    [InlineData("SystemParty")]
    public void NewsLeaveThePlayerAloneWhoIsLedToABuilding(string news)
    {
        Enter();
        AwaitVillage();
        Ask(news, PageEnum.MAILBOX);
        Run.Scenes.SwitchToScene(SceneType.Trial);
        Run.RunUntil(() => !Run.Scenes.IsSwitching);
        GoPlan.ScheduleGoToBuilding(BuildingType.BREEDING_ROOM, null);
        Run.Scenes.SwitchToScene(SceneType.VILLAGE);
        LetPass(8);
        Assert.Empty(Pages.GetNormalPopUpPages());

        GoAndComeHome();
        Assert.Equal([PageEnum.MAILBOX], Pages.GetNormalPopUpPages());
    }

    [Fact]
    public void NewsWaitUntilTheLoadingPageShowsTheVillage()
    {
        Enter();
        AwaitVillage();
        Ask("SystemParty", PageEnum.MAILBOX);
        Pages.PopUpPage(PageEnum.APP_SETTING);
        LetPass(1);
        LoadingPageManager loading = LoadingPageManager.Of(Run.Engine);
        loading.ShowLoadingPage();
        ClosePopUps();
        LetPass(95);
        Assert.Empty(Pages.GetNormalPopUpPages());

        loading.SetSceneLoaded();
        LetPass(5);
        Assert.Equal([PageEnum.MAILBOX], Pages.GetNormalPopUpPages());
    }

    [Fact]
    public void NewsLeaveATerraceInSightThatHasJustBeenOpenedAndComeLater()
    {
        Enter("exp.add 60", "food.add 5000");
        AwaitVillage();
        Pages.PopUpPage(PageEnum.APP_SETTING);
        LetPass(1);
        Actions.RunAction(new GameAction.UnlockArea { areaId = 2 });
        Ask("SystemParty", PageEnum.MAILBOX);
        Run.Facade.SendMessageCommand(NotiConst.CONFIRM_UNLOCK_NEXT_FLOOR);
        ClosePopUps();
        LetPass(2);
        Assert.Empty(Pages.GetNormalPopUpPages());

        // The ground is out of sight when the time is up.
        GoAndComeHome();
        Assert.Equal([PageEnum.MAILBOX], Pages.GetNormalPopUpPages());
    }

    [Theory]
    [InlineData(PageEnum.QUEST)]
    [InlineData(PageEnum.QUEST_OBJECTIVE)]
    public void ANewLevelIsToldAmongTheQuestsThatHaveBroughtIt(PageEnum quests)
    {
        Enter();
        AwaitVillage();
        Pages.PopUpPage(quests);
        LetPass(1);
        Cheat("exp.add 60");
        LetPass(1.5);
        Assert.Equal([quests, PageEnum.VILLAGE_PLAYER_LEVEL_UP], Pages.GetNormalPopUpPages());
    }

    /// <summary>When the newborn has swum home, the player reaches for something in the village.</summary>
    [Fact]
    public void ANewLevelComesWithTheOtherNewsOfABirth()
    {
        Enter();
        AwaitVillage();
        Run.Facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.NEWBORN_ENTRANCE, true);
        Cheat("exp.add 60");
        LetPass(1);
        Assert.Equal([PageEnum.VILLAGE_PLAYER_LEVEL_UP], Pages.GetNormalPopUpPages());
    }

    /// <summary>Quests that have opened by themselves lie above it. Who goes straight on to another page would read of it minutes later.</summary>
    [Fact]
    public void ANewLevelIsToldAsSoonAsTheQuestsAreLeftAndItsGiftsAreCountedAfterwards()
    {
        Enter();
        AwaitVillage();
        Counter food = Run.Find<UI.Hud.Main>()!.Find(ItemTypeConfig.CurrencyFood)!.SceneObject.GetScript<Counter>()!;
        Pages.PopUpPage(PopUpLayer.NORMAL_HIGH, PageEnum.QUEST_OBJECTIVE);
        LetPass(1);
        double before = food.Value;
        Cheat("exp.add 60", "food.add 5000");
        LetPass(1.5);
        Pages.RemovePopupPage(PageEnum.QUEST_OBJECTIVE, PageAnimationType.NULL);
        LetPass(0.3);
        Assert.Equal([PageEnum.VILLAGE_PLAYER_LEVEL_UP], Pages.GetNormalPopUpPages());

        Run.Facade.SendMessageCommand(NotiConst.TRIAL_FARM_NEW_HARVESTABLE, new SimpleObject<string, long>("1", 1));
        Assert.Equal(before, food.Value);
        ClosePopUps();
        LetPass(2);
        Assert.InRange(food.Value, before + 5000, double.MaxValue);
    }

    /// <summary>The page has taken so long to open that the claim below it ends before its first picture.</summary>
    [Fact]
    public void RewardsOfAQuestDoNotCoverTheNewLevelThatHasJustOpened()
    {
        Enter();
        AwaitVillage();
        Pages.PopUpPage(PageEnum.QUEST);
        LetPass(1);
        QuestPanel quests = Run.Find<QuestPanel>()!;
        Cheat("exp.add 60");
        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.VILLAGE_PLAYER_LEVEL_UP) is not null);
        QuestRewards.ShowObjectiveRewards(
            quests, [DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.CurrencyFood, 9)], quests.SceneObject.GetScript<Placement>()!, hudSeconds: 3);
        LetPass(0.6);
        Assert.Null(Run.Find<HudXpAnimation>());
        Assert.Null(Run.Find<BezierObject>());
    }

    /// <summary>A page over the quests would take a tap on the next one.</summary>
    [Fact]
    public void ANewFrameShowsWhenTheQuestsAreClosed()
    {
        Enter();
        AwaitVillage();
        Pages.PopUpPage(PageEnum.QUEST);
        LetPass(1);
        QuestPanel quests = Run.Find<QuestPanel>()!;
        Item[] rewards = [DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.CurrencyFood, 9), DataManager.ItemGenerator.SpawnItem("209005", 1)];
        QuestRewards.ShowObjectiveRewards(quests, rewards, quests.SceneObject.GetScript<Placement>()!, hudSeconds: 3);
        LetPass(3);
        Assert.Equal([PageEnum.QUEST], Pages.GetNormalPopUpPages());

        quests.CloseSelf();
        LetPass(1);
        Assert.Equal([PageEnum.AVATAR_UNLOCK], Pages.GetNormalPopUpPages());
    }

    private void Ask(string profile, PageEnum page) => Run.Facade.SendMessageCommand(
        NotiConst.ADD_GAMEPLAYBUS_REQUEST, new GameplayBusRequestOrder { ProfileId = profile, Action = () => Pages.PopUpPage(page) });
}
