using Dorvane.BaseGame.Core.Log;
using Newtonsoft.Json;

namespace Dorvane.BaseGame;

/// <summary>Reads and writes bare arrays of plain records.</summary>
public static class JsonUtilityHelper
{
    /// <returns>None when the text can't be read; the reason is logged.</returns>
    public static T[]? FromJsonArray<T>(string text)
    {
        try
        {
            return JsonConvert.DeserializeObject<T[]>(text);
        }
        catch (JsonException error)
        {
            ShareLog.Instance.Error("An exception occure : " + error.Message);
            return null;
        }
    }

    /// <summary>An object whose only member, "array", holds the values.</summary>
    public static string ToJsonArray<T>(T[] array) => JsonConvert.SerializeObject(new { array });
}
