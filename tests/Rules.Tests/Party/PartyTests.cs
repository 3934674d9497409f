/*
 * Takes parties from preparation to their rewards, with the time of an action given where it
 * matters. The test framework builds a new instance for each test, so the player made by the field
 * and raised by the constructor is never shared. A party must be prepared, started and finished in
 * that order; Start does the first two for tests about rewards. Tests then change the party's or
 * player's data directly to set up a case and compare what finishing leaves behind.
 */
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using ZOLT.GameAction.Party;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Rules.Tests.Party;

public sealed class PartyTests
{
    /// <summary>
    /// Four hours after noon, the first second at which party 1 may start: one second earlier is
    /// refused.
    /// </summary>
    private const long Ready = TestWorld.Noon + 14400;

    /// <summary>
    /// The patch lowers the level the party boat asks for to 1, so the feature is open to this
    /// player.
    /// </summary>
    private readonly PlayerData player = TestWorld.NewPlayer(
        configs: TestWorld.Patched("FeatureUnlock.level_constraints[PartyBoat].min_player_level = 1"));

    public PartyTests() => Cheat("exp.add 13000");

    /// <summary>
    /// Looked up at each use, and null before a preparation and after the finish.
    /// </summary>
    private PartyData? Party => player.GetPartyStatusProxy().GetPlayerParty();

    [Fact]
    public void APartyTakesItsStepsInOrder()
    {
        player.Refuses<ValidationException>(new PrepareParty { partyId = 7 });
        player.Refuses<ValidationException>(new PrepareParty { partyId = 99 });
        player.Run(new PrepareParty { partyId = 1 });
        // Kept apart because Party is null after the finish, when the uid is needed once more for
        // the refusal.
        string uid = Party!.partyUid;
        player.Refuses<ValidationException>(new PrepareParty { partyId = 1 });
        player.Refuses<ValidationException>(new StartParty { partyUId = uid }, Ready - 1);

        // One that was given comes and goes meanwhile.
        PartyStatusProxy parties = player.GetPartyStatusProxy();
        // Its time is Noon itself, so it can start at once, while the player's own party is still
        // being prepared.
        parties.SetSystemParty(parties.CreateParty(TestWorld.ProfileId, 1, TestWorld.Noon, isSystemParty: true));
        string given = parties.GetSystemParty()!.partyUid;
        player.Run(new StartParty { partyUId = given });
        player.Run(new FinishParty { partyUId = given });
        // The given party has a slot of its own: finishing it empties that one and leaves the
        // player's party in place.
        Assert.Equal((null, uid), (parties.GetSystemParty(), Party?.partyUid));

        // The time has come, but a party that was not started cannot be finished.
        player.Refuses<ValidationException>(new FinishParty { partyUId = uid }, Ready);

        player.Run(new StartParty { partyUId = uid }, Ready);
        player.Refuses<ValidationException>(new StartParty { partyUId = uid }, Ready);
        player.Run(new FinishParty { partyUId = uid }, Ready);
        Assert.Null(Party);
        player.Refuses<ValidationException>(new FinishParty { partyUId = uid }, Ready);
    }

    [Fact]
    public void HurryingCostsDiamondsUntilTheLastMinutes()
    {
        // Takes away every diamond, so that the first skip can fail for want of them and the later
        // one proves to be free.
        ItemCommandService.Consume(player.Context(), ItemTypeConfig.Diamond, player.GetWallet().GetCurrency(ItemTypeConfig.Diamond));
        player.Run(new PrepareParty { partyId = 1 });
        SkipPrepareParty skip = new() { partyUId = Party!.partyUid };
        player.Refuses<InsufficientResourcesException>(skip);

        // The same action passes with an empty wallet once only 30 seconds are left.
        player.Run(skip, Ready - 30);
        PartyStatusProxy parties = player.GetPartyStatusProxy();
        Assert.Equal(
            (PartyStatusProxy.ePartyState.READY, PartyStatusProxy.ePartyState.NULL),
            (parties.GetPlayerPartyState(Ready - 30), parties.GetSystemPartyState(Ready - 30)));
    }

    [Fact]
    public void TheGiftForTheFirstPartyPaysForItsGuestsToComeAtOnce()
    {
        PlayerData host = TestWorld.NewPlayer(configs: TestWorld.SentConfigs).Rise(10);
        // Emptied before the coupon is exchanged, so the skip can be paid only with what the
        // coupon brings.
        ItemCommandService.Consume(host.Context(), ItemTypeConfig.Diamond, host.GetWallet().GetCurrency(ItemTypeConfig.Diamond));
        host.Run(new PrepareParty { partyId = 1 });
        host.Run(new ExchangeTutorialCoupon { couponID = "5" });
        PartyStatusProxy parties = host.GetPartyStatusProxy();
        host.Run(new SkipPrepareParty { partyUId = parties.GetPlayerParty()!.partyUid });
        Assert.Equal(PartyStatusProxy.ePartyState.READY, parties.GetPlayerPartyState(TestWorld.Noon));
    }

    [Theory]
    [InlineData("2405", "240 240 240 240 240 240 240 240 240 245")]
    [InlineData("30 61 400", "10 10 10 20 20 21 100 100 100 100")]
    public void BubblesAddUpToTheirRewards(string amounts, string expected)
    {
        ItemFactory factory = TestWorld.Configs.GetItemFactory();
        List<Item> rewards = [.. amounts.Split(' ').Select(amount => factory.SpawnItem(ItemTypeConfig.Coin, long.Parse(amount, null)))];
        PossibilityPackItem extra = (PossibilityPackItem)factory.SpawnItem("204201", 1);
        // Splits the same rewards with 200 fixed seeds and sorts the results by whether a diamond
        // bubble came up. The seeds make each run give the same counts.
        ILookup<bool, List<ItemDesc>> parties = Enumerable.Range(1, 200)
            .Select(seed => StartPartyActionHelper.SplitBubbles(rewards, extra, 10, new GLibcRandR(seed)))
            .ToLookup(static bubbles => bubbles.Exists(static bubble => bubble.id == ItemTypeConfig.Diamond));

        // Each reward is cut into even bubbles and the remainder goes into one: 2405 becomes nine
        // of 240 and one of 245, and 61 becomes 20, 20 and 21. The bubbles are shared out by size,
        // here three, three and four for 30, 61 and 400.
        Assert.All(parties[false], bubbles => Assert.Equal(expected, string.Join(' ', bubbles.Select(static bubble => bubble.amount).Order())));
        // The diamond takes the place of one coin bubble, leaving nine of the ten.
        Assert.All(parties[true], static bubbles => Assert.Equal(9, bubbles.Count(static bubble => bubble.id == ItemTypeConfig.Coin)));
        // Between 4 and 17.5 percent of the 200 seeds, wide enough for chance but not for a bonus
        // that comes always or never.
        Assert.InRange(parties[true].Count(), 8, 35);
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(5, 5)]
    [InlineData(12, 10)]
    public void TheBubblesThatAppearedArePaidButThreeAtLeast(int claims, int paid)
    {
        PartyData party = Start();
        // Ten equal bubbles of 7 coins let the number paid be read from the wallet: no claim pays
        // 3 bubbles or 21 coins, five pay 35, and twelve pay 70, as the two claims too many add
        // nothing.
        party.rewards.bubbles = [.. Enumerable.Repeat(new ItemDesc { id = ItemTypeConfig.Coin, amount = 7 }, 10)];
        // Read after the start, so that coins moved by the preparation stay out of the difference.
        long before = player.GetWallet().GetCurrency(ItemTypeConfig.Coin);
        for (int i = 0; i < claims; i++)
        {
            player.Run(new ClaimPartyBubble { partyUId = party.partyUid }, Ready);
        }

        player.Run(new FinishParty { partyUId = party.partyUid }, Ready);
        Assert.Equal(paid * 7, player.GetWallet().GetCurrency(ItemTypeConfig.Coin) - before);
    }

    [Fact]
    public void TheOfferGoesRoundAmongThoseWhoCanGrow()
    {
        Cheat([.. Enumerable.Repeat("shark.add 300001 25", 11), "shark.add 300001 3", "shark.add 100006 7"]);
        PartyData party = Start();
        Assert.Equal(10, party.fishes.Count);
        // The two that can still grow stand first, in either order; the rest of the ten places go
        // to sharks that are already past level 20.
        Assert.Equal([3, 7], party.fishes.Take(2).Select(id => player.GetFishes().Get(id)!.Level).Order());

        // Ignoring moves the offer between the first two places only and never reaches the others.
        foreach (int next in (int[])[1, 0, 1])
        {
            player.Run(new SelectPartyRewardFish { partyUId = party.partyUid, ignore = true }, Ready);
            Assert.Equal(next, party.fishSelectIndex);
        }

        // The last ignored offer left the index at 1, so this is the shark on offer. Its Exp is
        // set to 1 to make the reset to 0 visible.
        FishData chosen = player.GetFishes().Get(party.fishes[1])!;
        (int level, chosen.Exp) = (chosen.Level, 1);
        player.Run(new SelectPartyRewardFish { partyUId = party.partyUid }, Ready);
        // A second answer is accepted but changes nothing: one original level is recorded and the
        // other shark stays below 20.
        player.Run(new SelectPartyRewardFish { partyUId = party.partyUid }, Ready);
        player.Run(new FinishParty { partyUId = party.partyUid }, Ready);
        Assert.Equal((20, 0), (chosen.Level, chosen.Exp));
        Assert.Equal([level], party.rewards.levelUpFishOriginalLevel);
        Assert.True(player.GetFishes().Get(party.fishes[0])!.Level < 20);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnOfferWithoutAnAnswerIsTakenUnlessTheSharkHasGone(bool hasGone)
    {
        Cheat("shark.add 300001 3");
        PartyData party = Start();
        FishData offered = player.GetFishes().Get(party.OfferedFishId)!;
        player.Run(new SelectPartyRewardFish { partyUId = party.partyUid, ignore = true }, Ready);
        // Ignoring came round to the same shark and does not count as an answer, so the finish
        // still has to settle the offer.
        Assert.Equal(offered.Id, party.OfferedFishId);
        if (hasGone)
        {
            // The object is still held here, so its level can be read afterwards to show that a
            // removed shark gains nothing.
            player.GetFishes().Remove(offered.Id);
        }

        player.Run(new FinishParty { partyUId = party.partyUid }, Ready);
        Assert.Equal(hasGone ? 3 : 20, offered.Level);
        Assert.Equal(hasGone ? [] : [3], party.rewards.levelUpFishOriginalLevel);
    }

    private PartyData Start()
    {
        player.Run(new PrepareParty { partyId = 1 });
        player.Run(new StartParty { partyUId = Party!.partyUid }, Ready);
        return Party;
    }

    /// <summary>
    /// The first word serves as the command and also as the first argument: "exp.add 13000" gives
    /// command exp.add with args exp.add and 13000.
    /// </summary>
    private void Cheat(params string[] commands)
    {
        foreach (string[] words in commands.Select(static command => command.Split(' ')))
        {
            player.Run(new Cheat { command = words[0], args = [.. words] });
        }
    }
}
