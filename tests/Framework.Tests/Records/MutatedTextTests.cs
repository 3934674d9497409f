/*
 * Feeds damaged JSON to the record readers and accepts two outcomes, a result or a
 * SerializableDataException. Random sharks are written as text, one to four random edits are laid
 * over it, and the result goes to the text reader, strict and lenient, and to the tree reader if
 * Newtonsoft can parse it. A separate test checks that undamaged records survive the round trip.
 */
using CsCheck;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using static Dorvane.BaseGame.Tests.Records.SampleRecords;

namespace Dorvane.BaseGame.Tests.Records;

/// <summary>Texts from outside, cut, mixed up and hostile, end in a record or in one clear error.</summary>
/// <remarks>CsCheck prints the seed of a failure; its variable CsCheck_Iter sets the number of texts for a long run.</remarks>
public class MutatedTextTests
{
    /// <summary>
    /// Besides loose JSON signs these hold whole members that steer the reader: class names,
    /// versions, numbers out of range, broken escapes and openings without an end.
    /// </summary>
    private static readonly string[] Pieces =
    [
        "{", "}", "[", "]", "\"", "\\", ",", ":", "null", "true", "-", "1e999", "0.5", "99999999999999999999", "\\ud83d", "\\u00", " ",
        "\"s_t\":\"Shark\",", "\"s_t\":\"Versioned\",", "\"s_t\":\"object\",", "\"s_v\":3,", "\"s_v\":99999999999,", "\"_id\":{},",
        "\"anything\":{\"s_t\":\"Animal\"},", "\"friends\":[{}],", "\"scores\":{\"a\":1},", "{\"friends\":[{\"friends\":[",
    ];

    /// <summary>
    /// Empty dictionary keys are filtered out because the reader refuses them, which would break
    /// the round trip. Mood takes any int, so values without a name occur too.
    /// </summary>
    private static readonly Gen<SerializableDataBase> Records = Gen.Select(
        Gen.String, Gen.Long, Gen.Double, Gen.Float, Gen.Int, Gen.Dictionary(Gen.String.Where(key => key.Length > 0), Gen.Long)[0, 3],
        (name, born, weight, speed, mood, scores) => (SerializableDataBase)new Shark
        {
            Name = name,
            Born = born,
            Weight = weight,
            Speed = speed,
            Mood = (Mood)mood,
            Marks = (Marks)mood,
            Scores = scores,
            Tags = [name, null],
            Numbers = [mood],
            Anything = new Versioned { A = mood },
            Friends = [new Animal { Name = name }, new Shark()],
        });

    private static readonly Gen<(int Place, int Cut, string Piece)> Change =
        Gen.Select(Gen.Int[0, 1000], Gen.Int[0, 12], Gen.OneOf(Gen.Int[0, Pieces.Length - 1].Select(piece => Pieces[piece]), Gen.String[0, 3]));

    private static readonly Gen<string> Texts = Gen.Select(Records, Change.Array[1, 4], (record, changes) =>
        changes.Aggregate(Write(record)!, (text, change) =>
        {
            // The extra 1 lets an edit land behind the last character and keeps the divisor above
            // zero. With 13 characters, place 1000 becomes 1000 % 14 = 6. Math.Min then stops the
            // cut at the end of the text.
            int place = change.Place % (text.Length + 1);
            return text[..place] + change.Piece + text[Math.Min(place + change.Cut, text.Length)..];
        }));

    [Fact]
    public void RecordsComeBackWhole() => Records.Sample(record =>
    {
        string text = Write(record)!;
        // Comparing the two texts needs no equality on the records themselves.
        Assert.Equal(text, Write(Library.SerializeFromJsonString<Shark>(text)!));
    });

    [Fact]
    public void AChangedTextGivesARecordOrOneError() => Texts.Sample(
        text =>
        {
            Attempt(() => Library.SerializeFromJsonString<Animal>(text), "caught exception: ");
            Attempt(() => Library.SerializeFromJsonString<Animal>(text, new() { ignoreMissedClass = true, ignoreUndefinedEnumType = true }),
                "caught exception: ");
            if (TryParse(text) is { } tree)
            {
                // This reader's messages need not carry the prefix, so the empty string accepts
                // whatever the message says.
                Attempt(() => Library.SerializeFromJsonObject<Animal>(tree), string.Empty);
            }
        },
        iter: Math.Max(Check.Iter, 5000));

    /// <summary>
    /// Another kind of exception passes through and fails the test. A record that was read is also
    /// written, so one that was read but cannot be written shows up as well.
    /// </summary>
    private static void Attempt(Func<Animal?> read, string expectedError)
    {
        try
        {
            if (read() is { } record)
            {
                Write(record);
            }
        }
        catch (SerializableDataException error)
        {
            Assert.StartsWith(expectedError, error.Message);
        }
    }

    private static JObject? TryParse(string text)
    {
        try
        {
            return JObject.Parse(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
