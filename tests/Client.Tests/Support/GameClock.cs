using Vantor;

namespace ZOLT.Client.Tests.Support;

/// <summary>Lets game and server agree on the hour.</summary>
internal sealed class GameClock : TimeProvider
{
    public TimeProvider Game { get; set; } = new ManualClock();

    public override DateTimeOffset GetUtcNow() => Game.GetUtcNow();
}
