/*
 * Looks a command up by name in one shared table and runs it on the acting player's records. The
 * static constructor has each group of commands write its entries into that table, and PreHandle
 * wraps the context and the arguments in a CheatCommand for the entry it finds. The handler for
 * version 2 goes without the table and compares the name itself.
 */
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
        // Entries are set by key, so a name that is registered twice keeps the later command
        // instead of throwing.
        ItemCheats.Register(Commands);
        SharkCheats.Register(Commands);
        ProgressCheats.Register(Commands);
        ArenaCheats.Register(Commands);
        GlobeCheats.Register(Commands);
        Commands["sendbroadcast"] = command =>
            command.Context.SendBroadcastMessage(CheatCommand.Reason, CheatCommand.Reason, [command.Text(1)]);
    }

    public static bool Knows(string command) => Commands.ContainsKey(command);

    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, Cheat action)
    {
        ShareLog.Instance.Warn("cheat command: " + action.command);
        // The fallback is needed because a dictionary throws on a null key. A name without an
        // entry has no effect beyond the warning already logged.
        if (Commands.GetValueOrDefault(action.command ?? "") is { } run)
        {
            run(new(context, action.args ?? []));
        }
    }
}

/// <summary>Shows that an action reaches the handler of its protocol version: this one knows a single command, and pays double.</summary>
[ActorActionHandleClass(typeof(Cheat))]
[MultiVersionHandle("2")]
public static class CheatActionHandler_2
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, Cheat action)
    {
        ShareLog.Instance.Warn("cheat command: " + action.command);
        if (action.command == "coins.add")
        {
            CheatCommand command = new(context, action.args ?? []);
            // The factor is a long, so doubling a large int argument can't overflow: 2,000,000,000
            // gives 4,000,000,000.
            ItemCommandService.Produce(command.Items, ItemTypeConfig.Coin, 2L * command.Number(1));
        }
    }
}
