/*
 * Plays the lessons about trials, the arena, the ship and the globe with a Pupil, whose
 * FollowLesson does what the open lesson asks and returns the page it was on. Tests compare these
 * pages with the expected order and do the steps between lessons themselves. BeginWith prepares
 * the player and creates the pupil, and BeginAtArena builds on it, so one of the two has to run
 * first in a test.
 */
using Vantor;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Client.Tests.Tutorial;

/// <summary>The lessons about fighting, for a player who has the others behind them.</summary>
public sealed class BattleLessonTests : ServedGame
{
    private Pupil pupil = null!;

    private static TutorialStatusProxy Lessons => DataManager.TutorialStatus!;

    [Fact]
    public void WhoLeavesTheTrialsInTheMiddleOfTheirLessonIsLedBack()
    {
        BeginWith(["FirstTrial"], "exp.add 1000");
        Assert.Equal(TutorialPageEnum.TUTORIAL_V270_GO_TRIAL, pupil.FollowLesson());
        Run.RunUntil(() => Run.Scenes.GetCurrentScene() == SceneType.Trial);
        Run.Game.Run(3);

        // Leaves while the lesson is under way. The same first page must come again afterwards,
        // which shows that the lesson has not been counted as finished.
        Run.Scenes.SwitchToScene(SceneType.VILLAGE);
        Run.Game.Run(3);

        Assert.Equal(TutorialPageEnum.TUTORIAL_V270_GO_TRIAL, pupil.FollowLesson());
        Assert.Equal(TutorialPageEnum.TUTORIAL_V300_ARROW_IDLE_FORWARD_WITH_NPC, pupil.FollowLesson());
        Await<TrialLevelEntryPanel>();
        pupil.AssertSawAll();
    }

    [Fact]
    public void TheFirstBattleWaitsForTheLessonAndFiresTheSkillThatItShows()
    {
        BeginWith(["FirstBattle"], "exp.add 1000");
        TrialManager trials = Run.Facade.GetManager<TrialManager>(ManagerName.Trial)!;
        trials.DoSetTrialTeamAction([.. DataManager.Fishes!.GetAll().Take(3).Select(static shark => shark.Id)], isAutoSet: true);
        Assert.True(trials.LaunchTrialBattle("PvE_02", "PvE_02_1"));

        Await<TutorialRoot>();
        // The battle's own frame counter is compared across two seconds of game time: the game
        // runs on, but the battle must stand still until the lesson has been followed.
        int frame = Battles.Service!.Frame;
        Run.Game.Run(2);
        Assert.Equal(frame, Battles.Service.Frame);
        Assert.Equal(TutorialPageEnum.TUTORIAL_V300_FINAL_BATTLE_FIRST_HINT_1, pupil.FollowLesson());
        Assert.Equal(TutorialPageEnum.TUTORIAL_V300_FINAL_BATTLE_FIRST_HINT_2, pupil.FollowLesson());

        // The triggering state passes quickly, so it is polled frame by frame. The limit of 150
        // frames ties the skill to the touch that the lesson asked for.
        Run.RunUntil(() => Run.Engine.Objects.FindScripts<BattleSharkSkillIcon>().Exists(static icon => icon.State == BattleSharkSkillIcon.eState.Triggering),
            frames: 150);
        Assert.True(Lessons.IsTutorialComplete("FirstBattle"));
        pupil.AssertSawAll();
    }

    [Fact]
    public void TheArenaLessonLeadsThroughADuelToItsGift()
    {
        BeginAtArena();
        Assert.Equal(
            [TutorialPageEnum.TUTORIAL_V270_PVP_INTRO_1, TutorialPageEnum.TUTORIAL_V270_PVP_EDIT_TEAM], [pupil.FollowLesson(), pupil.FollowLesson()]);
        BattleChooseDetail team = Await<BattleChooseDetail>();
        Run.Game.Frames(20);
        // The button must still be disabled before each pick, so only the last of the
        // GroutMemberCount picks may complete the team. The first card of the list is looked up
        // anew in every round.
        for (int place = 0; place < ArenaProxy.GroutMemberCount; place++)
        {
            Assert.True(team.finishChoose.Disabled);
            Tap(team.chooseBasePanel.chooseReplaceList.SceneObject.GetScriptInTree<SharkCardListItemController>()!);
        }

        team.finishChoose.Click();
        Assert.Equal(TutorialPageEnum.TUTORIAL_V270_PVP_INTRO_2, pupil.FollowLesson());
        Run.RunUntil(() => Battles.InBattle);
        Battles.SetTimeScale(5);
        BattleResultUIView result = Await<BattleResultUIView>(frames: 20000);
        Run.RunUntil(() => result.okButton.SceneObject.IsActive);
        result.okButton.Click();

        ArenaGachaPanel cards = Await<ArenaGachaPanel>();
        // The cards can be turned only once the invitation shows, and the OK button comes only
        // after a card has been turned.
        Run.RunUntil(() => cards.Invitation.SceneObject.Active);
        Tap(cards.rewardList[0]);
        Run.RunUntil(() => cards.bOk.SceneObject.Active);
        cards.bOk.Click();
        Await<TutorialRoot>();
        // The card just drawn may have been a shark, whose own page would come before the
        // lesson's.
        Assert.Equal(TutorialPageEnum.TUTORIAL_V270_PVP_INTRO_3, FollowLessonPastNewSharks());

        Assert.Equal(TutorialPageEnum.TUTORIAL_V270_PVP_INTRO_4, FollowLessonPastNewSharks());
        Assert.True(Lessons.IsTutorialComplete("ArenaGift"));
        Assert.NotNull(Pages.GetPopUpPageInfo(PageEnum.BASIC_GET_REWARD));
        Assert.True(Lessons.IsCouponIDExchanged("4"));
        pupil.AssertSawAll();
        AssertSessionLives();
    }

    [Fact]
    public void WhoLeavesTheTeamsPageWithoutATeamIsNotShutInBehindTheArenasLesson()
    {
        BeginAtArena();
        pupil.FollowLesson();
        pupil.FollowLesson();
        Await<BattleChooseDetail>();
        Run.Game.Frames(20);
        Assert.True(Pages.LeaveFrontPage());
        // Leaving without a team asks for a confirmation, and this first yes closes the page.
        SayYes();
        Run.RunUntil(() => Run.Find<BattleChooseDetail>() is null);

        // The lesson goes on although no team was chosen. The second yes answers the dialog that
        // follows and leads back to the team's page.
        Assert.Equal(TutorialPageEnum.TUTORIAL_V270_PVP_INTRO_2, pupil.FollowLesson());
        SayYes();
        Await<BattleChooseDetail>();

        void SayYes() => Tap((Button)Await<ErrorHandlingUIView>().yesButton);
    }

    /// <summary>A lost duel brings no score, so the lesson begins again; the arena then opens with the card that was left.</summary>
    [Fact]
    public void WhoQuitsBeforeTheCardOfALostFirstDuelTurnsItAndGoesOnWithTheLesson()
    {
        BeginAtArena();
        StartBattle duel = ArenaLocalMatchMaking.GetLocalStartBattle(0, DataManager.Fishes!.GetAll().Take(3), out _);
        // The duel is started and lost by actions alone. The inner action runs first, because its
        // battle session has to be named in the result. The card of the duel is still unturned
        // when the game restarts.
        Actions.RunAction(new FinishBattle { battleSession = Actions.RunAction<BattleGame>(duel)!.BattleSession, loseRoundCount = 3 });
        Restart();

        Assert.Equal(TutorialPageEnum.TUTORIAL_V270_PVP_INTRO_1, pupil.FollowLesson());
        ArenaGachaPanel cards = Await<ArenaGachaPanel>();
        Run.RunUntil(() => cards.Invitation.SceneObject.Active);
        // Takes a card of the generic kind and not simply the first one, and the lesson after it
        // is followed without a step for a new shark's page.
        Tap(cards.rewardList[DataManager.ArenaGacha!.GetRewards()!.FindIndex(static card => card is ArenaGachaRewardGeneric)]);
        Run.RunUntil(() => cards.bOk.SceneObject.Active);
        Tap(cards.bOk);

        Assert.Equal(TutorialPageEnum.TUTORIAL_V270_PVP_EDIT_TEAM, pupil.FollowLesson());
        Await<BattleChooseDetail>();
    }

    [Fact]
    public void LaterLessonsShowTheHammerTheShipAndTheGlobe()
    {
        BeginWith(["ArenaInShop", "ArenaSeenInShop", "FirstGlobe", "FirstParty"], "exp.add 4800");
        // The seven pages are followed one by one while the lists are compared, so the order
        // counts as well as the set.
        Assert.Equal(
            [
                TutorialPageEnum.TUTORIAL_V300_NEW_BUILDING_INTRO, TutorialPageEnum.TUTORIAL_PARTY_INTRO,
                TutorialPageEnum.TUTORIAL_PARTY_TAP_HERE, TutorialPageEnum.TUTORIAL_PARTY_PREPARE_ARROW, TutorialPageEnum.TUTORIAL_PARTY_INTRO_2,
                TutorialPageEnum.TUTORIAL_PARTY_ENTER, TutorialPageEnum.TUTORIAL_PARTY_ENTER_2,
            ],
            Enumerable.Range(0, 7).Select(_ => FollowLessonPastNewSharks()));
        Assert.True(Lessons.IsCouponIDExchanged("5"));

        // Dotty doesn't speak of the globe while a treasure covers it.
        Run.Scenes.SwitchToScene(SceneType.ARENA);
        Run.RunUntil(() => Run.Find<ExplorationGroup>() is not null);
        Pages.PopUpPage(PageEnum.BASIC_GET_REWARD, arg: new GetRewardsParam { rewardItems = Lessons.GetCouponRewards("5") });
        Await<ArenaBattleControlPanel>();
        Run.Game.Frames(30);
        // After thirty frames the lesson would have had time to appear; it has to wait until the
        // reward page is removed.
        Assert.Null(Run.Find<TutorialRoot>());
        Pages.RemovePopupPage(PageEnum.BASIC_GET_REWARD);
        Assert.Equal(TutorialPageEnum.TUTORIAL_A_WORLD_INTRO, FollowLessonPastNewSharks());
        // The lesson has taken the exploration's panel away. Focusing the current level must bring
        // it back, or the player could not go on.
        Assert.Null(Run.Find<ArenaBattleControlPanel>());
        Run.Find<ExplorationGroup>()!.FocusToLevel(DataManager.Arena!.CurrentExploration);
        Await<ArenaBattleControlPanel>();
        pupil.AssertSawAll();
    }

    /// <summary>A card that is drawn may be a shark, which introduces itself on a page of the same kind.</summary>
    private TutorialPageEnum FollowLessonPastNewSharks() =>
        pupil.FollowLesson() is not TutorialPageEnum.GLOBAL_GAIN_SHARK_UI and var lesson ? lesson : FollowLessonPastNewSharks();

    /// <summary>The arena stands, and nobody has fought there yet.</summary>
    private void BeginAtArena()
    {
        BeginWith(["FirstDuel", "ArenaGift"], "exp.add 9000", "shark.star 3 250");
        // The building is placed by an action behind the running client's back, and the restart
        // lets the arena's lessons begin with it in place.
        Assert.True(Actions.TryRunAction(new SendRewardBuilding { buildingConfigId = "4601", position = new BuildingPosition(new GridPos(0, 0)) }));
        Restart();
    }

    /// <summary>A player with three sharks who has finished all lessons but some.</summary>
    private void BeginWith(string[] open, params string[] cheats)
    {
        Begin();
        pupil = new Pupil(Run);
        // Finishes all lessons except those named in open. The result of the action is ignored,
        // and an id in open that matches no lesson goes unnoticed.
        foreach (TutorialScriptData lesson in GlobalAssetbundleReference.GetInstance().TutorialConfiguration!.Collection!.Scripts.Where(
            lesson => !open.Contains(lesson.Id)))
        {
            Actions.TryRunAction(new FinishTutorial { scriptId = lesson.Id, scriptVersion = lesson.Version, collectionId = "" });
        }

        // Each entry names a breed and its level. The three sharks come before the caller's own
        // cheats, so a cheat such as "shark.star 3 250" finds them there.
        Cheat(["shark.add 300001 3", "shark.add 100001 1", "shark.add 100003 1", .. cheats]);
        // Comes last, so that the client decides which lesson to open from the finished record.
        Restart();
    }
}
