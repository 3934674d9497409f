using Dorvane.ClientSDK;
using Vantor;

namespace ZOLT;

/// <summary>Hears whether any callback of a task has dealt with its result.</summary>
public delegate void AfterInvokeFunc(bool handled);

/// <summary>A result that comes once, for callbacks that may be registered before or after it.</summary>
public class ManagedTask<T>
    where T : class
{
    private static readonly LogHelper Log = new("ManagedTask");

    private readonly List<InvokeCallback> callbacks = [];
    private AfterInvokeFunc? afterInvoke;

    /// <returns>Whether the callback has dealt with the result.</returns>
    public delegate bool InvokeCallback(bool bSuccess, T? invokeInfo);

    /// <summary>Set also when the task ended without a result.</summary>
    public bool Completed { get; private set; }

    public bool Success { get; private set; }

    public T? InvokedInfo { get; private set; }

    /// <summary>Completes the task.</summary>
    public void invoke(bool bSuccess, T? invokeInfo, AfterInvokeFunc? afterInvokeFunc = null)
    {
        Completed = true;
        Success = bSuccess;
        InvokedInfo = invokeInfo;
        afterInvoke = afterInvokeFunc;
        if (callbacks.Count > 0)
        {
            Tell();
        }
    }

    /// <summary>Registers a callback; it runs at once when the task is completed.</summary>
    public void callback(InvokeCallback cb)
    {
        callbacks.Add(cb);
        if (Completed)
        {
            Tell();
        }
    }

    private void Tell()
    {
        InvokeCallback[] waiting = [.. callbacks];
        AfterInvokeFunc? after = afterInvoke;
        callbacks.Clear();
        afterInvoke = null;
        bool handled = false;
        foreach (InvokeCallback waiter in waiting)
        {
            Guard(() => handled = waiter(Success, InvokedInfo));
        }

        Guard(() => after?.Invoke(handled));
    }

    private static void Guard(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            Log.Error($"A callback failed: {error}");
        }
    }
}

/// <summary>A task whose result is a message.</summary>
public sealed class CouroutineTask : ManagedTask<CouroutineTaskResult>;

public sealed record CouroutineTaskResult(string msg);

/// <summary>Lets a routine wait for a <see cref="ManagedTask{T}"/>.</summary>
public sealed class CoroutinedTask<T>(ManagedTask<T> task) : WaitCondition
    where T : class
{
    public override bool KeepWaiting => !task.Completed;

    public bool Success => task.Success;

    public T? InvokedInfo => task.InvokedInfo;
}

public static class ManagedTaskExtensions
{
    public static CoroutinedTask<T> ToCoroutine<T>(this ManagedTask<T> task)
        where T : class => new(task);
}
