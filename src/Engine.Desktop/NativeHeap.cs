using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>The memory that the libraries outside of .NET take for themselves; drawing without a graphics card keeps all its pictures there.</summary>
internal static partial class NativeHeap
{
    /// <remarks>On Linux the GNU library keeps what lies between pieces that are still in use. Others give it back unasked.</remarks>
    public static void Trim()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library) && NativeLibrary.TryGetExport(library, "malloc_trim", out _))
        {
            _ = TrimHeap(0);
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int TrimHeap(nuint spared);
}
