namespace ZOLT;

/// <summary>Two sharks bite each other until one of them is dead.</summary>
public class BattleRoundFightState : BattleRoundState
{
    public override eState StateEnum => eState.FIGHT;

    public override BattleRoundState? Update(float deltaTime) => null;
}
