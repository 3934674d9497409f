using System.Globalization;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;

namespace ZOLT.GameAction;

/// <summary>A developer's command with its arguments; the first argument has the number 1.</summary>
internal sealed class CheatCommand(HandlerContext context, List<string> args)
{
    public const string Reason = nameof(Cheat);

    /// <summary>Seconds that a wait is cut to when the command names none.</summary>
    private const int SoonSeconds = 60;

    public HandlerContext Context { get; } = context;

    public PlayerData Player => Context.PlayerData;

    public ItemActionContext Items { get; } = context.CreateItemActionContext(Reason);

    /// <summary>The time that lies as many seconds ahead as the first argument says, or a minute.</summary>
    public long Soon => Context.ActionTime + Number(1, otherwise: SoonSeconds);

    private bool HasArgument => args.Count > 1;

    /// <summary>Makes a command that changes nothing unless it is given an argument.</summary>
    public static Action<CheatCommand> IfGiven(Action<CheatCommand> run) => command =>
    {
        if (command.HasArgument)
        {
            run(command);
        }
    };

    /// <exception cref="ValidationException">The argument is missing.</exception>
    public string Text(int number) =>
        number < args.Count ? args[number] : throw new ValidationException($"cheat command: argument {number} is missing");

    /// <exception cref="ValidationException">The argument is missing or no number.</exception>
    public int Number(int number) => Parse<int>(number);

    public int Number(int number, int otherwise) => number < args.Count ? Number(number) : otherwise;

    /// <inheritdoc cref="Number(int)"/>
    public long Timestamp(int number) => Parse<long>(number);

    private T Parse<T>(int number)
        where T : struct, System.Numerics.IBinaryInteger<T> =>
        T.TryParse(Text(number), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out T value)
            ? value
            : throw new ValidationException($"cheat command: {Text(number)} is no number");
}
