namespace ZOLT.Client.Tests.Support;

/// <summary>Writes down what a message carries.</summary>
internal sealed class Note(Action<object?> write) : ICommand
{
    public void Execute(IMessage message) => write(message.Body);
}
