namespace ZOLT;

/// <summary>What others may know of a request that waits.</summary>
public interface IGameplayBusRequestInfo
{
    GameplayBusRequestProfile Profile { get; }

    string Log { get; }
}

/// <summary>Something that waits for the right moment.</summary>
public sealed class GameplayBusRequest(GameplayBusRequestProfile profile, GameplayBusRequestOrder order) : IGameplayBusRequestInfo
{
    private float lifetime;

    public GameplayBusRequestProfile Profile { get; } = profile;

    public string Log { get; } = order.Log;

    public Action Action { get; } = order.Action;

    /// <summary>Frames in the queue so far.</summary>
    public int DelayedFrames { get; set; }

    public bool IsTimeout => Profile.LeftTime > 0 && lifetime > Profile.LeftTime;

    public void Update(float seconds) => lifetime += seconds;

    public override string ToString() => $"gameplay bus request {Profile.Id}, {Log}";
}
