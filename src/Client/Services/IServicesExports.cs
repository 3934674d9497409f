using System.Runtime.InteropServices;

namespace OrbekServices;

/// <summary>A services library as the binding sees it: exported functions by name.</summary>
public interface IServicesExports
{
    /// <summary>The function's address.</summary>
    /// <exception cref="EntryPointNotFoundException">The library has no such function.</exception>
    nint GetExport(string symbol);
}

/// <summary>The library that the platform brings along.</summary>
public sealed class NativeServicesExports(string libraryName = NativeServicesExports.LibraryName) : IServicesExports
{
    public const string LibraryName = "orbekservices";

    private readonly Lazy<nint> library = new(() => NativeLibrary.Load(libraryName), LazyThreadSafetyMode.PublicationOnly);

    public nint GetExport(string symbol) => NativeLibrary.GetExport(library.Value, symbol);
}
