using Vantor;

namespace ZOLT;

/// <summary>Shows the scenes of a film one after the other, with a ring that tells how long it still runs.</summary>
public sealed class FilmPlayer : Base
{
    private float played;
    private bool isOver;

    public SceneObject?[] Scenes { get; set; } = [];

    public float SecondsOfScene { get; set; } = 3;

    /// <summary>The sound with which each scene begins, or nothing.</summary>
    public string[] Sounds { get; set; } = [];

    public LevelRing Rest { get; set; } = null!;

    /// <summary>Leaves the film, and what it would have earned.</summary>
    public PressWidget Leave { get; set; } = null!;

    /// <summary>Null when it was watched to its end.</summary>
    public event Action<string?>? Ended;

    private float Length => Scenes.Length * SecondsOfScene;

    protected override void OnCreated() => Leave.AddButtonClickEvent(() => End("The player has left the video"));

    protected override void OnStart()
    {
        Show(0);
        StartRoutine(TidyBehind());
    }

    protected override void OnUpdate()
    {
        int scene = (int)(played / SecondsOfScene);
        played += Engine.Time.FrameTime;
        (Rest.Level, Rest.Text) = (Math.Clamp(played / Length, 0, 1), Math.Max(0, (int)MathF.Ceiling(Length - played)).ToString());
        if (played >= Length)
        {
            End(null);
        }
        else if ((int)(played / SecondsOfScene) is var next && next != scene)
        {
            Show(next);
        }
    }

    /// <summary>A long evening in the village may pass without a change of scenes. Here nobody notices that a picture stands for a tenth of a second.</summary>
    private IEnumerator<Wait?> TidyBehind()
    {
        Engine.Part<CanvasSystem>().Pictures.MakeRoom();

        // The first picture of the film has to be on the screen by then.
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        Engine.Platform.GiveBackMemory();
    }

    private void Show(int scene)
    {
        for (int i = 0; i < Scenes.Length; i++)
        {
            Scenes[i]!.Active = i == scene;
        }

        if (scene < Sounds.Length && Sounds[scene].Length > 0)
        {
            AudioManager.Play(Sounds[scene]);
        }
    }

    private void End(string? error)
    {
        if (!isOver)
        {
            isOver = true;
            SceneObject.Destroy();
            Ended?.Invoke(error);
        }
    }
}
