using Vantor;
using static ZOLT.BattleCutsceneSharkConfig;

namespace ZOLT;

/// <summary>What sets the show of one skill apart: its colours, effects and sound, and the stagings in which it is played.</summary>
public sealed class BattleSkillLook : DataAsset
{
    private const string Folder = "battle/cutscenes/";
    private const string Plain = "PLAIN";

    /// <summary>As a scene of its own.</summary>
    public BattleCutsceneStaging CutsceneConfig { get; set; } = null!;

    /// <summary>As a scene of a boss fight; without one, as in duels.</summary>
    public BattleCutsceneStaging? RaidCutsceneConfig { get; set; }

    /// <summary>By the fighting sharks where they stand, while the skill is too weak for a scene.</summary>
    public BattleCutsceneStaging LiteConfig { get; set; } = null!;

    /// <summary>Colours of the water behind the scene: above, in the middle, below.</summary>
    public List<Color32> Water { get; set; } = [];

    /// <summary>Gathers around the shark before its skill.</summary>
    public Template? CutsceneLaunchVFX { get; set; }

    public float CutsceneLaunchVFXLifeTime { get; set; } = 1.5f;

    public string CutsceneSFX { get; set; } = "";

    /// <summary>On the shark whose skill it is, and on its team.</summary>
    public Template? OwnVFX { get; set; }

    /// <summary>On those who suffer it.</summary>
    public Template? FoeVFX { get; set; }

    /// <summary>A skill without a look of its own takes that of its family: the longest beginning of its name that has one.</summary>
    public static BattleSkillLook Of(GameEngine engine, BattleSharkSkillData skill)
    {
        string name = skill.Icon;
        while (name.Length > 0 && !engine.Assets.Exists($"{Folder}{name}.asset"))
        {
            name = name[..Math.Max(0, name.LastIndexOf('_'))];
        }

        return engine.Assets.Load<BattleSkillLook>(Folder + (name.Length > 0 ? name : Plain))!;
    }

    /// <summary>The skill as one of its stagings plays it.</summary>
    public BattleCutsceneLook In(BattleCutsceneStaging staging) => new(
        staging.CameraAniTrigger,
        staging.CutsceneDecoList,
        Water,
        CutsceneLaunchVFX,
        CutsceneLaunchVFXLifeTime,
        CutsceneSFX,
        staging.Sharks.ConvertAll(part => part with
        {
            VFX = part.VFX ?? (part.SharkRole is eCutsceneSharkRole.TRIGGER or eCutsceneSharkRole.TRIGGER_ALLY ? OwnVFX : FoeVFX),
        }));
}

/// <summary>The places, moves and camera of a skill's scene. Many skills share one.</summary>
public sealed class BattleCutsceneStaging : DataAsset
{
    /// <summary>What the camera of the scene does.</summary>
    public AnimationClip? CameraAniTrigger { get; set; }

    /// <summary>Stands around the sharks during the scene.</summary>
    public List<Template> CutsceneDecoList { get; set; } = [];

    public List<BattleCutsceneSharkConfig> Sharks { get; set; } = [];
}
