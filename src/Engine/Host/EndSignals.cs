using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The system ends programs when the user logs out. Then the game saves as when its window is closed.</summary>
internal sealed class EndSignals : IDisposable
{
    private readonly List<PosixSignalRegistration> registrations =
        [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGHUP, PosixSignal.SIGINT }.Select(signal => PosixSignalRegistration.Create(signal, Quit))];

    public void Dispose() => registrations.ForEach(static registration => registration.Dispose());

    /// <summary>A logout sends two signals at once. Only a second Ctrl+C ends a game that no longer answers.</summary>
    private static void Quit(PosixSignalContext signal)
    {
        signal.Cancel = signal.Signal != PosixSignal.SIGINT || !App.QuitRequested;
        App.Quit();
    }
}
