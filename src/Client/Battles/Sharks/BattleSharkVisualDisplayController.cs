using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>Shows a shark of a battle: base of those that fight duels and those that fight bosses.</summary>
public abstract class BattleSharkVisualDisplayController : View
{
    private readonly List<SceneObject> effects = [];
    private BattleSharkBuffVFXController? buffs;

    /// <summary>The shark that is shown.</summary>
    public abstract IBattleSharkDataInfo SharkData { get; }

    public Animator Animator => SceneObject.GetScriptInTree<Animator>()!;

    /// <summary>Lets the shark's skin flash.</summary>
    public BattleSharkMaterialPatcher Skin => SceneObject.GetScript<BattleSharkMaterialPatcher>() ?? SceneObject.AddScript<BattleSharkMaterialPatcher>();

    /// <summary>A point that the shark looks at, for effects that fly from it.</summary>
    protected abstract Vector3 OpponentPosition { get; }

    protected BattleVisualConfigData Config => BattleVisualConfigData.Of(Engine);

    /// <summary>How fast the movements of a fight go, so that they keep step with the battle.</summary>
    public float FightPace => MathF.Round(BattleManager!.Service!.Settings.BattleAnimationSpeed * SharkData.FightAnimationSpeed * 10000) / 10000;

    public Transform Joint(BattleSharkVisualHelper.eJoint joint) => BattleSharkVisualHelper.GetJoint(SceneObject, joint);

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

    /// <summary>Shows the effect of a movement, as the shark's level and side have it.</summary>
    public void OnFightAnimationVFX(string configName)
    {
        if (BattleSharkFightAnimationVFXData.Find(Engine, configName) is { } data && data.At(SharkData.StaticData.Level) is { } config)
        {
            TriggerVFX(config.For(SharkData.Group), Joint(data.Joint), config.LifeTime, config.GenerateInWorld);
        }
    }

    /// <summary>Leaves after-images in the colour of the shark's side for some seconds.</summary>
    public void ShowTrail(float seconds) => GhostTrailEmitter.Trail(
        SceneObject, SharkData.Group == Battle.BattleGroup.PLAYER ? Config.PlayerTrailColor : Config.OpponentTrailColor, seconds);

    /// <summary>Puts an effect on a joint; it keeps its own size.</summary>
    public SceneObject CreateBuffVFX(Template effect, Transform target)
    {
        SceneObject copy = effect.Copy(target.SceneObject);
        BattleStageSharks.SetLayer(copy, SceneObject.Layer);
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
            case BattleBuffCommand { BuffCmdType: BattleBuffCommand.eCmdType.ATTACHED or BattleBuffCommand.eCmdType.REMOVED } change
                when change.Buff.Owner == SharkData:
                buffs?.Refresh();
                break;
            case BattleSharkVFXCommand command when command.SharkId == SharkData.StaticData.Id:
                BattleSharkVFXActionData wanted = command.Effect;
                TriggerVFX(
                    Engine.Assets.Load<Template>(wanted.VFX), Joint((BattleSharkVisualHelper.eJoint)wanted.SharkJoint),
                    wanted.VFXLifeTime, wanted.InWorld, wanted.Delay, wanted.IsFaceToOpponent);
                if (wanted.SFXEvent.Length > 0)
                {
                    AudioManager?.Play(wanted.SFXEvent);
                }

                break;
        }
    }

    protected void InitializeDisplay()
    {
        buffs = new BattleSharkBuffVFXController(this);
        SharkMotion motion = SceneObject.GetScript<SharkMotion>()!;
        motion.Bitten += () => OnFightAnimationVFX("Snap");
        motion.Roared += () => OnFightAnimationVFX("Roar");
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }

    /// <summary>Jaws close on the shark.</summary>
    private void Suffer(BattleHitCommand hit)
    {
        if (SharkData.Group == Battle.BattleGroup.PLAYER)
        {
            Skin.SendFalloffVFXOrder(Config.BattleHitFalloffVFXConfig, SceneObject);
        }

        bool isHard = hit.CriticalDamage > 0;
        TriggerVFX(
            isHard ? Config.BattleSharkCriticalBiteVFX : Config.BattleSharkBiteVFX,
            Joint(BattleSharkVisualHelper.eJoint.BUFF_HEAD), lifeTime: 1.2f, inWorld: true);
        AudioManager?.Play(isHard ? "ZOLTUIBattleCriticalAttackOs" : "ZOLTSharkHitRnd");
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
