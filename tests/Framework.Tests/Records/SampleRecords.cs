/*
 * Supplies the records that the tests of this namespace write and read. Animal and Shark cover the
 * kinds of members and inheritance, and Versioned covers members that come and go between
 * versions, with upgrade steps that leave a trace. Library registers exactly these three classes,
 * and Write is the common way from a record to its text. Expected texts elsewhere depend on the
 * keys, the order and the initial values here.
 */
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Tests.Records;

public enum Mood
{
    Idle = 0,
    Hungry = 3,

    /// <summary>
    /// Two names share the value 5 and this mark picks the one that is written. Both names can be
    /// read.
    /// </summary>
    [SerializedName]
    Sleepy = 5,
    Tired = 5,
}

/// <summary>
/// Written as a number even without AsInt: New and Seen together give 3.
/// </summary>
[Flags]
public enum Marks
{
    None = 0,
    New = 1,
    Seen = 2,
}

[SerializableDataClass("Animal")]
public class Animal : SerializableDataBase
{
    [SerializableDataField("name")]
    public string? Name { get; set; }

    [SerializableDataField("friends")]
    public List<Animal?>? Friends { get; set; }
}

/// <summary>Has every kind of member, as fields and properties.</summary>
[SerializableDataClass]
public sealed class Shark : Animal
{
    /// <summary>
    /// A private field is stored too, and the tests reach it through Level, which has no key of its
    /// own. Starting at 1, it shows whether a value of 0 was really set by the reader.
    /// </summary>
    [SerializableDataField("level")]
    private int level = 1;

    [SerializableDataField("born")]
    public long Born { get; set; }

    [SerializableDataField("speed")]
    public float Speed { get; set; }

    [SerializableDataField("weight")]
    public double Weight { get; set; }

    [SerializableDataField("teeth")]
    public byte Teeth { get; set; }

    [SerializableDataField("wild")]
    public bool Wild { get; set; }

    [SerializableDataField("mood")]
    public Mood Mood { get; set; }

    [SerializableDataField("mood_number", EnumSerializeMethod = SerializeMethod.AsInt)]
    public Mood MoodNumber { get; set; }

    [SerializableDataField("marks")]
    public Marks Marks { get; set; }

    [SerializableDataField("scores")]
    public Dictionary<string, long>? Scores { get; set; }

    [SerializableDataField("tags")]
    public List<string?>? Tags { get; set; }

    [SerializableDataField("numbers")]
    public List<int>? Numbers { get; set; }

    /// <summary>
    /// The declared type names no class to build, so the text must carry s_t; without it reading
    /// fails.
    /// </summary>
    [SerializableDataField("anything")]
    public object? Anything { get; set; }

    public int Level
    {
        get => level;
        set => level = value;
    }
}

/// <summary>At version 3: <c>a</c> from the start, <c>b</c> since 2, <c>c</c> gone in 3.</summary>
[SerializableDataClass("Versioned", NowVersion = 3)]
public class Versioned : SerializableDataBase
{
    /// <summary>
    /// The initial values 10, 20 and 30 differ from 0, so a member that the reader cleared can be
    /// told from one left untouched.
    /// </summary>
    [SerializableDataField("a")]
    public int A { get; set; } = 10;

    [SerializableDataField("b", FromVersion = 2)]
    public int B { get; set; } = 20;

    [SerializableDataField("c", DeprecatedVersion = 3)]
    public int C { get; set; } = 30;

    /// <summary>
    /// Has no key, so it stays out of the text and records which upgrade steps ran.
    /// </summary>
    public string Upgrades { get; set; } = string.Empty;

    /// <summary>
    /// Changes the record in place, and runs for both steps. In step 2 it comes before Replace,
    /// which gives "2!" and not "!2".
    /// </summary>
    [SerializableDataUpgrade(1)]
    [SerializableDataUpgrade(2)]
    private static void Note(int fromVersion, ref SerializableDataBase migrationData) =>
        ((Versioned)migrationData).Upgrades += fromVersion;

    [SerializableDataUpgrade(2)]
    private static void Replace(int fromVersion, ref SerializableDataBase migrationData)
    {
        // Puts a new object into the ref parameter, so the library must go on with that one.
        // Upgrades has to be copied by hand or the trace of earlier steps would be lost.
        Versioned old = (Versioned)migrationData;
        migrationData = new Versioned { A = old.A, B = old.B, C = old.C, Upgrades = old.Upgrades + "!" };
    }
}

internal static class SampleRecords
{
    public static readonly SerializableDataLibrary Library = new([typeof(Animal), typeof(Shark), typeof(Versioned)]);

    /// <summary>
    /// Leaves the class name out at the top, so a reader must be told the type. An unregistered
    /// class throws here instead of passing as null.
    /// </summary>
    public static string? Write(SerializableDataBase record) =>
        Library.SerializeToJsonString(record, out string? text) ? text : throw new InvalidOperationException("not registered");
}
