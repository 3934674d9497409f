namespace ZOLT;

/// <summary>A food rush on offer, or one that the player has begun.</summary>
public sealed class TrialFarmFoodRushData
{
    public required string SectionId { get; init; }

    /// <summary>Server seconds.</summary>
    public required long CreateTime { get; init; }

    /// <summary>Seconds for which the offer stands.</summary>
    public required long Duration { get; init; }

    /// <summary>The player has taken the offer: it lasts until it is finished.</summary>
    public bool IsStarted { get; set; }

    public long LeftTime(long now) => Math.Max(0, CreateTime + Duration - now);

    public bool IsActive(long now) => IsStarted || LeftTime(now) > 0;
}
