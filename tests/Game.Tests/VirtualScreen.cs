using System.Diagnostics;

namespace ZOLT.Game.Tests;

/// <summary>A screen with a mouse for one program alone: on that of the other tests, their windows would take its clicks.</summary>
internal sealed class VirtualScreen : IDisposable
{
    private readonly Process server = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 360x640x24 -nolisten tcp")
    {
        RedirectStandardOutput = true,
        RedirectStandardError = true,
    })!;

    private readonly string name;

    public VirtualScreen() => name = ":" + server.StandardOutput.ReadLine();

    /// <summary>Lets a program show on this screen.</summary>
    public ProcessStartInfo Show(ProcessStartInfo program)
    {
        program.Environment["DISPLAY"] = name;
        return program;
    }

    /// <param name="place">From the left and from the top, as in "180 320".</param>
    public async Task ClickAsync(string place)
    {
        using Process click = Process.Start(Show(new("xdotool", $"mousemove {place} click 1")))!;
        await click.WaitForExitAsync();
    }

    /// <summary>Only a server that may end by itself takes its files along.</summary>
    public void Dispose()
    {
        using Process signal = Process.Start("kill", $"-TERM {server.Id}");
        server.WaitForExit();
        server.Dispose();
    }
}
