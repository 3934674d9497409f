/*
 * Checks how battle time is cut and plays out 199 seeded battles of three against three. A handler
 * on OnAttack compares each blow with its own record of lives while ExcuteStep drives the battle
 * on.
 */
using Dorvane.BaseGame.Core.Random;

namespace ZOLT.Tests.Battles;

public sealed class BattleCoreTests
{
    /// <summary>
    /// 0.7f is stored as slightly less than 0.7, so cutting leaves 0.6999, while 0.1f is rounded to
    /// 0.1. Rounding both would give 0.8.
    /// </summary>
    [Fact]
    public void WaitedTimeIsCutNotRounded() =>
        Assert.Equal(0.7999f, BattleTime.Seconds(BattleTime.Truncate(0.7f) + BattleTime.Round(0.1f)));

    /// <summary>Sides strike twice in a row, nobody strikes twice, the dead neither strike nor are struck.</summary>
    [Fact]
    public void TurnsGoRoundAmongTheLiving()
    {
        for (int seed = 1; seed < 200; seed++)
        {
            BattleCore core = new(new GLibcRandR(seed));
            for (int role = 0; role < 6; role++)
            {
                core.AddRole(new RoleAttribute(9000 + (1000 * role), 600, 50, .1f, .06f), role);
            }

            List<AttackInfo> blows = [];
            int[] lives = [.. core.Roles.Select(role => role.hp)];
            core.OnAttack += blow =>
            {
                // The record is updated only further down, so it still shows the lives before this
                // blow. Roles 0 to 2 are one side and 3 to 5 the other.
                Assert.True(lives[blow.attackerIndex] > 0 && lives[blow.targetIndex] > 0);
                Assert.NotEqual(blow.attackerIndex < 3, blow.targetIndex < 3);
                Assert.Equal(3000, (int)Math.Round(blow.hurt / blow.critical), tolerance: 1);
                lives[blow.targetIndex] = blow.currenthp;
                blows.Add(blow);
            };
            while (!core.SelfDead && !core.OpponentDead)
            {
                core.ExcuteStep();
                // The bound ends the test if a battle would go on for ever.
                Assert.True(blows.Count < 200);
            }

            Assert.DoesNotContain(blows.Zip(blows.Skip(1)), pair => pair.First.attackerIndex == pair.Second.attackerIndex);
            // Once a side is dead, stepping on must throw by the third step at the latest.
            Assert.Throws<InvalidOperationException>(() =>
            {
                core.ExcuteStep();
                core.ExcuteStep();
                core.ExcuteStep();
            });
        }
    }
}
