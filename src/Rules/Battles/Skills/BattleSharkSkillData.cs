using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>One level of a skill: how it charges, what it does, when a computer player fires it, which events wake it.</summary>
public sealed class BattleSharkSkillData : DataAsset
{
    public int SkillPowerLevel = 1;

    /// <summary>What happens while the skill is shown, in order of progress.</summary>
    public List<BattleSkillCutsceneActionConfig> CutsceneActionDataList = [];

    /// <summary>What the skill does when it has been shown.</summary>
    public List<BattleActionData> ActionDataList = [];

    /// <summary>Seconds that a computer player waits before it fires.</summary>
    public float AutoTriggerReactionTime = 0.2f;

    /// <summary>Share of that wait which chance may leave out.</summary>
    public float AutoTriggerReactionTime_RandomLaunchProgress = 1;
    public List<BattleActionTriggerConditionData> AutoTriggerConditions = [];
    public BattleSharkSkillATCJoint? AutoTriggerConditionJoint;

    /// <summary>Ways to think, of which a battle draws one.</summary>
    public BattleSharkSkillATCJoint[] AutoTriggerConditionJointGroup = [];

    /// <summary>Set for skills that fire by themselves.</summary>
    public List<BattleSharkSkillPTCData> PassiveTriggerConditions = [];

    /// <summary>Seconds from empty to full. What nobody sets never fills.</summary>
    public float CoolDown = 2147483648f;

    /// <summary>Share of the charge that a battle begins with.</summary>
    public float DefaultChargeProgress = 1;

    /// <summary>The picture's name; views make it.</summary>
    public string Icon = "";
    public bool ShowCDInUI;

    /// <summary>Seconds from the trigger to the show, for a shark in the field.</summary>
    public float BattleSkillCutsceneDelay = 0.6f;

    /// <summary>Seconds from the trigger to the show, for a shark that has to swim in first.</summary>
    public float BattleSwitchDelay = 0.6f;
    public float BattleSwitchVFXDuration = 0.2f;
    public bool BlockTriggerInBattlefield;
    public bool ShowSkillTriggerHint = true;

    /// <summary>Keys of the name, the description and the short tip.</summary>
    public string LocalizationKey = "";

    /// <inheritdoc cref="LocalizationKey"/>
    public string DescLocKey = "";

    /// <inheritdoc cref="LocalizationKey"/>
    public string TipLocKey = "";

    /// <summary>The numbers that stand in the texts.</summary>
    public List<BattleSkillDataLocParamConfig> LocParamSetting = [];
    public BattleCutsceneData CutsceneConfig = new();

    /// <summary>Takes the place of the other in boss fights.</summary>
    public BattleCutsceneData? RaidCutsceneConfig;

    public BattleCutsceneData GetCutscene(BattleService.eGameplayMode mode) =>
        mode == BattleService.eGameplayMode.RAID && RaidCutsceneConfig is not null ? RaidCutsceneConfig : CutsceneConfig;

    /// <summary>A passive skill for the team that works from a certain place in it.</summary>
    /// <param name="checkCondition">Only the first place counts.</param>
    public bool IsLeaderSkill(bool checkCondition) =>
        PassiveTriggerConditions.Count > 0
        && ActionDataList.Exists(action => action.Conditions.Any(
            condition => condition is BattleActionMemberOrderConditionData order && (!checkCondition || order.Order == 1)));

    /// <summary>A passive skill of the shark's own.</summary>
    public bool IsSpecialSkill(bool checkCondition) => PassiveTriggerConditions.Count > 0 && !IsLeaderSkill(checkCondition);

    /// <summary>A skill that is fired.</summary>
    public bool IsPositiveSkill() => PassiveTriggerConditions.Count == 0;
}

[Authored]
public sealed class BattleSkillCutsceneActionConfig
{
    /// <summary>0 to 1.</summary>
    public float Progress;
    public required BattleActionData Action;
}

/// <summary>A named value in a skill's texts.</summary>
[Authored]
public sealed class BattleSkillDataLocParamConfig
{
    public string Key = "";
    public string Value = "";

    /// <summary>The value is itself the key of a text.</summary>
    public bool IsSupportLoc;
}

/// <summary>How a skill is shown.</summary>
public sealed class BattleCutsceneData : DataAsset
{
    public float DisplayDuration = 2;

    /// <summary>The stage makes room for a scene of its own.</summary>
    public bool IsLaunchCutsceneCamera = true;
    public string CameraAniTrigger = "";
    public string CutsceneSFX = "";
}
