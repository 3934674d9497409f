namespace Vantor;

/// <summary>A condition that a routine can wait for, asked once a frame.</summary>
public abstract class WaitCondition
{
    public abstract bool KeepWaiting { get; }
}
