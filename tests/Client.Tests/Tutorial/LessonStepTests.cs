/*
 * Runs single lesson actions and lesson pages against a running game and reads their effect from
 * game state or from what is on the screen. The two step tests hand RunSteps a list of actions,
 * each with a check; it executes them in order in one session, so a later step builds on what
 * earlier ones left behind. The other tests open lesson pages directly through TutorialPanelParam
 * and measure where things stand, frame by frame or once the page is ready. Every test starts the
 * game itself, through Enter or Begin, before it touches the session's data.
 */
using System.Numerics;
using Vantor;
using ZOLT.GameAction;
using static ZOLT.TutorialPageActionData;

namespace ZOLT.Client.Tests.Tutorial;

/// <summary>What single steps of lessons bring about, whether or not a lesson of today has them.</summary>
public sealed class LessonStepTests : VillageGame
{
    private static TutorialStatusProxy Hints => DataManager.TutorialStatus!;

    /// <summary>
    /// Looked up afresh at each use, so a check sees the view of that moment. Single throws unless
    /// exactly one such building stands in the village.
    /// </summary>
    private BuildingBase Nest => Views().Single(static view => view.ConstructInfo?.data.ConfigId == BuildingConfig.SocialBreedingRoom);

    [Fact]
    public void StepsInTheVillageWork()
    {
        Enter("exp.add 900000", "food.add 90000000", "shark.star 3 250");
        AwaitVillage();
        ClosePopUps();
        // Area 7 has to stay locked here, because a step below opens the page that unlocks it.
        OpenReefTo(6);
        PlayerStatusProxy player = DataManager.PlayerStatus!;
        GameplayBusConditionData_Building nest = new() { Id = BuildingConfig.SocialBreedingRoom };
        ArenaProxy arena = DataManager.Arena!;
        // Taken before any step runs; the last step of the list must raise the score above it.
        int score = arena.CurrentScore;
        // The arena battle below needs a team, and the team steps after it shuffle these same
        // sharks.
        Arena.DoSetArenaTeamAction([.. DataManager.Fishes!.GetAdults().Take(ArenaProxy.GroutMemberCount).Select(static shark => shark.Id)], isAutoSet: false);

        // The server's record says it already: if the step did nothing, the two would drift apart.
        player.SetOldPlayer(false);
        // The order matters: blocking comes before unblocking, pages are opened before they are
        // removed, and the focus on the nest is set before it is cancelled. The second cancel
        // names a building that does not exist and must still take the blocker away. Steps whose
        // check is simply true have nothing to look at here; they only have to run without
        // breaking the session.
        RunSteps(
            (new TutorialActionData_OldPlayer(), static () => true),
            (new TutorialActionData_SaveCheckPoint(), static () => true),
            (new TutorialActionData_DeleteCheckPoint(), static () => true),
            (new TutorialActionData_BuildingHint { BuildingConfigId = "3001" }, static () => Hints.IsBuildingHintActive("3001")),
            (new TutorialActionData_GameplayMark { id = "Here" }, static () => Hints.IsGameplayMarkActive("Here")),
            (new TutorialActionData_PlayerOTAStage { stageId = 5 }, () => (player.PlayerOTAStage & (1 << 5)) != 0),
            (new TutorialActionData_Hint { HintLocalization = "SOCIAL_BREED_{0}", Id = "ASK_WORLD" }, () => Shows(PageEnum.BASIC_HINT)),
            (new TutorialActionData_BlockVillageScene(), () => Run.Scenes.BlockVillageScene),
            (new TutorialActionData_BlockVillageScene { ShouldBlockVillage = false }, () => !Run.Scenes.BlockVillageScene),
            (new TutorialActionData_SendRewardBuilding { BuildingConfigId = "4601" },
                () => Views().Exists(static view => view.ConstructInfo?.data.ConfigId == "4601")),
            (new TutorialActionData_StartUnlockArea { AreaId = 7 }, () => Shows(PageEnum.VILLAGE_UNLOCK_AREA)),
            (Page(eOperation.REMOVE, PageEnum.VILLAGE_UNLOCK_AREA), () => !Shows(PageEnum.VILLAGE_UNLOCK_AREA)),
            (Page(eOperation.ADD, PageEnum.APP_SETTING), () => Shows(PageEnum.APP_SETTING)),
            (Page(eOperation.CLEAR_ALL, PageEnum.NULL), () => !Shows(PageEnum.APP_SETTING)),
            (new TutorialActionData_VillageCameraFocusBuilding { BuildingCondition = nest }, () => Run.Find<TutorialVillageBlocker>() is not null),
            (new TutorialActionData_ActiveBuildingTouchEvent { BuildingCondition = nest }, () => Nest.TutorialFocused),
            (new TutorialActionData_VillageCameraCancelFocusBuilding { BuildingCondition = nest },
                () => !Nest.TutorialFocused && Run.Find<TutorialVillageBlocker>() is null),
            (new TutorialActionData_VillageCameraFocusBuilding { BuildingCondition = nest }, () => Run.Find<TutorialVillageBlocker>() is not null),
            (new TutorialActionData_VillageCameraCancelFocusBuilding { BuildingCondition = new() { Id = "gone" } },
                () => Run.Find<TutorialVillageBlocker>() is null),
            (new TutorialActionData_CallBuildingBehavior { BuildingCondition = nest }, () => Shows(PageEnum.SOCIAL_BREED_ENTRANCE)),
            (new TutorialActionData_SendArenaBattleAction { WinRoundCount = 3 }, () => arena.CurrentScore > score));

        // A copy of the order before the steps change it, so that places 0, 1 and 2 keep their
        // meaning. Team(2, 1, 0) must turn the team round. Team(0, 1, 1) names one breed twice and
        // must leave team[2] in front, where the step before put it. The trial step fills the
        // trial's own team with the first order.
        List<string> team = [.. arena.BattleFishes];
        RunSteps(
            (Team(2, 1, 0), () => arena.BattleFishes.SequenceEqual([team[2], team[1], team[0]])),
            (Team(0, 1, 1), () => arena.BattleFishes[0] == team[2]),
            (Team(0, 1, 2, TutorialActionData_SetArenaTeam.eMode.Trial), () => DataManager.Trial!.BattleFishes.SequenceEqual(team)));

        MountainLandMarkView lamp = Run.Engine.Objects.FindScripts<MountainLandMarkView>().Single(static view => view.landmarkId == 1);
        // Area 7 was only offered above, never unlocked, so this opens 7 and then 8 before the
        // landmark is asked for.
        OpenReefTo(8);
        RunSteps((new TutorialActionData_UnlockLandmark { LandMarkId = 1 }, () => lamp.state == LandMarkCollectionProxy.LandMarkUnlockState.UNLOCKED));
        AssertSessionLives();

        // Turns places in the remembered team into breeds, since a slot asks for a breed and not
        // for one particular shark. All three calls are evaluated before the first of their steps
        // runs.
        TutorialActionData_SetArenaTeam Team(int first, int second, int third, TutorialActionData_SetArenaTeam.eMode mode = default) => new()
        {
            Slots = [.. new[] { first, second, third }.Select(place =>
                new GameplayBusConditionData_Shark { BreedId = DataManager.Fishes!.Get(team[place])!.BreedId })],
            Mode = mode,
        };
    }

    [Fact]
    public void StepsInABattleWork()
    {
        Begin(NoVillage);
        // The name counts: the last check finds the light on a shark by looking for a child called
        // "Light".
        Template light = Template.Make(Run.Engine, "Light", static _ => { });
        BattleVirtualData battle = new() { PlayerTeam = [new() { BreedId = "300001" }], OpponentTeam = [new() { BreedId = "300001" }] };
        // The battle has to come first, because the later checks read its service and its sharks.
        // Waiting for IsPrepareSharksInit makes sure that there are sharks when the light is
        // ordered.
        RunSteps(
            (new TutorialActionData_LaunchVirtualBattle { VirtualData = battle },
                () => Battles is { InBattle: true, VisualBridge.StageController.IsPrepareSharksInit: true }),
            (new TutorialActionData_BattleDamageFactor { Factor = 3 }, () => Battles.Service!.Settings.DamageFactor == 3),
            (new TutorialActionData_BattlePrepareTime { PrepareTime = 9 }, () => Battles.Sources.Settings.PrepareTime == 9),
            (new TutorialActionData_FlashShark { FlashVFX = light }, () => Run.Engine.Objects.FindScripts<DuelSharkVisual>().Exists(
                static shark => shark.SceneObject.FindChild("Light") is not null)));
    }

    [Fact]
    public void TheArrowBelowDottysWordsNeverTouchesThem()
    {
        Begin(OnlyPages);
        TutorialPageRegister register = Run.Engine.Assets.Load<TutorialPageRegister>("tutorial/Pages")!;
        TutorialPageEnum[] speeches = [.. register.pages.Where(static page => page.prefab == "pages/Tutorial/Lesson").Select(static page => page.page)];
        // Without any page the loop below would pass and prove nothing.
        Assert.NotEmpty(speeches);
        foreach (TutorialPageEnum page in speeches)
        {
            // The page of the round before must go, or Find could return its area instead of the
            // new one.
            Pages.RemoveAllTutorialPages();
            TutorialPanelParam.Open(Pages, new TutorialPanelParam { page = page });
            Run.RunUntil(() => Run.Find<TutorialHotArea>() is { GoesOn.IsActive: true });
            SceneObject speaker = Run.Find<TutorialHotArea>()!.Speaker!.SceneObject;
            // Looks at 30 frames in a row, as one measurement could miss an arrow that moves.
            for (int frame = 0; frame < 30; frame++)
            {
                Run.Frame();
                // Screen points count upwards, so this is the lower edge of the words, and the
                // next value is the upper edge of the arrow. With words at 400, an arrow up to 390
                // passes and one up to 405 fails by 5 pixels; touching at 400 fails too.
                float words = speaker.FindChild("Text")!.GetScript<Placement>()!.ScreenPoint(Vector2.Zero).Y;
                float arrow = speaker.FindChild("GoesOn/Fin")!.GetScript<Placement>()!.ScreenPoint(Vector2.One).Y;
                Assert.True(arrow < words, $"{page}: the arrow reaches {arrow - words} pixels into the words.");
            }
        }
    }

    [Fact]
    public void TheLightOfALessonComesWithThePageThatItPointsAt()
    {
        Begin(OnlyPages);
        Pages.PopUpPage(PageEnum.BASIC_CONFIRM);
        TutorialPanelParam.Open(Pages, new TutorialPanelParam { page = TutorialPageEnum.TUTORIAL_V300_BUTTON_UNLOCK_AREA });
        bool isLit = false;
        // Each frame is judged by itself, so that even a single one with a light and no page is
        // caught.
        for (int frame = 0; frame < 60; frame++)
        {
            Run.Frame();
            HashSet<string> seen =
                [.. Run.Engine.Part<CanvasSystem>().Survey().Marks.Where(static mark => mark.Alpha > 0).Select(static mark => mark.Widget.SceneObject.Name)];
            // Overwritten in each frame, so after the loop it tells about the last frame only.
            isLit = seen.Contains(Run.Find<TutorialRing>()?.SceneObject.Name ?? "");
            Assert.True(!isLit || seen.Contains("Yes"), $"The light stands alone in frame {frame}.");
        }

        // The check in the loop also holds while nothing is lit; this one demands that the light
        // did come and is still there at the end.
        Assert.True(isLit);
    }

    [Fact]
    public void ALessonKeepsTouchesFromTheFarEndOfAWideWindow()
    {
        Begin(OnlyPages);
        (Run.Game.Platform.Window.Width, Run.Game.Platform.Window.Height) = (3440, 1440);
        // The test builds the thing that the lesson points at by itself, near the right edge, so
        // that the left end of the window lies far from it.
        SceneObject menu = new("Right");
        menu.AddScript<Canvas>();
        new SceneObject("Quest", menu).AddScript<Placement>(static place => (place.Right, place.Top, place.Width, place.Height) = (30, 255, 102, 102));
        TutorialPanelParam.Open(Pages, new TutorialPanelParam { page = TutorialPageEnum.TUTORIAL_V300_ARROW_QUEST_HUD_WITH_NPC });
        Run.RunUntil(() => Run.Find<TutorialHotArea>() is { IsOpen: true });
        // One pixel from the left edge and about halfway down. Any widget found there takes the
        // touch before it can reach what lies behind.
        Assert.NotNull(Run.Engine.Part<CanvasSystem>().WidgetAt(new(1, 700)));
    }

    private static TutorialActionData_GameplayPageUI Page(eOperation operation, PageEnum page) => new() { Operation = operation, Page = page };

    /// <summary>
    /// A page counts as shown as soon as the pop-up list has an entry for it, whether or not it has
    /// been drawn.
    /// </summary>
    private bool Shows(PageEnum page) => Pages.GetPopUpPageInfo(page) is not null;

    /// <summary>
    /// Unlocks area after area, from the first locked one up to and including the given one. With
    /// progress 6 and last 8 it unlocks 7 and 8; if the area is open already, only the closing
    /// command is sent.
    /// </summary>
    private void OpenReefTo(int last)
    {
        for (int area = DataManager.PlayerStatus!.UnlockedProgress + 1; area <= last; area++)
        {
            Assert.True(Actions.TryRunAction(new UnlockArea { areaId = area }));
        }

        Run.Facade.SendMessageCommand(NotiConst.CONFIRM_UNLOCK_NEXT_FLOOR);
    }

    /// <summary>
    /// Executes each step and lets frames pass until its check holds, then goes on to the next. The
    /// check is asked before the first frame, so a step that works at once costs no frame. After
    /// 600 frames without success the test fails and names the type of the step.
    /// </summary>
    private void RunSteps(params (TutorialActionData Step, Func<bool> HasWorked)[] steps)
    {
        GameplayBusManager caller = Run.Facade.GetManager<GameplayBusManager>(ManagerName.GameplayBusManager)!;
        foreach ((TutorialActionData step, Func<bool> hasWorked) in steps)
        {
            Do(() => step.Excute(caller.GameplayInfo, caller));
            for (int frame = 0; !hasWorked(); frame++)
            {
                Assert.True(frame < 600, $"{step.GetType().Name} has no effect.");
                Run.Frame();
            }
        }
    }
}
