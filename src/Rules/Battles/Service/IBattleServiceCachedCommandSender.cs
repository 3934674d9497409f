namespace ZOLT;

/// <summary>Delivers commands to every part of a battle, at once and in their fixed order.</summary>
/// <remarks>Who asks a question reads the answer from the command as soon as the call returns.</remarks>
public interface IBattleServiceCachedCommandSender
{
    void SendServiceCommand(BattleServiceCommand command);

    /// <summary>Sends a command of the pool after it was filled.</summary>
    void SendServiceCommand<T>(Action<T> initialize)
        where T : BattleServiceCommand, new();

    /// <summary>A command of the pool, to be filled and sent.</summary>
    T GetBattleServiceCommand<T>()
        where T : BattleServiceCommand, new();

    /// <summary>Tells the outside, and every part of the battle, what happened.</summary>
    void SendMVCCommand(BattleCommand command);

    void SendMVCCommand<T>(Action<T> initialize)
        where T : BattleCommand, new();
}
