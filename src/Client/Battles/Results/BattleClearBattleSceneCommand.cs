namespace ZOLT;

/// <summary>The player leaves: the battle's scene can go.</summary>
public sealed class BattleClearBattleSceneCommand() : BattleCommand(eType.CLEAR_BATTLE_SCENE);
