using System.Runtime.CompilerServices;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Log;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;
using Dorvane.BaseGame.Tessel;

namespace Dorvane.ClientSDK.Tests;

/// <summary>The smallest game that the pipeline can serve: one record with a number, and actions that add to it.</summary>
[SerializableDataClass("TestCounter")]
public sealed class Counter : GameData
{
    [SerializableDataField("value")]
    public int Value { get; set; }
}

public sealed class CounterProxy : RecordProxy<Counter>
{
    public int Value
    {
        get => Record.Value;
        set => Record.Value = value;
    }
}

/// <summary>Adds a drawn number of at most <see cref="Limit"/>; a limit below 1 is refused.</summary>
[Action(ActionChannel.OrderPlayer, "TestAdd")]
public sealed class Add : ReplayAction
{
    /// <summary>The check stumbles over this one.</summary>
    public const int FaultyLimit = -13;

    [ActionParameter("limit")]
    public int Limit { get; set; } = 1;
}

/// <summary>A plain request on a channel without order.</summary>
[Action(ActionChannel.Player, "TestAsk")]
public sealed class Ask : BaseAction;

/// <summary>Adds what the server answers, and takes one away when it refuses.</summary>
[Action(ActionChannel.Player, "TestCollect", HasPostHandler = true)]
public sealed class Collect : ReplayAction;

/// <summary>Runs another action from inside a handler, which must not be possible.</summary>
[Action(ActionChannel.OrderPlayer, "TestNested")]
public sealed class Nested : ReplayAction
{
    public Action? Inner { get; init; }
}

[ActorActionHandleClass(typeof(Add))]
public static class AddHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, Add action)
    {
        ArgumentOutOfRangeException.ThrowIfEqual(action.Limit, Add.FaultyLimit);
        if (action.Limit < 1)
        {
            throw new GameActionException(0x100002, "Nothing to add");
        }
    }

    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, Add action)
    {
        CounterProxy counter = context.PlayerData.GetDataProxy<CounterProxy>(TestGame.CounterKey)!;
        counter.Value += context.Random.Next(1, action.Limit + 1);
        return counter.Value;
    }
}

[ActorActionHandleClass(typeof(Collect))]
public static class CollectHandler
{
    [ReplayActionPostHandle]
    public static void PostHandle(HandlerContext context, Collect action, object? serverResponse) =>
        context.PlayerData.GetDataProxy<CounterProxy>(TestGame.CounterKey)!.Value += serverResponse is Counter won ? won.Value : -1;
}

[ActorActionHandleClass(typeof(Nested))]
public static class NestedHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, Nested action) => action.Inner?.Invoke();
}

public sealed class TestGame : PlayerDataFactory
{
    public const string CounterKey = "Counter";

    /// <summary>Everything that was logged by any test.</summary>
    public static TestLog Log { get; } = new();

    [ModuleInitializer]
    internal static void Register()
    {
        ShareLog.Instance.Init(Log);
        GameAssemblies.Add(typeof(TestGame).Assembly);
        SetInstance(new TestGame());
    }

    public override string[] GetProxyTypes() => [CounterKey];

    public override DataProxy CreateProxy(string type) => new CounterProxy();

    public override void InitNewPlayerData(
        string profileId,
        PlayerData playerData,
        GameConfigCollection gameConfigCollection,
        IRandom randomGenerator,
        long actionTime,
        TesselClient? tesselClient)
    {
    }

    public override void MigratePlayerData(
        long currentMigrationFlag,
        string profileId,
        PlayerData playerData,
        GameConfigCollection gameConfigCollection,
        IRandom randomGenerator,
        long actionTime,
        TesselClient? tesselClient)
    {
    }

    public override long PlayerDataMigrationFlag() => 0;
}
