/*
 * Checks how exceptions are flattened and how JsonUtil treats type names. Type names are written
 * where the declared type does not tell the class, and foreign classes are refused when read.
 * Message has a Body declared as object, so it cannot be read back without a type name, and
 * Donation is the record that goes into it.
 */
using Dorvane.BaseGame.Core.Utils;
using Newtonsoft.Json;

namespace Dorvane.BaseGame.Tests.Logging;

public class LoggingTests
{
    [Fact]
    public void AnExceptionIsFlattenedWithItsCauses()
    {
        // Levels count from 0 inwards, and the stack traces are empty because neither exception
        // was ever thrown.
        Assert.Equal(
            "L:0Message:outer\nStackTrace:\nL:1Message:inner\nStackTrace:\n",
            ExceptionUtil.FlattenException(new InvalidOperationException("outer", new IOException("inner"))));
        Assert.Equal("Exception is Null", ExceptionUtil.FlattenException(null));
    }

    [Fact]
    public void TypeNamesAppearOnlyWhereNeededAndNeverNameForeignClasses()
    {
        Message message = new() { Body = new Donation { Amount = 3 } };
        string text = JsonUtil.SerializeObject(message);

        // Only Body carries a type name; Message is known to the reader and has none.
        Assert.Equal($$"""{"Body":{"$type":"{{typeof(Donation).FullName}}","Amount":3},"Count":0}""", text);
        Assert.Equal(3, Assert.IsType<Donation>(JsonUtil.DeserializeObject<Message>(text)!.Body).Amount);
        Assert.StartsWith("{\"$type\":", JsonUtil.SerializeObjectWithTypeInfo(message));
        Assert.ThrowsAny<JsonException>(
            () => JsonUtil.DeserializeObject<Message>("""{"Body":{"$type":"System.IO.FileInfo"}}"""));
    }

    [Fact]
    public void ReadingCanGoOnPastABadMember()
    {
        Message message = JsonUtil.DeserializeObjectAndIgnoreParsingErrors<Message>("""{"Body":{"$type":"System.IO.FileInfo"},"Count":4}""")!;

        // The refused Body stays null, and reading goes on to Count after it.
        Assert.Equal((null, 4), (message.Body, message.Count));
    }

    [Fact]
    public void WhatIsReadIntoAnObjectReplacesWhatItHeld()
    {
        Message message = new() { Body = new Donation { Amount = 3 }, Count = 4 };
        JsonUtil.PopulateObject($$"""{"Body":{"$type":"{{typeof(Donation).FullName}}"} }""", message);
        // Body is made anew, so its old amount of 3 does not show through, while Count keeps its 4
        // because the JSON does not mention it.
        Assert.Equal((0, 4), (Assert.IsType<Donation>(message.Body).Amount, message.Count));
    }

    [Fact]
    public void ListsOfRecordsAreReadBareAndWrittenUnderAName()
    {
        // Writing wraps the list in an object under "array", while reading takes the bare list, so
        // the two are not inverses.
        Assert.Equal("""{"array":[{"Amount":3}]}""", JsonUtilityHelper.ToJsonArray([new Donation { Amount = 3 }]));
        Assert.Equal(3, Assert.Single(JsonUtilityHelper.FromJsonArray<Donation>("""[{"Amount":3}]""")!).Amount);
        // Broken text gives null and does not throw.
        Assert.Null(JsonUtilityHelper.FromJsonArray<Donation>("[{"));
    }

    [Fact]
    public void SettingsOfOthersBecomeAsCarefulAboutClassesAsOurs()
    {
        // TypeNameHandling.All would write type names everywhere and follow those it reads, so the
        // copy has to replace it.
        JsonSerializerSettings settings = new() { TypeNameHandling = TypeNameHandling.All };
        JsonUtil.CopySerializerSettingsTo(settings);
        Assert.ThrowsAny<JsonException>(
            () => JsonConvert.DeserializeObject<Message>("""{"Body":{"$type":"System.IO.FileInfo"}}""", settings));
        Assert.Equal(JsonUtil.SerializeObject(new Message()), JsonConvert.SerializeObject(new Message(), settings));
    }

    [JsonObject]
    public sealed class Message
    {
        public object? Body { get; set; }

        public int Count { get; set; }
    }

    [JsonObject]
    public sealed class Donation
    {
        public int Amount { get; set; }
    }
}
