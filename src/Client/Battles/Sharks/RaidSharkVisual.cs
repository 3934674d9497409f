using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>Shows a shark that fights a boss, or the boss itself, as the battle's records tell.</summary>
public sealed class RaidSharkVisual : BattleSharkVisualDisplayController
{
    private const string SkillLayer = "Skill";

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

    public bool IsBoss => SharkData.Group == Battle.BattleGroup.OPPONENT;

    protected override Vector3 OpponentPosition => Transform.Position + Transform.Forward + Transform.Up;

    internal BattleVisualConfigData Look => Config;

    /// <summary>Null for the player's sharks.</summary>
    [NotAuthored]
    public BossVFXActionClass? BossEffects { get; private set; }

    public void Initialize(IBattleSharkDataInfo sharkDataInfo, RaidBossPhaseVisualSet places)
    {
        (shark, Display) = (sharkDataInfo, BattleManager!.Display!);
        SharkUISO = Display.GetUISOBySharkId(sharkDataInfo.StaticData.Id)!;
        UnitTransConfig = IsBoss ? places.BossTrans : places.PlayersTrans[sharkDataInfo.Index];
        InitializeDisplay();
        if (IsBoss)
        {
            EquipBoss();
        }

        behaviors = RaidSharkVisualBehaviorType.All(this);
        RegisterUpdateScript();
    }

    public override void ManageUpdate()
    {
        foreach (RaidSharkVisualBehavior behavior in behaviors)
        {
            behavior.Update();
        }
    }

    /// <summary>Lets the movements of fights count, or those of skills.</summary>
    public void ShowSkillLayer(bool isOn)
    {
        Animator.SetLayerWeight(Animator.LayerOf("Fight"), isOn && !IsBoss ? 0 : 1);
        Animator.SetLayerWeight(Animator.LayerOf(SkillLayer), isOn ? 1 : 0);
    }

    private void EquipBoss()
    {
        BossEffects = SceneObject.AddScript<BossVFXActionClass>(effects => effects.m_VFXList.AddRange(Config.BossVFXList));
        SharkMotion motion = SceneObject.GetScript<SharkMotion>()!;
        motion.Roared += BossEffects.SND_ATK;
        motion.Bitten += () =>
        {
            BossEffects.SND_ATKSMALL();
            BossEffects.PlayParticle(0);
        };
    }
}
