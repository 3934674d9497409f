using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests;

/// <summary>Players in a world of the built-in tables, without a server or a client.</summary>
internal static class TestWorld
{
    public const string ProfileId = "p1";

    /// <summary>A Saturday at noon, UTC.</summary>
    public const long Noon = 1577534400;

    private static readonly Lazy<GameConfigCollection> BuiltIn = new(() =>
    {
        GameConfigCollection configs = new();
        configs.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: true);
        return configs;
    });

    /// <summary>Shared by all tests, which only read it.</summary>
    public static GameConfigCollection Configs => BuiltIn.Value;

    /// <summary>A player whose records are all empty.</summary>
    public static PlayerData EmptyPlayer()
    {
        PlayerData player = new(Configs, new ZOLTPlayerDataFactory());
        player.Load([], ProfileId, null, null);
        return player;
    }

    /// <summary>A player as the game sets one up.</summary>
    public static PlayerData NewPlayer(long seed = 1)
    {
        PlayerData player = new(Configs, new ZOLTPlayerDataFactory());
        player.OnNewPlayer(ProfileId, new GLibcRandR(seed), Noon, null);
        return player;
    }

    public static ItemActionContext Context(this PlayerData player, IRandom? random = null) => new()
    {
        Random = random,
        ProfileId = ProfileId,
        Reason = "Test",
        PlayerData = player,
        GameConfigCollection = Configs,
        ActionTime = Noon,
    };
}
