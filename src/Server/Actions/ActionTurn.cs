using Dorvane.BaseGame.Core.World;

namespace ZOLT.Server;

/// <summary>One action on its way through the server: who acts, when, and what changes beside the player's records.</summary>
internal sealed class ActionTurn(GameServices services, PlayerState player, GameWorld world, long time)
{
    private readonly List<Statement> changes = [];

    public GameServices Services { get; } = services;

    public PlayerState Player { get; } = player;

    public GameWorld World { get; } = world;

    /// <summary>Server time of the action in Unix seconds.</summary>
    public long Time { get; } = time;

    public IReadOnlyList<Statement> Changes => changes;

    /// <summary>Changes the database in the transaction that stores the action.</summary>
    public void Write(string sql, params object?[] values) => changes.Add(new(sql, values));
}
