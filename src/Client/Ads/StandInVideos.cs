using Vantor;

namespace ZOLT;

/// <summary>The game's own short film, for builds that no video service serves.</summary>
/// <remarks>It can also behave as services do on a bad day, so that pages can be tried with that.</remarks>
public sealed class StandInVideos(GameEngine engine) : IRewardedVideos
{
    private const string Film = "pages/Ads/Film";

    public bool IsAvailable { get; set; } = true;

    /// <summary>Reported instead of showing anything.</summary>
    public string? Error { get; set; }

    public void Show(Action<string?> ended)
    {
        if (Error is not null || !IsAvailable)
        {
            ended(Error ?? "no video");
            return;
        }

        FilmPlayer player = engine.Assets.Load<Template>(Film)!.Copy().GetScript<FilmPlayer>()!;
        player.Ended += ended;
    }

    /// <summary>The film stands still with the game.</summary>
    public void Pause(bool isPaused)
    {
    }
}
