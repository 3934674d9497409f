using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.Actions;

/// <summary>The road an action takes to the server. Each channel numbers its actions on its own.</summary>
public enum ActionChannel
{
    None = 0,

    /// <summary>Actions that the client has already run and the server replays in order.</summary>
    PlayerAsyncReplay = 1,
    [SerializedName]
    OrderPlayer = 1,
    PlayerProgression = 1,

    Player = 2,
    Social = 3,
    Matchmaking = 4,
    Clan = 5,
    Search = 6,
    Friend = 7,

    /// <summary>Counts the channels; never one itself.</summary>
    Max = 8,
}

public static class ActionChannelExtension
{
    /// <summary>The channel's name as requests carry it.</summary>
    public static string ToWireName(this ActionChannel channel) =>
        EnumText<ActionChannel>.ToText(channel);
}
