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

        // The great chest of the day is open already: it takes no keys, and the result says when the next one comes.
        Cheat("arena.subschestprogress 10");
        Actions.RunAction(new ClaimArenaChest { isDeluxeChest = true });
        Arena.CreateSnapshot();
        (int score, int keys) = (arena.CurrentScore, arena.ChestClaimProgress);

        Run.RunUntil(() => Run.Find<BattleEnergyPackVisual>() is not null);
        BattleEnergyPackVisual bubble = Run.Find<BattleEnergyPackVisual>()!;
        bubble.Click();
        bubble.Click();
        Vector2 tappedAt = bubble.From;
        Run.RunUntil(() => bubble.Data.IsDestroyed);
        Assert.Equal(tappedAt, bubble.From);
        Assert.Single(Inputs(BattleInputBehaviour_ENERGY_PACK_COLLECTED.INPUT_TYPE, bubble.Data.InstanceId));

        List<BattleHUDSharkInstance> all = Run.Engine.Objects.FindScripts<BattleHUDSharkInstance>();
        Assert.Equal(6, all.Count);
        List<BattleHUDSharkInstance> cards = all.FindAll(static card => card.SceneObject.Name == "SharkCard");
        Run.RunUntil(() => cards[0].SkillIconScript.State == BattleSharkSkillIcon.eState.Ready_Trigger);
        all.Except(cards).Append(cards[0]).Append(cards[0]).ToList().ForEach(static card => card.Select());
        Run.RunUntil(() => cards[0].SkillIconScript.State == BattleSharkSkillIcon.eState.Triggering);

        // A skill is being shown: the second shark is called, and comes as soon as the fight goes on.
        cards[1].Select();
        Assert.Equal(BattleSharkSkillIcon.eState.Order, cards[1].SkillIconScript.State);
        Run.RunUntil(() => battle.Data.Members.Players[1].InBattleField);
        Assert.Single(Inputs(BattleInputBehaviour_SKILL_TRIGGER.INPUT_TYPE, battle.Data.Members.Players[0].Id));
        Assert.Single(Inputs(BattleInputBehaviour_SKILL_TRIGGER.INPUT_TYPE, battle.Data.Members.Players[1].Id));
        Assert.All(battle.Data.Members.Opponents, foe => Assert.Empty(Inputs(BattleInputBehaviour_SKILL_TRIGGER.INPUT_TYPE, foe.Id)));

        Battles.SetTimeScale(5);
        Run.RunUntil(() => Run.Find<BattleResultSteps>() is { IsFinished: true });
        BattleResultUIView result = Run.Find<BattleResultUIView>()!;
        Assert.Equal(arena.CurrentScore - score, int.Parse(result.battleResultPlayerGroupView.scoreText.Text));
        Assert.Equal(arena.ChestClaimProgress - keys, Shown("key"));
        Assert.StartsWith("in ", Row("item-ArenaDeluxeChest")!.Gain.Text);

        result.okButton.Click();
        result.okButton.Click();
        GoHome();
        Assert.Equal(1, Run.Engine.Time.Scale);

        IEnumerable<BattleLog_Input> Inputs(string type, string id) =>
            battle.Log.Input.Where(input => input.InputType == type && input.Parameter[0] == id);

        ResultRow? Row(string icon) => Enumerable.Range(0, result.Rewards.Count).Select(i => result.Rewards[i].GetScript<ResultRow>()!)
            .FirstOrDefault(row => row.Icon.Icon == icon);

        int Shown(string icon) => Row(icon) is { } row
            ? int.Parse(
                row.Gain.Text.Replace('−', '-').Replace("\u2009", "").Replace("\u202f", ""), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture)
            : 0;
    }

    /// <summary>Three rounds are won, but a chest takes no more keys than it has locks left, and none while it is waited for.</summary>
    [Theory]
    [InlineData(9, "Chest is full now +1|Great chest in ")]
    [InlineData(10, "Next chest in |For your quest 1/12")]
    public void WhatAWinBringsIsToldWhenChestsTakeFewKeysOrNone(int keys, string expected)
    {
        BeginDuel(level: 90, foes: 10);
        Cheat($"arena.chestprogress {keys}", "arena.subschestprogress 10", "quest.newmilestone 3436");
        Actions.RunAction(new ClaimArenaChest { isDeluxeChest = true });
        if (keys == 10)
        {
            Cheat("arena.chestrefresh 3600");
        }

        Arena.CreateSnapshot();
        Battles.SetTimeScale(5);
        Run.RunUntil(() => Run.Find<BattleResultSteps>() is { IsFinished: true });

        UIList shown = Run.Find<BattleResultUIView>()!.Rewards;
        string[] rows =
            [.. Enumerable.Range(0, shown.Count).Select(i => shown[i].GetScript<ResultRow>()!).Select(static row => $"{row.Text.Text} {row.Gain.Text}")];
        Assert.All(expected.Split('|'), words => Assert.Contains(rows, row => row.StartsWith(words, StringComparison.Ordinal)));
        Assert.DoesNotContain(rows, static row => row.StartsWith("Duel chest", StringComparison.Ordinal));
    }

    /// <summary>The way on lies where the skills were.</summary>
    [Fact]
    public void WhoTapsOnAfterTheLastBiteStillSeesTheResult()
    {
        BeginDuel(level: 90, foes: 10);
        Battles.SetTimeScale(5);
        Run.RunUntil(() => Run.Find<BattleResultUIView>() is not null);
        BattleResultUIView result = Run.Find<BattleResultUIView>()!;
        for (int taps = 0; taps < 7; taps++)
        {
            LetPass(0.4);
            Run.Game.Tap(result.okButton.SceneObject.ScreenMiddle());
        }

        Assert.True(result.IsValid);
        Run.RunUntil(() => result.Steps.IsFinished);
        LetPass(1);
        Tap(result.okButton);
        Assert.False(result.IsValid);
    }

    [Fact]
    public void NobodySeesTheScreenWhileThePlaceOfTheFightIsDrawnForItsResult()
    {
        BeginDuel(level: 90, foes: 10);
        Camera place = new SceneObject("Environment_Camera", Run.Find<BattleCanvasInit>()!.SceneObject).AddScript<Camera>();
        DrawingWorld world = Run.Engine.Part<DrawingWorld>();
        Battles.SetTimeScale(5);
        Run.RunUntil(() => place.Target is not null);
        Assert.True(world.IsWithheld);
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

        cards[1].Select();
        BattleSharkSkill drained = (BattleSharkSkill)battle.Data.Members.Players[1].PositiveSkill!;
        drained.ResetRound(0);
        drained.Enable();
        Run.RunUntil(() => cards[1].SkillIconScript.State == BattleSharkSkillIcon.eState.InCD);
        Assert.True(cards[1].orderSkillObject!.Active);
        cards[2].Select();
        Assert.Equal([false, false, true], cards.Select(static card => card.orderSkillObject!.Active));

        Run.RunUntil(() => battle.Data.Members.Players[2].InBattleField);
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
        cards[1].Select();
        Run.RunUntil(() => cards[1].SkillIconScript.State == BattleSharkSkillIcon.eState.Ready_Order);
        Run.RunUntil(() => cards[1].SkillIconScript.State == BattleSharkSkillIcon.eState.Ready_Trigger);
        Run.Game.Frames(15);
        Assert.False(cards[1].Data!.IsInBattleField);
        Assert.DoesNotContain(Battles.Service!.Log.Input, static input => input.Parameter[0] == BattleInputBehaviour_TRAFFIC_CALL.AddText);
    }

    /// <summary>The skill is fired as soon as the foe's is over.</summary>
    [Fact]
    public void ATapThatAFoesSkillOvertakesIsNotLost()
    {
        BeginDuel(level: 90, foes: 90);
        BattleHUDSharkInstance[] cards = AwaitReadyCards();
        BattleSharkSkill foes = (BattleSharkSkill)Battles.Service!.Data.Members.Opponents[0].PositiveSkill!;
        Run.RunUntil(() => foes.State == BattleSharkSkill.eSkillState.Active);

        cards[0].Select();
        Assert.True(foes.Trigger(Battles.Service.CurrentRound(), inOrder: false));
        Run.RunUntil(() => cards[0].SkillIconScript.State == BattleSharkSkillIcon.eState.Triggering);
    }

    /// <summary>Everybody's skill is ready, but only the fighter's is worth a tap while nobody needs help.</summary>
    [Fact]
    public void OnlyATapThatHelpsIsAskedFor()
    {
        BeginDuel(level: 90, foes: 90);
        BattleHUDSharkInstance[] cards = AwaitReadyCards();
        Run.RunUntil(() => cards[0].SkillIconScript.TapHint!.Active);
        Run.Game.Frames(60);
        Assert.Equal([true, false, false], cards.Select(static card => card.SkillIconScript.TapHint!.Active));

        Tap(cards[0].SkillIconScript.TapHint!.GetScriptInTree<Badge>()!);
        Run.RunUntil(() => cards[0].SkillIconScript.State == BattleSharkSkillIcon.eState.Triggering);
    }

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
        Vector2 at = (from is null ? whole : card.SceneObject.FindChild(from)!.GetScript<Placement>()!).ScreenMiddle;
        Vector2 above = whole.ScreenMiddle + new Vector2(0, 400);
        at = from is null ? above : at;
        Run.Game.Press(at);
        Run.Game.Frame();
        for (int step = 1; step <= 4; step++)
        {
            Run.Game.MoveTo(Vector2.Lerp(at, from is null ? whole.ScreenMiddle : above, step / 4f));
            Run.Game.Frame();
        }

        Run.Game.Release(from is null ? whole.ScreenMiddle : above);
        Run.Game.Frames(10);
        Assert.Equal(fires ? 1 : 0, Battles.Service!.Log.Input.Count(static input => input.InputType == BattleInputBehaviour_SKILL_TRIGGER.INPUT_TYPE));
    }

    [Theory]
    [InlineData("food.add 900000", "Feed ")]
    [InlineData("food.clear", "Gather food for ")]
    public void ALostDuelShowsTheFoesSharksOrKeysAndItsAdviceLeadsToTheSharkToFeed(string food, string advice)
    {
        BeginDuel(level: 10, foes: 90, village: null);
        Cheat("tutorial.close", "shark.add 300001 10", "shark.add 200001 10", "shark.add 100001 10", food);
        Battles.SetTimeScale(5);
        Run.RunUntil(() => Run.Find<BattleResultSteps>() is { IsFinished: true });
        BattleResultUIView result = Run.Find<BattleResultUIView>()!;
        BattleResultOpponentGroupView foe = result.battleResultOpponentGroupView;
        Assert.Equal(3, foe.opponentSharkCardsHolder.Children.Count(static card => card.IsActive));
        Assert.False(foe.opponentKeysHolder.SceneObject.Active);
        foe.opponentSharkInfoButton.Click();
        Assert.Equal(3, foe.opponentKeysHolder.SceneObject.GetScriptsInTree<IconView>().Count());
        Assert.False(foe.opponentSharkCardsHolder.Active);

        Assert.Equal("food", result.LoseHint.Picture.Icon);
        Assert.StartsWith(advice, result.LoseHint.Words.Text);
        Tap(result.LoseHint.goActionButton);
        TakeCard();
        Run.RunIntoVillage();
        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.SHARK_LIST_INFO) is not null);
    }

    /// <summary>Whoever has fully grown sharks is to breed rarer ones, but a newcomer has no nest yet.</summary>
    [Fact]
    public void AdviceThatCannotBeFollowedYetSaysWhyAndLeavesTheResultOpen()
    {
        BeginDuel(level: 100, foes: 300, village: null);
        Cheat("tutorial.close");
        Battles.SetTimeScale(5);
        Run.RunUntil(() => Run.Find<BattleResultSteps>() is { IsFinished: true });
        BattleResultUIView result = Run.Find<BattleResultUIView>()!;
        Assert.Equal("egg", result.LoseHint.Picture.Icon);

        Tap(result.LoseHint.goActionButton);
        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.BASIC_HINT) is not null);
        Assert.True(result.IsValid);
    }

    /// <summary>Whoever owns all rare species is not sent to a nest that has nothing new.</summary>
    [Fact]
    public void NobodyIsToBreedWhatHeOwns()
    {
        BeginDuel(level: 100, foes: 300, village: null);
        List<string> rare = DataManager.Breeds.GetBreedIDsWithConditon<NormalBreed>(static breed => breed.Star >= 3);
        Cheat(["tutorial.close", .. rare.Select(static id => $"shark.add {id} 1")]);
        Battles.SetTimeScale(5);
        Run.RunUntil(() => Run.Find<BattleResultSteps>() is { IsFinished: true });
        Assert.NotEqual("egg", Run.Find<BattleResultUIView>()!.LoseHint.Picture.Icon);
    }

    /// <summary>A rare shark at home helps sooner than one that has yet to be bred.</summary>
    [Fact]
    public void WhoLeavesARareSharkAtHomeReadsOfItBesideTheNest()
    {
        BeginDuel(level: 100, foes: 300, village: null);
        Breed rare = DataManager.Breeds.Get<Breed>(DataManager.Breeds.GetBreedIDsWithConditon<NormalBreed>(static breed => breed.Star == 3)[0]);
        Cheat("tutorial.close", $"shark.add {rare.Id} 1");
        Battles.SetTimeScale(5);
        Run.RunUntil(() => Run.Find<BattleResultSteps>() is { IsFinished: true });
        BattleResultLoseHintView advice = Run.Find<BattleResultUIView>()!.LoseHint;
        Assert.Equal("egg", advice.Picture.Icon);
        Assert.Contains(SharkNames.Of(DataManager.Fishes!.GetWithBreedId(rare.Id)!), advice.Words.Text);
    }

    [Fact]
    public void WhoseNestIsBusyReadsThatItHasToBeFreeFirst()
    {
        BeginDuel(level: 100, foes: 300, village: null);
        Cheat("tutorial.close", "exp.add 200", "food.add 900000", "item.add 101001 50", "item.add 211001 1", "shark.add 300002 1", "shark.add 100003 1");
        string nest = BreedingHelper.GetNormalBreedingRooms()[^1].Id!;
        List<string> parents = ["300002", "100003"];
        Actions.RunAction(new UnlockArea { areaId = 2 });
        Actions.TryRunAction(new FinishBuilding { buildingId = nest });
        Actions.RunAction(new GameAction.Breeding.StartBreeding
        {
            breedingRoomId = nest, parentBreedIds = parents, parentUids = parents.ConvertAll(static id => DataManager.Fishes!.GetWithBreedId(id)!.Id),
        });
        Battles.SetTimeScale(5);
        Run.RunUntil(() => Run.Find<BattleResultSteps>() is { IsFinished: true });
        Assert.Contains("Once a nest is free", Run.Find<BattleResultUIView>()!.LoseHint.Words.Text);
    }

    [Fact]
    public void ATeamBeatenByStrongerClassesReadsOfItsOrderAndTheArenaShowsWhatItIsFed()
    {
        BeginDuel(level: 60, foes: 60, village: null, foesLeader: 2);
        Cheat("tutorial.close", "shark.add 300001 10", "shark.add 200001 10", "shark.add 100001 10", "food.add 900000");
        List<FishData> team = [.. DataManager.Fishes!.GetAll().TakeLast(3)];
        Arena.DoSetArenaTeamAction([.. team.Select(static shark => shark.Id)], isAutoSet: false);
        Battles.SetTimeScale(5);
        Run.RunUntil(() => Run.Find<BattleResultSteps>() is { IsFinished: true });
        BattleResultLoseHintView advice = Run.Find<BattleResultUIView>()!.LoseHint;
        Assert.Contains("begin", advice.Words.Text);

        Tap(advice.goActionButton);
        TakeCard();
        Run.RunIntoVillage();
        FeaturePages.Transfer(PageEnum.ARENA_MAIN_PANEL);
        Await<ArenaMainPanel>();

        // A shark is raised on a page above.
        Label power = Run.Find<ArenaTeamBar>()!.totalPower;
        string before = power.Text;
        Actions.RunAction(new FeedShark
        {
            sharkId = team[0].Id, foodAmount = 20 * SharkFeedingService.ComputeLevelupNeedFoodAmount(DataManager.PlayerData!, team[0].Id),
        });
        Run.Game.Frames(2);
        Assert.NotEqual(before, power.Text);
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
        int frame = Battles.Service!.Frame;
        Run.Game.Frames(60);
        Assert.Equal(frame, Battles.Service.Frame);

        if (byHand)
        {
            BattleSceneResumePanel pause = Run.Find<BattleSceneResumePanel>()!;
            pause.RetreatButton.Click();
            pause.RetreatConfirmButton.Click();
            pause.RetreatConfirmButton.Click();
            Run.RunUntil(() => Run.Find<BattleResultSteps>() is { IsFinished: true });

            // Another order would beat the rivals' classes, but it was not the order that lost the duel.
            Assert.Equal("food", Run.Find<BattleResultUIView>()!.LoseHint.Picture.Icon);
            Run.Find<BattleResultUIView>()!.okButton.Click();
            GoHome();
        }
        else
        {
            Run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
            Run.Game.Frames(2);
        }

        Run.RunIntoVillage();
        Run.Game.Frames(30);
        Assert.False(Battles.InBattle);
        Assert.Equal(1, Run.Engine.Time.Scale);
        Assert.Null(DataManager.BattleStatus!.LastBattleGame);
    }

    /// <summary>A lost duel brings a card too, whichever way the player goes on.</summary>
    private void TakeCard()
    {
        ArenaGachaPanel cards = Await<ArenaGachaPanel>();
        Run.RunUntil(() => cards.Invitation.SceneObject.Active);
        Tap(cards.rewardList[0]);
        Run.RunUntil(() => cards.bOk.SceneObject.Active);
        Tap(cards.bOk);
    }

    /// <summary>The result leads to the arena, perhaps past a draw of cards, and the arena to the village.</summary>
    private void GoHome()
    {
        Run.RunUntil(() => Run.Find<ArenaMainPanel>() is not null || Run.Find<ArenaGachaPanel>() is not null);
        Run.Game.Frames(5);
        Run.Find<ArenaGachaPanel>()?.bOk.Click();
        Run.RunUntil(() => Run.Find<ArenaMainPanel>() is not null);
        Run.Game.Frames(30);
        Run.Find<ArenaMainPanel>()!.Back();
        Run.RunIntoVillage();
    }
}
