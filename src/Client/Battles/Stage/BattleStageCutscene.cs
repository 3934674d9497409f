using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shows great skills as scenes of their own: the stage makes room, copies of the sharks play their parts.</summary>
/// <remarks>The battle doesn't wait: the scene lasts as long as the skill is shown.</remarks>
public sealed class BattleStageCutscene : View
{
    /// <summary>Seen by the scene's camera alone.</summary>
    public const int Layer = 17;

    private const string SkillLayer = "Skill";
    private const string Rush = "Rush";
    private const float RushSeconds = 1.3f;

    private static readonly Color32 RushTrail = new(255, 225, 150, 170);
    private const float MixTime = 0.5f;

    private readonly Dictionary<string, SceneObject> copies = [];
    private readonly List<SceneObject> decorations = [];

    /// <summary>Moves the camera of the scene.</summary>
    public TimelinePlayer CameraAnimator { get; set; } = null!;

    public Camera CutsceneCamera { get; set; } = null!;

    /// <summary>The cameras that rest meanwhile.</summary>
    public List<Camera> StageCameras { get; } = [];

    /// <summary>A scene runs, or is about to.</summary>
    public bool IsLaunching { get; private set; }

    private BattleService? Battle => BattleManager?.Service;

    /// <summary>Chooses who plays which part. Parts without a living shark are left out.</summary>
    public static List<(BattleCutsceneSharkConfig Part, BattleSharkData Shark)> Cast(
        BattleCutsceneLook look, Members members, IRoundMembers round, IBattleSharkDataInfo trigger)
    {
        List<BattleSharkData> chosen = [];
        List<(BattleCutsceneSharkConfig, BattleSharkData)> cast = [];
        foreach (BattleCutsceneSharkConfig part in look.Sharks)
        {
            BattleSharkData? shark = part.SharkRole switch
            {
                BattleCutsceneSharkConfig.eCutsceneSharkRole.TRIGGER => members.Get(trigger.StaticData.Id),
                BattleCutsceneSharkConfig.eCutsceneSharkRole.TRIGGER_OPPONENT => members.Get(round.GetInfo(trigger.Group.Other()).StaticData.Id),
                BattleCutsceneSharkConfig.eCutsceneSharkRole.TRIGGER_ALLY => members.Get(trigger.Group).FirstOrDefault(one => !chosen.Contains(one)),
                _ => members.Get(trigger.Group.Other()).FirstOrDefault(one => !chosen.Contains(one)),
            };
            if (shark is null)
            {
                continue;
            }

            chosen.Add(shark);
            if (!shark.IsDead)
            {
                cast.Add((part, shark));
            }
        }

        return cast;
    }

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case BattleRoundPrepareCommand when copies.Count == 0 && Battle is { } battle:
                BattleStageSharks sharks = new(this);
                foreach (BattleSharkData shark in battle.Data.Members.All)
                {
                    SceneObject copy = sharks.Build(shark, Transform);
                    copy.Active = false;
                    copies.Add(shark.Id, copy);
                }

                break;
            case BattleSkillCommand { Content: { Type: BattleSkillCommandContent.eSkillCmdType.Trigger, Shark: { } trigger, Skill.SO: { } skill } content }
                when !IsLaunching && skill.GetCutscene(Battle!.GameplayMode).IsLaunchCutsceneCamera:
                StartRoutine(Run(trigger, skill, content.IsSwitch ? skill.BattleSwitchDelay : skill.BattleSkillCutsceneDelay, content.DeltaTime));
                break;
        }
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

    private IEnumerator<Wait?> Run(IBattleSharkDataInfo trigger, BattleSharkSkillData skill, float delay, float seconds)
    {
        IsLaunching = true;
        AudioManager?.TransitionToSnapshot("SS_BATTLE_CINEMATIC", MixTime);
        yield return Wait.Seconds(delay);
        if (Battle?.CurrentRound() is { } round)
        {
            BattleCutsceneLook look = BattleCutsceneLook.Of(Engine, skill);
            yield return StartRoutine(Show(
                look, Cast(look, Battle.Data.Members, round.MembersInfo, trigger).Select(one => (one.Part, copies[one.Shark.Id])), seconds - 0.1f));
        }

        AudioManager?.TransitionToSnapshot("SS_BATTLE_LEVEL01", MixTime);
        IsLaunching = false;
    }

    /// <summary>Plays a scene with sharks that stand below this object.</summary>
    public IEnumerator<Wait?> Show(BattleCutsceneLook look, IEnumerable<(BattleCutsceneSharkConfig Part, SceneObject Shark)> cast, float seconds)
    {
        List<SceneObject> sharks = [];
        foreach ((BattleCutsceneSharkConfig part, SceneObject shark) in cast)
        {
            sharks.Add(shark);
            StartRoutine(Play(shark, part));
        }

        decorations.AddRange(look.CutsceneDecoList.Select(deco => deco.Copy(SceneObject)));
        decorations.ForEach(static deco => BattleStageSharks.SetLayer(deco, Layer));
        CutsceneCamera.Light = LightOf(look);
        CutsceneCamera.SceneObject.Active = true;
        StageCameras.ForEach(static camera => camera.Covered = true);
        if (look.CameraAniTrigger is not null)
        {
            CameraAnimator.Play(look.CameraAniTrigger);
        }

        if (look.CutsceneSFX.Length > 0)
        {
            AudioManager?.Play(look.CutsceneSFX);
        }

        yield return Wait.Seconds(MathF.Max(0, seconds));
        decorations.ForEach(static deco => deco.Destroy());
        decorations.Clear();
        sharks.ForEach(static shark => shark.Active = false);
        StageCameras.ForEach(static camera => camera.Covered = false);
        CutsceneCamera.SceneObject.Active = false;
    }

    /// <summary>Lets a copy do its part.</summary>
    private IEnumerator<Wait?> Play(SceneObject copy, BattleCutsceneSharkConfig part)
    {
        copy.Active = true;
        BattleStageSharks.SetLayer(copy, Layer);
        copy.Transform.LocalPosition = part.Position;
        copy.Transform.LocalAngles = part.Roatation;
        Animator animator = copy.GetScriptInTree<Animator>()!;
        animator.SetLayerWeight(DuelSharkVisual.FightLayer, 0);
        animator.SetLayerWeight(animator.LayerOf(SkillLayer), part.AniTrigger.StartsWith(SkillLayer, StringComparison.Ordinal) ? 1 : 0);
        if (part.TriggerDelay > 0)
        {
            yield return Wait.Seconds(part.TriggerDelay);
        }

        animator.SetTrigger(part.AniTrigger);
        if (part.AniTrigger.Contains(Rush, StringComparison.Ordinal))
        {
            GhostTrailEmitter.Trail(copy, RushTrail, RushSeconds, fadeSeconds: 0.3f);
        }

        if (part.VFX is not null)
        {
            yield return Wait.Seconds(part.VFXDelay);
            SceneObject effect = part.VFX.Copy(BattleSharkVisualHelper.GetJoint(copy, part.VFXJointName).SceneObject);
            BattleStageSharks.SetLayer(effect, Layer);
            effect.Destroy(part.VFXLifeTime);
        }
    }

    /// <summary>The scene has light of its own, whatever the place of the fight.</summary>
    private LightSetting LightOf(BattleCutsceneLook look)
    {
        LightSetting light = LightSetting.SharkPage with
        {
            BackLightPosition = LightSetting.SharkPage.BackLightPosition + Transform.Position,
            BackLightReach = 6,
            Fog = FogSetting.None,
            Shafts = 0.7f,
            Vignette = 0.55f,
        };
        return look.Water is [var top, var middle, var bottom]
            ? light with
            {
                WaterTop = top.ToVector3(),
                WaterMiddle = middle.ToVector3(),
                WaterBottom = bottom.ToVector3(),
                Rim = (top.ToVector3() * 1.1f) + new Vector3(0.2f)
            }
            : light;
    }
}
