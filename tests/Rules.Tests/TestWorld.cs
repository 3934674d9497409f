using Dorvane.BaseGame.Core.Actions;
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

    private static readonly Lazy<GameConfigCollection> BuiltIn = new(() => Tables(_ => { }));

    private static readonly Lazy<GameConfigCollection> Sent = new(() => Patched(ReadPatch()));

    /// <summary>The built-in tables. Shared by all tests, which only read them.</summary>
    public static GameConfigCollection Configs => BuiltIn.Value;

    /// <summary>The tables with which the local server has people play.</summary>
    public static GameConfigCollection SentConfigs => Sent.Value;

    /// <summary>The built-in tables with a change that a test needs.</summary>
    public static GameConfigCollection Tables(Action<Dictionary<string, GameConfigBase?>> change)
    {
        Dictionary<string, GameConfigBase?> tables = ConfigGroupScript.Init();
        change(tables);
        GameConfigCollection configs = new();
        configs.LoadFromConfigDictionary(tables, resolveConfig: true);
        return configs;
    }

    /// <summary>The built-in tables as a server with some patch sends them.</summary>
    public static GameConfigCollection Patched(TablePatch patch) => Tables(tables =>
    {
        foreach ((string key, GameConfigBase table) in patch.Apply(tables))
        {
            tables[key] = table;
        }
    });

    /// <inheritdoc cref="Patched(TablePatch)"/>
    /// <param name="line">A line of a patch file.</param>
    public static GameConfigCollection Patched(string line) => Patched(TablePatch.Read(new StringReader(line), "test"));

    /// <summary>Where the changes lie that the local server makes in the built-in tables.</summary>
    public static string PatchFolder
    {
        get
        {
            DirectoryInfo at = new(AppContext.BaseDirectory);
            while (!Directory.Exists(Path.Combine(at.FullName, "content")))
            {
                at = at.Parent!;
            }

            return Path.Combine(at.FullName, "content", "server", "tables");
        }
    }

    /// <summary>What the local server changes in the built-in tables.</summary>
    public static TablePatch ReadPatch() => TablePatch.Read(PatchFolder);

    /// <summary>A player whose records are those given, or empty.</summary>
    public static PlayerData Player(GameConfigCollection? configs = null, params (GameDataType Type, GameData Record)[] records)
    {
        PlayerData player = new(configs ?? Configs, new ZOLTPlayerDataFactory());
        player.Load(records.ToDictionary(entry => entry.Type.ToString(), entry => entry.Record), ProfileId, null, null);
        return player;
    }

    /// <summary>A player as the game sets one up.</summary>
    public static PlayerData NewPlayer(IRandom? random = null, GameConfigCollection? configs = null)
    {
        PlayerData player = new(configs ?? Configs, new ZOLTPlayerDataFactory());
        player.OnNewPlayer(ProfileId, random ?? new GLibcRandR(1), Noon, null);
        return player;
    }

    /// <summary>What the handler of an action receives.</summary>
    public static HandlerContext Action(this PlayerData player, long time = Noon, IRandom? random = null) => new(
        ProfileId, new GameWorld(player.GameConfigCollection, player), time, random ?? new GLibcRandR(1));

    /// <summary>Runs an action as client and server do.</summary>
    public static object? Run(this PlayerData player, ReplayAction action, long time = Noon, IRandom? random = null)
    {
        HandlerContext context = player.Action(time, random);
        ActionHandlers.Instance.Check(context, action);
        return ActionHandlers.Instance.PreHandle(context, action);
    }

    /// <summary>Tries an action that the rules refuse. It must not leave a trace, whether asked or run.</summary>
    public static void Refuses<TException>(this PlayerData player, ReplayAction action, long time = Noon)
        where TException : GameActionException
    {
        string before = RecordTexts.Of(player);
        HandlerContext context = player.Action(time);
        Assert.Throws<TException>(() => ActionHandlers.Instance.Check(context, action));
        Assert.Throws<TException>(() => ActionHandlers.Instance.PreHandle(context, action));
        Assert.Equal(before, RecordTexts.Of(player));
    }

    /// <summary>Lifts a player to a level, if the level is higher.</summary>
    public static PlayerData Rise(this PlayerData player, int level)
    {
        PlayerStatusProxy status = player.GetPlayerStatus();
        while (status.Level < level)
        {
            status.AddPlayerExp(status.GetCurrentExpMax());
        }

        return player;
    }

    /// <returns>The new shark's id.</returns>
    public static string AddShark(this PlayerData player, string breedId, int level = 5, IRandom? random = null)
    {
        FishData shark = player.GetFishes().SpawnNewShark(ProfileId, breedId, breedId, level, null);
        player.GetFishes().Add(shark, player.Context(random), null, null);
        return shark.Id;
    }

    /// <returns>The id of the new building, which is finished.</returns>
    public static string AddBuilding(this PlayerData player, string configId)
    {
        BuildingData building = player.GetBuildings().NewBuilding(ProfileId, configId, 1, default);
        building.StartConstruct(0);
        building.Claim();
        return building.Id!;
    }

    public static ItemActionContext Context(this PlayerData player, IRandom? random = null) => new()
    {
        Random = random,
        ProfileId = ProfileId,
        Reason = "Test",
        PlayerData = player,
        GameConfigCollection = player.GameConfigCollection,
        ActionTime = Noon,
    };
}
