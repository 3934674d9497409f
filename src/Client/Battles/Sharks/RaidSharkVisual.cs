using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shows a shark that fights a boss, or the boss itself, as the battle's records tell.</summary>
public sealed class RaidSharkVisual : BattleSharkVisualDisplayController
{
    /// <summary>No shark lunges farther at a boss: who cannot reach its head bites its arms.</summary>
    private const float LongestLunge = 4.6f;
    private const float ShortestLunge = 1;
    private const float LongestStrike = 6;

    private RaidStageController stage = null!;
    private IReadOnlyList<RaidSharkVisualBehavior> behaviors = [];
    private IBattleSharkDataInfo? shark;

    public override IBattleSharkDataInfo SharkData => shark ?? throw new InvalidOperationException($"{this} shows no shark yet.");

    [NotAuthored]
    public UISourceMapper Display { get; private set; } = null!;

    [NotAuthored]
    public BattleUIData_SHARK SharkUISO { get; private set; } = null!;

    /// <summary>Where the shark stands in the fight.</summary>
    [NotAuthored]
    public RaidUnitTransData UnitTransConfig { get; private set; } = null!;

    /// <summary>The boss is beaten and on its way down: the picture belongs to the winners.</summary>
    public bool IsSinking { get; internal set; }

    public bool IsBoss => SharkData.Group == Battle.BattleGroup.OPPONENT;

    protected override Vector3 OpponentPosition => Transform.Position + Transform.Forward + Transform.Up;

    /// <summary>Null for the player's sharks.</summary>
    [NotAuthored]
    public BossVFXActionClass? BossEffects { get; private set; }

    public void Initialize(IBattleSharkDataInfo sharkDataInfo, RaidBossPhaseVisualSet places, RaidStageController stageController)
    {
        shark = sharkDataInfo;
        stage = stageController;
        Display = BattleManager.Display!;
        SharkUISO = Display.GetUISOBySharkId(sharkDataInfo.StaticData.Id)!;
        UnitTransConfig = IsBoss ? places.BossTrans : places.PlayersTrans[sharkDataInfo.Index];
        InitializeDisplay();
        if (IsBoss)
        {
            EquipBoss();
        }

        behaviors =
        [
            new RaidSharkVisualBehavior_PREPARE(this),
            new RaidSharkVisualBehavior_TEASER(this),
            new RaidSharkVisualBehavior_FIGHTING(this),
            new RaidSharkVisualBehavior_SKILL_TRIGGER_LITE(this),
            new RaidSharkVisualBehavior_SKILL_OB(this),
            new RaidSharkVisualBehavior_DIE(this),
            new RaidSharkVisualBehavior_RAID_END(this),
        ];
        RegisterUpdateScript();
    }

    public override void ManageUpdate()
    {
        if (BattleManager.Service is null)
        {
            // The game restarts: the scene goes after its battle.
            return;
        }

        foreach (RaidSharkVisualBehavior behavior in behaviors)
        {
            behavior.Update();
        }

        (Figure.IsFramed, Figure.HoldsPlace) = (IsOfInterest(), Display.RoundSO_Current.State == BattleRoundState.eState.RAID_FIGHT);
    }

    /// <summary>Sharks go for the boss, the boss for whom its rhythm will hit.</summary>
    public void TakeAim()
    {
        if ((IsBoss ? NextVictim() : Display.SharkSO_OpponentTeam[0]) is { } prey && FigureOf(prey.InstanceId) is { } figure)
        {
            // Sharks hang back while the boss comes at them.
            Figure.AimAt(figure, longest: IsBoss ? LongestStrike : Blend.Lerp(LongestLunge, ShortestLunge, figure.Motion.Thrust));
        }
    }

    protected override FighterFigure? FigureOf(string id) => stage.FindShark(id)?.GetScript<FighterFigure>();

    private BattleUIData_SHARK? NextVictim()
    {
        bool huntsWeak = SharkUISO.FightAnimationSO?.DamageReleaseTimestampConfigs[0].attackTarget.TargetData?.Type
            == BattleSharkTarget.eTarget.OPPONENT_LIFE_LOW;
        BattleUIData_SHARK? victim = null;
        for (int i = 0; i < Display.SharkSO_PlayerTeam.Count; i++)
        {
            BattleUIData_SHARK one = Display.SharkSO_PlayerTeam[i];
            victim = one.Life > 0 && (victim is null || (huntsWeak ? one.Life < victim.Life : one.Life > victim.Life)) ? one : victim;
        }

        return victim;
    }

    /// <summary>The camera comes with the team, then has eyes for all who fight, at last for the winners.</summary>
    private bool IsOfInterest() => Display.RoundSO_Current switch
    {
        { State: BattleRoundState.eState.RAID_PREPARE, CurrentStateProgress: < 0.5f } => !IsBoss,
        _ => SharkUISO.Life > 0 || (IsBoss && !IsSinking),
    };

    private void EquipBoss()
    {
        BossEffects = SceneObject.AddScript<BossVFXActionClass>(effects => effects.m_VFXList.AddRange(Look.BossVFXList));
        Figure.Motion.Roared += BossEffects.SND_ATK;
        Figure.Motion.Bitten += () =>
        {
            BossEffects.SND_ATKSMALL();
            BossEffects.PlayParticle(0);
        };
    }
}
