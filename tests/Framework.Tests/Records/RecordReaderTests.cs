/*
 * Fixes how JSON becomes records on two paths, one that takes the text and one that takes a parsed
 * JObject. Many cases run through both and say where the results part, because the tree reader
 * converts some values that the text reader leaves at zero. The rest cover error messages, lenient
 * options, class names, deep nesting and upgrades of old versions. All use the library of
 * SampleRecords, whose Write turns a record back into text for comparison.
 */
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json.Linq;
using static Dorvane.BaseGame.Tests.Records.SampleRecords;

namespace Dorvane.BaseGame.Tests.Records;

public class RecordReaderTests
{
    /// <summary>
    /// The first option turns a record of an unregistered class into an empty place, the second
    /// passes over enum names that are not defined. Without them both end in an error.
    /// </summary>
    private static readonly JsonSerializeOptions Lenient = new() { ignoreMissedClass = true, ignoreUndefinedEnumType = true };

    /// <summary>What both readers make of a text, written again.</summary>
    [Theory]
    [InlineData("{}", """{"name":null}""")]
    [InlineData(""" { "name" : "a\u00e9\n\/" , "other":[1,{"x":null}], "_id":{"$oid":"1"} } """, """{"name":"aé\n/"}""")]
    [InlineData("""{"name":"2019-05-01T10:00:00"}""", """{"name":"2019-05-01T10:00:00"}""")]
    [InlineData("""{"s_t":"Animal","name":"b"}""", """{"name":"b"}""")]
    [InlineData("""{"s_t":"Versioned","name":"c"}""", """{"name":"c"}""")]
    [InlineData("""{"s_v":-5,"friends":[{"name":"d"}]}""", """{"name":null,"friends":[{"name":"d"}]}""")]
    public void BothReadersAgree(string json, string expected)
    {
        // A class name that does not fit the asked type, such as Versioned for an Animal, is
        // passed over and the asked type is built. Unknown keys and _id leave no trace in the
        // written text.
        Assert.Equal(expected, Write(Library.SerializeFromJsonString<Animal>(json)!));
        Assert.Equal(expected, Write(Library.SerializeFromJsonObject<Animal>(JObject.Parse(json))!));
    }

    /// <summary>
    /// A fourth value stands where the tree reader differs: it takes "12" as a long and a bare 3 as
    /// a Mood, while the text reader gives 0 and Idle. 4000000000 does not fit the int level and
    /// gives 0, not the initial 1. "Idle, Hungry" joins 0 and 3 to 3, which is Hungry.
    /// </summary>
    [Theory]
    [InlineData("level", "4000000000", 0L)]
    [InlineData("level", "12", 12L)]
    [InlineData("born", "4000000000", 4000000000L)]
    [InlineData("born", "\"12\"", 0L, 12L)]
    [InlineData("teeth", "200", (byte)200)]
    [InlineData("speed", "5", 5f)]
    [InlineData("weight", "5.25", 5.25)]
    [InlineData("mood", "\"Tired\"", Mood.Sleepy)]
    [InlineData("mood", "\"Sleepy\"", Mood.Tired)]
    [InlineData("mood", "\"Idle, Hungry\"", Mood.Hungry)]
    [InlineData("mood", "\"3\"", Mood.Hungry)]
    [InlineData("mood", "3", Mood.Idle, Mood.Hungry)]
    [InlineData("mood_number", "3", Mood.Hungry)]
    [InlineData("marks", "3", Marks.New | Marks.Seen)]
    public void ValuesAreReadByTheMembersKind(string key, string json, object expected, object? fromTree = null)
    {
        string text = $$"""{"{{key}}":{{json}}}""";

        AssertMember(expected, Library.SerializeFromJsonString<Shark>(text)!);
        AssertMember(fromTree ?? expected, Library.SerializeFromJsonObject<Shark>(JObject.Parse(text))!);

        // The expected values arrive boxed as byte, long, float or enum, and boxes of different
        // types are not equal. As doubles they compare by number, and every number used here is
        // exact in a double.
        void AssertMember(object value, Shark shark) => Assert.Equal(
            Convert.ToDouble(value is Enum ? (int)value : value),
            Convert.ToDouble(key switch
            {
                "level" => shark.Level,
                "born" => shark.Born,
                "teeth" => shark.Teeth,
                "speed" => shark.Speed,
                "weight" => shark.Weight,
                "mood" => (int)shark.Mood,
                "mood_number" => (int)shark.MoodNumber,
                _ => (int)shark.Marks,
            }));
    }

    [Theory]
    [InlineData("{", "the text ends too early, line number: 1, position: 1")]
    [InlineData("[]", "Try to load 'Shark', but is not an object")]
    [InlineData("{\n  5:1}", "wanted property name, but encountered: Integer, line number: 2, position: 3")]
    [InlineData("{\"\":1}", "property name can't be null or empty")]
    [InlineData("{\"s_t\":\"Whale\"}", "Can't find ClassHierarchy: 'Whale'")]
    [InlineData("{\"s_v\":2}", "Version is newer than current class define")]
    [InlineData("{\"s_v\":\"x\"}", "failed to read version information as Int")]
    [InlineData("{\"mood\":\"Angry\"}", "enum convert failed: 'Angry'")]
    [InlineData("{\"mood_number\":4}", "enum convert failed: '4'")]
    [InlineData("{\"friends\":{}}", "Try to load field: 'Friends' with array type: 'Animal', but is not an Array")]
    [InlineData("{\"friends\":[5]}", "declared type: 'Animal' not match with 'Integer'")]
    [InlineData("{\"scores\":[]}", "Try to load 'long', but is not an Dictionary")]
    [InlineData("{\"scores\":{\"\":1}}", "key in dictionary can't be null or empty")]
    [InlineData("{\"scores\":{\"a\":1,\"a\":2}}", "twice")]
    [InlineData("{\"numbers\":[null]}", "cannot hold an empty place")]
    [InlineData("{\"anything\":{}}", "Can't create CreateInstance")]
    [InlineData("{\"name\":\"a}", "a text has no end")]
    [InlineData("{\"name\":tru}", "no value here")]
    [InlineData("{\"name\":1 2}", "wanted ','")]
    public void BadTextNamesTheFaultAndItsPlace(string json, string expected)
    {
        var error = Assert.Throws<SerializableDataException>(() => Library.SerializeFromJsonString<Shark>(json));

        Assert.StartsWith("caught exception: ", error.Message);
        Assert.Contains(expected, error.Message);
        Assert.Contains(", line number: ", error.Message);
    }

    [Fact]
    public void EndlessNestingEndsInAnError()
    {
        // A stack overflow cannot be caught in .NET and would end the whole test run, so the
        // reader has to stop by itself at some depth.
        string deep = string.Concat(Enumerable.Repeat("{\"friends\":[", 100_000));

        Assert.Throws<SerializableDataException>(() => Library.SerializeFromJsonString<Animal>(deep));
        // Under an unknown key the same nesting is skipped instead of read, and skipping needs a
        // limit too.
        Assert.Throws<SerializableDataException>(
            () => Library.SerializeFromJsonString<Animal>(deep.Replace("friends", "unknown")));
    }

    [Fact]
    public void UnknownClassesAndValuesCanBePassedOver()
    {
        // Whale is skipped with all that it holds, and reading must go on right behind it: the
        // next friend and the later member born prove that.
        Shark shark = Library.SerializeFromJsonString<Shark>(
            """{"friends":[{"s_t":"Whale","name":"w","x":[{}]},{"name":"a"}],"mood":"Angry","mood_number":9,"born":3}""", Lenient)!;

        // The refused friend leaves null at its index, so the later ones do not move up.
        Assert.Null(shark.Friends![0]);
        Assert.Equal("a", shark.Friends[1]!.Name);
        Assert.Equal(Mood.Idle, shark.Mood);
        Assert.Equal(3, shark.Born);
    }

    [Fact]
    public void SubclassesComeBackAsThemselves()
    {
        // Both sharks stand where the declared type is a different one, Animal and object, so the
        // class name must travel in the text for them to return as sharks.
        Animal animal = new() { Friends = [new Shark { Born = 4, Anything = new Shark { Level = 9 } }] };

        Shark friend = Assert.IsType<Shark>(Library.SerializeFromJsonString<Animal>(Write(animal))!.Friends![0]);
        Assert.Equal(9, Assert.IsType<Shark>(friend.Anything).Level);
    }

    /// <summary>
    /// A text without s_v counts as version 1. There b did not exist yet, so the 2 in the text is
    /// ignored and b ends at 0, not at its initial 20. Steps 1 and 2 then run and leave "12!". At
    /// version 2 just step 2 runs. At version 3 none runs, and c, gone by then, ends at 0.
    /// </summary>
    [Theory]
    [InlineData("""{"a":1,"b":2,"c":3}""", 1, 0, 3, "12!")]
    [InlineData("""{"s_v":2,"a":1,"b":2,"c":3}""", 1, 2, 3, "2!")]
    [InlineData("""{"s_v":3,"a":1,"b":2,"c":3}""", 1, 2, 0, "")]
    public void OldRecordsLackNewMembersAndAreUpgradedStepByStep(string json, int a, int b, int c, string upgrades)
    {
        Check(Library.SerializeFromJsonString<Versioned>(json)!);
        Check(Library.SerializeFromJsonObject<Versioned>(JObject.Parse(json))!);

        void Check(Versioned read) => Assert.Equal((a, b, c, upgrades), (read.A, read.B, read.C, read.Upgrades));
    }

    [Fact]
    public void TheTreeReaderDropsEmptyPlacesAndIgnoresWhereTheClassNameStands()
    {
        // Three habits of the tree reader in one tree: null falls out of a list, the number 3
        // becomes the text "3", and s_t works even as the last member.
        JObject tree = JObject.Parse("""{"tags":["a",null,3],"born":"12","s_t":"Shark"}""");

        Shark shark = Assert.IsType<Shark>(Library.SerializeFromJsonObjectAuto(tree));
        Assert.Equal(["a", "3"], shark.Tags!);
        Assert.Equal(12, shark.Born);
        // An unknown class name at the top gives null here, whereas the strict text reader throws.
        Assert.Null(Library.SerializeFromJsonObjectAuto(JObject.Parse("""{"s_t":"Whale"}""")));
        // "12" could be converted to a long, "x" cannot, and that ends in the library's own
        // exception.
        Assert.Throws<SerializableDataException>(
            () => Library.SerializeFromJsonObject<Shark>(JObject.Parse("""{"born":"x"}""")));
    }

    [Fact]
    public void NoTextGivesNoRecord() => Assert.Null(Library.SerializeFromJsonString<Animal>(string.Empty));
}
