using System.Runtime.InteropServices;
using Vantor;

namespace ZOLT.Game;

/// <summary>Ends the game as a closed window does when the system or the console asks for it.</summary>
internal sealed class EndSignals : IDisposable
{
    private readonly PosixSignalRegistration[] registrations;

    private EndSignals(GameEngine engine) => registrations =
    [
        .. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT }.Select(signal => PosixSignalRegistration.Create(signal, context =>
        {
            context.Cancel = true;
            engine.Work.Post(engine.App.Quit);
        })),
    ];

    public static IDisposable QuitOn(GameEngine engine) => new EndSignals(engine);

    public void Dispose() => Array.ForEach(registrations, static r => r.Dispose());
}
