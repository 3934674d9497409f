using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Log;
using Dorvane.BaseGame.Essential.Accounts;

namespace ZOLT.GameAction;

/// <summary>Runs a developer's commands on the player's records. Servers accept them from development builds only.</summary>
[ActorActionHandleClass(typeof(Cheat))]
public static class CheatActionHandler
{
    private static readonly Dictionary<string, Action<CheatCommand>> Commands = [];

    static CheatActionHandler()
    {
        ItemCheats.Register(Commands);
        SharkCheats.Register(Commands);
        ProgressCheats.Register(Commands);
        ArenaCheats.Register(Commands);
        GlobeCheats.Register(Commands);
        Commands["sendbroadcast"] = command =>
            command.Context.SendBroadcastMessage(CheatCommand.Reason, CheatCommand.Reason, [command.Text(1)]);
    }

    /// <summary>Nothing speaks against a command: one that nobody knows changes nothing.</summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, Cheat action)
    {
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, Cheat action)
    {
        ShareLog.Instance.Warn("cheat command: " + action.command);
        if (Commands.GetValueOrDefault(action.command ?? "") is { } run)
        {
            run(new(context, action.args ?? []));
        }
    }
}
