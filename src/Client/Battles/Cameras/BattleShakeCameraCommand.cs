namespace ZOLT;

/// <summary>Lets the battle's camera shake.</summary>
public sealed class BattleShakeCameraCommand() : BattleCommand(eType.SHAKE_CAMERA);
