using System.Numerics;
using Vantor;
using static ZOLT.BattleCutsceneSharkConfig;

namespace ZOLT;

/// <summary>Shows great skills as scenes of their own: the stage makes room, copies of the sharks play their parts.</summary>
/// <remarks>The battle doesn't wait: the scene lasts as long as the skill is shown.</remarks>
public sealed class BattleStageCutscene : View
{
    /// <summary>Seen by the scene's camera alone.</summary>
    public const int Layer = 17;

    private const string Rush = "Skill_Rush";
    private const float RushSeconds = 1.1f;
    private const float MixTime = 0.5f;

    /// <summary>Seconds by which a scene ends before its skill.</summary>
    private const float Return = 0.1f;

    private static readonly Color32 RushTrail = new(255, 225, 150, 170);

    private readonly Dictionary<string, BattleSharkCutsceneVisual> copies = [];
    private readonly List<SceneObject> decorations = [];
    private readonly List<BattleSharkCutsceneVisual> staged = [];

    /// <summary>When the running scene is over by the battle's own time. Where frames are long, the picture is late.</summary>
    private float sceneEnd;

    /// <summary>Moves the camera of the scene.</summary>
    public TimelinePlayer CameraAnimator { get; set; } = null!;

    public Camera CutsceneCamera { get; set; } = null!;

    public BattleLens Lens { get; set; } = null!;

    /// <summary>Below the scene's camera; it sees the level, in the colours of the skill.</summary>
    public Camera BackgroundCamera { get; set; } = null!;

    /// <summary>The cameras that rest meanwhile.</summary>
    public List<Camera> StageCameras { get; } = [];

    /// <summary>A scene runs, or is about to.</summary>
    public bool IsLaunching { get; private set; }

    private BattleService? Battle => BattleManager.Service;

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case BattleRoundPrepareCommand when copies.Count == 0 && Battle is { } battle:
                BattleStageSharks sharks = new(this, Lens);
                foreach (BattleSharkData shark in battle.Data.Members.All)
                {
                    bool isBoss = battle.GameplayMode == BattleService.eGameplayMode.RAID && shark.Group == ZOLT.Battle.BattleGroup.OPPONENT;
                    copies.Add(shark.Id, Engage(sharks.Build(shark, Transform, isBoss ? BattleVisualConfigData.Of(Engine).BossGrowth : 1), isBoss));
                }

                break;
            case BattleSkillCommand { Content: { Type: BattleSkillCommandContent.eSkillCmdType.Trigger, Shark: { } trigger, Skill.SO: { } skill } content }
                when (!IsLaunching || BattlePauseTracking.TimeOf(BattleManager) >= sceneEnd) && skill.GetCutscene(Battle!.GameplayMode).IsLaunchCutsceneCamera:
                StopRoutines();
                EndScene();
                StartRoutine(Run(trigger, skill, content.IsSwitch ? skill.BattleSwitchDelay : skill.BattleSkillCutsceneDelay, content.DeltaTime));
                break;
        }
    }

    /// <summary>Lets a model below this object wait for its parts.</summary>
    public static BattleSharkCutsceneVisual Engage(SceneObject model, bool isBoss)
    {
        BattleSharkCutsceneVisual copy = isBoss ? model.AddScript<RaidBossCutsceneVisual>() : model.AddScript<BattleSharkCutsceneVisual>();
        copy.Size = model.Transform.LocalScale.X;
        BasicFunc.ChangeLayersRecursively(model, Layer);
        model.Active = false;
        return copy;
    }

    /// <summary>Plays a scene.</summary>
    /// <param name="isMirrored">What foes do in duels comes from their side of the picture.</param>
    public IEnumerator<Wait?> Show(
        BattleCutsceneLook look, List<(BattleCutsceneSharkConfig Part, BattleSharkCutsceneVisual Shark)> cast, float seconds, bool isMirrored = false)
    {
        staged.AddRange(cast.Select(static one => one.Shark));
        cast.ForEach(one => one.Shark.Play(isMirrored ? Mirrored(one.Part) : one.Part));
        SetAttack(cast);
        decorations.AddRange(look.CutsceneDecoList.Select(deco => deco.Copy(SceneObject)));
        decorations.ForEach(static deco => BasicFunc.ChangeLayersRecursively(deco, Layer));
        SetLight(look.Water);
        SetOnAir(true);
        if (look.CameraAniTrigger is not null)
        {
            CameraAnimator.Play(look.CameraAniTrigger);
        }

        if (look.CutsceneSFX.Length > 0)
        {
            AudioManager.Play(look.CutsceneSFX);
        }

        yield return Wait.Seconds(MathF.Max(0, seconds));
        EndScene();
    }

    protected override void OnCreated()
    {
        CutsceneCamera.SceneObject.Active = false;
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StageCameras.ForEach(static camera => camera.Covered = false);
    }

    private static BattleCutsceneSharkConfig Mirrored(BattleCutsceneSharkConfig part) =>
        part with { Position = part.Position * new Vector3(-1, -1, 1), Roatation = part.Roatation * new Vector3(-1, -1, 1) };

    /// <summary>Whatever their sizes, the attack of the one ends in the other.</summary>
    private static void SetAttack(List<(BattleCutsceneSharkConfig Part, BattleSharkCutsceneVisual Shark)> cast)
    {
        (BattleCutsceneSharkConfig? part, BattleSharkCutsceneVisual? attacker) = cast.Find(static one => one.Part.SharkRole == eCutsceneSharkRole.TRIGGER);
        BattleSharkCutsceneVisual? victim = cast.Find(static one => one.Part.SharkRole >= eCutsceneSharkRole.TRIGGER_OPPONENT).Shark;
        if (attacker is null || victim is null)
        {
            return;
        }

        attacker.SceneObject.GetScript<FighterFigure>()!.AimAt(victim.SceneObject.GetScript<FighterFigure>()!);
        if (part.AniTrigger == Rush)
        {
            GhostTrailEmitter.Trail(attacker.SceneObject, RushTrail, RushSeconds, fadeSeconds: 0.3f);
        }
    }

    private IEnumerator<Wait?> Run(IBattleSharkDataInfo trigger, BattleSharkSkillData skill, float delay, float seconds)
    {
        IsLaunching = true;
        seconds -= Return;
        sceneEnd = BattlePauseTracking.TimeOf(BattleManager) + delay + seconds;
        AudioManager.TransitionToSnapshot("SS_BATTLE_CINEMATIC", MixTime);
        yield return Wait.Seconds(delay);
        if (Battle is { } battle && battle.CurrentRound() is { } round)
        {
            BattleCutsceneLook look = BattleCutsceneLook.Of(Engine, skill, battle.GameplayMode);
            yield return StartRoutine(Show(
                look,
                look.GetCutsceneSharkConfigs(battle.Data.Members, round.MembersInfo, trigger).ConvertAll(one => (one.Part, copies[one.Shark.Id])),
                seconds,
                isMirrored: trigger.Group == ZOLT.Battle.BattleGroup.OPPONENT && battle.GameplayMode != BattleService.eGameplayMode.RAID));
        }

        AudioManager.TransitionToSnapshot("SS_BATTLE_LEVEL01", MixTime);
        IsLaunching = false;
    }

    private void EndScene()
    {
        decorations.ForEach(static deco => deco.Destroy());
        decorations.Clear();
        staged.ForEach(static shark => shark.SceneObject.Active = false);
        staged.Clear();
        SetOnAir(false);
    }

    private void SetOnAir(bool isOn)
    {
        CutsceneCamera.SceneObject.Active = isOn;
        StageCameras.ForEach(camera => camera.Covered = isOn);
    }

    /// <summary>The scene has light of its own, and the level sinks into water of the skill's colours.</summary>
    private void SetLight(List<Color32> water)
    {
        LightSetting level = Engine.Part<DrawingWorld>().Light;
        if (water is [var top, var middle, var bottom])
        {
            level = level with
            {
                WaterTop = top.ToVector3(),
                WaterMiddle = middle.ToVector3(),
                WaterBottom = bottom.ToVector3(),
                Rim = (top.ToVector3() * 1.1f) + new Vector3(0.2f),
                Glare = top.ToVector3() * 0.4f,
                Shafts = 0.7f,
            };
        }

        BackgroundCamera.Light = level with { Fog = level.Fog with { Start = 0 } };
        CutsceneCamera.Light = BattleLight.OnSharks(level, Transform.Position);
    }
}
