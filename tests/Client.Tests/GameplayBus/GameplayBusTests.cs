/*
 * Tests the request queue, the listeners and the scene condition of the gameplay bus without a
 * player or a server. The class itself serves as the IGameplayInfo that conditions are matched
 * against, and the scene field is the state the tests change. Profile writes a request profile
 * into memory, Ask queues an order for it, and Frame runs one update and tells which orders ran.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using Vantor;
using static ZOLT.GameplayBusGameplayState;
using static ZOLT.GameplayBusGameplayState_Scene;

namespace ZOLT.Client.Tests.GameplayBus;

public sealed class GameplayBusTests : IGameplayInfo, IDisposable
{
    private readonly HeadlessGame game = new();
    /// <summary>
    /// Holds the profiles written by the tests. The condition bus/InVillage that they refer to
    /// comes from the game's content, added as a source before it.
    /// </summary>
    private readonly MemoryContent files = new();
    private readonly GameplayBusGameplayState_Scene scene = new();
    private readonly List<string> done = [];
    private readonly GameplayBusRequestSequence queue;

    public GameplayBusTests()
    {
        game.Engine.Assets.Types.Add(typeof(AppFacade).Assembly);
        game.Engine.Assets.AddSource(KeptContent.OfGame);
        game.Engine.Assets.AddSource(files);
        // Filled before this object is handed to the queue, which then sees each later change of
        // the scene.
        GameplayStates = new Dictionary<eType, GameplayBusGameplayState> { [eType.SCENE] = scene };
        queue = new GameplayBusRequestSequence(game.Engine, this);
    }

    /// <summary>
    /// Throws on purpose, as does GameConfig: a condition that needs the player fails with an
    /// exception, and the queue has to cope.
    /// </summary>
    public PlayerData PlayerData => throw new InvalidOperationException("There is no player.");

    public GameConfigCollection GameConfig => throw new InvalidOperationException("There are no tables.");

    public IReadOnlyDictionary<eType, GameplayBusGameplayState> GameplayStates { get; }

    public void Dispose() => game.Dispose();

    [Fact]
    public void RequestsRunOnceWhenTheirMomentComesTheMostUrgentFirst()
    {
        Profile("Small", "Priority: 1");
        Profile("Urgent", "Priority: 9, Conditions: [ bus/InVillage ]");
        Profile("Late", "DelayFrames: 2");
        Profile("Patient", "LeftTime: 1, Conditions: [ bus/InVillage ]");
        Profile("Dropped", "SkipConditions: [ bus/InVillage ]");
        Profile("Refused", "Discard: true");
        // Asks for the player's rank, which cannot be had here. It must neither run nor stop the
        // requests after it.
        Profile("Broken", "Priority: 5, Conditions: [ !GameplayBusConditionData_PlayerRank { } ]");
        foreach (string id in new[] { "Small", "Late", "Urgent", "Patient", "Refused", "Broken", "Unknown" })
        {
            Ask(id);
        }

        // Small has nothing to wait for and runs at once. Late waits two frames and comes in the
        // third. By then 1.2 seconds have gone, so Patient, with 1 second to live, has lapsed
        // before the village is reached.
        Assert.Equal("Small", Frame(0.4f));
        Assert.Equal("", Frame(0.4f));
        Assert.Equal("Late", Frame(0.4f));

        scene.Update(eScene.VILLAGE, eSubScene.NULL);
        Ask("Dropped");
        Ask("Small");
        // In the village Urgent may run and goes before Small, 9 against 1, though Small was asked
        // for again. Dropped is discarded because its skip condition now holds.
        Assert.Equal("Urgent Small", Frame(0.4f));
        Assert.Equal("", Frame(0.4f));
        Assert.Contains(game.Entries, entry => entry.Message == "Missing Gameplay Bus request profile Unknown !");
    }

    [Fact]
    public void WhoIsClearedHearsOfNoFurtherChange()
    {
        GameplayBusManager bus = game.Engine.Part<AppFacade>().AddManager<GameplayBusManager>(ManagerName.GameplayBusManager);
        bus.AddGameplayListener("first", () => done.Add("first"));
        bus.AddGameplayListener("second", () => done.Add("second"));
        bus.OnGameplayTrigger();
        bus.ClearGameplayListener("first");
        bus.OnGameplayTrigger();
        // Both hear the first trigger, in the order they were added. After the clearing just the
        // second listener hears the next one.
        Assert.Equal(["first", "second", "second"], done);
    }

    [Fact]
    public void AnActionThatFailsRunsOnceAndHoldsUpNobody()
    {
        Profile("Bad", "Priority: 5");
        Profile("Good", "Priority: 1");
        int tries = 0;
        queue.AddRequestToBuff(new GameplayBusRequestOrder { ProfileId = "Bad", Action = () => throw new IOException($"Try {++tries}") });
        Ask("Good");
        // Bad has the higher priority and throws first, yet Good still runs in the same update.
        Assert.Equal("Good", Frame(0));
        // A second update would raise the count if the failed order had been kept for another try.
        Frame(0);
        Assert.Equal(1, tries);
    }

    [Theory]
    [InlineData(eScene.VILLAGE, eSubScene.NULL, true)]
    [InlineData(eScene.VILLAGE, eSubScene.VILLAGE_FEEDING, false)]
    [InlineData(eScene.VILLAGE, eSubScene.ANY, true)]
    [InlineData(eScene.ARENA, eSubScene.ANY, false)]
    [InlineData(eScene.ANY, eSubScene.ANY, true)]
    public void AnyFitsEverySceneOnItsSide(eScene main, eSubScene sub, bool fits)
    {
        scene.Update(eScene.VILLAGE, eSubScene.NULL);
        // Both sides have to fit. ANY as the scene below the arena does not help, because the
        // player is in the village, and NULL does not count as VILLAGE_FEEDING.
        Assert.Equal(fits, new GameplayBusConditionData_Scene { MainScene = main, SubScene = sub }.Match(this));
    }

    /// <summary>
    /// The members go between the braces as they are, so "Priority: 1" gives a profile with that
    /// one value set. Write the profile before asking for it.
    /// </summary>
    private void Profile(string id, string members) =>
        files[$"bus/GameplayBusRequestProfile__{id}.asset"] = $"!GameplayBusRequestProfile {{ {members} }}";

    private void Ask(string id) =>
        queue.AddRequestToBuff(new GameplayBusRequestOrder { ProfileId = id, Action = () => done.Add(id) });

    /// <summary>
    /// Empties the list first, so the answer names what ran in this update, in order and parted by
    /// spaces, and is empty when nothing did.
    /// </summary>
    private string Frame(float seconds)
    {
        done.Clear();
        queue.Update(seconds);
        return string.Join(' ', done);
    }
}
