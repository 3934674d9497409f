using System.Globalization;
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
        GlobeCheats.Register(Commands);
        Commands["sendbroadcast"] = command =>
            command.Context.SendBroadcastMessage(CheatCommand.Reason, CheatCommand.Reason, [command.Text(1)]);
        Commands["tutorial.close"] = static command => command.Context.PlayerData.GetTutorialStatus().CloseTutorial();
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

/// <summary>A developer's command with its arguments; the first argument has the number 1.</summary>
internal sealed class CheatCommand(HandlerContext context, List<string> args)
{
    public const string Reason = nameof(Cheat);

    public HandlerContext Context { get; } = context;

    public ItemActionContext Items { get; } = context.CreateItemActionContext(Reason);

    /// <exception cref="ValidationException">The argument is missing.</exception>
    public string Text(int number) =>
        number < args.Count ? args[number] : throw new ValidationException($"cheat command: argument {number} is missing");

    /// <exception cref="ValidationException">The argument is missing or no number.</exception>
    public int Number(int number) =>
        int.TryParse(Text(number), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value)
            ? value
            : throw new ValidationException($"cheat command: {Text(number)} is no number");

    public int Number(int number, int otherwise) => number < args.Count ? Number(number) : otherwise;
}
