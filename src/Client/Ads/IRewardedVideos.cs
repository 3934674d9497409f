namespace ZOLT;

/// <summary>A service that lends videos. Whoever watches one to its end is rewarded.</summary>
public interface IRewardedVideos
{
    /// <summary>Whether one is ready to be shown.</summary>
    bool IsAvailable { get; }

    /// <summary>Shows one. Also tells when it cannot.</summary>
    /// <param name="ended">Called once, on the game's thread: null when the video was watched, else why not.</param>
    void Show(Action<string?> ended);

    /// <summary>The game pauses, or goes on.</summary>
    void Pause(bool isPaused);
}
