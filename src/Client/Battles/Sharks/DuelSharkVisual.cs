using System.Numerics;
using Vantor;
using static ZOLT.DuelSharkVisualBehaviorType;

namespace ZOLT;

/// <summary>Shows a shark of a duel, phase by phase, as the battle's records tell.</summary>
public sealed class DuelSharkVisual : BattleSharkVisualDisplayController
{
    private IReadOnlyList<DuelSharkVisualBehavior> behaviors = [];
    private IBattleSharkDataInfo? shark;

    public override IBattleSharkDataInfo SharkData => shark ?? throw new InvalidOperationException($"{this} shows no shark yet.");

    [NotAuthored]
    public IBattleSceneVisualAnchorController Stage { get; private set; } = null!;

    [NotAuthored]
    public UISourceMapper Display { get; private set; } = null!;

    [NotAuthored]
    public BattleUIData_SHARK SharkUISO { get; private set; } = null!;

    /// <summary>The shark's own place, relative to its holder.</summary>
    public TransformPose HomePose { get; private set; }

    /// <summary>Size of the model in the world; movements are made for 1.</summary>
    public float ModelScale { get; private set; }

    /// <summary>From nose to tail, in the world.</summary>
    public float MeshBodyLength { get; private set; }

    public float MeshNoseToBodyCenterDist { get; private set; }

    [NotAuthored]
    public BattleSharkVisualData VisualConfigSO { get; private set; } = null!;

    /// <summary>What the shark is doing now.</summary>
    public eType LastActiveDuelSharkVisualBehavior { get; private set; }

    /// <summary>The skill that is being shown, by whomever.</summary>
    public BattleUIData_SHARK? SkillOwner => Display.All.FirstOrDefault(static one => one.SkillTriggeringState.SkillSO is not null);

    /// <summary>A skill interrupts the fight.</summary>
    public bool IsSkillShown => SharkUISO.SkillTriggeringState.State != BattleSharkSkill.eSkillTriggeringState.Null;

    /// <summary>It is beaten and on its way out of the picture.</summary>
    internal bool HasFled { get; set; }

    protected override Vector3 OpponentPosition => Transform.PointToWorld(new Vector3(0, 0, MeshBodyLength / Transform.WorldScale.Z));

    public void Initialize(IBattleSharkDataInfo sharkDataInfo, BattleSharkVisualData visualConfigSO, IBattleSceneVisualAnchorController stageController)
    {
        shark = sharkDataInfo;
        VisualConfigSO = visualConfigSO;
        Stage = stageController;
        Display = BattleManager.Display!;
        SharkUISO = Display.GetUISOBySharkId(sharkDataInfo.StaticData.Id)
            ?? throw new InvalidOperationException("Duel Shark Visual Missing SharkUISO !");
        HomePose = Transform.LocalPose;
        BoxCollider body = SceneObject.GetScript<BoxCollider>()!;
        ModelScale = Transform.WorldScale.Z;
        MeshBodyLength = body.Size.Z * ModelScale;
        MeshNoseToBodyCenterDist = ((body.Size.Z / 2) + body.Center.Z) * ModelScale;
        InitializeDisplay();
        BattleSharkVisualHelper.UpdateFeatureAnimatoryLayer(Animator, GlobalSharkAnimatorLayerConfig.eFeature.BATTLE);
        behaviors = All(this);
        RegisterUpdateScript();
    }

    /// <summary>Begins to swim as fast as it can, with the sound and the foam of it.</summary>
    public void Dash()
    {
        AudioManager.Play("ZOLTBattleMoveOs");
        Trigger("FastSwim");
        TriggerVFX(Look.BattleSharkWakeVFX, Transform, lifeTime: 2);
        ShowTrail(seconds: 2.5f);
    }

    public override void ManageUpdate()
    {
        if (BattleManager.Service is null)
        {
            // The game restarts: the scene goes after its battle.
            return;
        }

        foreach (DuelSharkVisualBehavior behavior in behaviors)
        {
            behavior.Update();
            if (behavior.BehaviorState == BattleSharkBehavior.eBehaviorState.ENABLE)
            {
                LastActiveDuelSharkVisualBehavior = behavior.Type;
            }
        }

        (Figure.IsFramed, Figure.HoldsPlace) = (IsOfInterest(), Display.RoundSO_Current.State == BattleRoundState.eState.FIGHT);
    }

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        foreach (DuelSharkVisualBehavior behavior in behaviors)
        {
            if (behavior.BehaviorState == BattleSharkBehavior.eBehaviorState.ENABLE && message.Body is BattleCommand command)
            {
                behavior.OnBattleMVCCommandTriggered(command);
            }
        }
    }

    protected override FighterFigure? FigureOf(string id) => Stage.FindShark(id)?.GetScript<FighterFigure>();

    /// <summary>First the foes are shown, then the player's team, and from then on the two that fight. A winner has the picture for itself.</summary>
    private bool IsOfInterest()
    {
        BattleUIData_ROUND round = Display.RoundSO_Current;
        if (round is { Index: 0, State: BattleRoundState.eState.PREPARE })
        {
            return SharkUISO.Group == (round.CurrentStateProgress < 0.45f ? Battle.BattleGroup.OPPONENT : Battle.BattleGroup.PLAYER);
        }

        // While sharks change places the picture holds still, and the newcomer swims into it.
        if (SharkUISO.SkillTriggeringState.State == BattleSharkSkill.eSkillTriggeringState.SWITCHING)
        {
            return false;
        }

        return !HasFled && (SharkUISO == Display.SharkSO_PlayerInBattle || SharkUISO == Display.SharkSO_OpponentInBattle);
    }
}
