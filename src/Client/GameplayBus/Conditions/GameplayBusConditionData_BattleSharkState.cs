/*
 * Asks about one shark of the running battle. It picks the shark by group and position from the
 * battle's display data, then puts up to three optional checks to it, on life, skill and class. A
 * check that is switched off passes, so with all three off the condition only asks whether the
 * shark is there.
 */
namespace ZOLT;

/// <summary>How a shark of the battle is. Outside battles none is as asked.</summary>
public sealed class GameplayBusConditionData_BattleSharkState : GameplayBusConditionData
{
    public Battle.BattleGroup SharkGroup;
    public eTeamPosition SharkTeamPosition = eTeamPosition.InBattle;

    public bool IsLifeCheckAvailable;

    /// <summary>0 to 1.</summary>
    public float LifeCheckPrecent = 1;
    public GameplayBusCompareCollection LifeCheckCompare = new();

    public bool IsSkillCheckAvailable;
    public BattleSharkSkill.eSkillState RequiredSkillState = BattleSharkSkill.eSkillState.Active;

    public bool IsSharkClassCheckAvailable;
    public BattleSharkData.eSharkClass RequiredSharkClass;

    public enum eTeamPosition
    {
        Index_0 = 0,
        Index_1 = 1,
        Index_2 = 2,

        /// <summary>Whoever is in the field.</summary>
        InBattle = 3,
    }

    /// <summary>
    /// The order matters: each pattern stops before a missing manager, battle or shark is read. The
    /// cast keeps the share of life fractional: 30 of 120 gives 0.25, which LESS passes against an
    /// authored 0.5.
    /// </summary>
    public override bool Match(IGameplayInfo gameplayInfo) =>
        AppFacade.Instance.GetManager<BattleManager>(ManagerName.Battle) is { InBattle: true, Display: { } battle }
        && Find(battle) is { } shark
        && (!IsLifeCheckAvailable || LifeCheckCompare.Compare(LifeCheckPrecent, shark.Life / (float)shark.MaxLife))
        && (!IsSkillCheckAvailable || shark.ActiveSkillState == RequiredSkillState)
        && (!IsSharkClassCheckAvailable || shark.SharkClass == RequiredSharkClass);

    /// <summary>
    /// Index_0 to Index_2 serve as list positions, and a position past the end of the team finds no
    /// shark instead of failing. A group other than the two throws.
    /// </summary>
    private BattleUIData_SHARK? Find(UISourceMapper battle) => (SharkGroup, SharkTeamPosition) switch
    {
        (Battle.BattleGroup.PLAYER, eTeamPosition.InBattle) => battle.SharkSO_PlayerInBattle,
        (Battle.BattleGroup.OPPONENT, eTeamPosition.InBattle) => battle.SharkSO_OpponentInBattle,
        (Battle.BattleGroup.PLAYER, _) => battle.SharkSO_PlayerTeam.ElementAtOrDefault((int)SharkTeamPosition),
        (Battle.BattleGroup.OPPONENT, _) => battle.SharkSO_OpponentTeam.ElementAtOrDefault((int)SharkTeamPosition),
        _ => throw new InvalidOperationException($"Tutorial.Condition : Try to get invalid shark state {SharkGroup} - {SharkTeamPosition}"),
    };
}
