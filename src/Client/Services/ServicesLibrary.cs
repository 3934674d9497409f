using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace OrbekServices;

/// <summary>
/// Calls the services library: finds its functions by name, carries values across, and throws what it reports.
/// </summary>
/// <remarks>Any thread may call. Functions are looked up once; a failed look-up is tried again at the next call.</remarks>
public sealed class ServicesLibrary
{
    /// <summary>Stands before the name of every operation, but not of the functions that take callbacks.</summary>
    public const string SymbolPrefix = "orbek_";

    private static readonly ServicesFunction1 CreateString =
        static text => Marshal.StringToCoTaskMemUTF8(Marshal.PtrToStringUTF8(text));

    private static readonly ServicesFunction1 CreateWString =
        static text => Marshal.StringToCoTaskMemUTF8(Marshal.PtrToStringUni(text));

    private readonly IServicesExports exports;
    private readonly ConcurrentDictionary<string, Delegate> functions = [];
    private readonly Lazy<bool> callbacks;

    public ServicesLibrary(IServicesExports exports)
    {
        this.exports = exports;
        callbacks = new(RegisterCallbacks, LazyThreadSafetyMode.PublicationOnly);
    }

    /// <summary>Starts the library. Only the device id may be asked for before.</summary>
    public void initializeSdk() => Call("initializeSdk__SWIG_2");

    public ConfigureResult configureSdk(GameConfig config)
    {
        nint result = Call("configureSdk__SWIG_1", ServicesObject.getCPtr<GameConfig>(config));
        ServicesErrors.ThrowPending();
        return (ConfigureResult)(int)result;
    }

    /// <summary>Calls an operation.</summary>
    internal nint Call(string entry, params ReadOnlySpan<ServicesArgument> arguments)
    {
        _ = callbacks.Value;
        string symbol = SymbolPrefix + entry;
        nint result = arguments.Length switch
        {
            0 => Find<ServicesFunction0>(symbol)(),
            1 => Find<ServicesFunction1>(symbol)(arguments[0].Value),
            2 => Find<ServicesFunction2>(symbol)(arguments[0].Value, arguments[1].Value),
            _ => Find<ServicesFunction3>(symbol)(arguments[0].Value, arguments[1].Value, arguments[2].Value),
        };

        // An object that nobody needs any more must not be released while the library still works on it.
        foreach (ServicesArgument argument in arguments)
        {
            GC.KeepAlive(argument.Owner);
        }

        return result;
    }

    /// <summary>Makes an object from a text.</summary>
    internal nint CallWithText(string entry, string? text)
    {
        nint copy = Marshal.StringToCoTaskMemUTF8(text);
        try
        {
            return Call(entry, new ServicesArgument(copy));
        }
        finally
        {
            Marshal.FreeCoTaskMem(copy);
        }
    }

    /// <summary>Reads a text result. The library made its buffer by our own callback, so it is ours to free.</summary>
    internal string? CallForText(string entry, ServicesArgument argument)
    {
        nint buffer = Call(entry, argument);
        string? text = Marshal.PtrToStringUTF8(buffer);
        Marshal.FreeCoTaskMem(buffer);
        return text;
    }

    private bool RegisterCallbacks()
    {
        nint[] errors = ServicesErrors.Callbacks;
        Find<ServicesFunction11>("SWIGRegisterExceptionCallbacks_orbekservices")(
            errors[0], errors[1], errors[2], errors[3], errors[4], errors[5], errors[6], errors[7], errors[8], errors[9], errors[10]);
        errors = ServicesErrors.ArgumentCallbacks;
        Find<ServicesFunction3>("SWIGRegisterExceptionArgumentCallbacks_orbekservices")(errors[0], errors[1], errors[2]);
        Find<ServicesFunction1>("SWIGRegisterStringCallback_orbekservices")(Marshal.GetFunctionPointerForDelegate(CreateString));
        Find<ServicesFunction1>("SWIGRegisterWStringCallback_orbekservices")(Marshal.GetFunctionPointerForDelegate(CreateWString));
        return true;
    }

    private TFunction Find<TFunction>(string symbol)
        where TFunction : Delegate =>
        (TFunction)functions.GetOrAdd(
            symbol, static (name, exports) => Marshal.GetDelegateForFunctionPointer<TFunction>(exports.GetExport(name)), exports);
}

/// <summary>A word for the library, and the object that it belongs to.</summary>
internal readonly record struct ServicesArgument(nint Value, object? Owner = null);
