using Vantor;

namespace ZOLT;

/// <summary>Covers the way to a scene and goes by itself once the scene is there.</summary>
public sealed class LoadingPage : Script
{
    private const float LastMoment = 0.5f;

    private float countdown;
    private bool isLeaving;

    /// <summary>How far the start of the game has come; empty while only a scene changes.</summary>
    public WaterBar? Progress { get; set; }

    [NotAuthored]
    public bool IsSceneLoaded { get; set; }

    /// <param name="share">How much of the start is done, 0 to 1.</param>
    public void ShowProgress(float share)
    {
        if (Progress is { } bar)
        {
            bar.SceneObject.Active = true;
            bar.Level = share;
        }
    }

    /// <summary>Keeps the page, and the game below it still, for some more seconds.</summary>
    public void SetCountdown(float seconds) => countdown = seconds;

    protected override void OnUpdate()
    {
        countdown -= Engine.Time.RealFrameTime;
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
    protected override void OnDestroyed() => Engine.Time.Scale = 1;

    private IEnumerator<Wait?> Leave()
    {
        yield return Wait.RealSeconds(LastMoment);
        SceneObject.Destroy();
    }
}
