namespace ZOLT;

/// <summary>Tells the services that count milestones when the player gets well into the arena.</summary>
[MessageCommand(NotiConst.PLAYER_TIER_UP)]
public sealed class ArenaTierUpCommand : ControllerCommand
{
    private const int TrackedTier = 3;

    public override void Execute(IMessage message)
    {
        if (message.Body is PlayerTierUp { NewTier: TrackedTier })
        {
            PluginManager.TrackEvent($"reach_tier_{TrackedTier}");
        }
    }
}

/// <summary>A battle has raised the player's tier.</summary>
public sealed record PlayerTierUp(int OldTier, int NewTier);
