/*
 * Checks how bubbles rise in a battle, what tapping them pays, and how the ones left over
 * disappear. Begin builds a battle with bubbles switched on and updates it until the round reaches
 * the wanted state; BeginAmongCoins does so with a table in which coins are the only bubble. The
 * tests then send service commands or add actions, and read the bubbles from the Packs of
 * BattleSubService_EnergyPack. Tap and Rewards get their answers from the command object itself,
 * which the battle has filled in by the time SendServiceCommand returns.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT.Tests.Battles;

public sealed class BubbleTests
{
    /// <summary>Each of the 17 kinds pays its reward or makes the shark in the field stronger.</summary>
    [Fact]
    public void EveryBubblePaysOrHelps()
    {
        foreach (BattleAreaBubbleConfigItem row in BattleGround.Sources.Configs.GetBattleAreaConfig().Bubbles.Values)
        {
            BattleService battle = Begin(BattleGround.Sources, BattleRoundState.eState.FIGHT);
            BattleSharkData shark = battle.Data.Members.Players[0];
            // Noted before the bubble is tapped, since its help shows only as a rise over these
            // values.
            int attack = shark.Attack, critical = shark.CriticalRate;
            battle.SendServiceCommand(new BattleServiceCommand_ENERGY_PACK_GENERATE($"{row.bubble_id}"));
            BattleSubService_EnergyPack bubbles = battle.GetService<BattleSubService_EnergyPack>()!;
            string id = Assert.Single(bubbles.Packs).InstanceId;
            Assert.True(Tap(battle, id), row.bubble_name);
            // A second tap on the same id must fail, or one bubble could pay twice.
            Assert.False(Tap(battle, id), row.bubble_name);
            bool isHelp = shark.Attack > attack || shark.CriticalRate > critical;
            // Exactly one of the two must hold: a row with a reward may not strengthen, and a row
            // without one must.
            Assert.True(isHelp != (row.reward_id.Length > 0), row.bubble_name);
            // Helping bubbles don't appear among the rewards, so the missing key counts as 0.
            Assert.Equal(isHelp ? 0 : 1, Rewards(battle).GetValueOrDefault($"{row.bubble_id}"));
        }
    }

    /// <summary>Five diamonds a day, two of which the player has had; then coins come in their place.</summary>
    [Fact]
    public void TheDaysLimitHolds()
    {
        // The two that were collected before the battle count against the five, which leaves 5 - 2
        // = 3 diamonds.
        BattleService battle = Begin(BattleGround.Sources, BattleRoundState.eState.FIGHT, log => log.CollectedBubblesBeforeBattle = new() { ["1011"] = 2 });
        for (int i = 0; i < 5; i++)
        {
            battle.SendServiceCommand(new BattleServiceCommand_ENERGY_PACK_GENERATE("1011"));
        }

        // No bubble has been tapped here, so the limit is applied when bubbles rise and not when
        // they are collected.
        Assert.Equal(
            "DIAMONDS DIAMONDS DIAMONDS BACKUP BACKUP",
            string.Join(' ', battle.GetService<BattleSubService_EnergyPack>()!.Packs.Select(pack => pack.SO.Name)));
    }

    /// <summary>An effect may hand out an item; it travels the same road as tapped bubbles, to the last coin.</summary>
    [Fact]
    public void AnEffectCanPayLikeBubbles()
    {
        BattleService battle = Begin(BattleGround.Sources, BattleRoundState.eState.FIGHT);
        battle.AddAction(battle.Data.Members.Players[0], new BattleCollectResourceActionData { ResourceId = "102001", ResourceAmount = 143 });
        // Rewards holds how often each bubble was paid, not its worth. Each count times the
        // reward_amount of its row must add up to exactly 143, with nothing lost to rounding.
        Assert.Equal(143, Rewards(battle).Sum(paid => paid.Value * battle.Configs.GetBattleAreaConfig().Bubbles[paid.Key].reward_amount));
        // The item is paid at once; no bubble is left waiting for a tap.
        Assert.Empty(battle.GetService<BattleSubService_EnergyPack>()!.Packs);
    }

    /// <summary>One effect may be several, and let bubbles rise for the player to tap.</summary>
    [Fact]
    public void AnEffectCanLetSeveralBubblesRise()
    {
        BattleService battle = Begin(BattleGround.Sources, BattleRoundState.eState.FIGHT);
        battle.AddAction(battle.Data.Members.Players[0], new BattleMultiActionData
        {
            ActionList = [new BattleGenerateEnergyPackActionData { BubbleId = "1001" }, new BattleGenerateEnergyPackActionData { BubbleId = "1002" }],
        });
        Assert.Equal(2, battle.GetService<BattleSubService_EnergyPack>()!.Packs.Count);
    }

    /// <summary>Before a fight six bubbles rise, half a second apart. What the player leaves is gone before the bites begin.</summary>
    [Fact]
    public void ABurstOpensTheFight()
    {
        BattleService battle = BeginAmongCoins();
        BattleSubService_EnergyPack bubbles = battle.GetService<BattleSubService_EnergyPack>()!;
        List<int> counts = [];
        while (battle.CurrentRound()!.State == BattleRoundState.eState.PICKUP_ENERGY)
        {
            // Noted before each update, so the index in the list is the number of frames since the
            // phase began.
            counts.Add(bubbles.Packs.Count);
            battle.Update();
        }

        // IndexOf finds the first frame with 1, 2, up to 6 bubbles. The steps of five frames are
        // the half second between them.
        Assert.Equal([13, 18, 23, 28, 33, 38], Enumerable.Range(1, 6).Select(count => counts.IndexOf(count)));
        Assert.Equal(0, counts[^1]);
        // Bubbles that nobody taps vanish unpaid.
        Assert.Empty(Rewards(battle));
    }

    /// <summary>What is left goes at its own pace, however long it had to wait for its turn.</summary>
    [Fact]
    public void LeftBubblesGoOneByOne()
    {
        BattleService battle = BeginAmongCoins();
        battle.Settings.BattleEnergyPackFactoryData = new()
        {
            GenerateSpeed = 0.1f, GenerateLimit = 5, CollectLimit = 1, AutoPickupSpeed = 0.5f,
        };
        BattleSubService_EnergyPack bubbles = battle.GetService<BattleSubService_EnergyPack>()!;
        while (bubbles.Packs.Count < 5)
        {
            battle.Update();
        }

        // One tap fills the CollectLimit of 1, after which the four others have to leave by
        // themselves.
        Assert.True(Tap(battle, bubbles.Packs[0].InstanceId));
        List<int> gone = [];
        // The update stands in the loop's step, so the count is compared after each frame. Two
        // bubbles leaving in one frame would give a single entry, and the count of four below
        // would fail.
        for (int left = bubbles.Packs.Count; left > 0; battle.Update())
        {
            if (bubbles.Packs.Count < left)
            {
                left = bubbles.Packs.Count;
                gone.Add(battle.Frame);
            }
        }

        Assert.Equal(4, gone.Count);
        // The first departure is left out, because its moment depends on the wait before it. With
        // departures at frames 40, 45, 50 and 55, the pairs are 45 to 50 and 50 to 55.
        Assert.All(gone.Skip(1).Zip(gone.Skip(2)), static pair => Assert.InRange(pair.Second - pair.First, 4, 6));
    }

    private static BattleService BeginAmongCoins()
    {
        GameConfigCollection configs = new();
        Dictionary<string, GameConfigBase?> tables = ConfigGroupScript.Init();
        // Has to be swapped before the tables are loaded and resolved below, so that the
        // collection is built with the coins.
        tables[nameof(GameConfigKey.BattleArea)] = new CoinArea();
        configs.LoadFromConfigDictionary(tables, resolveConfig: true);
        // The with expression makes a copy, so the sources that other tests share keep their own
        // tables.
        return Begin(BattleGround.Sources with { Configs = configs }, BattleRoundState.eState.PICKUP_ENERGY);
    }

    /// <summary>
    /// The change is applied to the record before the battle is built from it. The battle comes
    /// back in the first frame of the wanted state; until a round exists, CurrentRound gives null
    /// and the loop goes on.
    /// </summary>
    private static BattleService Begin(
        BattleServiceConfigSourceCollection sources, BattleRoundState.eState state, Action<BattleLog>? change = null)
    {
        BattleLog log = BattleGround.RandomLog(1);
        log.IsBubbleAvailable = true;
        // Both teams get the same single shark, so neither has an advantage of class or level.
        log.PlayerTeam = log.OpponentTeam = [new BattleLog_Shark { uid = "A", breedId = "200013", level = 100 }];
        change?.Invoke(log);
        BattleService battle = new(
            BattleServiceMode.RECORD, log, sources, BattleService.eVirtualMode.NULL, BattleService.eGameplayMode.DUEL_SWITCH);
        while (battle.CurrentRound()?.State != state)
        {
            battle.Update();
        }

        return battle;
    }

    private static bool Tap(BattleService battle, string id)
    {
        BattleServiceCommand_INPUT_ENERGY_PACK_COLLECTED tap = new(id);
        battle.SendServiceCommand(tap);
        return tap.IsDone;
    }

    /// <summary>
    /// The keys are bubble ids and the values are how often each was paid; an amount needs the
    /// row's reward_amount as well.
    /// </summary>
    private static IReadOnlyDictionary<string, int> Rewards(BattleService battle)
    {
        BattleServiceCommand_ENERGY_PACK_REWARD_COLLECTED question = new();
        battle.SendServiceCommand(question);
        return question.Collected;
    }

    /// <summary>A sea of nothing but coins.</summary>
    private sealed class CoinArea : BattleAreaConfig
    {
        public CoinArea()
        {
            // Both phases draw from pool 1, whose only entry is 1001, so whatever the random draw
            // gives, coins rise.
            areas.Add("0", new() { opening_bubbles_pool_id = 1, combat_bubbles_pool_id = 1 });
            pools.Add("1", new() { pool_id = 1, bubbles = [new() { id = 1001, weight = 1 }] });
            bubbles.Add("1001", new() { bubble_id = 1001, bubble_name = "COINS", reward_id = "102001", reward_amount = 10 });
            configKey = nameof(GameConfigKey.BattleArea);
        }
    }
}
