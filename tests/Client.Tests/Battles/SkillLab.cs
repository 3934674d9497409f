/*
 * Sets up a recorded three against three battle around one skill and steps it by hand, so that
 * tests can compare the skill's effect with the numbers in its texts. The constructor gives the
 * skill to the first shark of the player's team and a plain one to each ally. Callers then usually
 * Fire, read the values they care about, and step one more frame in which the skill works. One
 * update counts as a tenth of a second.
 */
using Dorvane.BaseGame;

namespace ZOLT.Tests.Battles;

/// <summary>A fight in which bites do nothing, so that all that changes is a skill's doing.</summary>
internal sealed class SkillLab
{
    private const string Assassin = "100012", Fighter = "200013", Tank = "300013";

    /// <param name="foeClass">The class of all foes.</param>
    public SkillLab(string skillId, BattleSharkData.eSharkClass foeClass = BattleSharkData.eSharkClass.Fighter, string owner = Assassin)
    {
        // A class other than Assassin or Tank gets the Fighter breed.
        string foe = foeClass switch
        {
            BattleSharkData.eSharkClass.Assassin => Assassin,
            BattleSharkData.eSharkClass.Tank => Tank,
            _ => Fighter,
        };
        BattleServiceConfigSourceCollection sources = BattleGround.Sources;
        BattleLog log = new()
        {
            Session = skillId,
            PlayerTeam = [Shark("P0", owner, 100), Shark("P1", owner, 100), Shark("P2", owner, 100)],
            OpponentTeam = [Shark("O0", foe, 200), Shark("O1", foe, 200), Shark("O2", foe, 200)],
            PlayerAddionalSkills = [[skillId], ["BASH"], ["BASH"]],
            FPS = 10,
            SkillChargeFactor = 1,
            BiteDamageFactor = 1,
        };
        Battle = new BattleService(
            BattleServiceMode.RECORD,
            log,
            sources with { Assets = new NoOwnSkills(sources.Assets) },
            BattleService.eVirtualMode.NULL,
            BattleService.eGameplayMode.DUEL_SWITCH);
        Battle.Settings.DamageFactor = 0;
        Battle.Settings.RollingDamageApplyLevelOffset = 1000;
        Skill.ResetRound(1);
    }

    public BattleService Battle { get; }

    public IReadOnlyList<BattleSharkData> Team => Battle.Data.Members.Players;

    public IReadOnlyList<BattleSharkData> Foes => Battle.Data.Members.Opponents;

    public BattleSharkData Owner => Team[0];

    public BattleSharkData Foe => Foes[0];

    public BattleSharkSkill Skill => Owner.Skills[0];

    /// <summary>A number of the skill's texts.</summary>
    public float Number(string name) => float.Parse(Text(name)!);

    public bool Says(string name) => Text(name) is not null;

    public SkillLab UntilFight() => Until(BattleRoundState.eState.FIGHT);

    public SkillLab Until(BattleRoundState.eState state)
    {
        // The state must still lie ahead, since the loop ends only when it is reached.
        while (Battle.CurrentRound()?.State != state)
        {
            Battle.Update();
        }

        return this;
    }

    /// <summary>Fires the skill and stops in the frame before it works.</summary>
    public SkillLab Fire()
    {
        UntilFight();
        Assert.True(Skill.Trigger(Battle.CurrentRound(), inOrder: false), $"{Skill.SO.Name} cannot be fired");
        // With a delay of 0.5 s and a display of 1.5 s the skill works in frame 20, so this steps
        // 19 and leaves the last one to the caller.
        int frames = (int)MathF.Round((Skill.SO.BattleSkillCutsceneDelay + Skill.SO.CutsceneConfig.DisplayDuration) * 10);
        return Frames(frames - 1);
    }

    public SkillLab Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Battle.Update();
        }

        return this;
    }

    /// <summary>Puts a buff on a shark; without a name it gets one of its own.</summary>
    public void Attach(BattleSharkData shark, BattleBuffData buff)
    {
        // The number of buffs already on the shark serves as the name, so a first buff is called 0
        // and a second one 1, and they stay apart.
        buff.Name = buff.Name.Length > 0 ? buff.Name : $"{shark.Buffs.GetBuffCount()}";
        shark.AttachBuff(buff, Battle, Foe);
    }

    private static BattleLog_Shark Shark(string id, string breed, int level) =>
        new() { uid = id, breedId = breed, level = level, skillLevel = [0, 0, 0] };

    /// <summary>Leaves the species without their own skills.</summary>
    private sealed class NoOwnSkills(IBattleAssets assets) : IBattleAssets
    {
        public bool Exists(string path) => assets.Exists(path);

        /// <summary>
        /// Only the request for a species' skill list is answered with an empty one; other loads,
        /// such as that of the tested skill, pass through.
        /// </summary>
        public T? Load<T>(string path)
            where T : DataAsset => typeof(T) == typeof(BattleSharkSkillDataList)
            ? (T)(DataAsset)new BattleSharkSkillDataList()
            : assets.Load<T>(path);
    }

    private string? Text(string name) => Skill.SO.LocParamSetting.Find(number => number.Key == name)?.Value;
}
