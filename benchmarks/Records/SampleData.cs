/*
 * Builds the two objects on which the serializers are compared, and declares their classes. A
 * Batch holds items whose Step is a Feed or a Build, and a Player holds records of different Data
 * classes, so both sides must deal with subclasses behind an abstract type. Each property names
 * its JSON key twice, once for the package and once for the library; the two names must stay
 * equal, or the sides no longer do the same work. The values are computed from running numbers and
 * are therefore the same in each run.
 */
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json;

namespace ZOLT.Benchmarks;

/// <summary>A request with many actions, and the records of one player, as both serializers see them.</summary>
internal static class SampleData
{
    /// <summary>
    /// Even numbers feed and odd ones build, 25 of each: item 0 is a Feed with amount 0, item 1 a
    /// Build at X 1.
    /// </summary>
    public static Batch NewBatch() => new()
    {
        SessionId = "0123456789abcdef0123456789abcdef",
        ProfileId = "5c1f0a",
        Actions =
        [
            .. Enumerable.Range(0, 50).Select(number => new BatchItem
            {
                Time = 1546915586 + number,
                SequenceId = 100000000000 + number,
                Action = number % 2 == 0
                    ? new Feed { Food = "501061", Amount = number, Sharks = [$"{number}", "17"] }
                    : new Build { BuildingId = "3001", X = number, Y = -4, IsFree = true },
            }),
        ],
    };

    /// <summary>
    /// The storage keys run from "501000" to "501149", with amounts from 0 to 149,000.
    /// </summary>
    public static Player NewPlayer() => new()
    {
        Records = new Dictionary<string, Data>
        {
            ["Fish"] = new Sharks { List = [.. Enumerable.Range(0, 200).Select(NewShark)] },
            ["Building"] = new Buildings { List = [.. Enumerable.Range(0, 80).Select(NewBuilding)] },
            ["Storage"] = new Storage { Items = Enumerable.Range(0, 150).ToDictionary(item => $"{501000 + item}", item => item * 1000L) },
        },
    };

    /// <summary>
    /// The quotes in the name make both writers escape characters and both readers undo it. Shark 7
    /// gets level 7, mood 1 and a hunger of 1.75, so fractions occur as well as whole numbers.
    /// </summary>
    private static Shark NewShark(int number) => new()
    {
        Uid = number,
        BreedId = "200018",
        Name = $"Shark \"{number}\"",
        Level = number % 50,
        Experience = number * 12345L,
        Mood = (ShownMood)(number % 3),
        Hunger = number / 4.0,
        SkillLevels = [1, 2, 3],
    };

    /// <summary>
    /// Levels run from 1 to 9, and Y is negative from the second building on: number 10 has level 2
    /// and Y -10.
    /// </summary>
    private static Building NewBuilding(int number) =>
        new() { Uid = number, ConfigId = "3001", Level = 1 + (number % 9), X = number, Y = -number, StartTime = 1546915586 };
}

/// <summary>
/// NewShark casts number % 3 to this type, so a further member would need a larger divisor there to
/// occur in the sample.
/// </summary>
public enum ShownMood
{
    Calm,
    Hungry,
    Playful,
}

/// <summary>
/// The base class is what Compare demands of a record that it measures.
/// </summary>
[SerializableDataClass]
public sealed class Batch : SerializableDataBase
{
    [JsonProperty("actions"), SerializableDataField("actions")]
    public List<BatchItem>? Actions { get; set; }

    [JsonProperty("session_id"), SerializableDataField("session_id")]
    public string? SessionId { get; set; }

    [JsonProperty("profile_id"), SerializableDataField("profile_id")]
    public string? ProfileId { get; set; }
}

[SerializableDataClass]
public sealed class BatchItem : SerializableDataBase
{
    /// <summary>
    /// Declared with the abstract class, so the text must also tell which subclass to create on
    /// reading.
    /// </summary>
    [JsonProperty("action"), SerializableDataField("action")]
    public Step? Action { get; set; }

    [JsonProperty("time"), SerializableDataField("time")]
    public long Time { get; set; }

    /// <summary>
    /// The sample's numbers start at 100,000,000,000, which does not fit into an int.
    /// </summary>
    [JsonProperty("sequence_id"), SerializableDataField("sequence_id")]
    public long SequenceId { get; set; }
}

[SerializableDataClass]
public abstract class Step : SerializableDataBase;

[SerializableDataClass]
public sealed class Feed : Step
{
    [JsonProperty("food"), SerializableDataField("food")]
    public string? Food { get; set; }

    [JsonProperty("amount"), SerializableDataField("amount")]
    public int Amount { get; set; }

    /// <summary>
    /// The sample puts numbers in here as strings, so they are written with quotes.
    /// </summary>
    [JsonProperty("sharks"), SerializableDataField("sharks")]
    public List<string>? Sharks { get; set; }
}

[SerializableDataClass]
public sealed class Build : Step
{
    [JsonProperty("building_id"), SerializableDataField("building_id")]
    public string? BuildingId { get; set; }

    [JsonProperty("x"), SerializableDataField("x")]
    public int X { get; set; }

    [JsonProperty("y"), SerializableDataField("y")]
    public int Y { get; set; }

    [JsonProperty("is_free"), SerializableDataField("is_free")]
    public bool IsFree { get; set; }
}

[SerializableDataClass]
public sealed class Player : SerializableDataBase
{
    /// <summary>
    /// The values are declared as Data, so each entry needs its actual class noted in the text.
    /// </summary>
    [JsonProperty("game_data"), SerializableDataField("game_data")]
    public Dictionary<string, Data>? Records { get; set; }
}

[SerializableDataClass]
public abstract class Data : SerializableDataBase;

[SerializableDataClass]
public sealed class Sharks : Data
{
    [JsonProperty("fishes"), SerializableDataField("fishes")]
    public List<Shark>? List { get; set; }
}

/// <summary>
/// Mixes strings, whole numbers, a fraction, an enum and a list in one object; the sample player
/// has 200 of them.
/// </summary>
[SerializableDataClass]
public sealed class Shark : SerializableDataBase
{
    [JsonProperty("uid"), SerializableDataField("uid")]
    public int Uid { get; set; }

    [JsonProperty("breed_id"), SerializableDataField("breed_id")]
    public string? BreedId { get; set; }

    [JsonProperty("name"), SerializableDataField("name")]
    public string? Name { get; set; }

    [JsonProperty("level"), SerializableDataField("level")]
    public int Level { get; set; }

    [JsonProperty("experience"), SerializableDataField("experience")]
    public long Experience { get; set; }

    /// <summary>
    /// AsInt matches the package, which writes enums as numbers by default: Playful is 2 on both
    /// sides.
    /// </summary>
    [JsonProperty("mood"), SerializableDataField("mood", EnumSerializeMethod = SerializeMethod.AsInt)]
    public ShownMood Mood { get; set; }

    [JsonProperty("hunger"), SerializableDataField("hunger")]
    public double Hunger { get; set; }

    [JsonProperty("skill_levels"), SerializableDataField("skill_levels")]
    public List<int>? SkillLevels { get; set; }
}

[SerializableDataClass]
public sealed class Buildings : Data
{
    [JsonProperty("buildings"), SerializableDataField("buildings")]
    public List<Building>? List { get; set; }
}

[SerializableDataClass]
public sealed class Building : SerializableDataBase
{
    [JsonProperty("uid"), SerializableDataField("uid")]
    public int Uid { get; set; }

    [JsonProperty("config_id"), SerializableDataField("config_id")]
    public string? ConfigId { get; set; }

    [JsonProperty("level"), SerializableDataField("level")]
    public int Level { get; set; }

    [JsonProperty("x"), SerializableDataField("x")]
    public int X { get; set; }

    [JsonProperty("y"), SerializableDataField("y")]
    public int Y { get; set; }

    [JsonProperty("start_time"), SerializableDataField("start_time")]
    public long StartTime { get; set; }
}

[SerializableDataClass]
public sealed class Storage : Data
{
    /// <summary>
    /// The values are plain numbers, so unlike the player's records they need no note of their
    /// class.
    /// </summary>
    [JsonProperty("items"), SerializableDataField("items")]
    public Dictionary<string, long>? Items { get; set; }
}
