using System.Runtime.InteropServices;

namespace ZOLT.Game;

/// <summary>Notes that the system or the console asks the game to end. The program's loop looks, also while the game is paused.</summary>
internal sealed class EndSignals : IDisposable
{
    private readonly PosixSignalRegistration[] registrations;
    private volatile bool haveCome;

    public EndSignals() => registrations =
    [
        .. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT }.Select(signal => PosixSignalRegistration.Create(signal, context =>
        {
            context.Cancel = true;
            haveCome = true;
        })),
    ];

    public bool HaveCome => haveCome;

    public void Dispose() => Array.ForEach(registrations, static r => r.Dispose());
}
