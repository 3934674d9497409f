/*
 * Plays parties from preparation to rewards, partly through the game's own screens and partly by
 * stepping a party without its scene. EnterAsHost equips the player by cheats and restarts,
 * MakeReady prepares a party and skips its wait, and TapShip goes wherever the ship leads at that
 * stage. TapOffer and BurstAnAnimalsBubble use a finger on the running scene, while Celebrate
 * steps the behaviour by hand and passes on the commands of each step. Those commands come from
 * the log that Listen registers, which has to happen before the party starts.
 */
using System.Numerics;
using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client.Tests.Tutorial;
using ZOLT.GameAction.Party;
using ZOLT.Party;
using ZOLT.Party.Command;
using ZOLT.UI.Party;

namespace ZOLT.Client.Tests.Party;

/// <summary>Parties in the whole game, with a server of its own.</summary>
public sealed class PartyTests : ServedGame
{
    private static long Coins => DataManager.Wallet!.GetCurrency(ItemTypeConfig.Coin);

    /// <summary>
    /// Null while the player has no party, which the tests take as the sign that one is over.
    /// </summary>
    private static PartyData? Prepared => DataManager.PartyStatus!.GetPlayerParty();

    [Fact]
    public void APartyLeadsFromTheShipToItsRewardsAndHome()
    {
        EnterAsHost();
        TapShip();
        PartyRoomPanel room = Await<PartyRoomPanel>();
        Assert.Matches("level [0-9]+", Run.Find<PartyRoomRewardDescription>()!.descText.Text);

        // The largest party that the player's level allows comes first, the right arrow leads to the next one.
        string[] names = [.. DataManager.ConfigParty.GetAll().Where(static kind => kind.level <= DataManager.PlayerStatus!.Level)
            .OrderByDescending(static kind => kind.level).Select(static kind => LumentaLocalization.TryGet($"PARTY_TYPE_{kind.id}"))];
        Assert.Equal(names[0], room.partyNameText.Text);
        room.rightButton.Click();
        Assert.Equal(names[1], room.partyNameText.Text);
        room.leftButton.Click();
        room._bPrepare.Click();
        PartyData party = Prepared!;
        Run.Game.Frames(30);
        // Leaves 1800 of the wait, so that there is still something to skip and to pay for. With
        // 7200 left it would sleep 5400.
        Run.Sleep(party.startTime - TimeUtil.ServerTime - 1800);
        TapShip();
        CostButtonController skip = Await<PartyRoomPanel>()._bSkip;
        // The balance and the price are both read before the skip, which changes the wallet
        // without another frame.
        long diamonds = DataManager.Wallet!.GetDiamonds();
        long price = skip.Cost!.Amount;
        skip.Trigger();
        Assert.Equal(diamonds - price, DataManager.Wallet.GetDiamonds());
        Run.RunUntil(() => Run.Find<PartyHouseSeaAnimalsAnchorCollection>()!.CurrentSeaAnimalsCount == 8, 90);
        Assert.Null(Run.Find<PartyRoomPanel>());
        // Registered before the tap that starts the party, so that the count of food below misses
        // nothing.
        Log log = Listen();
        TapShip();

        // Between the two scenes there is nothing to draw but the last picture of the village.
        Run.RunUntil(() => Run.Game.Engine.Scenes.Current == "empty");
        Assert.NotNull(Run.Find<SceneCurtain>()?.Picture.Texture);
        Run.RunUntil(() => Run.Find<PartyWarmUpPanel>() is not null);
        Run.Game.Frames(2);
        Assert.Null(Run.Find<SceneCurtain>());

        // The first guest is passed over, the second taken. While the player thinks about one, the party stands still.
        PartyLevelUpSharkPanel offer = TapOffer();
        int heard = log.Commands.Count;
        Run.Game.Frames(200);
        // No new command within 200 frames means that the party really waits for the answer.
        Assert.Equal(heard, log.Commands.Count);
        offer._bCancel.Click();
        double declinedAt = Run.Engine.Time.Now;
        offer = TapOffer();
        // The span also holds the frames that TapOffer spends on waiting and on its sweep, hence
        // the wide range.
        Assert.InRange(Run.Engine.Time.Now - declinedAt, 0.95, 4.5); // a frame may be missing
        // Offers follow the order of the guest list, so after one refusal the guest at index 1 is
        // asked.
        FishData chosen = DataManager.Fishes!.Get(party.fishes[1])!;
        Assert.True(Run.Find<PartyOnGoingPanel>()!.ArrowHint.Active);
        Assert.Contains($"{SharkNames.Of(chosen)}, level {chosen.Level}", offer.Words.Text, StringComparison.Ordinal);
        offer._bSelect.Click();
        Run.Game.Frames(2);
        Assert.False(Run.Find<PartyOnGoingPanel>()!.ArrowHint.Active, "Nobody is left to choose.");
        // Taken before the first bubble bursts, so that the difference covers all bubble rewards.
        long coins = Coins;
        BurstAnAnimalsBubble();
        // Looks every ten frames for a bubble and clicks it directly, without a finger, until the
        // party has ended and its rewards show.
        Run.RunUntil(() =>
        {
            Run.Game.Frames(10);
            Run.Find<PartyBubbleVisual>()?.Behaviour.ClickBubble();
            return Run.Find<PartyDetailRewardsPanel>() is not null;
        });

        Assert.Equal(20, log.Commands.OfType<PartyCommand_SpawnFood>().Count());
        Assert.InRange(party.rewards.bubbleClaimAmount, 9, 10);
        Assert.Equal(DataManager.ConfigParty.Get(party.partyId)!.shark_level_reward, chosen.Level);
        // Only a lower bound, so coins from elsewhere do no harm.
        Assert.InRange(Coins - coins, party.rewards.GetClaimedBubbleRewards().Find(static item => item.id == ItemTypeConfig.Coin)!.amount, long.MaxValue);
        // The number of reward pages is not fixed here, so it turns them until the result appears.
        while (Run.Find<PartyResultPanel>() is null)
        {
            Await<PartyDetailRewardsPanel>()._bNext.Click();
            Run.Game.Frames(130);
        }

        Await<PartyResultPanel>().Leave();
        Run.RunIntoVillage();
        Assert.Null(Prepared);
        AssertSessionLives();
    }

    [Fact]
    public void ThePartysListTellsAboutItsSharks()
    {
        EnterAsHost();
        ClosePopUps();
        // Opens the list directly for party kind 1, without the way over the ship.
        Pages.PopUpPage(PageEnum.PARTY_SHARK_LIST, arg: new SimpleObject<PartyConfigElement>(DataManager.ConfigParty.Get(1)!));
        Tap(Await<PartySharkListPanel>().SceneObject.GetScriptInTree<SharkCardInfoButtonController>()!.button);
        Await<SharkInfoPanel>();
    }

    [Fact]
    public void TheSameChanceGivesTheSameParty()
    {
        EnterAsHost();
        Log log = Listen();
        string[] first = Play(seed: 5);
        Assert.Equal(first, Play(seed: 5));
        Assert.NotEqual(first, Play(seed: 6));

        // Nobody taps: three animals keep their bubbles, and one guest its offer.
        Assert.Equal(4, first.Count(static line => line.Contains(PartyCommandType.CreateBubble, StringComparison.Ordinal)));
        Assert.Equal(4, first.Count(static line => line.Contains(PartyCommandType.RemoveBubble, StringComparison.Ordinal)));

        // Plays a new party and writes a line for each command. The step number makes the timing
        // part of the comparison, and the food index stays blank for commands other than a dash.
        string[] Play(long seed)
        {
            List<string> lines = [];
            Celebrate(MakeReady(), log, seed, (step, commands) => lines.AddRange(commands.Select(command =>
                $"{step} {command.Command} {(command as PartyCommand_SharkStartDashToFood)?.FoodIndex}")));
            return [.. lines];
        }
    }

    [Fact]
    public void WhoeverNeedsTwoSecondsForEachArrowCanLookAtEveryGuest()
    {
        EnterAsHost();
        // Ten more sharks, so that the party can fill its ten places.
        Cheat([.. Enumerable.Repeat("shark.add 300001 5", 10)]);
        PartyData party = MakeReady();
        HashSet<string> seen = [];
        PartyBehaviourSharkLevelUpBubble? offer = null;
        Celebrate(party, Listen(), seed: 5, (_, commands) =>
        {
            // Keeps the last offer through steps that bring no new one. Two offers in the same
            // step would make SingleOrDefault throw.
            offer = commands.OfType<PartyCommand_CreateBubble>().Select(static command => command.BubbleBehaviour)
                .OfType<PartyBehaviourSharkLevelUpBubble>().SingleOrDefault() ?? offer;
            // At fifty steps a second an offer stands for about a hundred steps before it is
            // declined, which makes room for the next guest.
            if (offer is { IsActive: true, TimeSinceStateStart: >= 2 })
            {
                seen.Add(offer.Shark.Id);
                offer.RunSelectLevelUpFishAction(ignore: true);
                offer.Exit();
            }
        });
        Assert.Equal(10, party.fishes.Count);
        // Sorted on both sides, because only completeness counts. A guest whose turn never came
        // would be missing from the set.
        Assert.Equal(party.fishes.Order(), seen.Order());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARestartLosesNoParty(bool hasStarted)
    {
        EnterAsHost();
        MakeReady();
        AssertSessionLives();
        // Both cases tap the ship. One restarts right after it, the other only when an offer is
        // open on the screen.
        TapShip();
        if (hasStarted)
        {
            TapOffer();
            AssertSessionLives();
        }

        Restart();
        if (hasStarted)
        {
            Run.RunUntil(() =>
            {
                // The result is itself a pop-up, so the clearing has to spare it or the loop would
                // never see it.
                ClosePopUps(except: PageEnum.PARTY_RESULT_VILLAGE);
                return Run.Find<PartyResultPanel>() is not null;
            });
            Assert.Null(Prepared);
            // The restart left the offer unanswered, yet a shark at level 40 must be there.
            Assert.Contains(DataManager.Fishes!.GetAll(), static shark => shark.Level == 40);
            Await<PartyResultPanel>().Leave();
            Assert.Equal(SceneType.VILLAGE, Run.Scenes.GetCurrentScene());
        }
        else
        {
            // The party was not lost and not finished either, so the ship still leads into it.
            TapShip();
            Await<PartyOnGoingPanel>();
        }

        AssertSessionLives();
    }

    [Fact]
    public void DottyShowsTheWayToTheFirstPartyAndPaysForItsGuestsToComeAtOnce()
    {
        Begin();
        FinishLessons(except: "FirstParty");
        Cheat("exp.add 4800", "shark.add 300001 5", "shark.add 100006 8", "shark.add 200001 60");
        Restart();
        Pupil pupil = new(Run);
        // Follows the lesson touch by touch until the party is ready. The check comes before the
        // touch, so twelve touches are allowed and a thirteenth fails.
        for (int touches = 0; DataManager.PartyStatus!.GetPlayerPartyState(TimeUtil.ServerTime) != PartyStatusProxy.ePartyState.READY; touches++)
        {
            Assert.True(touches < 12, "The lesson never ends.");
            pupil.FollowLesson();
        }

        AssertSessionLives();
    }

    private void EnterAsHost()
    {
        Enter();
        BecomeHost();
    }

    private void BecomeHost()
    {
        Cheat("exp.add 13000", "item.add 101001 500", "shark.add 300001 5", "shark.add 100006 8", "shark.add 200001 60");
        // Checked before the restart, so that trouble with the cheats shows here and not later as
        // a party that cannot be prepared.
        AssertSessionLives();
        Restart();
    }

    /// <summary>
    /// The second action needs the uid of the party that the first has just made, so the order is
    /// fixed and the first must take effect at once.
    /// </summary>
    private PartyData MakeReady()
    {
        Actions.RunAction(new PrepareParty { partyId = 1 });
        Actions.RunAction(new SkipPrepareParty { partyUId = Prepared!.partyUid });
        return Prepared;
    }

    /// <summary>Plays a party without its scene, fifty steps a second.</summary>
    private void Celebrate(PartyData party, Log log, long seed, Action<int, IReadOnlyList<PartyCommand>> onStep)
    {
        Actions.RunAction(new StartParty { partyUId = party.partyUid });
        // The object stays inactive, and the loop below moves the party on by hand.
        PartyInstance instance = new SceneObject("Party") { Active = false }.AddScript<PartyInstance>();
        instance.Init(party, DataManager.ConfigParty.Get(party.partyId)!, DataManager.ConfigParty.GetSettings(), seed);
        PartyBehaviourMain main = new(instance);
        main.Enter();
        for (int step = 0; main.IsActive; step++)
        {
            // Steps of 0.02 seconds make this limit 1850 steps, or 37 seconds of party.
            Assert.True(step < 37 * 50, "The party has no end.");
            main.FixedUpdate(0.02f);
            // Copied and cleared before anything is answered, so that commands raised by OnEatFood
            // count towards the next step.
            PartyCommand[] commands = [.. log.Commands];
            log.Commands.Clear();
            foreach (PartyCommand_SharkStartDashToFood dash in commands.OfType<PartyCommand_SharkStartDashToFood>())
            {
                // Without a scene no shark swims to its food, so each dash is reported as eaten in
                // the step that orders it.
                dash.Behaviour.OnEatFood(dash.FishId);
            }

            onStep(step, commands);
        }

        // Ends the party for the player too, so that the same test can prepare another.
        Actions.RunAction(new CancelParty());
    }

    /// <summary>
    /// Calls the ship's click handler directly once the camera's intro is over.
    /// </summary>
    private void TapShip()
    {
        Run.RunUntil(static () => CameraManager.IntroFinish);
        Run.Game.Frames(3);
        Run.Find<PartyHouseLandMarkMountainView>()!.OnClick();
    }

    /// <summary>A finger on the bubble of the guest who is offered the reward.</summary>
    private PartyLevelUpSharkPanel TapOffer()
    {
        // The panel of the previous guest must be gone first, or it would be taken for the new
        // one.
        Run.RunUntil(() => Run.Find<PartyLevelUpSharkPanel>() is null && Offer() is not null);
        Run.Game.Frames(15);

        // Whoever only turns the camera there is not asked.
        Sweep(Offer()!, way: 240);
        Run.Game.Frames(3);
        Assert.Null(Run.Find<PartyLevelUpSharkPanel>());

        // The arrow floats on with its guest while the finger comes down.
        Run.Game.Tap(PlaceOf(Offer()!, beside: 13));
        return Await<PartyLevelUpSharkPanel>(30);

        PartyBubbleVisual? Offer() => Run.Find<PartySharkController>()?.SceneObject.GetScriptInTree<PartyBubbleVisual>();
    }

    /// <summary>It bursts under a tap, not under a finger that turns the camera.</summary>
    private void BurstAnAnimalsBubble()
    {
        Run.RunUntil(() => Bubble() is not null && Run.Find<PartyLevelUpSharkPanel>() is null);
        Run.Game.Frames(15);
        // Held on to, so that the checks after the sweep and the tap concern the same bubble.
        PartyBubbleVisual bubble = Bubble()!;
        Sweep(bubble, way: 240);
        Assert.True(bubble.Behaviour.IsActive);
        Run.Game.Frames(15);
        Run.Game.Tap(PlaceOf(bubble));
        Run.Game.Frames(3);
        Assert.False(bubble.Behaviour.IsActive);

        PartyBubbleVisual? Bubble() => Run.Find<PartyAnimalController>()?.SceneObject.GetScriptInTree<PartyBubbleVisual>();
    }

    /// <param name="way">Pixels that the finger makes in one frame, half of them on either side of the bubble's middle.</param>
    private void Sweep(PartyBubbleVisual bubble, float way)
    {
        // Worked out once, so the finger's path stays fixed while the bubble moves. A way of 240
        // runs from 120 right of the middle to 120 left of it.
        Vector2 middle = PlaceOf(bubble);
        Vector2 beside = new(way / 2, 0);
        Run.Game.Press(middle + beside);
        Run.Game.Frame();
        Run.Game.MoveTo(middle - beside);
        Run.Game.Frame();
        Run.Game.Release(middle - beside);
    }

    private Vector2 PlaceOf(PartyBubbleVisual bubble, float beside = 0)
    {
        // The offset is added in the world and not on the screen, so its size in pixels depends on
        // the camera.
        Vector3 seen = Run.Find<PartyCamera>()!.camera.WorldToScreen(bubble.Transform.Position + (Vector3.UnitX * beside));
        return new(seen.X, seen.Y);
    }

    private Log Listen()
    {
        Log log = new();
        // Subscribes to each command by taking the field names of PartyCommandType as message
        // names, so a field added there is heard as well.
        Run.Facade.Controller.RegisterViewCommand(log, [.. typeof(PartyCommandType).GetFields().Select(static field => field.Name)]);
        return log;
    }

    private sealed class Log : IView
    {
        public List<PartyCommand> Commands { get; } = [];

        /// <summary>
        /// The cast throws if one of these messages carries a body of another type.
        /// </summary>
        public void OnMessage(IMessage message) => Commands.Add((PartyCommand)message.Body!);
    }
}
