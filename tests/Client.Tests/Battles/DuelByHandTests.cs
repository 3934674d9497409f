/*
 * Plays duels as a player would, by taps, swipes and waiting, and holds the battle's input log,
 * the cards and the pages against what should have come of them. Apart from the choice of hints,
 * which needs no battle, the tests open with BeginDuel, step the game with Run.RunUntil or a
 * number of frames until the moment they need, act, and assert. AwaitReadyCards needs a duel
 * already begun and gives the cards in the order of the player's members, so cards[1] belongs to
 * Players[1]. SetTimeScale only shortens the wait for an ending. GoHome takes over once the result
 * has been confirmed.
 */
using System.Globalization;
using System.Numerics;
using Vantor;
using ZOLT.Client;
using ZOLT.Feed;
using ZOLT.GameAction;

namespace ZOLT.Tests.Battles;

/// <summary>Duels on their own page, with fingers that tap too often.</summary>
public sealed class DuelByHandTests : DuelOnItsPage
{
    /// <summary>Each bubble and each skill reaches the battle once; the result shows what the records got, and leads home.</summary>
    [Fact]
    public void TapsCountOnceAndTheResultIsTrue()
    {
        BeginDuel(level: 60, foes: 55);
        BattleService battle = Battles.Service!;
        ArenaProxy arena = DataManager.Arena!;

        // The great chest of the day is open already and takes no keys.
        Cheat("arena.subschestprogress 10");
        // Claimed before score and keys are noted, so that the differences at the end hold only
        // what the duel itself brought.
        Actions.RunAction(new ClaimArenaChest { isDeluxeChest = true });
        (int score, int keys) = (arena.CurrentScore, arena.ChestClaimProgress);

        Run.RunUntil(() => Run.Find<BattleEnergyPackVisual>() is not null);
        BattleEnergyPackVisual bubble = Run.Find<BattleEnergyPackVisual>()!;
        bubble.Click();
        bubble.Click();
        // Read after both clicks. If the bubble took a new starting point later in its flight, the
        // comparison below would fail.
        Vector2 tappedAt = bubble.From;
        Run.RunUntil(() => bubble.Data.IsDestroyed);
        Assert.Equal(tappedAt, bubble.From);
        // The log names the bubble by its instance id, so two clicks that both reached the battle
        // would leave two entries here.
        Assert.Single(Inputs(BattleInputBehaviour_ENERGY_PACK_COLLECTED.INPUT_TYPE, bubble.Data.InstanceId));

        List<BattleHUDSharkInstance> all = Run.Engine.Objects.FindScripts<BattleHUDSharkInstance>();
        Assert.Equal(6, all.Count);
        // Three sharks a side make six cards. Only the player's are named SharkCard; the other
        // three serve below as cards that must not react.
        List<BattleHUDSharkInstance> cards = all.FindAll(static card => card.SceneObject.Name == "SharkCard");
        Run.RunUntil(() => cards[0].SkillIconScript.State == BattleSharkSkillIcon.eState.Ready_Trigger);
        // Five selections without a frame between them: the three foes' cards once, then the
        // player's first card twice.
        all.Except(cards).Append(cards[0]).Append(cards[0]).ToList().ForEach(static card => card.Select());
        Run.RunUntil(() => cards[0].SkillIconScript.State == BattleSharkSkillIcon.eState.Triggering);

        // A skill is being shown: the second shark is called, and comes as soon as the fight goes on.
        cards[1].Select();
        // Order means the call is kept, not yet fired: the log gets its entry for this shark only
        // later, when it enters the field.
        Assert.Equal(BattleSharkSkillIcon.eState.Order, cards[1].SkillIconScript.State);
        Run.RunUntil(() => battle.Data.Members.Players[1].InBattleField);
        Assert.Single(Inputs(BattleInputBehaviour_SKILL_TRIGGER.INPUT_TYPE, battle.Data.Members.Players[0].Id));
        Assert.Single(Inputs(BattleInputBehaviour_SKILL_TRIGGER.INPUT_TYPE, battle.Data.Members.Players[1].Id));
        // The foes' cards were tapped as well, and none of those taps may have become a skill.
        Assert.All(battle.Data.Members.Opponents, foe => Assert.Empty(Inputs(BattleInputBehaviour_SKILL_TRIGGER.INPUT_TYPE, foe.Id)));

        Battles.SetTimeScale(5);
        Run.RunUntil(() => Run.Find<BattleResultSteps>() is { IsFinished: true });
        BattleResultUIView result = Run.Find<BattleResultUIView>()!;
        Assert.Equal(arena.CurrentScore - score, int.Parse(result.battleResultPlayerGroupView.scoreText.Text));
        Assert.Equal(arena.ChestClaimProgress - keys, Shown("key"));

        // The second click falls on a result that is already closing and must not disturb the way
        // home.
        result.okButton.Click();
        result.okButton.Click();
        GoHome();
        // The duel ran at five times the pace. Leaving it has to put the engine's clock back to 1.
        Assert.Equal(1, Run.Engine.Time.Scale);

        // The query runs anew at each call, so an assertion sees the log as it stands at that
        // moment. The first parameter holds the id of the bubble or shark.
        IEnumerable<BattleLog_Input> Inputs(string type, string id) =>
            battle.Log.Input.Where(input => input.InputType == type && input.Parameter[0] == id);

        // Gives null when the result has no row with this icon, which Shown turns into 0.
        ResultRow? Row(string icon) => Enumerable.Range(0, result.Rewards.Count).Select(i => result.Rewards[i].GetScript<ResultRow>()!)
            .FirstOrDefault(row => row.Icon.Icon == icon);

        int Shown(string icon) => Row(icon) is { } row
            ? int.Parse(
                row.Gain.Text.Replace('−', '-').Replace("\u2009", "").Replace("\u202f", ""), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture)
            : 0;
    }

    /// <summary>Three rounds are won, but only what has come to the player is shown.</summary>
    [Fact]
    public void AChestTakesNoMoreKeysThanItHasLocksLeft()
    {
        BeginDuel(level: 90, foes: 10);
        // At a progress of 9 the chest has room for one more key, so three won rounds must show
        // "+1" and not "+3".
        Cheat("arena.chestprogress 9", "arena.subschestprogress 10");
        Actions.RunAction(new ClaimArenaChest { isDeluxeChest = true });
        Battles.SetTimeScale(5);
        Run.RunUntil(() => Run.Find<BattleResultSteps>() is { IsFinished: true });

        UIList shown = Run.Find<BattleResultUIView>()!.Rewards;
        // Single also fails when the keys are spread over two rows, or when there is no such row.
        Assert.Equal("+1", Assert.Single(
            Enumerable.Range(0, shown.Count).Select(i => shown[i].GetScript<ResultRow>()!), static row => row.Icon.Icon == "key").Gain.Text);
    }

    /// <summary>The way on lies where the skills were.</summary>
    [Fact]
    public void WhoTapsOnAfterTheLastBiteStillSeesTheResult()
    {
        BeginDuel(level: 90, foes: 10);
        Battles.SetTimeScale(5);
        // Waits only until the result exists, not until its steps are finished, for the taps have
        // to fall into that gap.
        Run.RunUntil(() => Run.Find<BattleResultUIView>() is not null);
        BattleResultUIView result = Run.Find<BattleResultUIView>()!;
        for (int taps = 0; taps < 5; taps++)
        {
            LetPass(0.4);
            // Taps the place on the screen instead of clicking the button itself, so the tap goes
            // to whatever takes input there.
            Run.Game.Tap(result.okButton.SceneObject.ScreenMiddle());
        }

        Assert.True(result.IsValid);
        // Once the steps are finished the same button must work: a single tap now closes the
        // result.
        Run.RunUntil(() => result.Steps.IsFinished);
        LetPass(1);
        Tap(result.okButton);
        Assert.False(result.IsValid);
    }

    /// <summary>
    /// The world stays withheld from the screen while the camera of the place draws into its
    /// target, and for one frame longer. Released sooner, it would let the player see a picture
    /// meant only for the result.
    /// </summary>
    [Fact]
    public void NobodySeesTheScreenWhileThePlaceOfTheFightIsDrawnForItsResult()
    {
        BeginDuel(level: 90, foes: 10);
        // The scene of BeginDuel has no stage and so lacks this camera. It is added under the
        // canvas before the duel ends, with the name it is looked for by.
        Camera place = new SceneObject("Environment_Camera", Run.Find<BattleCanvasInit>()!.SceneObject).AddScript<Camera>();
        DrawingWorld world = Run.Engine.Part<DrawingWorld>();
        Battles.SetTimeScale(5);
        Run.RunUntil(() => place.Target is not null);
        Assert.True(world.IsWithheld);
        // The first frame takes the target away but still withholds the world; the second gives
        // the world back.
        Run.Frame();
        Assert.True(world.IsWithheld);
        Assert.Null(place.Target);
        Run.Frame();
        Assert.False(world.IsWithheld);
    }

    /// <summary>One shark at most is called; its call ends with its skill.</summary>
    [Fact]
    public void ACallOutlastsALossOfChargeButNotAnotherCall()
    {
        BeginDuel(level: 90, foes: 90);
        BattleService battle = Battles.Service!;
        BattleHUDSharkInstance[] cards = AwaitReadyCards();
        cards[0].Select();
        Run.RunUntil(() => cards[0].SkillIconScript.State == BattleSharkSkillIcon.eState.Triggering);

        // The first skill is still being shown, so this tap becomes a standing call and does not
        // fire.
        cards[1].Select();
        BattleSharkSkill drained = (BattleSharkSkill)battle.Data.Members.Players[1].PositiveSkill!;
        // Empties the charge by hand while the call stands. The icon falls back to InCD, yet the
        // mark of the call must stay lit.
        drained.ResetRound(0);
        drained.Enable();
        Run.RunUntil(() => cards[1].SkillIconScript.State == BattleSharkSkillIcon.eState.InCD);
        Assert.True(cards[1].orderSkillObject!.Active);
        cards[2].Select();
        // Calling the third shark takes the call from the second: the marks go from the second
        // card to the third, never to both.
        Assert.Equal([false, false, true], cards.Select(static card => card.orderSkillObject!.Active));

        Run.RunUntil(() => battle.Data.Members.Players[2].InBattleField);
        // Waits until the second shark could fire again, and ten frames more, so that a call
        // wrongly kept would have had time to show in the log.
        Run.RunUntil(() => cards[1].SkillIconScript.State == BattleSharkSkillIcon.eState.Ready_Trigger);
        Run.Game.Frames(10);
        Assert.DoesNotContain(cards, static card => card.orderSkillObject!.Active);
        Assert.DoesNotContain(battle.Log.Input,
            input => input.InputType == BattleInputBehaviour_SKILL_TRIGGER.INPUT_TYPE && input.Parameter[0] == battle.Data.Members.Players[1].Id);
    }

    /// <summary>Of two taps in one moment the battle takes the first. The second is forgotten, and calls nobody.</summary>
    [Fact]
    public void APlainTapIsNoStandingOrder()
    {
        BeginDuel(level: 90, foes: 90);
        BattleHUDSharkInstance[] cards = AwaitReadyCards();
        cards[0].Select();
        // No frame passes between the two taps, so the second card is not yet in a state that
        // takes orders. Its tap is a plain one.
        cards[1].Select();
        // Ready_Order shows that the first skill has begun, Ready_Trigger that it is over. Only
        // then could a remembered tap bring the second shark in.
        Run.RunUntil(() => cards[1].SkillIconScript.State == BattleSharkSkillIcon.eState.Ready_Order);
        Run.RunUntil(() => cards[1].SkillIconScript.State == BattleSharkSkillIcon.eState.Ready_Trigger);
        Run.Game.Frames(15);
        Assert.False(cards[1].Data!.IsInBattleField);
        Assert.DoesNotContain(Battles.Service!.Log.Input, static input => input.Parameter[0] == BattleInputBehaviour_TRAFFIC_CALL.AddText);
    }

    /// <summary>The battle takes the foe's skill first and refuses the tap of the same moment.</summary>
    [Fact]
    public void ATapThatAFoesSkillOvertakesLeavesTheSkillReady()
    {
        BeginDuel(level: 90, foes: 90);
        BattleHUDSharkInstance[] cards = AwaitReadyCards();
        BattleSharkSkill foes = (BattleSharkSkill)Battles.Service!.Data.Members.Opponents[0].PositiveSkill!;
        // BeginDuel switches the foes' own play off, so this skill charges but waits until the
        // test fires it.
        Run.RunUntil(() => foes.State == BattleSharkSkill.eSkillState.Active);

        cards[0].Select();
        // Fired in the same frame as the tap and before the battle has run on. Trigger must report
        // success, or the test would prove nothing.
        Assert.True(foes.Trigger(Battles.Service.CurrentRound(), inOrder: false));
        Run.RunUntil(() => cards[0].SkillIconScript.State == BattleSharkSkillIcon.eState.Ready_Order);
        Run.RunUntil(() => cards[0].SkillIconScript.State == BattleSharkSkillIcon.eState.Ready_Trigger);
        Run.Game.Frames(10);
        Assert.Equal(BattleSharkSkillIcon.eState.Ready_Trigger, cards[0].SkillIconScript.State);
        // The refused tap must not have used up the skill or locked the card: a new tap fires it.
        cards[0].Select();
        Run.RunUntil(() => cards[0].SkillIconScript.State == BattleSharkSkillIcon.eState.Triggering);
    }

    /// <summary>
    /// Walks one icon through the states by hand, without waiting for a fight to produce them. An
    /// order given during a dash outlasts a won round, but is dropped as soon as another shark's
    /// skill is shown, so the return to STAND_BY fires nothing.
    /// </summary>
    [Fact]
    public void AnOrderEndsWhenAnotherSharksSkillComesBetween()
    {
        BeginDuel(level: 90, foes: 90);
        BattleSharkSkillIcon icon = AwaitReadyCards()[1].SkillIconScript;
        icon.UpdateSharkUIState(BattleHUDSharkInstance.eState.DASH_OB);
        icon.TryTriggerSkill();
        icon.UpdateSharkUIState(BattleHUDSharkInstance.eState.ROUND_WIN);
        Assert.Equal(BattleSharkSkillIcon.eState.Order, icon.State);

        icon.UpdateSharkUIState(BattleHUDSharkInstance.eState.SKILL_TRIGGERING_OB);
        icon.UpdateSharkUIState(BattleHUDSharkInstance.eState.STAND_BY);
        Run.Game.Frames(10);
        Assert.DoesNotContain(Battles.Service!.Log.Input, static input => input.InputType == BattleInputBehaviour_SKILL_TRIGGER.INPUT_TYPE);
    }

    /// <summary>A thumb rests on the button of the skill, and no movement may count twice.</summary>
    [Theory]
    [InlineData("Skill", true)]
    [InlineData("Card/Touch", true)]
    [InlineData(null, false)]
    public void AQuickSwipeOffACardFiresItsSkillWhereverItBeginsOnIt(string? from, bool fires)
    {
        BeginDuel(level: 90, foes: 90);
        BattleHUDSharkInstance card = AwaitReadyCards()[0];
        Placement whole = card.SceneObject.GetScript<Placement>()!;
        // A path names the part of the card where the finger lands. Null stands for a swipe that
        // begins outside, above the card, and ends on its middle.
        Vector2 at = (from is null ? whole : card.SceneObject.FindChild(from)!.GetScript<Placement>()!).ScreenMiddle;
        Vector2 above = whole.ScreenMiddle + new Vector2(0, 400);
        at = from is null ? above : at;
        Run.Game.Press(at);
        Run.Game.Frame();
        // Four moves with a frame after each, so the game sees a path and not a jump. From
        // outside, the finger is 300, 200, 100 and then 0 above the middle.
        for (int step = 1; step <= 4; step++)
        {
            Run.Game.MoveTo(Vector2.Lerp(at, from is null ? whole.ScreenMiddle : above, step / 4f));
            Run.Game.Frame();
        }

        Run.Game.Release(from is null ? whole.ScreenMiddle : above);
        Run.Game.Frames(10);
        // Pressing the button and swiping off it are two ways to fire, and a swipe that begins on
        // the button could set off both. The count must still be 1.
        Assert.Equal(fires ? 1 : 0, Battles.Service!.Log.Input.Count(static input => input.InputType == BattleInputBehaviour_SKILL_TRIGGER.INPUT_TYPE));
    }

    /// <summary>The hint leads home at once, past the duel's card. The arena's bar shows what the team is fed there.</summary>
    [Fact]
    public void ALostDuelShowsTheFoesSharksOrKeysAndItsHintLeadsToTheVillage()
    {
        BeginDuel(level: 10, foes: 90, village: null);
        Cheat("tutorial.close", "shark.add 300001 10", "shark.add 200001 10", "shark.add 100001 10", "food.add 900000");
        List<FishData> team = [.. DataManager.Fishes!.GetAll().TakeLast(3)];
        Arena.DoSetArenaTeamAction([.. team.Select(static shark => shark.Id)], isAutoSet: false);
        Battles.SetTimeScale(5);
        Run.RunUntil(() => Run.Find<BattleResultSteps>() is { IsFinished: true });
        BattleResultUIView result = Run.Find<BattleResultUIView>()!;
        BattleResultOpponentGroupView foe = result.battleResultOpponentGroupView;
        Assert.Equal(3, foe.opponentSharkCardsHolder.Children.Count(static card => card.IsActive));
        Assert.False(foe.opponentKeysHolder.SceneObject.Active);
        // The button swaps the two views: the foe's three cards give way to three key icons.
        foe.opponentSharkInfoButton.Click();
        Assert.Equal(3, foe.opponentKeysHolder.SceneObject.GetScriptsInTree<IconView>().Count());
        Assert.False(foe.opponentSharkCardsHolder.Active);

        // Both teams are of the same three species, so the foe is not ahead in stars, and the hint
        // is to feed.
        Assert.Equal(
            (false, true, false), (result.LoseHint.breedingHint.IsActive, result.LoseHint.feedingHint.IsActive, result.LoseHint.trainingHint.IsActive));
        Tap(result.LoseHint.goActionButton);
        Run.RunIntoVillage();
        Assert.Null(Run.Find<ArenaGachaPanel>());

        FeaturePages.Transfer(PageEnum.ARENA_MAIN_PANEL);
        Await<ArenaMainPanel>();
        Label power = Run.Find<ArenaTeamBar>()!.totalPower;
        string before = power.Text;
        // Pays twenty times the food of the next level, so that the team's power changes visibly
        // in the bar while the page stays open.
        Actions.RunAction(new FeedShark
        {
            sharkId = team[0].Id, foodAmount = 20 * SharkFeedingService.ComputeLevelupNeedFoodAmount(DataManager.PlayerData!, team[0].Id),
        });
        Run.Game.Frames(2);
        Assert.NotEqual(before, power.Text);
    }

    /// <summary>
    /// Checks the order of advice. Fewer stars than the foes, 8 or 12 against 15, means breeding,
    /// even for sharks that could still grow. At 12 against 12 feeding comes first, then training,
    /// and breeding again when neither is left.
    /// </summary>
    [Fact]
    public void ALostTeamIsToBreedThenToEatThenToTrain()
    {
        Begin(OnlyPages);

        // One level of a skill that nobody reaches by growing.
        BreedSkillDefinition secret = new() { unlock_level = int.MaxValue };
        // Added to the first slot of all normal breeds, so that a fully grown shark still has a
        // skill level to train for.
        DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(static _ => true).ForEach(breed => breed.SkillConfig.slots[0].skills.Add(secret));
        Assert.Equal(("BUTTON_GO_BREED", 3), Hint([1, 2, 5], [5, 5, 5]));
        Assert.Equal(("BUTTON_GO_BREED", 4), Hint([3, 4, 5], [5, 5, 5]));
        Assert.Equal(("BUTTON_GO_BREED", 5), Hint([4, 4, 4], [5, 5, 5]));
        Assert.Equal(("FEEDING_BUTTON", 0), Hint([3, 4, 5], [4, 4, 4]));
        Assert.Equal(("BUTTON_TRAINING", 0), Hint([3, 4, 5], [4, 4, 4], isGrown: true));
        // The same team was sent for four stars above; with nothing left to feed or train it is
        // sent for five.
        Assert.Equal(("BUTTON_GO_BREED", 5), Hint([3, 4, 5], [4, 4, 4], isGrown: true, isTrained: true));

        static (string Button, int Stars) Hint(int[] own, int[] foes, bool isGrown = false, bool isTrained = false) => BattleResultLoseHintView.Choose(
            [.. own.Select(stars => Shark(stars, isGrown, isTrained))], [.. foes.Select(static stars => Shark(stars, false, false))]);

        static IUnitFightable Shark(int stars, bool isGrown, bool isTrained)
        {
            Breed breed = DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(breed => breed.Star == stars)[0];
            // An ungrown shark has level 1, a grown one its breed's highest. Without training no
            // skill level is given.
            return new FishDataBattleWrapper(new FishData(
                "", "", breed, isGrown ? breed.MaxLevel : 1, isTrained ? breed.GetMaxSkillLevel() : null, isNew: false, skin: 0));
        }
    }

    /// <summary>Who gives up, or loses the connection, finds the battle lost and the game at its usual pace.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AbandonedBattlesAreLost(bool byHand)
    {
        BeginDuel(level: 60, foes: 60);
        Cheat("shark.add 300001 60");
        Run.RunUntil(() => Battles.Service!.Frame > 20);
        Battles.PauseAndPlay();
        Run.RunUntil(() => Run.Find<BattleSceneResumePanel>() is not null);
        Run.Game.Frames(3);
        // The battle's own frame count must stand still while the game runs on for 60 frames
        // behind the pause panel.
        int frame = Battles.Service!.Frame;
        Run.Game.Frames(60);
        Assert.Equal(frame, Battles.Service.Frame);

        if (byHand)
        {
            BattleSceneResumePanel pause = Run.Find<BattleSceneResumePanel>()!;
            pause.RetreatButton.Click();
            pause.RetreatConfirmButton.Click();
            // The second confirmation must not give up twice or upset the result.
            pause.RetreatConfirmButton.Click();
            Run.RunUntil(() => Run.Find<BattleResultSteps>() is { IsFinished: true });
            Run.Find<BattleResultUIView>()!.okButton.Click();
            GoHome();
        }
        else
        {
            // A restart shows no result to confirm, so this way leads straight to the village.
            Run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
            Run.Game.Frames(2);
        }

        Run.RunIntoVillage();
        // Leaves time for anything the battle might still set off after the return, before the
        // final state is checked.
        Run.Game.Frames(30);
        Assert.False(Battles.InBattle);
        Assert.Equal(1, Run.Engine.Time.Scale);
        Assert.Null(DataManager.BattleStatus!.LastBattleGame);
    }

    /// <summary>The result leads to the arena, perhaps past a draw of cards, and the arena to the village.</summary>
    private void GoHome()
    {
        // Expects that the result has been confirmed. Either page may come first, so the wait
        // accepts both.
        Run.RunUntil(() => Run.Find<ArenaMainPanel>() is not null || Run.Find<ArenaGachaPanel>() is not null);
        Run.Game.Frames(5);
        // Skipped when no cards were drawn; otherwise the draw has to be closed before the arena
        // appears.
        Run.Find<ArenaGachaPanel>()?.bOk.Click();
        Run.RunUntil(() => Run.Find<ArenaMainPanel>() is not null);
        Run.Game.Frames(30);
        Run.Find<ArenaMainPanel>()!.Back();
        Run.RunIntoVillage();
    }
}
