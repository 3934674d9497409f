using Vantor;

namespace ZOLT;

/// <summary>The game's own short films in turn, for builds that no video service serves.</summary>
/// <remarks>It can also behave as services do on a bad day, so that pages can be tried with that.</remarks>
public sealed class StandInVideos(GameEngine engine) : IRewardedVideos
{
    private static readonly string[] Films = ["Crisps", "Duel", "Party"];

    private int next = engine.Random.Range(0, Films.Length);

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

        FilmPlayer player = engine.Assets.Load<Template>($"pages/Ads/Films/{Films[next]}")!.Copy().GetScript<FilmPlayer>()!;
        player.Ended += ended;
        next = (next + 1) % Films.Length;
    }

    /// <summary>The film stands still with the game.</summary>
    public void Pause(bool isPaused)
    {
    }
}
