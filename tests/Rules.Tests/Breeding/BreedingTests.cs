/*
 * Runs breeding through the player's commands, from the choice of the parents to the newborn, with
 * the wheel, raised odds, prices, skips and requests to other players in between. The constructor
 * gives each test case a new player with a room and plenty of currency, and Session reads that
 * room's record. Own supplies sharks, Start makes the child known and opens the session, and Spin
 * returns where the wheel stops: 2 is the child, 0 and 1 are the other places. Several tests write
 * to Session directly to reach a state without the commands that lead there.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;
using ZOLT.GameAction.Breeding;
using ZOLT.GameAction.ClanNext;

namespace ZOLT.Rules.Tests.Breeding;

public sealed class BreedingTests
{
    private const long Now = TestWorld.Noon;

    private readonly PlayerData player = TestWorld.NewPlayer(configs: TestWorld.SentConfigs);
    private readonly string room;

    public BreedingTests()
    {
        room = player.AddBuilding("3001");
        Give(ItemTypeConfig.Diamond, 1_000_000);
        Give(ItemTypeConfig.CurrencyFood, 100_000_000_000_000);
        Give(ItemTypeConfig.SocialPoint, 1_000_000);
    }

    private BreedingStatusData Session => player.GetBreedingStatuses().Get(room);

    /// <summary>From the pair to the newborn, with every species that has a recipe.</summary>
    [Fact]
    public void EveryRecipeGivesItsChild()
    {
        GLibcRandR random = new(7);
        List<BreedRecipeConfigItem> recipes = player.GameConfigCollection.GetBreedRecipeConfig().Recipes;
        // An empty or shortened table would let the loop pass with little or nothing tested, so
        // the count is checked first.
        Assert.Equal(81, recipes.Count);
        foreach (BreedRecipeConfigItem recipe in recipes)
        {
            Own(recipe.parents[0], recipe.parents[1]);
            player.GetBreedCollections().Unlock(recipe.breed_id, "test");
            // The player is shared by the whole loop and newborns add up, so the count is taken
            // anew before each breeding.
            int owned = player.GetFishes().GetAllWithBreedId(recipe.breed_id).Count;

            // The parents are named in the reverse of the recipe's order, which must make no
            // difference.
            Start(recipe.parents[1], recipe.parents[0]);
            // A turn that misses the child leaves the session in CHOOSED. The generator is shared
            // and moves on, so the turns differ until the child comes.
            while (Session.state == BreedingState.CHOOSED)
            {
                player.Run(new SpinTheWheel { breedingRoomId = room }, Now, random);
            }

            long born = Now + BreedingActionHelper.GetBreedingNeedTime(player.GameConfigCollection, player, room);
            // One second early is refused. The same command is refused again after the birth, so a
            // session gives only one child.
            player.Refuses<ValidationException>(new FinishBreeding { breedingRoomId = room }, born - 1);
            FishData newborn = (FishData)player.Run(new FinishBreeding { breedingRoomId = room, sharkName = "Ann" }, born, random)!;

            Assert.Equal(recipe.breed_id, newborn.BreedId);
            Assert.Equal(owned + 1, player.GetFishes().GetAllWithBreedId(recipe.breed_id).Count);
            player.Refuses<ValidationException>(new FinishBreeding { breedingRoomId = room }, born);
        }
    }

    [Fact]
    public void TheWheelKeepsTheOddsThatItShows()
    {
        // Four sharks are needed here, because with two the wheel stops at the child without a
        // draw.
        Own("300023", "100011", "300001", "100004");
        Start("300023", "100011");
        // One raise comes first, so the wheel is measured against changed odds and not only
        // against those of the recipe.
        player.Run(new IncreaseFoalPossibility { breedingRoomId = room, index = 0 });
        int[] odds = [.. Session.possibilities];
        Assert.Equal(100, odds.Sum());

        const int turns = 20_000;
        int[] stops = new int[3];
        for (int seed = 1; seed <= turns; seed++)
        {
            // A stop at the child takes the session out of CHOOSED, and without this line the next
            // turn would be refused.
            Session.state = BreedingState.CHOOSED;
            stops[Spin(new GLibcRandR(seed))]++;
        }

        for (int i = 0; i < odds.Length; i++)
        {
            double expected = turns * odds[i] / 100.0;
            // The margin is four times the root of the expected count. Odds of 30 give 6000 stops,
            // with about 310 allowed either way. The seeds are fixed, so the outcome does not vary
            // between runs.
            Assert.InRange(stops[i], expected - (4 * Math.Sqrt(expected)), expected + (4 * Math.Sqrt(expected)));
        }
    }

    [Fact]
    public void FirstBreedingsAndCouponsMakeTheChildCertain()
    {
        // With two sharks nothing is drawn.
        Own("300002", "100003");
        GLibcRandR random = new(3);
        // A draw changes the generator's state, so an equal state afterwards shows that none was
        // made.
        long state = random.GetState();
        Start("300002", "100003");
        Assert.Equal(2, Spin(random));
        Assert.Equal(state, random.GetState());

        // Later a coupon overrules the draw, which is made all the same.
        Own("300001", "200006", "300002");
        // The room counts as taken in any other state, and Start would be refused.
        Session.state = BreedingState.NULL;
        Start("300002", "100003");
        // The child is left with one chance in a hundred, so the stop at 2 further down points to
        // the coupon and not to luck.
        Session.possibilities = [99, 0, 1];
        Assert.Equal(0, Spin(random));
        Assert.NotEqual(state, random.GetState());
        Give(ItemTypeConfig.ForceBreedingTargetPrivilege, 1);
        Assert.Equal(2, Spin(random));
        // The coupon was used up by that one turn.
        Assert.False(player.GetWallet().HasPrivilegeItem(ItemTypeConfig.ForceBreedingTargetPrivilege));
    }

    /// <summary>What a page offers in one state only must not do harm in another.</summary>
    [Fact]
    public void NothingHappensOutOfTurn()
    {
        Own("300002", "100003", "200006");
        ReplayAction[] steps =
        [
            new SpinTheWheel { breedingRoomId = room },
            new IncreaseFoalPossibility { breedingRoomId = room, index = 2 },
            new GiveUpBreeding { breedingRoomId = room },
            new SkipBreedingTime { breedingRoomId = room },
            new FinishBreeding { breedingRoomId = room },
            new CancelSocialBreeding { breedingRoomId = room },
            new BreedingTimeOut { breedingRoomId = room },
        ];
        (BreedingState State, int[] Allowed)[] cases =
        [
            (BreedingState.NULL, []),
            (BreedingState.CHOOSED, [0, 1, 2]),
            (BreedingState.BREEDING, [2, 3]),
            (BreedingState.WAITING_HELP, [5, 6]),
        ];
        Start("300002", "100003");
        // Start time and cost are written by hand, because the states below are set without the
        // commands that would fill them in. Allowed holds indexes into steps. Finishing, index 4,
        // is missing even under BREEDING, since the session started Now and its time has not
        // passed.
        Session.startTime = Now;
        Session.cost_snapshot = new ItemDesc(ItemTypeConfig.SocialPoint, 5);
        foreach ((BreedingState state, int[] allowed) in cases)
        {
            Session.state = state;
            for (int i = 0; i < steps.Length; i++)
            {
                if (allowed.Contains(i))
                {
                    // An allowed step is only checked and not run, so the session stays in the
                    // same state for the steps that follow.
                    ActionHandlers.Instance.Check(player.Action(), steps[i]);
                }
                else
                {
                    player.Refuses<ValidationException>(steps[i]);
                }
            }

            if (state != BreedingState.NULL)
            {
                // Whatever the room is busy with, it takes no second pair until its state is NULL
                // again.
                player.Refuses<ValidationException>(Pair("300002", "100003"));
            }
        }
    }

    [Fact]
    public void OnlyOwnSharksBreedAndOnlyKnownChildrenCome()
    {
        Own("300002", "100003");
        // The requests below spoil this one in turn: no parents, the same shark twice, breeds that
        // are not those of the sharks, and an unknown room.
        StartBreeding good = Pair("300002", "100003");
        player.Refuses<ValidationException>(new StartBreeding { breedingRoomId = room });
        player.Refuses<ValidationException>(new StartBreeding
        {
            breedingRoomId = room, parentUids = ["300002", "300002"], parentBreedIds = good.parentBreedIds,
        });
        player.Refuses<ValidationException>(new StartBreeding
        {
            breedingRoomId = room, parentUids = good.parentUids, parentBreedIds = ["200006", "300001"],
        });
        player.Refuses<ValidationException>(new StartBreeding
        {
            breedingRoomId = "nowhere", parentUids = good.parentUids, parentBreedIds = good.parentBreedIds,
        });
        // With its child locked, even the well-formed pair is refused.
        player.GetBreedCollections().Lock("300001");
        player.Refuses<ValidationException>(good);
    }

    [Theory]
    [InlineData(0, "HappyBreedingPromotion", 80)]
    [InlineData(0, "", 100)]
    [InlineData(1, "", 0)]
    public void ATurnCostsWhatEventsAndCouponsLeaveOfThePrice(int coupons, string eventType, int percent)
    {
        Own("300002", "100003", "200006", "300001");
        Give(ItemTypeConfig.FreeBreedingPrivilege, coupons);
        Start("300002", "100003");
        // The price of a turn is that of the child, 300001, and not of its parents.
        long price = player.GameConfigCollection.GetBreedRepository().Get<Breed>("300001").GetBreedingCost().Amount;
        long before = player.GetStorage().GetItemAmount(ItemTypeConfig.CurrencyFood);
        LiveEventItemDTO promotion = new()
        {
            EventId = "promotion", EventType = "HappyBreedingPromotion", BeginTime = Now - 1000, EndTime = Now + 1000,
            AdditionalParams = [new() { Key = "CostDiscount", Value = "20" }],
        };
        player.GetPlayerStatus().AddPlayerExp(100_000);
        // The promotion runs in all three cases, but its 20 percent are taken off only when the
        // command names the event type. A coupon brings the price to 0.
        SpinTheWheel spin = new() { breedingRoomId = room, eventID = eventType };
        // The context is built by hand because it has to carry the running event. PreHandle alone
        // already takes the food and gives the reward, so the balance can be compared without
        // running the rest.
        HandlerContext context = new(
            TestWorld.ProfileId, new GameWorld(player.GameConfigCollection, player, new LiveEventCollection([promotion])), Now, new GLibcRandR(1));
        int stop = ((SpinTheWheelPrehandleReturn)ActionHandlers.Instance.PreHandle(context, spin)!).targetIndex;

        Item? reward = stop == 2 ? null : BreedingActionHelper.GetReward(player.GameConfigCollection, player, room, stop);
        // A reward in food would hide part of the price, so it is added back. With 1000 before, a
        // price of 80 and a reward of 30, 950 remain, and 1000 + 30 - 950 is 80 again.
        long given = reward?.ItemId == ItemTypeConfig.CurrencyFood ? reward.Amount : 0;
        Assert.Equal(price * percent / 100, before + given - player.GetStorage().GetItemAmount(ItemTypeConfig.CurrencyFood));
        Assert.False(player.GetWallet().HasPrivilegeItem(ItemTypeConfig.FreeBreedingPrivilege));
    }

    [Fact]
    public void RaisesEndAtAHundredAndCostByThePoint()
    {
        Own("300023", "100011", "300001", "200006");
        Start("300023", "100011");
        Session.possibilities = [40, 40, 20];
        Breed child = player.GameConfigCollection.GetBreedRepository().Get<Breed>("100004");
        Assert.Equal(2, child.Star);
        // From 20 the raises bring 16, 19 and 45 points. The price of each is checked against the
        // points really gained.
        int[] expected = [36, 55, 100];
        foreach (int odds in expected)
        {
            int points = odds - Session.possibilities[2];
            long before = player.GetWallet().GetCurrency(ItemTypeConfig.Diamond);
            player.Run(new IncreaseFoalPossibility { breedingRoomId = room, index = 2 });
            Assert.Equal(odds, Session.possibilities[2]);
            // The table's price is for ten points, and a part of a diamond is rounded up: at 25
            // for ten, 19 points cost 47.5 and so 48.
            Assert.Equal(
                (long)Math.Ceiling(child.GetIncreasePossibilityCost().Amount * points / 10.0),
                before - player.GetWallet().GetCurrency(ItemTypeConfig.Diamond));
        }

        // At 100 nothing is left to raise. This refusal is an InsufficientResourcesException and
        // not the ValidationException met elsewhere.
        player.Refuses<InsufficientResourcesException>(new IncreaseFoalPossibility { breedingRoomId = room, index = 2 });
    }

    [Fact]
    public void ARaiseCostsNoDiamondMoreThanItsFactorSays()
    {
        const string dearer = """
            BreedingSettings.price_factors := [120]
            BreedingSettings.star_weights[*].weights := [1]
            Breed[*].breeding_possibility_cost = 10
            """;
        PlayerData breeder = TestWorld.NewPlayer(configs: TestWorld.Patched(TablePatch.Read(new StringReader(dearer), "test")));
        string nest = breeder.AddBuilding("3001");
        BreedingStatusData session = breeder.GetBreedingStatuses().Get(nest);
        (session.parents_breed, session.possibilities) = (["300023", "100011"], [90, 5, 5]);
        // Ten points are missing to 100, so the basic price is 10, and the factor of 120 percent
        // makes it 12. Since prices are rounded up, the smallest excess from floating-point
        // arithmetic would make it 13.
        Assert.Equal(12, IncreaseFoalPossibilityHelper.GetIncCost(breeder.Context(), nest, 0).Amount);
    }

    /// <summary>Skips for known species are cheaper three times a day.</summary>
    [Fact]
    public void CheapSkipsBeginAnewEveryDay()
    {
        Own("300023", "100011", "300001", "100004");
        Start("300023", "100011");
        long day = 24 * 3600;
        SkipBreedingTime skip = new() { breedingRoomId = room };
        // The discount shrinks with each skip of a day: a full price of 30 costs 21, 18 and 15,
        // and then 30. A day later the row starts again at 70 percent.
        foreach ((long time, int percent) in ((long, int)[])[(Now, 70), (Now, 60), (Now, 50), (Now, 100), (Now + day, 70)])
        {
            // A skip ends the waiting time, so state and start are set back before each round.
            Session.state = BreedingState.BREEDING;
            Session.startTime = time;
            long full = SkipBreedingTimeHelper.OriginalCost(skip, player.GameConfigCollection, player, time).Amount;
            long before = player.GetWallet().GetCurrency(ItemTypeConfig.Diamond);
            player.Run(skip, time);
            Assert.Equal(full * percent / 100, before - player.GetWallet().GetCurrency(ItemTypeConfig.Diamond));
            // The breeding counts as finished at the very second in which it started.
            Assert.True(BreedingActionHelper.IsBreedingFinished(player.GameConfigCollection, player, room, time));
        }
    }

    /// <summary>Who leaves the clan gets back what its sharks would have cost, once, but not what the world is asked for.</summary>
    [Fact]
    public void LeavingTheClanPaysItsRequestsBackOnce()
    {
        (List<string> pair, Breed child) = player.GameConfigCollection.GetBreedRecipeConfig().Recipes
            .Select(recipe => (recipe.parents, player.GameConfigCollection.GetBreedRepository().Get<Breed>(recipe.breed_id)))
            .First(static recipe => recipe.Item2.GetClanBreedingCost().Amount != recipe.Item2.GetWorldBreedingCost().Amount);
        // Only the second parent is owned, since the first is what the player wants to borrow.
        // That species and the child still have to be known.
        Own(pair[1]);
        player.GetBreedCollections().Unlock(pair[0], "test");
        player.GetBreedCollections().Unlock(child.Id, "test");
        player.Run(new BorrowSharkWorldWide { breedingRoomId = player.AddBuilding("3002"), parentUids = pair, parentBreedIds = pair });
        // The balance is taken after the request to the world has been paid for. If leaving the
        // clan paid that back as well, the comparison at the end would fail.
        long before = player.GetWallet().GetCurrency(ItemTypeConfig.SocialPoint);
        player.Run(new BorrowShark { breedingRoomId = room, parentUids = pair, parentBreedIds = pair });
        // The recipe was chosen because its prices for clan and world differ, so a mix-up of the
        // two would show here.
        Assert.Equal(child.GetClanBreedingCost().Amount, before - player.GetWallet().GetCurrency(ItemTypeConfig.SocialPoint));

        player.Run(new ResetOnLeaveClan());
        // The second run finds no request to pay back and must leave the balance as it is.
        player.Run(new ResetOnLeaveClan());
        Assert.Equal(before, player.GetWallet().GetCurrency(ItemTypeConfig.SocialPoint));
        player.Refuses<ValidationException>(new CancelSocialBreeding { breedingRoomId = room });
    }

    /// <summary>What was paid comes back once, and a late answer opens nothing.</summary>
    [Fact]
    public void AWithdrawnRequestIsPaidBackOnce()
    {
        string nest = player.AddBuilding("3002");
        Own("100003");
        player.GetBreedCollections().Unlock("300001", "test");
        BorrowSharkWorldWide request = new()
        {
            breedingRoomId = nest, parentUids = ["300002", "100003"], parentBreedIds = ["300002", "100003"],
        };
        long before = player.GetWallet().GetCurrency(ItemTypeConfig.SocialPoint);
        player.Run(request);
        Assert.True(player.GetWallet().GetCurrency(ItemTypeConfig.SocialPoint) < before);
        // The name is kept from before the withdrawal, to play the late answer with it.
        string session = player.GetBreedingStatuses().Get(nest).sessionId!;

        player.Run(new CancelSocialBreeding { breedingRoomId = nest });
        Assert.Equal(before, player.GetWallet().GetCurrency(ItemTypeConfig.SocialPoint));
        player.Refuses<ValidationException>(new BreedingTimeOut { breedingRoomId = nest });
        // The late answer is not refused with an exception. It runs and leaves the room in NULL.
        player.Run(new AcceptLentSharkWorldWide { breedingRoomId = nest, sessionId = session, isPlayer = true });
        Assert.Equal(BreedingState.NULL, player.GetBreedingStatuses().Get(nest).state);

        // The game lends a shark after ten minutes, and not a second sooner.
        player.Run(request);
        // The request was made anew, so its session name has to be read again.
        session = player.GetBreedingStatuses().Get(nest).sessionId!;
        TimeoutLentSharkWorldWide lend = new() { breedingRoomId = nest };
        player.Refuses<ValidationException>(lend, Now + 600);
        player.Run(lend, Now + 601);
        AcceptLentSharkWorldWide accept = new() { breedingRoomId = nest, sessionId = session };
        // The loan has already been made at this point, so the time alone is what refuses the
        // acceptance: 600 seconds are too few and 601 suffice.
        player.Refuses<ValidationException>(accept, Now + 600);
        player.Run(accept, Now + 601);
        Assert.Equal(BreedingState.CHOOSED, player.GetBreedingStatuses().Get(nest).state);
    }

    [Fact]
    public void FiveSharksADayCanBeLent()
    {
        Own("300002");
        // The same shark and session serve five times over, so the limit counts loans and not
        // sharks.
        LentSharkWorldWide lend = new() { sessionId = "s", sharkId = Uid("300002") };
        for (int i = 0; i < 5; i++)
        {
            Assert.Equal(
                [(ItemTypeConfig.Coin, 50L), (ItemTypeConfig.SocialPoint, 5L)],
                ((List<Item>)player.Run(lend)!).Select(static item => (item.ItemId, item.Amount)));
        }

        player.Refuses<ValidationException>(lend);
        // A day later the count has started afresh, and the same request passes.
        player.Run(lend, Now + (24 * 3600));
    }

    private void Give(string itemId, long amount)
    {
        // A theory may ask for 0 coupons, and then nothing is produced.
        if (amount > 0)
        {
            ItemCommandService.Produce(player.Context(), itemId, amount);
        }
    }

    private void Own(params string[] breedIds)
    {
        // Where asks about each breed just before its shark is made, so a breed named twice in one
        // call is added once. Breeds the player already has are skipped, and sharks can be shared
        // between breedings.
        foreach (string breedId in breedIds.Where(breedId => !player.GetFishes().OwnsBreed(breedId)))
        {
            player.GetFishes().CollectNewShark(
                player.GetFishes().SpawnNewShark(TestWorld.ProfileId, "Ann", breedId, 1, null), player.Context(), null, "test", null);
        }
    }

    /// <summary>
    /// The breed must be owned already; without such a shark the lookup gives null and the access
    /// to Id throws.
    /// </summary>
    private string Uid(string breedId) => player.GetFishes().GetWithBreedId(breedId)!.Id;

    /// <summary>
    /// The breed ids are passed as the uids of the parents too, and the commands here accept them
    /// in both places.
    /// </summary>
    private StartBreeding Pair(string left, string right) => new()
    {
        breedingRoomId = room, parentUids = [left, right], parentBreedIds = [left, right],
    };

    private void Start(string left, string right)
    {
        BreedRecipe recipe = player.GameConfigCollection.GetBreedRecipeRepository().GetRecipe([left, right], null);
        // StartBreeding refuses a pair whose child is not yet known, so the child is unlocked
        // first.
        player.GetBreedCollections().Unlock(recipe.Child, "test");
        player.Run(Pair(left, right));
    }

    /// <summary>
    /// This runs the whole command, so the price is paid and the session moves on. The session has
    /// to be in CHOOSED.
    /// </summary>
    private int Spin(IRandom random) =>
        ((SpinTheWheelPrehandleReturn)player.Run(new SpinTheWheel { breedingRoomId = room }, Now, random)!).targetIndex;
}
