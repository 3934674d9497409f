namespace ZOLT;

/// <summary>What the parts of a battle ask each other most.</summary>
public static class BattleCommandSenders
{
    /// <summary>Puts an action into play. False when its conditions keep it out.</summary>
    public static bool AddAction(
        this IBattleServiceCachedCommandSender sender, BattleUnit? trigger, BattleActionData action, BattleActionContext? context = null)
    {
        BattleServiceCommand_ACTION_ADD command = sender.GetBattleServiceCommand<BattleServiceCommand_ACTION_ADD>();
        command.Init(BattleAction.GenerateBattleAction(trigger, action, context));
        sender.SendServiceCommand(command);
        return command.IsAdded;
    }

    /// <summary>Draws from the battle's generator: at least <paramref name="min"/>, below <paramref name="max"/>, in thousandths.</summary>
    public static float Random(this IBattleServiceCachedCommandSender sender, float min, float max)
    {
        BattleServiceCommand_RANDOM command = sender.GetBattleServiceCommand<BattleServiceCommand_RANDOM>();
        command.Init(min, max);
        sender.SendServiceCommand(command);
        return command.Value;
    }

    /// <summary>The round being played; null before the first.</summary>
    public static IBattleRound? CurrentRound(this IBattleServiceCachedCommandSender sender)
    {
        BattleServiceCommand_ROUND_CURRENT command = sender.GetBattleServiceCommand<BattleServiceCommand_ROUND_CURRENT>();
        sender.SendServiceCommand(command);
        return command.currentRound;
    }

    /// <summary>Whether the actions of a tag stand still, as bites do while a skill is shown.</summary>
    public static bool IsLocked(this IBattleServiceCachedCommandSender sender, BattleActionData.eActionTag tag)
    {
        BattleServiceCommand_ACTION_TAG_CHECK command = sender.GetBattleServiceCommand<BattleServiceCommand_ACTION_TAG_CHECK>();
        command.Init(tag);
        sender.SendServiceCommand(command);
        return command.IsTagInAction;
    }
}
