namespace ZOLT;

/// <summary>Commands for the next use. It only grows when all of a kind are being delivered.</summary>
internal sealed class BattleServiceCommandPool<TCommand>
    where TCommand : class
{
    private readonly Dictionary<Type, Stack<TCommand>> free = [];
    private readonly HashSet<TCommand> lent = new(ReferenceEqualityComparer.Instance);

    public T GetCommand<T>()
        where T : TCommand, new()
    {
        T command = free.TryGetValue(typeof(T), out Stack<TCommand>? commands) && commands.TryPop(out TCommand? used) ? (T)used : new T();
        lent.Add(command);
        return command;
    }

    /// <summary>Takes a command back; one that its sender made is left alone.</summary>
    public void Recyle(TCommand command)
    {
        if (!lent.Remove(command))
        {
            return;
        }

        if (!free.TryGetValue(command.GetType(), out Stack<TCommand>? commands))
        {
            free.Add(command.GetType(), commands = new Stack<TCommand>());
        }

        commands.Push(command);
    }
}
