using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>How battles are shown. None of it changes how they end.</summary>
public sealed class BattleVisualConfigData : DataAsset
{
    private const string Path = "battle/looks/Stage";

    /// <summary>A boss strikes, and a boss is beaten.</summary>
    public List<Template> BossVFXList { get; } = [];

    /// <summary>The colours of the player's team and of the other one.</summary>
    public List<Color32> BattleGroupColor { get; } = [];

    /// <summary>A bubble takes taps in a circle so many times as wide as itself.</summary>
    public float BattleEnergyPackColliderSize { get; set; } = 1.3f;

    /// <summary>Without levels, battles take place in open water.</summary>
    public bool BattleLevelActive { get; set; } = true;

    /// <summary>Seconds of the dash before the first bite, and the shares of it where the sharks slow down and crash.</summary>
    public float BattleSharkDashAnimationLength { get; set; } = 1.7f;

    public float BattleSharkSlideSlowDownTimeStamp { get; set; } = 0.2f;

    public float BattleSharkCrashSpeedUpTimeStamp { get; set; } = 0.35f;

    /// <summary>How far that dash carries a shark ahead of its own place.</summary>
    public float BattleSharkDashReach { get; set; } = 2.6f;

    /// <summary>Bursts from the player's shark when that dash begins.</summary>
    public Template? BattleSharkCrashVFX { get; set; }

    /// <summary>Follows sharks that dash.</summary>
    public Template? BattleSharkWakeVFX { get; set; }

    /// <summary>Where jaws have closed on a foe, on one of the player's sharks, and where they have closed hard.</summary>
    public Template? BattleSharkBiteVFX { get; set; }

    public Template? BattleSharkBittenVFX { get; set; }

    public Template? BattleSharkCriticalBiteVFX { get; set; }

    public Template? BattleSharkWinnerStageVFX { get; set; }

    public float BattleSharkWinnerStageVFXLifeTime { get; set; } = 2;

    public Template? BattleSharkLoserStageVFX { get; set; }

    public float BattleSharkLoserStageVFXLifeTime { get; set; } = 3;

    /// <summary>The flash of a shark that is bitten.</summary>
    public FalloffVFXOrderConfig BattleHitFalloffVFXConfig { get; set; } = new();

    public BattleCameraShakeConfig BattleCameraShakeConfig { get; set; } = new();

    /// <summary>How the camera follows a fighting shark; of several rows for a class the last one counts.</summary>
    public List<BattleCameraFightingFocuseConfig> BattleCameraFightingFocuseConfig { get; } = [];

    public Vector3 BattleCameraFightOffsetPosition { get; set; }

    /// <summary>Degrees: aside, up, and around the line of sight.</summary>
    public Vector3 BattleCameraFightOffsetRotation { get; set; }

    /// <summary>One of them is drawn for each skill that is shown on the stage itself.</summary>
    public List<NoCutsceneSkillCameraConfig> NoCutsceneSkillCameraConfigs { get; } = [];

    /// <summary>Two sharks whose line is steeper than so many degrees lie level in the picture of such a skill, and the sea leans.</summary>
    public float NoCutsceneSkillCameraBalanceAngle { get; set; }

    /// <summary>So many times as large as a shark of its length is a boss shown.</summary>
    public float BossGrowth { get; set; } = 1;

    /// <summary>Length that a shark of medium size has on the stage. Small ones are shown larger than they are, large ones smaller.</summary>
    public float BattleSharkLength { get; set; } = 4.8f;

    public static BattleVisualConfigData Of(GameEngine engine) =>
        engine.Assets.Load<BattleVisualConfigData>(Path) ?? throw new FileNotFoundException("Battles have no look.", Path);

    public BattleCameraFightingFocuseConfig FocusOf(BattleSharkData.eSharkClass sharkClass) =>
        BattleCameraFightingFocuseConfig.FindLast(row => row.SharkClass == sharkClass) ?? new BattleCameraFightingFocuseConfig();
}

/// <summary>How the camera follows a fighting shark of a class.</summary>
[Authored]
public sealed record BattleCameraFightingFocuseConfig
{
    public BattleSharkData.eSharkClass SharkClass { get; init; }

    /// <summary>Share of the way that the camera turns in a step.</summary>
    public float Speed { get; init; } = 0.02f;

    /// <summary>How much less it turns in some steps.</summary>
    public float Range { get; init; } = 0.01f;
}

/// <summary>From where a skill is seen that has no scene of its own.</summary>
[Authored]
public sealed record NoCutsceneSkillCameraConfig
{
    public float NoCutsceneSkillCameraDist { get; init; } = 25;
}
