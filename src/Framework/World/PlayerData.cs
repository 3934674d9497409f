using Dorvane.BaseGame.Core.Config;

namespace Dorvane.BaseGame.Core.World;

/// <summary>One player's records behind their proxies, in the order in which the factory lists them.</summary>
public sealed class PlayerData
{
    public const string DEFAULT_PROFILE_NAME = "Default";

    private readonly GameConfigCollection gameWorldConfigCollection;

    public PlayerData(GameConfigCollection gameConfigCollection) => gameWorldConfigCollection = gameConfigCollection;

    public string? ProfileId { get; private set; }

    public void Save()
    {
    }
}
