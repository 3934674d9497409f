using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.SerializableData;

/// <summary>The JSON form of one kind of value.</summary>
internal abstract class ValueFormat<T>
{
    public abstract void Write(JsonTextOutput text, T? value);

    /// <summary>Takes the value on which the text stands, whole; false when it gives none of this kind.</summary>
    public abstract bool TryRead(JsonTextInput text, [MaybeNullWhen(false)] out T value);

    public abstract bool TryRead(JToken token, [MaybeNullWhen(false)] out T value);
}
