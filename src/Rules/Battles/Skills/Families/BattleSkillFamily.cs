using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>One skill with all its levels, told in words such as "hit" and "freeze".</summary>
/// <remarks>
/// The numbers of the words hold at strength 1. A level's power makes the strength; hits, heals, charge and the seconds of
/// states grow with it, costs and factors don't.
/// </remarks>
public sealed class BattleSkillFamily : DataAsset
{
    /// <summary>From this power on a skill has a scene of its own.</summary>
    private const int CutscenePower = 5;

    public List<BattleSkillWord> Words = [];

    /// <summary>Sets a passive skill apart from one that is fired.</summary>
    public Wake Wakes;

    /// <summary>Seconds from empty to full, of skills that are fired.</summary>
    public float CoolDown = 14;

    /// <summary>What each level takes off, for the skill whose power never grows.</summary>
    public float CoolDownPerLevel;
    public float DefaultChargeProgress = 0.5f;

    /// <summary>When a computer player fires it.</summary>
    public BattleSharkSkillATCJoint? AutoTriggerConditionJoint;

    /// <summary>The seconds that a computer player needs at most to see its chance.</summary>
    public float AutoTriggerReactionTime = 0.2f;

    /// <summary>The skill whose texts and picture this one shares; empty for its own.</summary>
    public string Texts = "";

    /// <summary>What wakes a passive skill.</summary>
    public enum Wake
    {
        /// <summary>Nothing: the skill is fired.</summary>
        Nothing = 0,

        /// <summary>The battle's begin, if the shark leads its team.</summary>
        Leader = 1,
        SwitchOff = 2,
        RoundWin = 3,
        AllyDeath = 4,

        /// <summary>The shark's own bite.</summary>
        Bite = 5,
    }

    /// <param name="level">From 1.</param>
    public BattleSharkSkillData Make(string id, int level, int powerLevel)
    {
        var maker = new BattleSkillMaker(id, powerLevel);
        string texts = Texts.Length > 0 ? Texts : Name;
        List<BattleActionData> actions = maker.Build(Words);
        var skill = new BattleSharkSkillData
        {
            Name = id,
            SkillPowerLevel = powerLevel,
            ActionDataList = actions,
            Icon = texts,
            LocalizationKey = $"SKILL_{texts}",
            DescLocKey = $"SKILL_{texts}_DESC",
            TipLocKey = $"SKILL_{texts}_TIP",
            LocParamSetting = maker.Numbers,
        };
        if (Wakes == Wake.Nothing)
        {
            actions.AddRange(maker.Build(BattleSkillWord.ClassRider));
            skill.CoolDown = CoolDown - (CoolDownPerLevel * (level - 1));
            skill.DefaultChargeProgress = DefaultChargeProgress;
            skill.ShowCDInUI = true;
            skill.AutoTriggerConditionJoint = AutoTriggerConditionJoint;
            skill.AutoTriggerReactionTime = AutoTriggerReactionTime;
            bool isScene = powerLevel >= CutscenePower;
            skill.CutsceneConfig = new BattleCutsceneData { IsLaunchCutsceneCamera = isScene, DisplayDuration = isScene ? 2 : 0.8f };
            return skill;
        }

        skill.PassiveTriggerConditions = [EventOf(Wakes)];
        skill.ShowSkillTriggerHint = false;
        if (Wakes == Wake.Leader)
        {
            actions.ForEach(action => action.Conditions = [new BattleActionMemberOrderConditionData()]);
        }
        else if (Wakes == Wake.Bite)
        {
            skill.CoolDown = 0.1f;
            skill.DefaultChargeProgress = 0;
        }

        return skill;
    }

    internal static BattleSharkSkillPTCData EventOf(Wake wake) => wake switch
    {
        Wake.Leader => new BattleSharkSkillPTCData_DEFAULT("FIRST_ROUND_PREPARE"),
        Wake.SwitchOff => new BattleSharkSkillPTCData_SWITCH_OFF(),
        Wake.RoundWin => new BattleSharkSkillPTCData_ROUND_WIN(),
        Wake.AllyDeath => new BattleSharkSkillPTCData_ALLY_DIE(),
        Wake.Bite => new BattleSharkSkillPTCData_ATTACK_HIT { Mode = BattleSharkSkillPTCData_ATTACK_HIT.eMode.ATTACK_TARGET },
        _ => throw new ArgumentOutOfRangeException(nameof(wake), wake, "A skill that is fired waits for no event."),
    };
}
