using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.Core.Config;

/// <summary>A table as its field-by-field object, in memory only.</summary>
public sealed class JsonRepresentation
{
    public required string Key { get; init; }

    public JObject? JsonObject { get; init; }

    public string? Signature { get; init; }
}
