namespace ZOLT;

/// <summary>What a skill has come to.</summary>
public sealed class BattleSkillCommandContent
{
    public enum eSkillCmdType
    {
        Default = 0,
        Init = 1,
        Disable = 2,

        /// <summary>Ready to be fired.</summary>
        Enable = 3,

        /// <summary>Charging.</summary>
        TurnCD = 4,
        Trigger = 5,
    }

    public eSkillCmdType Type { get; private set; }

    public BattleSharkData? Shark { get; private set; }

    public BattleSharkSkill? Skill { get; private set; }

    public float DeltaTime { get; private set; }

    /// <summary>The skill brings its shark into the field.</summary>
    public bool IsSwitch { get; private set; }

    public void Init(eSkillCmdType type, BattleSharkData shark, BattleSharkSkill skill, float deltaTime, bool isSwitch)
    {
        Type = type;
        Shark = shark;
        Skill = skill;
        DeltaTime = deltaTime;
        IsSwitch = isSwitch;
    }

    public void Reset()
    {
        Type = eSkillCmdType.Default;
        Shark = null;
        Skill = null;
        DeltaTime = 0;
        IsSwitch = false;
    }
}

/// <summary>A skill charges, is ready or is fired.</summary>
public sealed class BattleSkillCommand() : BattleCommand(eType.SKILL)
{
    public BattleSkillCommandContent Content { get; } = new();

    public BattleSkillTrackerContent? TrackerContent { get; private set; }

    public void Init(
        BattleSkillCommandContent.eSkillCmdType type,
        BattleSharkData shark,
        BattleSharkSkill skill,
        float deltaTime = 0,
        bool isSwitch = false,
        BattleSkillTrackerContent? trackerContent = null)
    {
        Content.Init(type, shark, skill, deltaTime, isSwitch);
        TrackerContent = trackerContent;
    }

    public override void Recyle()
    {
        Content.Reset();
        TrackerContent = null;
    }
}

/// <summary>A passive skill has worked.</summary>
public sealed class BattlePassiveSkillCommand : BattleCommand
{
    public BattlePassiveSkillCommand(
        BattleSkillCommandContent.eSkillCmdType type, BattleSharkData shark, BattleSharkSkill skill, BattleSkillTrackerContent trackerContent)
        : base(eType.PASSIVE_SKILL)
    {
        Content.Init(type, shark, skill, deltaTime: 0, isSwitch: false);
        TrackerContent = trackerContent;
    }

    public BattleSkillCommandContent Content { get; } = new();

    public BattleSkillTrackerContent TrackerContent { get; }
}

/// <summary>How far a fired skill has come, in every frame until it works.</summary>
public sealed class BattleSkillTriggeringCommand(
    IBattleSharkDataInfo shark,
    BattleSharkSkill.eSkillTriggeringState state,
    float stateProgress,
    BattleSharkSkillData skillSO,
    IBattleSharkDataInfo? switchOffShark) : BattleCommand(eType.SKILL_TRIGGERING)
{
    public IBattleSharkDataInfo Shark => shark;

    public BattleSharkSkill.eSkillTriggeringState State => state;

    /// <summary>0 to 1 within the state.</summary>
    public float StateProgress => stateProgress;

    public BattleSharkSkillData SkillSO => skillSO;

    /// <summary>The shark that makes room for the skill's owner.</summary>
    public IBattleSharkDataInfo? SwitchOffShark => switchOffShark;
}

/// <summary>A fired skill has worked; the fight goes on.</summary>
public sealed class BattleSkillTriggeredCommand() : BattleCommand(eType.SKILL_TRIGGERED);

/// <summary>What a skill has done, for statistics.</summary>
public sealed class BattleSkillTrackerCommand(BattleSkillTrackerContent trackerContent) : BattleCommand(eType.SKILL_TRACKER)
{
    public BattleSkillTrackerContent TrackerContent => trackerContent;
}

/// <summary>A computer player would fire this skill of the player's now.</summary>
public sealed class BattleSkillAIInputAvailableCommand() : BattleCommand(eType.SKILL_AI_INPUT_AVAILABLE)
{
    public string SharkInstanceId { get; private set; } = "";

    public int SharkSkillIndex { get; private set; }

    public void Init(string id, int index)
    {
        SharkInstanceId = id;
        SharkSkillIndex = index;
    }
}

/// <summary>The facts of one use of a skill.</summary>
/// <remarks>The lists hold a number for each member of a team: first its life, after the skill the change of it.</remarks>
public sealed class BattleSkillTrackerContent
{
    public required BattleSharkSkill Skill { get; init; }

    public required IBattleSharkDataInfo OwnerShark { get; init; }

    /// <summary>"normal", "effective" or "restrain": how the owner's class stands to its foe's.</summary>
    public string Restrain { get; init; } = "";

    public bool IsSwitch { get; set; }

    /// <summary>The player had ordered the skill before it was ready.</summary>
    public bool InOrder { get; set; }

    public IBattleSharkDataInfo? SwitchOffShark { get; set; }

    public int SharkDPS { get; init; }

    public int SharkEffectiveLife { get; init; }

    public int OpponentEffectiveLife { get; init; }

    public string OffSharkBreed { get; init; } = "";

    public string OffSharkUid { get; init; } = "";

    public int OffSharkLife { get; init; }

    public List<int> PlayerTeamDeltaLife { get; init; } = [];

    public List<int> OpponentTeamDeltaLife { get; init; } = [];

    /// <summary>Seconds since the battle began.</summary>
    public float TriggerTime { get; init; }
}
