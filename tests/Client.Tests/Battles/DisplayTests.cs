/*
 * Opens a duel on its page and checks what the display shows: where cards and banners stand, which
 * icons are marked, how bars, buffs, powers and the speed button follow the battle, and that a
 * still frame costs no memory. BeginDuel starts the duel and AwaitReadyCards brings it to the
 * point where the cards can be used. The tests then run frames, or run until a condition holds,
 * and compare the scripts on the page with the battle's data. A few tests copy a single template
 * or feed in a ShownBuff, so that they control what is shown.
 */
using System.Numerics;
using Vantor;
using static ZOLT.BattleUIHintActionData;

namespace ZOLT.Tests.Battles;

/// <summary>What the heads-up display of a duel shows, where, and at what cost.</summary>
public sealed class DisplayTests : DuelOnItsPage
{
    /// <summary>
    /// Usable only after BeginDuel, as there is no battle service before it.
    /// </summary>
    private Members Sharks => Battles.Service!.Data.Members;

    [Fact]
    public void AFrameInWhichNothingChangesAllocatesNothing()
    {
        BeginDuel(level: 90, foes: 90);
        AwaitReadyCards();
        // With the clock stopped nothing in the battle changes, so whatever is allocated comes
        // from drawing the same state again.
        Run.Engine.Time.Scale = 0;
        long shown = BytesOfAFrame();
        // The rest of the game runs on without the display, which gives the amount to compare
        // with; a plain zero would blame the display for the costs of others.
        Run.Find<BattleHUDController>()!.SceneObject.Active = false;
        long hidden = BytesOfAFrame();
        Assert.True(shown <= hidden, $"{shown} bytes with the display, {hidden} without");

        // The least of many, because the rest of the game talks to its server now and then.
        long BytesOfAFrame() => Enumerable.Range(0, 60).Min(_ =>
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Run.Game.Frame();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        });
    }

    [Fact]
    public void CardsBarsAndBannersLeaveTheFightersTheirSpace()
    {
        BeginDuel(level: 90, foes: 90);
        AwaitReadyCards()[0].Select();
        Run.RunUntil(() => Run.Find<BattleSkillHintUI>() is not null);
        // The selected card brings up the player's banner; the opponent's is sent by hand, so that
        // both stand on the page at once.
        Battles.SendMVCCommand(new BattleHintActionCommand(
            Battles.Service!.Settings.BattleHintConfigData.SkillHint_NO_CUTSCENE_OPPONENT, [], [Sharks.Opponents[0]], default, "", ""));
        Run.Game.Frames(10);

        Script[] parts =
        [
            .. Run.Engine.Objects.FindScripts<BattleHUDSharkInstance>(), .. Run.Engine.Objects.FindScripts<BattleSceneStamina>(),
            .. Run.Engine.Objects.FindScripts<BattleSkillHintUI>(), Run.Find<BattleHUDClassAdvantageHint>()!, Run.Find<BattleHUDTitleView>()!,
        ];
        // Guards the check below, which would pass unnoticed for a banner that never appeared.
        Assert.Equal(12, parts.Length);
        float height = Run.Engine.Platform.Window.Height;
        Assert.All(parts, part =>
        {
            (Vector2 low, Vector2 high) = CornersOf(part);
            // Each part must lie wholly in the bottom or the top band, with two pixels to spare.
            // If both bands were 0.2 of a height of 1000, a part would have to end by 202 or begin
            // at 798.
            Assert.True(high.Y <= (BattleFreeSpace.BottomBand * height) + 2 || low.Y >= ((1 - BattleFreeSpace.TopBand) * height) - 2, part.SceneObject.Name);
        });
    }

    /// <summary>Leaders present themselves with the names, and whoever comes next stays marked until the next round.</summary>
    [Fact]
    public void ThePlayerKnowsTheLeadersFromTheStartAndWhoFollowsAFallenShark()
    {
        // Level 10 against 90 makes sure that the first shark falls soon.
        BeginDuel(level: 10, foes: 90, first: "100010");
        BattleHUDController display = Run.Find<BattleHUDController>()!;
        Run.RunUntil(() => display.titleView.SceneObject.Active);
        Assert.All(display.LeaderSkills, static leader => Assert.True(leader.IsActive));
        // While the names are shown the second shark has no card yet; it is looked up again once
        // the first has fallen.
        Assert.Null(display.CardOf(Sharks.Players[1]));

        Run.RunUntil(() => Sharks.Players[0].IsDead && display.CardOf(Sharks.Players[1])!.State == BattleHUDSharkInstance.eState.ROUND_LOSE);
        Run.Game.Frames(3);
        // Only the second shark, the one that follows, carries the mark.
        Assert.Equal([false, true, false], Sharks.Players.Select(shark => display.CardOf(shark)!.next!.Active));
    }

    [Theory]
    [InlineData(0, "TOGETHER", false)]
    [InlineData(1, "PLAYER", false)]
    [InlineData(2, "PLAYER", true)]
    public void TheWheelOfClassesWarnsOfAStrongerFoe(int foesLeader, string state, bool isWarning)
    {
        BeginDuel(level: 90, foes: 90, foesLeader: foesLeader);
        AwaitReadyCards();
        BattleHUDClassAdvantageIcon own = Run.Engine.Objects.FindScripts<BattleHUDClassAdvantageIcon>()
            .Single(icon => icon.UISharkClass == Sharks.Players[0].SharkClass);
        // The state is PLAYER in two of the rows, so it can't tell of the danger by itself; the
        // warning has to be checked beside it.
        Assert.Equal((state, isWarning), (own.State.ToString(), own.IsWarning));
    }

    [Fact]
    public void ABannerOfMergedBuffsStandsOnItsSharksCardForItsTime()
    {
        BeginDuel(level: 90, foes: 90);
        BattleHUDSharkInstance[] cards = AwaitReadyCards();
        BattleUIHintActionData merge = new()
        {
            UIAsset = "battle/hints/BuffMerge", UIModel = eUIModel.HUD_SHARK_BUFF_PANEL, UILifeTime = 0.5f,
            SpriteList = ["buff-Attack", "buff-Haste", "buff-Burning"],
        };
        Battles.SendMVCCommand(new BattleHintActionCommand(merge, [], [cards[1].Data!], default, "", ""));

        Assert.Equal(merge.SpriteList, Assert.Single(Run.Engine.Objects.FindScripts<BattleBuffMergeHintUI>()).BuffIconArr.Select(static icon => icon.Icon));
        // The banner takes the place of the buff row on its own card, which turns invisible; the
        // rows of the other two stay.
        Assert.Equal([1, 0, 1], cards.Select(static card => card.BuffPanelScript!.Row.Alpha));
        // Longer than the banner's life time of 0.5 s, so the row must be visible again
        // afterwards.
        Run.Game.Run(0.7);
        Assert.Null(Run.Find<BattleBuffMergeHintUI>());
        Assert.Equal(1, cards[1].BuffPanelScript!.Row.Alpha);
    }

    [Fact]
    public void BuffsThatComeTogetherAllTellTheirNames()
    {
        BeginDuel(level: 90, foes: 90);
        BattleStageBuffPanel panel = AwaitReadyCards()[0].BuffPanelScript!;
        // Removes the names that the duel itself has put there, so that exactly the two from below
        // are counted.
        BasicFunc.ClearChildren(panel.BuffHintAnchor);
        panel.ShowHint(new ShownBuff(new BattleBaseBuffData()));
        panel.ShowHint(new ShownBuff(new BattleBaseBuffData()));
        Run.Game.Frames(2);
        (Vector2 Low, Vector2 High)[] names = [.. panel.BuffHintAnchor.GetScriptsInTree<BattleStageHintAnimation>().Select(CornersOf)];
        Assert.Equal(2, names.Length);
        // The second name must end below the first or begin above it; overlapping names would hide
        // each other.
        Assert.True(names[1].High.Y <= names[0].Low.Y || names[1].Low.Y >= names[0].High.Y);
    }

    [Fact]
    public void ATrailTellsOfALossAndStaysWhereItIsWhenLifeComesBack()
    {
        BeginDuel(level: 90, foes: 90);
        AwaitReadyCards();
        BattleSceneStamina bar = Run.Engine.Objects.FindScripts<BattleSceneStamina>().First(static bar => bar.Group == Battle.BattleGroup.PLAYER);
        // Waits for a real loss, during which the trail sinks slowly towards the level and so
        // stands above it.
        Run.RunUntil(() => bar.RefreshState == BattleSceneStamina.eRefreshState.SMOOTH_DECREASE_ANI);
        (float? trail, float level) = (bar.Bar.Trail, bar.Bar.Level);
        Assert.True(trail > level);

        // Neither the fight nor the animation can move anything now, so a change in the next frame
        // comes from the healing alone.
        Run.Engine.Time.Scale = 0;
        Sharks.Players[0].Life += 100;
        Run.Game.Frame();
        Assert.True(bar.Bar.Level > level);
        // The level follows the healing at once, but the trail keeps its place and its sinking is
        // called off.
        Assert.Equal((trail, BattleSceneStamina.eRefreshState.IDLE), (bar.Bar.Trail, bar.RefreshState));
    }

    [Fact]
    public void ABuffsPictureCountsFromOneOutlastsHidingAndGoesWithTheBuff()
    {
        Begin(OnlyPages);
        ShownBuff buff = new(new BattleBaseBuffData { BuffIcon = "Attack" });
        BattleStageBuffUIInstance entry = Run.Engine.Assets.Load<Template>("pages/Battle/Buff")!.Copy<BattleStageBuffUIInstance>();
        // The swelling is played on the icon's parent, so its scale is the one to watch.
        Transform swell = entry.Icon.SceneObject.Parent!.Transform;
        entry.LoadBuff(buff);
        Run.Game.Frame();
        Assert.Equal(("1", "Strong"), (entry.Stack.Text, entry.Desc.Text));
        Assert.NotEqual(1, swell.LocalScale.X);

        // Hidden and shown again while the icon is still swelling; the animation must nevertheless
        // end at a scale of 1.
        entry.SceneObject.Active = false;
        entry.SceneObject.Active = true;
        // Changed on the buff after loading, so the entry must keep reading it and not only once
        // in LoadBuff.
        buff.Stack = 3;
        Run.Game.Run(0.5);
        Assert.Equal(("3", 1), (entry.Stack.Text, swell.LocalScale.X));

        // The entry notices the end of its buff by this flag and shrinks to nothing.
        buff.IsDestroyed = true;
        Run.Game.Run(0.5);
        Assert.Equal(0, swell.LocalScale.X);
    }

    /// <summary>Leaders strengthen both teams: the cards count up to it, and the team's power to their sum.</summary>
    [Fact]
    public void TheTeamsThatEnterCountUpToThePowerThatTheyHaveInTheBattle()
    {
        BeginDuel(level: 90, foes: 60, withEnterView: true, first: "100010");
        // Gives the counters time to reach their final values while the entering teams are still
        // on the page.
        Run.Game.Run(3.9);
        // Pairs the views with the teams by position, so the player's view has to be found first.
        foreach ((BattleEnterLeaderView view, IReadOnlyList<BattleSharkData> team) in Run.Engine.Objects.FindScripts<BattleEnterLeaderView>()
            .Zip([Sharks.Players, Sharks.Opponents]))
        {
            // Each shark's power is a whole number of its own, so the cards add up exactly to the
            // team's total.
            int[] powers = [.. team.Select(static shark => BattlePowerHelper.PowerOf([shark]))];
            Assert.Equal(powers.Select(BattlePowerHelper.FormatPower), view.sharks.Select(static card => card.SceneObject.GetScript<SharkCardFace>()!.Power));
            Assert.Equal(Amounts.Write(powers.Sum()), view.powerText.Text);
            // The power worked out from the records alone must agree with that of the sharks in
            // the battle, leaders included.
            Assert.Equal(BattlePowerHelper.TeamPower(team.Select(static shark => BattleClassLook.RecordOf(shark.StaticData)), Battles.Sources), powers.Sum());
            // Shows that the leaders' strength is really part of the sum; without it the checks
            // above could agree on too low a number.
            Assert.True(powers.Sum() > team.Sum(static shark => shark.StaticData.MatchmakingPower));
        }
    }

    [Fact]
    public void TheSpeedShowsAsSoonAsItIsThePlayersOwnAndOneTapSlowsItDown()
    {
        BeginDuel(level: 90, foes: 60, withEnterView: true);
        // Stored while the button is still disabled; the speed must appear once the button is
        // enabled, without a tap.
        Run.Engine.Preferences.SetFloat("ZOLT.Battle.TimeScale.", 2);
        Button speed = Run.Find<BattleSceneSpeedButton>()!.SceneObject.GetScript<Button>()!;
        Assert.False(speed.Enabled);

        Run.RunUntil(() => speed.Enabled);
        Run.Game.Frame();
        Assert.Equal("X 2", speed.Text);
        Tap(speed);
        Run.Game.Frame();
        Assert.Equal("X 1", speed.Text);
    }

    [Fact]
    public void AnOpponentInShortIsCrossedOutUntilTheNextOne()
    {
        BeginDuel(level: 90, foes: 60);
        BattleChooseEnemy entry = Run.Engine.Assets.Load<Template>("pages/Teams/Enemy")!.Copy<BattleChooseEnemy>();
        // Crosses the entry out first, because SetData has to clear the mark when the entry is
        // used for the next opponent.
        entry.SetEnable(false);
        Assert.True(entry.disableFlag!.Active);
        entry.SetData(Sharks.Opponents[0].StaticData);
        Assert.Equal(("Swell Shark", "60", false), (entry.breedName!.Text, entry.level[0].Text, entry.disableFlag.Active));
    }

    /// <summary>
    /// Gives the two opposite corners of a part in screen pixels. The callers compare only Y, which
    /// grows upwards.
    /// </summary>
    private static (Vector2 Low, Vector2 High) CornersOf(Script part)
    {
        Placement place = part.SceneObject.GetScript<Placement>()!;
        return (place.ScreenPoint(Vector2.Zero), place.ScreenPoint(Vector2.One));
    }

    /// <summary>
    /// A buff outside any battle whose stack and end the test sets by hand. The id is the same for
    /// all, so two of them shown together must not be taken for one.
    /// </summary>
    private sealed class ShownBuff(BattleBuffData so) : IBattleBuffInfo
    {
        public BattleBuffData SO => so;

        public BattleLifeTime LifeTimeInfo => so.LifeTime;

        public int Stack { get; set; } = 1;

        public string InstanceId => "shown";

        public string Icon => so.BuffIcon;

        public bool IsDestroyed { get; set; }
    }
}
