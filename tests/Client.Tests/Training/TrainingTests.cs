/*
 * Plays trainings through the pages of a served game and compares what they show with the training
 * and shark records. Most tests start with Build, which grants goods and a shark, adds a hall and
 * restarts, then go through StartTraining to a lottery that has stopped. The field room holds the
 * id of the hall added last, and Training reads that hall's record. Sleeping and restarting stand
 * for a player who comes back later, and AssertSessionLives follows the actions that the server
 * has to accept.
 */
using System.Numerics;
using Dorvane.BaseGame.Essential.LiveEvents;
using Dorvane.BaseGame.SerializableData;
using Vantor;
using ZOLT.Benchmarks;
using ZOLT.GameAction;

namespace ZOLT.Client.Tests.Training;

/// <summary>Trainings in the whole game.</summary>
public sealed class TrainingTests : ServedGame
{
    private const string ThreeSkills = "100027";
    private const int Fights = 40;

    /// <summary>
    /// Set by AddHall and kept over restarts, since it belongs to the test and not to the client. A
    /// second AddHall replaces it, and Training then follows the new hall.
    /// </summary>
    private string room = "";

    /// <summary>
    /// Looked up at each use, so after a restart it yields the reloaded record. Keep a Clone or a
    /// copied value to compare with an earlier state.
    /// </summary>
    private static FishData Shark => DataManager.Fishes!.GetWithBreedId(ThreeSkills)!;

    private static FishData Trainee => DataManager.Fishes!.GetWithBreedId("300004")!;

    private static long Diamonds => DataManager.Wallet!.GetCurrency(ItemTypeConfig.Diamond);

    /// <summary>
    /// Null when the hall has no status as well as when its status holds no training, so a test can
    /// use it to see whether a training is on.
    /// </summary>
    private FishTrainData? Training => DataManager.TrainingStatuses!.Find(room)?.trainData;

    private bool SharkRoams => Run.Facade.GetManager<VillageSharkManager>(ManagerName.VillageSharkManager)!.HasShark(Shark.Id);

    [Fact]
    public void ATapTooManyOnWhatBeginsATrainingPaysNothing()
    {
        Build("3101");
        SceneObject accept = StartTraining().confirmPanel.GetScriptInTree<BackButton>()!.SceneObject;
        long diamonds = Diamonds;
        // Taken before the first tap, because the button's page gives way to the next one. The
        // second tap then hits whatever lies at the same place, which here must not be a purchase.
        Vector2 place = accept.ScreenMiddle();
        Tap(accept);
        Await<SocialTrainSkipTime>();
        Run.Game.Run(1);
        Run.Game.Tap(place);
        Run.Game.Run(1);
        Assert.Equal(diamonds, Diamonds);
        Assert.NotNull(Training);
    }

    [Fact]
    public void ATrainingOutlastsARestartAndRaisesTheSkillThatTheStripStoppedOn()
    {
        Build("3101");
        SocialTrainChooseSkill lottery = StartTraining();
        // Read once the training has started, so the 10 diamonds checked below are the price of
        // the retry alone.
        long diamonds = Diamonds;
        lottery.retry.Trigger();
        AwaitStop(lottery);
        Assert.Equal(diamonds - 10, Diamonds);
        TrainLottarySkillData shown = lottery.lottaryView.skillList.Center;
        // A copy, so the training can't change the expectation along with the shark. With levels
        // 1, 2, 1 and a strip that stops on slot 1 with 2 added levels, it becomes 1, 4, 1.
        List<int> expected = [.. Shark.GetSkillLevel()];
        expected[shown.skill.Slot] += shown.addLevel;
        Assert.True(Pages.LeaveFrontPage());
        Await<SocialTrainSkipTime>().Leave();
        AssertSessionLives();
        Assert.Null(Run.Find<SharkStageTrain>());

        // Lasts as long as the training, so it is over when the client starts again and the tap on
        // the hall leads to the result.
        Run.Sleep(Training!.duration);
        Restart();
        Run.Game.Frames(90);
        Assert.False(SharkRoams);
        TapRoom();
        Await<SocialTrainResult>().Leave();
        Assert.True(SharkRoams);
        Assert.True(Run.Find<BuildingUpgradingVfxView>()!.Transform.LocalScale.X > 10, "The burst must be as wide as the hall.");
        AssertSessionLives();

        Assert.Equal(expected, Shark.GetSkillLevel());
        // The whole record as JSON, so the comparison after the restart also catches differences
        // outside the skill levels.
        string own = Written(Shark);
        Restart();
        Assert.Equal(own, Written(Shark));
        Assert.Equal(expected, Shark.GetSkillLevel());
        Assert.Null(Training);
        Assert.Equal(diamonds - 10, Diamonds);
    }

    /// <summary>The player's records come from the server after a restart, so what fights then is what the server knows.</summary>
    [Fact]
    public void ATrainedSharkBeatsWhatItWas()
    {
        Build("3101", "shark.add 300004 90");
        // Cloned before the training, as the old self has to fight later with its former skill
        // levels.
        FishData before = Trainee.Clone();
        TapRoom();
        Await<SocialTrainChooseShark>().foodCostButton.Trigger();
        AwaitStop(Await<SocialTrainChooseSkill>());
        Await<SocialTrainChooseSkill>().Leave();
        Await<SocialTrainSkipTime>().skip.Trigger();
        Await<SocialTrainResult>().Leave();
        AssertSessionLives();
        Restart();
        FishData after = Trainee.Clone();
        Assert.NotEqual(before.GetSkillLevel(), after.GetSkillLevel());

        using BattleRunner runner = new(DataManager.GameConfigCollection);
        // Both series use the same fight numbers and so the same session names, with the sides
        // swapped. Whatever favours the first side then helps the trained shark in one series and
        // the old one in the other.
        int won = Enumerable.Range(0, Fights).Count(number => Fight(number, after, before).WinRounds > 0);
        int lost = Enumerable.Range(0, Fights).Count(number => Fight(number, before, after).WinRounds > 0);
        // If the old self wins 20 of its 40 fights, the trained shark needs at least 31, as 30 is
        // not above 20 * 1.5.
        Assert.True(won > lost * 1.5, $"It wins {won} of {Fights} fights, and its old self {lost}.");

        BattleOutcome Fight(int number, FishData own, FishData other) => runner.Fight(new BattleMatch(
            new BattleGame { BattleSession = $"fight {number}" }, new() { isBubbleAvailable = false }, Side("own", own), Side("other", other)));

        static ArenaPlayer Side(string name, FishData shark) =>
            new(name, "") { sharkData = new(new List<FishData> { new(name, "", shark.Breed, shark.Level, shark.GetSkillLevel(), isNew: false, skin: 0) }) };
    }

    [Fact]
    public void TheSharkBurstsADollUntilThePlayerPaysAndTrainsAgain()
    {
        Build(BuildingConfig.GoldenTrainingRoom);
        StartTraining().Leave();
        SocialTrainSkipTime waiting = Await<SocialTrainSkipTime>();
        TrainingDollController dolls = Run.Find<TrainingDollController>()!;
        // The three waits follow one round in its order: the fight starts, the doll is pushed more
        // than 0.05 from its place, and then it is released. Each has its own limit of frames, so
        // a round that gets stuck fails at the step it stuck on.
        Run.RunUntil(() => dolls.State == TrainingDollController.eState.FIGHTING, 600);
        Run.RunUntil(() => Vector3.Distance(dolls.Doll!.Transform.Position, dolls.Doll.ArrivePosition) > 0.05f, 90);
        Run.RunUntil(() => dolls.State == TrainingDollController.eState.RELEASING, 600);

        // Subtracts the price once, though skip is triggered twice. With 100 diamonds and a price
        // of 12, 88 must be left and not 76.
        long left = Diamonds - waiting.skip.Cost!.Amount;
        waiting.skip.Trigger();
        waiting.skip.Trigger();
        Await<SocialTrainResult>().trainingAgain.Click();
        SocialTrainChooseShark choice = Await<SocialTrainChooseShark>();
        Assert.Equal(left, Diamonds);
        Assert.Equal([PageEnum.SOCIAL_TRAIN_CHOOSE], Pages.GetNormalPopUpPages());
        Assert.Equal(TrainingDollController.eState.CLOSE, dolls.State);
        Assert.True(choice.foodCostButton.IsEnabled);
        AssertSessionLives();
    }

    /// <summary>A skill that is its shark's only one, with a single level to go.</summary>
    [Fact]
    public void AnotherDrawAndTheTimeLeftCostTheSameForASharkThatGrowsMeanwhile()
    {
        Build("3101", "shark.add 300004 199");
        TapRoom();
        Await<SocialTrainChooseShark>().foodCostButton.Trigger();
        SocialTrainChooseSkill lottery = Await<SocialTrainChooseSkill>();
        AwaitStop(lottery);
        long diamonds = Diamonds;
        lottery.retry.Trigger();
        AwaitStop(lottery);
        // The assignment lowers diamonds too, so the check after the skip compares with the
        // balance after this draw.
        Assert.Equal(diamonds -= 10, Diamonds);
        lottery.Leave();

        SocialTrainSkipTime waiting = Await<SocialTrainSkipTime>();
        waiting.info.Click();
        Assert.Equal(2, waiting.infoView.skillView.Skill!.Level);
        Cheat($"shark.levelup {Trainee.Id}");
        Run.Game.Run(1);
        // Read after the shark has levelled up and the page has run on, so the check below ties
        // the payment to the price then on the button.
        long price = waiting.skip.Cost!.Amount;
        Assert.True(price > 0);
        waiting.skip.Trigger();
        Assert.Equal(diamonds - price, Diamonds);
        TrainedSkillView result = Await<SocialTrainResult>().targetSkill;
        Assert.Equal(3, result.Card.Skill!.Level);
        Assert.False(result.Gain.SceneObject.IsActive);
        AssertSessionLives();
    }

    [Fact]
    public void TheSecondHallOffersOnlyWhoIsFreeAndShowsTheSharkThatItTrains()
    {
        Build("3101");
        StartTraining().Leave();
        Await<SocialTrainSkipTime>().Leave();
        string pupil = Shark.Id;
        Cheat("shark.add 300004 130", "shark.add 100002 130");
        FishData[] free = [.. new[] { Trainee, DataManager.Fishes!.GetWithBreedId("100002")! }.Order(new TrainingComparer())];
        // From here on room is the second hall, so Training no longer tells of the first shark's
        // training.
        AddHall(BuildingConfig.GoldenTrainingRoom, new GridPos(8, 0));
        ClosePopUps();
        // Opened with the hall's id, because TapRoom takes a TrainingRoom without asking which,
        // and there are two now.
        Pages.PopUpPage(PageEnum.SOCIAL_TRAIN_CHOOSE, arg: room);
        Assert.True(Await<SocialTrainChooseShark>().foodCostButton.IsEnabled);
        Transform chosen = Await<SharkStageTrain>().SharkTrans!;

        Assert.False(OpenStrengths(pupil).IsEnabled);
        Pages.RemovePopupPage(PageEnum.SHARK_POWER_INFO_TRAINING);
        // Takes the second in the comparer's order, so the shark already on the stage has to be
        // exchanged for it.
        OpenStrengths(free[1].Id).Trigger();
        Assert.Equal(free[1].Id, Training!.fishId);
        Await<SocialTrainChooseSkill>();
        Assert.NotSame(chosen, Await<SharkStageTrain>().SharkTrans);
        AssertSessionLives();

        CostButtonController OpenStrengths(string shark)
        {
            Run.Facade.SendMessageCommand(NotiConst.SHOW_TRAINING_SHARK, DataManager.Fishes!.Get(shark));
            return Await<SharkInfoPowerTraining>().foodCostButton;
        }
    }

    [Fact]
    public void ASharkThatIsCalledOutOfItsTrainingComesBackToTheVillage()
    {
        Build("3101");
        StartTraining().Leave();
        Await<SocialTrainSkipTime>().Leave();
        Assert.False(SharkRoams);

        // Ends the training through the shark's activity, without any page, so the village and the
        // stage have to notice by themselves.
        Assert.True(FishActivity.Of(FishData.Activity.TRAIN).Skip(Shark.Id));
        AssertSessionLives();
        Assert.True(SharkRoams);
        Assert.Null(Run.Find<SharkStageTrain>());
    }

    /// <summary>The golden hall's ring has a light that no other place has.</summary>
    [Fact]
    public void AfterATrainingTheVillageLiesInItsOwnLightAndFog()
    {
        Build(BuildingConfig.GoldenTrainingRoom);
        Run.RunUntil(static () => CameraManager.IntroFinish);
        Run.Find<WeatherSystem>()!.m_timeStep = float.MaxValue;
        (LightSetting, Vector3) before = Look();
        StartTraining().Leave();
        Await<SocialTrainSkipTime>().Leave();
        // The stage has to be gone before the second look, or its own light could still be the one
        // in use.
        Run.RunUntil(() => Run.Find<SharkStageTrain>() is null);
        Run.Game.Run(1);
        Assert.Equal(before, Look());

        (LightSetting Light, Vector3 Murk) Look() => (
            Run.Find<VillageFreeCamera>()!.camera.Light ?? Run.Engine.Part<DrawingWorld>().Light, Run.Find<FogTransformView>()!.Transform.Position);
    }

    [Fact]
    public void ATapOnTheTrophyEndsTheTrainingWhereverTheTrophyHasMadeWayTo()
    {
        Build("3101");
        StartTraining().Leave();
        Await<SocialTrainSkipTime>().Leave();
        Run.Sleep(Training!.duration);
        Restart();
        Run.RunUntil(static () => CameraManager.IntroFinish);
        ClosePopUps();
        BuildingSign trophy = Await<TrainingRoom>().SceneObject.GetScriptsInTree<BuildingSign>().Single(static sign => sign.SceneObject.Name == "Training");
        // Moves the trophy away from its usual place, so the tap has to be aimed at where its
        // handle is now.
        trophy.Transform.Position += new Vector3(0, 25, 0);
        // Each pass closes pop-ups, finds the handle and projects it to the screen anew, as both
        // can change between taps. A pass without a handle uses up one of the 20 tries, and if
        // none opens the result, the Await after the loop fails.
        for (int tap = 0; tap < 20 && Run.Find<SocialTrainResult>() is null; tap++)
        {
            // News of the finished quests drop in above the village.
            ClosePopUps();
            Run.Game.Run(1);
            Run.Game.Engine.Part<CanvasSystem>().Draw();
            if (trophy.SceneObject.GetScriptInTree<TouchHandle>() is not { } handle)
            {
                continue;
            }

            Vector3 place = Run.Find<VillageFreeCamera>()!.camera.WorldToScreen(handle.Transform.Position);
            Run.Game.Tap(new Vector2(place.X, place.Y));
            Run.Game.Frames(3);
        }

        Await<SocialTrainResult>();
    }

    [Fact]
    public void WhenTheEventEndsTheButtonsSayWhatAPressCostsNow()
    {
        Build("3101");
        // Turns a running event into a training sale by changing its type and parameters, so its
        // other data stay as they were.
        LiveEventItemDTO sale = DataManager.LiveEventData.GetEventWithType("HappyFeeding")!.InternalData;
        (sale.EventType, sale.AdditionalParams) = ("HappyTraining", [new() { Key = "CostDiscount", Value = "20" }, new() { Key = "Times", Value = "1" }]);
        Remote.DataContext.GameWorld!.UpdateLiveEventCollection(new LiveEventCollection([sale]));
        TapRoom();
        SocialTrainChooseShark choice = Await<SocialTrainChooseShark>();
        long lowered = choice.foodCostButton.Cost!.Amount;
        choice.infoButton.Click();
        SharkInfoPowerTraining sharksOwn = Await<SharkInfoPowerTraining>();

        // Ends the sale while both pages are open. They have to raise their prices without being
        // opened again.
        Remote.DataContext.GameWorld.UpdateLiveEventCollection(new LiveEventCollection(null));
        LetPass(1);
        Assert.True(sharksOwn.foodCostButton.Cost!.Amount > lowered);
        Assert.True(choice.foodCostButton.Cost.Amount > lowered);
        Assert.Equal("", choice.OriginCostText.Text);
        // Starts the training at the raised price, so the session check also shows that client and
        // server agree on it.
        choice.foodCostButton.Trigger();
        Assert.NotNull(Training);
        AssertSessionLives();
    }

    [Theory]
    [InlineData("300001", 1)] // one star
    [InlineData(ThreeSkills, 400)] // all learnt
    public void ASharkThatCannotTrainIsNotOffered(string breed, int level)
    {
        // The argument takes the place of Build's default shark, which could train and would be
        // offered.
        Build("3101", $"shark.add {breed} {level}");
        TapRoom();
        SocialTrainChooseShark choice = Await<SocialTrainChooseShark>();
        Assert.False(choice.foodCostButton.IsEnabled);
        Assert.True(choice.Nobody.Active);
        AssertSessionLives();
    }

    [Fact]
    public void TheProgressBarNamesItsNumbersUntilTheLastLevel()
    {
        Enter();
        SocialTrainExpBar bar = Run.Engine.Assets.Load<Template>("pages/Training/Progress")!.Copy<SocialTrainExpBar>();
        // 30 of 120 fills the bar to 30 / 120 = 0.25.
        bar.Refresh(2, 3, 30, 120);
        Assert.Equal((0.25f, "30/120"), (bar.exp.Level, bar.exp.Text));
        // At level 3 of 3 there is no next amount, which -1 stands for: the bar is full and has no
        // text.
        bar.Refresh(3, 3, 0, -1);
        Assert.Equal((1, ""), (bar.exp.Level, bar.exp.Text));
    }

    [Fact]
    public void AChosenSharkSwimsInFromTheEdgeOfTheRingAndTheOneBeforeItLeaves()
    {
        Build("3101");
        Cheat("shark.add 100002 120");
        TapRoom();
        SharkStageTrain ring = Await<SharkStageTrain>();
        // Waits for the first shark to settle, so that the changes below don't fall into its own
        // entrance.
        Run.RunUntil(() => ring is { SharkTrans: not null, state: SharkStageTrain.TrainStageState.NULL }, 90);
        Transform first = ring.SharkTrans!;
        // Toggles all sharks with no frame between them, so several changes pile up. The last one
        // has to win, and those before it must leave.
        DataManager.Fishes!.GetAll().ForEach(fish => ring.Toggle(fish.Id));
        // Measured before another frame runs, while the new shark is still near the edge, 3 to 6
        // from the middle.
        Assert.InRange(ring.SharkTrans!.LocalPosition.Length(), 3, 6);
        Run.RunUntil(() => ring.state == SharkStageTrain.TrainStageState.NULL, 90);
        Run.Game.Frames(60);
        Assert.NotSame(first, ring.SharkTrans);
        Assert.Single(ring.SceneObject.GetScriptsInTree<TrainSharkVisual>());
    }

    private static string Written(FishData shark)
    {
        SerializableDataLibrary.Instance.SerializeToJsonString(shark, out string? json);
        return json!;
    }

    /// <summary>
    /// The goods come first, since the hall and the trainings are paid from them. The restart at
    /// the end makes each test begin with records loaded anew.
    /// </summary>
    private void Build(string configId, string shark = $"shark.add {ThreeSkills} 130")
    {
        Enter("exp.add 120000", "food.add 900000000", "diamonds.add 2000", shark);
        AddHall(configId, new GridPos(-4, 0));
        Restart();
    }

    /// <summary>
    /// Buys, skips the building time and finishes, in this order, because the later actions need
    /// the id that the purchase returns.
    /// </summary>
    private void AddHall(string configId, GridPos place)
    {
        room = Actions.RunAction<BuildingData>(new BuyBuilding { buildingConfigId = configId, position = new(place) })!.Id!;
        Actions.RunAction(new SkipBuildingTime { buildingId = room });
        Actions.TryRunAction(new FinishBuilding { buildingId = room });
        AssertSessionLives();
    }

    private void TapRoom()
    {
        ClosePopUps();
        Await<TrainingRoom>().ToFocus();
    }

    /// <summary>
    /// Returns with the strip stopped and the confirm panel open. The training is already on by
    /// then, so leaving the lottery keeps it.
    /// </summary>
    private SocialTrainChooseSkill StartTraining()
    {
        TapRoom();
        Await<SocialTrainChooseShark>().foodCostButton.Trigger();
        SocialTrainChooseSkill lottery = Await<SocialTrainChooseSkill>();
        AwaitStop(lottery);
        return lottery;
    }

    /// <summary>
    /// Call it right after a draw begins: a confirm panel that is still open would end the wait at
    /// once, and so it fails the first check. At the end the skill in the middle of the strip must
    /// be the one in the training's record.
    /// </summary>
    private void AwaitStop(SocialTrainChooseSkill lottery)
    {
        Assert.False(lottery.confirmPanel.Active);
        Run.RunUntil(() => lottery.confirmPanel.Active, 300);
        TrainLottarySkillData shown = lottery.lottaryView.skillList.Center;
        Assert.Equal((Training!.skillData!.skillIndex, Training.skillData.addLevel), (shown.skill.Slot, shown.addLevel));
    }
}
