/*
 * Writes records to JSON text and reads them back, failing the calling test at once if either step
 * reports failure.
 */
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Rules.Tests;

/// <summary>Records on their way through storage.</summary>
internal static class Stored
{
    public static string Write(SerializableDataBase record)
    {
        Assert.True(SerializableDataLibrary.Instance.SerializeToJsonString(record, out string? text));
        return text!;
    }

    public static TRecord Copy<TRecord>(TRecord record)
        where TRecord : SerializableDataBase
    {
        // The runtime type is passed, so a record held as its base type is read as what it is.
        Assert.True(SerializableDataLibrary.Instance.SerializeFromJsonString(
            Write(record), record.GetType(), out SerializableDataBase? copy));
        return (TRecord)copy!;
    }
}
