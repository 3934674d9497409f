/*
 * Checks when the computer player fires a skill and when it sends in a waiting shark. Begin builds
 * a battle at 10 frames a second from a record that each test may change, and updates it until the
 * fight starts. Both tests then set the damage factor to 0, so that lives stay where they were put
 * and only the computer's decisions matter.
 */
namespace ZOLT.Tests.Battles;

public sealed class ComputerPlayerTests
{
    /// <summary>The opponent fires when its skill is full, later with a longer reaction, and never without a computer player.</summary>
    [Fact]
    public void TheOpponentFiresInItsOwnTime()
    {
        int quick = FirstSkill(log => log.AIReactionOffset = 0), slow = FirstSkill(log => log.AIReactionOffset = 3);
        // Three seconds of reaction at 10 frames a second are 30 frames, give or take two.
        Assert.InRange(slow - quick, 28, 32);
        Assert.Equal(-1, FirstSkill(log => log.IsAIAvailable = false));
    }

    /// <summary>A shark that waits saves an ally near its end, if it beats the foe; it doesn't push a healthy one aside.</summary>
    [Theory]
    [InlineData("300013", 20, true)]
    [InlineData("300013", 80, false)]
    [InlineData("100012", 20, false)]
    public void TheBenchComesToTheRescue(string waiting, int lifePercent, bool comes)
    {
        BattleService battle = Begin(log => log.OpponentTeam = [Shark("O0", "200009"), Shark("O1", waiting)]);
        battle.Settings.DamageFactor = 0;
        BattleSharkData fighting = battle.Data.Members.Opponents[0], bench = battle.Data.Members.Opponents[1];
        fighting.Life = fighting.MaxLife * lifePercent / 100;
        // The fighting shark can't use its skill, so only the choice to change sharks is left to
        // observe.
        fighting.AttachBuff(
            new BattleStunBuffData { Name = "Mute", Tags = [BattleBuffTag.eTag.BLOCK_TRIGGER_SKILL] }, battle, battle.Data.Members.Players[0]);
        for (int frame = 0; frame < 100; frame++)
        {
            battle.Update();
        }

        Assert.Equal(comes, bench.InBattleField);
    }

    /// <summary>
    /// Gives the number of frames from the start of the fight to the first skill, or -1 if none is
    /// triggered within 200 frames.
    /// </summary>
    private static int FirstSkill(Action<BattleLog> change)
    {
        BattleService battle = Begin(change);
        battle.Settings.DamageFactor = 0;
        for (int frame = 0; frame < 200; frame++)
        {
            if (battle.Data.Members.Opponents[0].Skills[0].State == BattleSharkSkill.eSkillState.Triggering)
            {
                return frame;
            }

            battle.Update();
        }

        return -1;
    }

    private static BattleService Begin(Action<BattleLog> change)
    {
        BattleLog log = new()
        {
            Session = "thinking",
            PlayerTeam = [Shark("P0", "200013")],
            OpponentTeam = [Shark("O0", "200013")],
            FPS = 10,
            IsAIAvailable = true,
            SkillChargeFactor = 1,
            BiteDamageFactor = 1,
        };
        // Applied after the defaults, so a test can override them, and before the battle is built
        // from the record.
        change(log);
        BattleService battle = BattleGround.Create(log);
        while (battle.CurrentRound()?.State != BattleRoundState.eState.FIGHT)
        {
            battle.Update();
        }

        return battle;
    }

    private static BattleLog_Shark Shark(string id, string breed) => new() { uid = id, breedId = breed, level = 100 };
}
