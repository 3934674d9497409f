namespace ZOLT;

/// <summary>Another shark has been called: whoever waits for its turn steps back.</summary>
public sealed class BattleSkillUIClearOrder() : BattleCommand(eType.SKILL_UI_CLEAR_ORDER);
