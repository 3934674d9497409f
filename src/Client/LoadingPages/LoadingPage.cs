using Vantor;

namespace ZOLT;

/// <summary>Covers the way to a scene and goes by itself once the scene is there.</summary>
public sealed class LoadingPage : Script
{
    private const float LastMoment = 0.5f;

    /// <summary>Every so many frames the scene below is drawn all the same, or its first frame would have to wait for shaders and meshes.</summary>
    private const int FramesBetweenGlimpses = 8;

    private float countdown;
    private float share;
    private float shown;
    private bool isLeaving;

    /// <summary>How far the start of the game has come; empty while only a scene changes.</summary>
    public WaterBar? Progress { get; set; }

    public SceneObject? Hint { get; set; }

    [NotAuthored]
    public bool IsSceneLoaded { get; set; }

    /// <param name="done">How much of the start is done, 0 to 1.</param>
    /// <param name="words">Stand on the bar.</param>
    public void ShowProgress(float done, string words = "")
    {
        share = done;
        Progress?.Text = words;
    }

    /// <summary>Keeps the page, and the game below it still, for some more seconds.</summary>
    public void SetCountdown(float seconds) => countdown = seconds;

    protected override void OnUpdate()
    {
        countdown -= Engine.Time.RealFrameTime;
        ShowProgress();
        Engine.Part<DrawingWorld>().Covered = !IsSceneLoaded && Engine.Time.FrameCount % FramesBetweenGlimpses != 0;
        if (isLeaving || !IsSceneLoaded)
        {
            return;
        }

        isLeaving = countdown <= 0;
        Engine.Time.Scale = isLeaving ? 1 : 0;
        if (isLeaving)
        {
            StartRoutine(Leave());
        }
    }

    /// <summary>However the page ends, the game below it must not stand still for good.</summary>
    protected override void OnDestroyed()
    {
        Engine.Time.Scale = 1;
        Engine.Part<DrawingWorld>().Covered = false;
    }

    /// <remarks>Steps of the start take their time; between them the water creeps on, so that nothing seems to hang.</remarks>
    private void ShowProgress()
    {
        if (Progress is { } bar && share > 0)
        {
            float goal = IsSceneLoaded ? 1 : share + 0.12f;
            shown += (goal - shown) * MathF.Min(1, Engine.Time.RealFrameTime * (IsSceneLoaded ? 9 : 2));
            bar.SceneObject.Active = true;
            bar.Show(shown);
        }
    }

    private IEnumerator<Wait?> Leave()
    {
        yield return Wait.RealSeconds(LastMoment);
        SceneObject.Destroy();
    }
}
