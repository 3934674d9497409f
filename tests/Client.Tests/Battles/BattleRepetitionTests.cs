/*
 * Plays whole battles from seeded records and seeded players, and checks that they end, that they
 * repeat exactly under parallel load, and that a replay passes through the same states. The seed
 * yields the record, the inputs and, in two of the tests, the mode, so a failure can be played
 * again from its number. BattleGround.Play runs the battle and hands it to a callback, where the
 * inputs are made and the states noted. Equality is judged by text: the JSON of the log, the
 * service log, or a digest of the state.
 */
using Newtonsoft.Json;

namespace ZOLT.Tests.Battles;

public sealed class BattleRepetitionTests
{
    /// <summary>Battles of all kinds, played at random, end without a fault.</summary>
    [Fact]
    public void EveryBattleEnds()
    {
        Parallel.For(0, 400, seed =>
        {
            BattleService.eGameplayMode mode = (BattleService.eGameplayMode)(seed % 4);
            BattleLog log = BattleGround.RandomLog(seed);
            if (mode == BattleService.eGameplayMode.RAID)
            {
                // Replaced after the random record is made, so a raid has one opponent while the
                // player's team stays as the seed drew it.
                log.OpponentTeam = [BattleGround.Boss(seed)];
            }

            try
            {
                BattleService battle = BattleGround.Play(BattleGround.Create(log, mode), BattleGround.RandomPlayer(seed));
                Assert.True(battle.Data.IsBattleEnd);
            }
            catch (Exception fault)
            {
                // Parallel.For gathers faults from many threads, so each one must carry its own
                // seed, mode and record to be played again.
                throw new InvalidOperationException($"Battle {seed}, {mode}: {log.ToJson()}", fault);
            }
        });
    }

    /// <summary>The same record and inputs give the same battle, however many others run beside it.</summary>
    [Fact]
    public void BattlesRepeatThemselvesSideBySide()
    {
        string[] alone = [.. Enumerable.Range(0, 16).Select(Tell)];
        // Seed i % 16 comes up four times, and AsOrdered keeps result i at place i: result 35
        // belongs to seed 3.
        string[] together = [.. Enumerable.Range(0, 64).AsParallel().AsOrdered().WithDegreeOfParallelism(8).Select(i => Tell(i % 16))];
        for (int i = 0; i < together.Length; i++)
        {
            Assert.Equal(alone[i % 16], together[i]);
        }

        static string Tell(int seed)
        {
            BattleService battle = BattleGround.Play(BattleGround.Create(BattleGround.RandomLog(seed)), BattleGround.RandomPlayer(seed));
            return battle.Log.ToJson() + JsonConvert.SerializeObject(battle.Diary!.ServiceLog);
        }
    }

    /// <summary>The record of a played battle, written and read, leads through the same states to the same end.</summary>
    [Fact]
    public void ReplaysFollowTheBattleFrameByFrame()
    {
        int inputs = 0;
        for (int seed = 0; seed < 40; seed++)
        {
            BattleService.eGameplayMode mode = (BattleService.eGameplayMode)(seed % 3);
            List<string> played = [];
            BattleService battle = BattleGround.Create(BattleGround.RandomLog(seed), mode);
            Action<BattleService> player = BattleGround.RandomPlayer(seed);
            BattleGround.Play(battle, running =>
            {
                // Noted before the player acts, because the replay is compared at that same moment
                // of the frame.
                played.Add(BattleGround.Digest(running));
                player(running);
            });
            BattleLog record = new();
            record.FromJson(battle.Log.ToJson());
            inputs += battle.Log.Input.Count;

            BattleService replay = BattleGround.Create(
                record, mode, BattleServiceMode.REPLAY, BattleService.eVirtualMode.AUTO_TEST);
            BattleGround.Play(replay, running =>
            {
                Assert.Equal(played[running.Frame], BattleGround.Digest(running));
                running.Input.Excute(new BattleInputBehaviour_SKILL_TRIGGER("P0", 0)); // the player watches and changes nothing
            });
            // A replay that stopped early would pass every check in the callback; only the end
            // state shows it.
            Assert.Equal(BattleGround.Digest(battle), BattleGround.Digest(replay));
            Assert.Equal(battle.Log.ToJson(), replay.Log.ToJson());
        }

        Assert.True(inputs > 100, "hardly anything was played");
    }
}
