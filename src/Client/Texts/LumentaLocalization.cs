using Vantor;

namespace ZOLT;

/// <summary>Gives every text that players read.</summary>
/// <remarks>What is missing shows as "??!" and its key. Names that players chose go through <see cref="TextMarkup.Plain"/> first.</remarks>
public static class LumentaLocalization
{
    private const string Missing = "??!";

    public static Localization Instance => GameEngine.Current.Part<Localization>();

    public static void InitLanguage() => Setlangeuage(Lang.English);

    public static void Setlangeuage(Lang lang) => Instance.Load(lang);

    public static Lang Getlanguage() => Instance.currentLanguage;

    public static bool HasKey(string key) => Instance.Has(key);

    /// <summary>Whether a key is a number that stands for itself, such as "12/20".</summary>
    public static bool IsNumeric(string key) => key.All(static c => c is '/' or (>= '0' and <= '9'));

    public static string TryGet(string key) =>
        IsNumeric(key) ? key : HasKey(key) ? Instance.Get(key) : Missing + key;

    /// <summary>The text with its parameters filled in, see <see cref="StringFormat.FormatNamed"/>.</summary>
    public static string TryGet(string key, IReadOnlyDictionary<string, object?>? parameters) =>
        !HasKey(key) ? Missing + key : parameters is null ? Instance.Get(key) : StringFormat.FormatNamed(Instance.Get(key), parameters);

    /// <inheritdoc cref="TryGet(string, IReadOnlyDictionary{string, object?}?)"/>
    public static string TryGet(string key, params ReadOnlySpan<(string Name, object? Value)> parameters)
    {
        Dictionary<string, object?> named = [];
        foreach ((string name, object? value) in parameters)
        {
            named[name] = value;
        }

        return TryGet(key, named);
    }
}
