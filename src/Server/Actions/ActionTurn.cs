using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Messages;

namespace ZOLT.Server;

/// <summary>One action on its way through the server: who acts, when, and what changes beside the player's records.</summary>
internal sealed class ActionTurn(GameServices services, PlayerState player, GameWorld world, long time, ClanShelf clans)
{
    private readonly List<Statement> changes = [];
    private readonly List<(string? ProfileId, PlayerNotificationFlags News)> news = [];

    public GameServices Services { get; } = services;

    public PlayerState Player { get; } = player;

    /// <summary>Whoever acts has logged in, and so has an account.</summary>
    public PlayerAccount Account => Player.Account!;

    /// <summary>What other players call whoever acts.</summary>
    public string PlayerName => Account.Name ?? "";

    public GameWorld World { get; } = world;

    /// <summary>Server time of the action in Unix seconds.</summary>
    public long Time { get; } = time;

    /// <summary>The clans, for anybody to look at; a <see cref="ClanEffect{TAction}"/> changes them.</summary>
    public ClanShelf Clans { get; } = clans;

    public IReadOnlyList<Statement> Changes => changes;

    /// <summary>Whether a line has gone into a chat.</summary>
    public bool HasSpoken { get; private set; }

    /// <summary>The players to notify once the action is stored, each with their news; null stands for all players.</summary>
    public IReadOnlyList<(string? ProfileId, PlayerNotificationFlags News)> News => news;

    /// <summary>Whether the player's level has opened a feature. Developers set their scenes with all of them.</summary>
    public bool Offers(FeatureUnlockConfigItem.eFeature feature) =>
        Services.Options.IsDevelopment || FeatureUnlockSpecification.SatisfyBy(World.ConfigCollection, World.Player, feature);

    /// <summary>Changes the database in the transaction that stores the action.</summary>
    public void Write(string sql, params object?[] values) => changes.Add(new(sql, values));

    /// <inheritdoc cref="Write(string, object?[])"/>
    public void Write(Statement change) => changes.Add(change);

    /// <summary>Puts a message into any player's mailbox. Its id makes sure that it comes once.</summary>
    public void SendMessage(string recipientId, PlayerMessageCategory category, PlayerMessage message)
    {
        changes.Add(Mailbox.Send(recipientId, category, message));
        news.Add((recipientId, PlayerNotificationFlags.NewPlayerMessage));
    }

    /// <summary>Puts a computer player's line into a clan's chat.</summary>
    public void Say(string clanId, string profileId, string name, string line, long saidAt)
    {
        changes.AddRange(ChatBoard.Add(clanId, profileId, name, line, saidAt));
        HasSpoken = true;
    }

    /// <summary>Tells every player.</summary>
    /// <remarks>
    /// Clients ask for what is newer than the last message that they have. So a message bears the time at which it comes
    /// to the board, and not that of an action that was on its way for a while.
    /// </remarks>
    public void Broadcast(string broadcastChannel, string messageType, string[] messageBody, long sendTimestamp)
    {
        changes.AddRange(BroadcastBoard.Add(new()
        {
            MessageId = Guid.NewGuid().ToString(),
            SenderId = Player.ProfileId,
            SenderName = PlayerName,
            SendTimestamp = Services.Now,
            MessageType = messageType,
            MessageBody = [.. messageBody],
            BroadcastChannel = broadcastChannel,
        }));
        news.Add((null, PlayerNotificationFlags.NewBroadCastMessage));
    }
}
