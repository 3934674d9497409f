using Dorvane.BaseGame.Core.Config;

namespace ZOLT.Rules.Tests.Config;

/// <summary>The built-in set in a collection, as a world holds it. Tests only read it.</summary>
internal static class BuiltIn
{
    public static readonly GameConfigCollection Tables = Load();

    private static GameConfigCollection Load()
    {
        GameConfigCollection tables = new();
        tables.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: false);
        return tables;
    }
}
