/*
 * Fixes the exact JSON that records are written as, down to the order of members, the digits of
 * numbers and the escapes. Sample records go through Write or the library's own methods and are
 * compared with literal text. Methods with Auto in their name also put the class name at the top,
 * for a reader that does not know which class to expect. The last tests cover unregistered
 * classes, a record that holds itself, and the tree form.
 */
using CsCheck;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json;
using static Dorvane.BaseGame.Tests.Records.SampleRecords;

namespace Dorvane.BaseGame.Tests.Records;

public class RecordWriterTests
{
    [Fact]
    public void EveryKindOfMemberHasItsExactForm()
    {
        Shark shark = new()
        {
            Name = "Bo",
            Level = 7,
            Born = 100000000000,
            Speed = 2,
            Weight = 0.1,
            Teeth = 255,
            Wild = true,
            Mood = Mood.Tired,
            MoodNumber = Mood.Hungry,
            Marks = Marks.New | Marks.Seen,
            Scores = new() { ["z"] = 1, ["a"] = 2 },
            Tags = ["x", null],
            Numbers = [],
            Anything = new Animal(),
            Friends = [new Animal { Name = "Al" }, null, new Shark { Mood = (Mood)7 }],
        };

        // The class name appears where the real type differs from the declared one, so the Animal
        // among the friends has none and the Shark has. In that bare Shark the lists and the
        // dictionary are null and left out, while a null name or object is written as null. An
        // empty list stays as []. Tired is written as Sleepy, which shares its value, and the
        // undefined mood 7 as "7".
        Assert.Equal(
            """
            {"level":7,"born":100000000000,"speed":2.0,"weight":0.1,"teeth":255,"wild":true,"mood":"Sleepy","mood_number":3,"marks":3,"scores":{"z":1,"a":2},"tags":["x",null],"numbers":[],"anything":{"s_t":"Animal","name":null},"name":"Bo","friends":[{"name":"Al"},{"s_t":"Shark","level":1,"born":0,"speed":0.0,"weight":0.0,"teeth":0,"wild":false,"mood":"7","mood_number":0,"marks":0,"anything":null,"name":null}]}
            """,
            Write(shark));
    }

    [Fact]
    public void ABatchOfActionsIsSentInThisForm()
    {
        RunActionParamDTO batch = new()
        {
            Actions = [new ActionItem { Time = 5, SequenceId = 100000000000, Action = new PullMessagesAction { start_list = [] } }],
        };

        // These classes are not in the sample library, so the shared Instance has to write them.
        // An empty start_list gives {} and must not vanish from the text.
        Assert.True(SerializableDataLibrary.Instance.SerializeToJsonString(batch, out string? text));
        Assert.Equal(
            """
            {"actions":[{"action":{"s_t":"PullMessagesAction","start_list":{}},"time":5,"sequence_id":100000000000}],"session_id":null,"profile_id":null}
            """,
            text);
    }

    /// <summary>
    /// 15 digits are used if they parse back to the same value, else 17. For 0.1 + 0.2 they would
    /// give 0.3, a different number, so 17 digits follow. Text without point or exponent gets ".0",
    /// and NaN and the infinities are put in quotes.
    /// </summary>
    [Theory]
    [InlineData(1.0, "1.0")]
    [InlineData(250, "250.0")]
    [InlineData(0.1 + 0.2, "0.30000000000000004")]
    [InlineData(1e20, "1E+20")]
    [InlineData(1.5e-7, "1.5E-07")]
    [InlineData(0.0001, "0.0001")]
    [InlineData(123456789012345678, "1.2345678901234568E+17")]
    [InlineData(-0.0, "-0.0")]
    [InlineData(1234567890123456.7, "1234567890123456.8")]
    [InlineData(5e-324, "4.94065645841247E-324")]
    [InlineData(double.NaN, "\"NaN\"")]
    [InlineData(double.NegativeInfinity, "\"-Infinity\"")]
    public void FloatingNumbersUse15DigitsOr17(double value, string expected) =>
        Assert.Contains($"\"weight\":{expected},", Write(new Shark { Weight = value }));

    [Fact]
    public void EveryFloatingNumberHasTheTextThat15Or17DigitsGive() => Gen.Double.Sample(value =>
    {
        // Works the rule out anew with G15 and G17, so the writer is checked on random values and
        // not just on the list above.
        string text = value.ToString("G15");
        text = double.Parse(text) == value ? text : value.ToString("G17");
        // NaN and the infinities have no digits to compare; their quoted form is covered by the
        // listed cases.
        if (double.IsFinite(value))
        {
            Assert.Contains($"\"weight\":{text}{(text.AsSpan().IndexOfAny('.', 'E') < 0 ? ".0" : "")},", Write(new Shark { Weight = value }));
        }
    });

    /// <summary>
    /// The same rule at float size: 16777216 has eight digits, seven of them do not give it back,
    /// so nine are allowed and ".0" is added.
    /// </summary>
    [Theory]
    [InlineData(0.1f, "0.1")]
    [InlineData(16777216f, "16777216.0")]
    [InlineData(0.3333333433f, "0.333333343")]
    [InlineData(1e10f, "1E+10")]
    public void ShortFloatingNumbersUse7DigitsOr9(float value, string expected) =>
        Assert.Contains($"\"speed\":{expected},", Write(new Shark { Speed = value }));

    [Fact]
    public void TextIsEscapedAsTheJsonPackageDoes()
    {
        // Covers every character below 0x3000, among them control characters, quotes and the line
        // separators U+2028 and U+2029, then a surrogate pair and the last code unit.
        string all = string.Concat(Enumerable.Range(0, 0x3000).Select(code => (char)code)) + "\ud83e\udd88\uffff";

        Assert.Equal($$"""{"name":{{JsonConvert.ToString(all)}}}""", Write(new Animal { Name = all }));
    }

    [Fact]
    public void ClassNameAndVersionComeFirst()
    {
        // c is missing although it holds 30, because it is gone in version 3, the one being
        // written.
        Assert.Equal("""{"s_v":3,"a":10,"b":20}""", Write(new Versioned()));
        Assert.True(Library.SerializeToJsonStringAuto(new Versioned(), out string text));
        Assert.Equal("""{"s_t":"Versioned","s_v":3,"a":10,"b":20}""", text);
    }

    [Fact]
    public void UnregisteredClassesAndMissingRecordsAreAnsweredNotThrown()
    {
        // Without Auto an unregistered class answers false and null, with Auto it answers true and
        // "{}". A missing record counts as success with a null text.
        Assert.False(Library.SerializeToJsonString(new Unregistered(), out string? text));
        Assert.Null(text);
        Assert.True(Library.SerializeToJsonStringAuto(new Unregistered(), out string automatic));
        Assert.Equal("{}", automatic);
        Assert.True(Library.SerializeToJsonString(null, out text));
        Assert.Null(text);
        Assert.False(Library.SerializeToJsonObject(new Unregistered(), out _));
    }

    [Fact]
    public void ARecordThatHoldsItselfEndsInAnError()
    {
        Animal animal = new();
        // The list leads back to its owner, so writing would go down without end unless the writer
        // stops it with an exception.
        animal.Friends = [animal];

        Assert.Throws<SerializableDataException>(() => Write(animal));
    }

    [Fact]
    public void TheTreeHoldsWhatTheTextHoldsAndKeepsEmptyPlaces()
    {
        Assert.True(Library.SerializeToJsonObjectAuto(
            new Animal { Name = "2019-05-01T10:00:00", Friends = [null] }, out var tree));

        // The null friend stays in the written tree, although the tree reader drops such places
        // from a list. The name looks like a date and must remain plain text.
        Assert.Equal("""{"s_t":"Animal","name":"2019-05-01T10:00:00","friends":[null]}""", tree!.ToString(Formatting.None));
    }

    private sealed class Unregistered : Animal;
}
