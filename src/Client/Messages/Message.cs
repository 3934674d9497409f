namespace ZOLT;

public interface IMessage
{
    string Name { get; }

    object? Body { get; }

    /// <summary>Tells messages of one name apart.</summary>
    string? Type { get; }
}

/// <summary>News on the game's bus: a name and, mostly, something that it is about.</summary>
public sealed record Message(string Name, object? Body = null, string? Type = null) : IMessage
{
    public override string ToString() => $"Notification Name: {Name}\nBody:{Body ?? "null"}\nType:{Type ?? "null"}";
}

/// <summary>Acts on a message before any view hears of it.</summary>
public interface ICommand
{
    void Execute(IMessage message);
}

/// <summary>Shows or uses what messages tell.</summary>
public interface IView
{
    void OnMessage(IMessage message);
}

/// <summary>Acts on the messages that its class names in <see cref="MessageCommandAttribute"/>.</summary>
public abstract class ControllerCommand : ICommand
{
    protected static AppFacade Facade => AppFacade.Instance;

    public abstract void Execute(IMessage message);
}

/// <summary>Names a message that the command acts on. Each message has one command at most.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class MessageCommandAttribute(string message) : Attribute
{
    public string Message { get; } = message;
}
