using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Dorvane.BaseGame.Core.Utils;

/// <summary>The general JSON of plain data classes, outside the record format.</summary>
public static class JsonUtil
{
    /// <summary>Type names where a value's class is not the declared one; what is read replaces what was there.</summary>
    public static JsonSerializerSettings DefaultSerializerSettings { get; } = new()
    {
        TypeNameHandling = TypeNameHandling.Auto,
        SerializationBinder = DataClassBinder.Instance,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        ContractResolver = new DefaultContractResolver(),
    };

    /// <summary>Goes on past members that cannot be read and leaves them as they were.</summary>
    public static JsonSerializerSettings IgnoreParsingErrorSerializerSettings { get; } = new()
    {
        TypeNameHandling = TypeNameHandling.Auto,
        SerializationBinder = DataClassBinder.Instance,
        Error = OnError,
    };

    public static void OnError(object? sender, Newtonsoft.Json.Serialization.ErrorEventArgs arguments) => arguments.ErrorContext.Handled = true;

    public static void CopySerializerSettingsTo(JsonSerializerSettings settings)
    {
        settings.TypeNameHandling = DefaultSerializerSettings.TypeNameHandling;
        settings.SerializationBinder = DefaultSerializerSettings.SerializationBinder;
        settings.ContractResolver = DefaultSerializerSettings.ContractResolver;
        settings.ObjectCreationHandling = ObjectCreationHandling.Replace;
    }

    public static string SerializeObject(object? value) => SerializeObjectPretty(value, Formatting.None);

    /// <summary>Writes the object's own class name too, for a reader that does not know the class.</summary>
    public static string SerializeObjectWithTypeInfo(object? value) =>
        JsonConvert.SerializeObject(value, typeof(object), Formatting.None, DefaultSerializerSettings);

    public static string SerializeObjectPretty(object? value, Formatting formatting) =>
        JsonConvert.SerializeObject(value, formatting, DefaultSerializerSettings);

    public static void PopulateObject(string json, object target) =>
        JsonConvert.PopulateObject(json, target, DefaultSerializerSettings);

    public static T? DeserializeObject<T>(string json) => JsonConvert.DeserializeObject<T>(json, DefaultSerializerSettings);

    public static T? DeserializeObjectAndIgnoreParsingErrors<T>(string json) =>
        JsonConvert.DeserializeObject<T>(json, IgnoreParsingErrorSerializerSettings);
}
