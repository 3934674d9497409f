using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>How a skill is shown: as a scene of its own, or by the fighting sharks on their stage.</summary>
public sealed class BattleCutsceneLook : DataAsset
{
    private const string Folder = "battle/cutscenes/";
    private const string Plain = "PLAIN";

    /// <summary>What the camera of the scene does.</summary>
    public AnimationClip? CameraAniTrigger { get; set; }

    /// <summary>Stands around the sharks during the scene.</summary>
    public List<Template> CutsceneDecoList { get; set; } = [];

    /// <summary>Colours of the water behind the scene: above, in the middle, below.</summary>
    public List<Color32> Water { get; set; } = [];

    /// <summary>Gathers around the shark before its skill.</summary>
    public Template? CutsceneLaunchVFX { get; set; }

    public float CutsceneLaunchVFXLifeTime { get; set; } = 1.5f;

    public string CutsceneSFX { get; set; } = "";

    public List<BattleCutsceneSharkConfig> Sharks { get; set; } = [];

    /// <summary>The part of the shark whose skill it is.</summary>
    public BattleCutsceneSharkConfig? TriggerConfig => Sharks.Find(static shark => shark.SharkRole == BattleCutsceneSharkConfig.eCutsceneSharkRole.TRIGGER);

    public BattleCutsceneSharkConfig? TriggerOpponentConfig =>
        Sharks.Find(static shark => shark.SharkRole == BattleCutsceneSharkConfig.eCutsceneSharkRole.TRIGGER_OPPONENT);

    /// <summary>A skill without a look of its own takes that of its family: the longest beginning of its name that has one.</summary>
    public static BattleCutsceneLook Of(GameEngine engine, BattleSharkSkillData skill)
    {
        string name = skill.Icon;
        while (name.Length > 0 && !engine.Assets.Exists($"{Folder}{name}.asset"))
        {
            name = name[..Math.Max(0, name.LastIndexOf('_'))];
        }

        return engine.Assets.Load<BattleCutsceneLook>(Folder + (name.Length > 0 ? name : Plain))!;
    }
}

/// <summary>The part of one shark.</summary>
[Authored]
public sealed record BattleCutsceneSharkConfig
{
    public enum eCutsceneSharkRole
    {
        /// <summary>Whose skill it is.</summary>
        TRIGGER = 0,
        TRIGGER_ALLY = 1,
        TRIGGER_OPPONENT = 2,
        TRIGGER_OPPONENT_ALLY = 3,
    }

    public eCutsceneSharkRole SharkRole { get; init; }

    public Vector3 Position { get; init; }

    /// <summary>Degrees.</summary>
    public Vector3 Roatation { get; init; }

    /// <summary>What it does, after so many seconds.</summary>
    public string AniTrigger { get; init; } = "";

    public float TriggerDelay { get; init; }

    public Template? VFX { get; init; }

    public float VFXLifeTime { get; init; } = 1.5f;

    public float VFXDelay { get; init; }

    public BattleSharkVisualHelper.eJoint VFXJointName { get; init; } = BattleSharkVisualHelper.eJoint.BODY;
}
