using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shows a shark of a battle: base of those that fight duels and those that fight bosses.</summary>
public abstract class BattleSharkVisualDisplayController : View
{
    private const string Trunk = "ROOT/BODYW";

    /// <summary>How far a bite throws its victim, and a critical one.</summary>
    private const float Recoil = 0.6f;
    private const float HardRecoil = 0.85f;
    private const float WoundSeconds = 1.2f;

    private readonly List<SceneObject> effects = [];
    private BattleSharkBuffVFXController? buffs;
    private List<SkinnedMeshRenderer> renders = [];

    /// <summary>The shark that is shown.</summary>
    public abstract IBattleSharkDataInfo SharkData { get; }

    public Animator Animator => SceneObject.GetScriptInTree<Animator>()!;

    [NotAuthored]
    public FighterFigure Figure { get; private set; } = null!;

    /// <summary>The animator's layer of fights.</summary>
    public int FightLayer { get; private set; }

    [NotAuthored]
    public Material DefaultSharkMaterial { get; private set; } = null!;

    [NotAuthored]
    public Mesh DefaultSharkMesh { get; private set; } = null!;

    /// <summary>The name of the material that the shark wears now.</summary>
    public string SwitchedMaterialName => renders[0].SharedMaterial?.Name ?? "";

    public string SwitchedMeshName => renders[0].Mesh?.Name ?? "";

    /// <summary>Lets the shark's skin flash.</summary>
    public BattleSharkMaterialPatcher Skin => SceneObject.GetScript<BattleSharkMaterialPatcher>() ?? SceneObject.AddScript<BattleSharkMaterialPatcher>();

    /// <summary>A point that the shark looks at, for effects that fly from it.</summary>
    protected abstract Vector3 OpponentPosition { get; }

    internal BattleVisualConfigData Look => BattleVisualConfigData.Of(Engine);

    /// <summary>How fast the movements of a fight go, so that they keep step with the battle.</summary>
    public float FightPace => MathF.Round(BattleManager.Service!.Settings.BattleAnimationSpeed * SharkData.FightAnimationSpeed * 10000) / 10000;

    public Transform Joint(eJoint joint) => BattleSharkVisualHelper.GetJoint(SceneObject, joint);

    /// <summary>Shows an effect for a time; its last fifth is there to fade out.</summary>
    /// <param name="inWorld">The effect stays where it began while the shark swims on.</param>
    /// <param name="faces">Turns the effect towards the foe.</param>
    public void TriggerVFX(Template? effect, Transform target, float lifeTime, bool inWorld = false, float delay = 0, bool faces = false)
    {
        if (effect is not null)
        {
            StartRoutine(PlayVFX(effect, target, lifeTime, inWorld || faces, delay, faces));
        }
    }

    /// <summary>Called by clips: shows the effect of a movement, as the shark's level and side have it.</summary>
    public void OnFightAnimationVFX(string configName)
    {
        if (BattleSharkFightAnimationVFXData.Find(Engine, configName) is { } data && data.At(SharkData.StaticData.Level) is { } config)
        {
            TriggerVFX(config.For(SharkData.Group), Joint(data.Joint), config.LifeTime, config.GenerateInWorld);
        }
    }

    /// <summary>Called by the clips of skills. Only copies in a scene answer it.</summary>
    public void AnimationVFX(string configName)
    {
    }

    /// <summary>Called by clips.</summary>
    public void OnCameraShake() => facade.SendMessageCommand(NotiConst.BATTLE_EVENT, new BattleShakeCameraCommand());

    /// <summary>Ends the movements of the fight, which carry the body away from its object, without moving the body.</summary>
    public void StandWhereBodyIs()
    {
        TransformPose body = SceneObject.FindChild(Trunk)!.Transform.WorldPose;
        Animator.Play("idle", FightLayer);
        Animator.Advance(0);
        Figure.Motion.Rest();
        (Transform.Position, Transform.Rotation) = (body.Position, body.Rotation);
    }

    /// <summary>Lets the movements of skills count, or those of fights.</summary>
    public void ShowSkillLayer(bool isOn) => ShowSkillLayer(Animator, isOn);

    /// <inheritdoc cref="ShowSkillLayer(bool)"/>
    public static void ShowSkillLayer(Animator animator, bool isOn)
    {
        animator.Set("Bite_Speed", !isOn);
        animator.SetLayerWeight(animator.LayerOf("Fight"), isOn ? 0 : 1);
        animator.SetLayerWeight(animator.LayerOf("Skill"), isOn ? 1 : 0);
    }

    /// <summary>Puts a material on all parts of the model.</summary>
    public void SwitchMaterial(Material material) => renders.ForEach(render => render.SharedMaterial = material);

    /// <summary>Gives the model's main part another shape.</summary>
    public void SwitchMesh(Mesh mesh) => renders[0].Mesh = mesh;

    public void ResetMaterial() => SwitchMaterial(DefaultSharkMaterial);

    public void ResetMesh() => SwitchMesh(DefaultSharkMesh);

    /// <summary>Leaves after-images in the colour of the shark's side for some seconds.</summary>
    public void ShowTrail(float seconds) => GhostTrailEmitter.Trail(SceneObject, Look.BattleGroupColor[(int)SharkData.Group], seconds);

    /// <summary>Puts an effect on a joint; it keeps its own size.</summary>
    public SceneObject CreateBuffVFX(Template effect, Transform target)
    {
        SceneObject copy = effect.Copy(target.SceneObject);
        BasicFunc.ChangeLayersRecursively(copy, SceneObject.Layer);
        return copy;
    }

    /// <summary>Sets a trigger so that it takes effect in this frame.</summary>
    public void Trigger(string trigger)
    {
        Animator.SetTrigger(trigger);
        Animator.Advance(0);
    }

    public void ClearAllBuffVFX() => buffs?.Clear();

    /// <summary>Ends everything that still happens to the shark's looks.</summary>
    public void ResetVisual()
    {
        StopRoutines();
        effects.ForEach(static effect => effect.OrNull()?.Destroy());
        effects.Clear();
    }

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case BattleHitCommand { IsHit: true } hit when hit.Victim == SharkData.StaticData.Id:
                Suffer(hit);
                break;
            case BattleBuffCommand { BuffCmdType: BattleBuffCommand.eCmdType.ATTACHED } change when change.Buff.Owner == SharkData:
                buffs?.OnBuffAttached();
                break;
            case BattleBuffCommand { BuffCmdType: BattleBuffCommand.eCmdType.REMOVED } change when change.Buff.Owner == SharkData:
                buffs?.OnBuffRemoved();
                break;
            case BattleSharkVFXCommand command when command.SharkId == SharkData.StaticData.Id:
                BattleSharkVFXActionData wanted = command.Effect;
                TriggerVFX(
                    wanted.VFX.Length > 0 ? Engine.Assets.Load<Template>(wanted.VFX) : null, Joint(wanted.SharkJoint),
                    wanted.VFXLifeTime, wanted.InWorld, wanted.Delay, wanted.IsFaceToOpponent);
                if (wanted.SFXEvent.Length > 0)
                {
                    AudioManager.Play(wanted.SFXEvent);
                }

                break;
        }
    }

    /// <summary>Another shark of the stage; null when it is not there.</summary>
    protected abstract FighterFigure? FigureOf(string id);

    /// <exception cref="InvalidOperationException">The model has no skin.</exception>
    protected void InitializeDisplay()
    {
        SceneObject.Tag = "BattleShark";
        FightLayer = Animator.LayerOf("Fight");
        Figure = SceneObject.GetScript<FighterFigure>()!;
        renders = SceneObject.GetScriptsInTree<SkinnedMeshRenderer>(includeInactive: true);
        BackupDefaultRenderElement();
        buffs = new BattleSharkBuffVFXController(this);
        Figure.Motion.Bitten += () => OnFightAnimationVFX("Snap");
        Figure.Motion.Roared += () => OnFightAnimationVFX("Roar");
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }

    private void BackupDefaultRenderElement()
    {
        SkinnedMeshRenderer main = renders.FirstOrDefault() ?? throw new InvalidOperationException("Fail to get skinnedMeshRenderer.");
        DefaultSharkMaterial = main.SharedMaterial ?? throw new InvalidOperationException("Fail to back up default battle shark material.");
        DefaultSharkMesh = main.Mesh ?? throw new InvalidOperationException("Fail to back up default battle shark mesh.");
    }

    /// <summary>Jaws close on the shark: it is thrown back, and the wound shines in the colour of whoever made it.</summary>
    private void Suffer(BattleHitCommand hit)
    {
        bool isOwn = SharkData.Group == Battle.BattleGroup.PLAYER, isHard = hit.CriticalDamage > 0;
        if (isOwn)
        {
            Skin.SendFalloffVFXOrder(Look.BattleHitFalloffVFXConfig, SceneObject);
        }

        AudioManager.Play(isHard ? "ZOLTUIBattleCriticalAttackOs" : "ZOLTSharkHitRnd");
        if (FigureOf(hit.Attacker) is not { } biter || biter == Figure || Transform.LocalScale == Vector3.Zero)
        {
            return;
        }

        Figure.Flinch(biter.Transform.Position, isHard ? HardRecoil : Recoil);
        if ((isHard ? Look.BattleSharkCriticalBiteVFX : isOwn ? Look.BattleSharkBittenVFX : Look.BattleSharkBiteVFX) is { } wound)
        {
            SceneObject copy = TimedEffect.Place(wound, Transform, SceneObject.Layer, inWorld: true);
            copy.Transform.Position = biter.Motion.Prey is { } prey && SharkData.SharkClass == BattleSharkData.eSharkClass.SmallBoss
                ? biter.Transform.PointToWorld(prey)
                : Figure.CheekTowards(biter.Transform.Position);
            StartRoutine(TimedEffect.Live(copy, WoundSeconds, effects));
        }
    }

    private IEnumerator<Wait?> PlayVFX(Template effect, Transform target, float lifeTime, bool inWorld, float delay, bool faces)
    {
        if (delay > 0)
        {
            yield return Wait.Seconds(delay);
        }

        SceneObject copy = TimedEffect.Place(effect, target, SceneObject.Layer, inWorld);
        if (faces)
        {
            copy.Transform.LookAt(OpponentPosition);
        }

        StartRoutine(TimedEffect.Live(copy, lifeTime, effects));
    }
}
