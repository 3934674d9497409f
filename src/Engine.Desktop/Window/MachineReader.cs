using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>Asks the operating system about the machine and its player.</summary>
internal static partial class MachineReader
{
    /// <remarks>The window has to be open: only then does the driver say what it is.</remarks>
    public static DeviceInfo Read() => new(
        OperatingSystem.IsWindows() ? "Windows PC" : OperatingSystem.IsMacOS() ? "Mac" : "Linux PC",
        ReadLanguage(),
        (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
        GraphicsDriver.Name,
        Environment.MachineName);

    /// <summary>Shows an address in the player's browser.</summary>
    public static void Open(Uri address)
    {
        address.RequireWeb();
        using Process? browser = Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true });
    }

    /// <summary>The program itself runs without cultures, so the system is asked directly.</summary>
    private static string ReadLanguage()
    {
        string name = "";
        if (OperatingSystem.IsWindows())
        {
            Span<char> buffer = stackalloc char[85];
            name = new string(buffer[..Math.Max(0, GetUserDefaultLocaleName(buffer, buffer.Length) - 1)]);
        }

        foreach (string variable in new[] { "LC_ALL", "LC_MESSAGES", "LANG" })
        {
            name = name.Length > 0 ? name : Environment.GetEnvironmentVariable(variable) ?? "";
        }

        return name.Length >= 2 && char.IsAsciiLetterLower(name[0]) && char.IsAsciiLetterLower(name[1]) ? name[..2] : "en";
    }

    [LibraryImport("kernel32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int GetUserDefaultLocaleName(Span<char> name, int length);
}
