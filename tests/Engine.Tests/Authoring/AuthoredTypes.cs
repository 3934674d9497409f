/*
 * Supplies the data types and scripts that the authoring tests work on, with members of many
 * kinds: private and public fields, get-only and settable lists, records, nullables and references
 * to other objects. Follower and Caller also record what happens to them, so a test can read it
 * afterwards.
 */
using System.Numerics;
using Dorvane.BaseGame;

namespace Vantor.Tests;

public enum Mood
{
    Calm,
    Angry,
}

[Authored]
public abstract class Deed
{
    public float Strength { get; set; } = 1;
}

public sealed class Bite : Deed
{
    public int Teeth { get; set; } = 40;
}

public sealed class Heal : Deed;

[Authored]
public sealed record Place(string Id, float Depth = 10);

public sealed class FishRecord : DataAsset
{
    [Authored]
    private float speed = 2;

    public Mood Mood = Mood.Calm;

    public float Speed => speed;

    public Vector3 Color { get; set; }

    public int? Age { get; set; }

    /// <summary>
    /// Has no setter, so the list can only be filled in place.
    /// </summary>
    public List<Deed> Deeds { get; } = [];

    public Place[] Places { get; set; } = [];

    public Dictionary<string, int> Prices { get; set; } = [];

    /// <summary>
    /// Differs from a fresh Bite, which has 40 teeth and strength 1.
    /// </summary>
    public Bite Jaw { get; set; } = new() { Teeth = 12, Strength = 3 };

    public FishRecord? Friend { get; set; }
}

public sealed class Follower : Script
{
    public SceneObject? Target { get; set; }

    public Transform? Tail { get; set; }

    public Follower? Mate { get; set; }

    public FishRecord? Fish { get; set; }

    public List<SceneObject> Others { get; set; } = [];

    public List<string> Seen { get; } = [];

    protected override void OnCreated() => Seen.Add($"created with {Target?.Name}");

    /// <summary>
    /// A count of 1 means the mate had been created but not yet enabled.
    /// </summary>
    protected override void OnEnabled() => Seen.Add($"enabled, mate saw {Mate?.Seen.Count}");
}

public sealed class Caller : Script
{
    public BoundCall? Then { get; set; }

    public int Sum { get; private set; }

    public void Add(int number) => Sum += number;
}
