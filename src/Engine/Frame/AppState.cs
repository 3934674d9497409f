namespace Vantor;

/// <summary>Whether the game runs, pauses with its minimised window, or is about to end.</summary>
public sealed class AppState(GameEngine engine)
{
    /// <summary>Hears true when the game pauses and false when it goes on.</summary>
    public event Action<bool>? PauseChanged;

    /// <summary>Runs once before the program ends.</summary>
    public event Action? Quitting;

    /// <summary>Frames a second that the window aims at. Rules that count frames are made for thirty.</summary>
    public int TargetFrameRate { get; set; } = 30;

    public bool IsPaused { get; private set; }

    /// <summary>The program's loop ends after this frame.</summary>
    public bool QuitRequested { get; private set; }

    public void Quit()
    {
        if (!QuitRequested)
        {
            QuitRequested = true;
            Tell(Quitting, static l => ((Action)l)());
        }
    }

    internal void Update()
    {
        IWindow window = engine.Platform.Window;
        if (window.CloseRequested)
        {
            Quit();
        }

        if (window.IsMinimized != IsPaused)
        {
            IsPaused = window.IsMinimized;
            engine.Platform.Sound.Pause(IsPaused);
            Tell(PauseChanged, l => ((Action<bool>)l)(IsPaused));
        }
    }

    private void Tell(Delegate? listeners, Action<Delegate> call)
    {
        foreach (Delegate listener in listeners?.GetInvocationList() ?? [])
        {
            engine.Guard.Run(listener, call);
        }
    }
}
