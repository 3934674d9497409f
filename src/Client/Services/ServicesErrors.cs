using System.Runtime.InteropServices;

namespace OrbekServices;

/// <summary>
/// Takes errors out of the library. It reports one by a callback during a call and returns normally; whoever called looks
/// for it afterwards.
/// </summary>
internal static class ServicesErrors
{
    [ThreadStatic]
    private static Exception? pending;

    // The library keeps the addresses, so the callbacks live as long as the process. Their order is the library's.
    private static readonly ServicesFunction1[] Kinds =
    [
        Report((message, inner) => new ApplicationException(message, inner)),
        Report((message, inner) => new ArithmeticException(message, inner)),
        Report((message, inner) => new DivideByZeroException(message, inner)),
        Report((message, inner) => new IndexOutOfRangeException(message, inner)),
        Report((message, inner) => new InvalidCastException(message, inner)),
        Report((message, inner) => new InvalidOperationException(message, inner)),
        Report((message, inner) => new IOException(message, inner)),
        Report((message, inner) => new NullReferenceException(message, inner)),
        Report((message, inner) => new OutOfMemoryException(message, inner)),
        Report((message, inner) => new OverflowException(message, inner)),
        Report((message, inner) => new SystemException(message, inner)),
    ];

    private static readonly ServicesFunction2[] ArgumentKinds =
    [
        ReportArgument((message, parameter, inner) => new ArgumentException(message, parameter, inner)),
        ReportArgument((message, parameter, inner) => new ArgumentNullException(parameter, Join(message, inner))),
        ReportArgument((message, parameter, inner) => new ArgumentOutOfRangeException(parameter, Join(message, inner))),
    ];

    public static nint[] Callbacks { get; } = [.. Kinds.Select(Marshal.GetFunctionPointerForDelegate)];

    public static nint[] ArgumentCallbacks { get; } = [.. ArgumentKinds.Select(Marshal.GetFunctionPointerForDelegate)];

    /// <summary>Throws the error that the library reported on this thread, if there is one.</summary>
    public static void ThrowPending()
    {
        if (pending is { } error)
        {
            pending = null;
            throw error;
        }
    }

    private static ServicesFunction1 Report(Func<string?, Exception?, Exception> make) => message =>
    {
        pending = make(Marshal.PtrToStringUTF8(message), pending);
        return 0;
    };

    private static ServicesFunction2 ReportArgument(Func<string?, string?, Exception?, Exception> make) => (message, parameter) =>
    {
        pending = make(Marshal.PtrToStringUTF8(message), Marshal.PtrToStringUTF8(parameter), pending);
        return 0;
    };

    /// <remarks>These kinds of errors can't carry another one.</remarks>
    private static string? Join(string? message, Exception? inner) =>
        inner is null ? message : $"{message} Inner Exception: {inner.Message}";
}
