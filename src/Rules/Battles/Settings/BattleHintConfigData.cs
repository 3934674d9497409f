/*
 * Supplies hint actions as data, one field per battle occasion. BattleSkillShow picks a SkillHint
 * field by the shark's group, its class and whether the cutscene has a scene of its own, then adds
 * it to the battle as an action.
 */
using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>The words and numbers that rise over a battle, by occasion.</summary>
public sealed class BattleHintConfigData : DataAsset
{
    public BattleUIHintActionData SkillHint_NO_CUTSCENE = new();
    public BattleUIHintActionData SkillHint_CUTSCENE = new();
    public BattleUIHintActionData SkillHint_NO_CUTSCENE_OPPONENT = new();
    public BattleUIHintActionData SkillHint_CUTSCENE_OPPONENT = new();
    public BattleUIHintActionData SkillHint_NO_CUTSCENE_BOSS = new();
    public BattleUIHintActionData SkillHint_CUTSCENE_BOSS = new();
    public BattleUIHintActionData RoundResult_WIN = new();
    public BattleUIHintActionData RoundResult_LOSE = new();
    public BattleTextHintActionData Damage_DEFAULT = new();
    public BattleTextHintActionData Damage_CRI_DEFAULT = new();
    public BattleUIHintActionData Damage_ROLLING = new();
    public BattleUIHintActionData Damage_REFLECT = new();
    public BattleTextHintActionData Heal_DEFAULT = new();
    public BattleTextHintActionData Heal_BITE = new();
    public BattleUIHintActionData Switch_Shark = new();
    /// <summary>
    /// Chosen when a skill has ShowSkillTriggerHint off, so the show can add a hint action without
    /// a special case.
    /// </summary>
    public BattleUIHintActionData Null = new();
}
