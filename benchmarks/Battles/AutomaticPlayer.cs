namespace ZOLT.Benchmarks;

/// <summary>Fires the player's skills as the game does when the player has chosen automatic skills.</summary>
internal sealed class AutomaticPlayer(IBattleService service) : BattleSubServiceBase(service, eServiceName.UISource)
{
    public override void OnBattleMVCCommandTriggered(BattleCommand command)
    {
        if (command is BattleSkillAIInputAvailableCommand due)
        {
            ((BattleService)Service).Input.Excute(new BattleInputBehaviour_SKILL_TRIGGER(due.SharkInstanceId, due.SharkSkillIndex));
        }
    }
}
