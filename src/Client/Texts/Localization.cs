using Newtonsoft.Json;
using Vantor;

namespace ZOLT;

/// <summary>The texts of the game in one language, by key.</summary>
public sealed class Localization(GameEngine engine)
{
    private Dictionary<string, string> texts = [];

    /// <summary>The language of the texts; 0 while there are none.</summary>
    public Lang currentLanguage { get; private set; }

    public static string ConvertToISOCode(Lang lang) => lang switch
    {
        Lang.French => "fr",
        Lang.German => "de",
        Lang.Italian => "it",
        Lang.Japanese => "ja",
        Lang.Russian => "ru",
        Lang.Spanish => "es",
        Lang.ChineseSimplified => "zh",
        Lang.Portuguese => "pt",
        Lang.Korean => "ko",
        _ => "en",
    };

    /// <summary>Reads the texts of a language. When that fails, those that are there stay.</summary>
    public bool Load(Lang lang)
    {
        string path = $"texts/{lang}.txt";
        if (engine.Assets.Load<TextAsset>(path) is not { } file)
        {
            return false;
        }

        try
        {
            Replace(JsonConvert.DeserializeObject<CountryLocalization>(file.Text)!.keys, lang);
            return true;
        }
        catch (JsonException fault)
        {
            engine.Log.Failure(fault, path);
            return false;
        }
        finally
        {
            engine.Assets.Unload(path);
        }
    }

    /// <summary>Takes the texts of a language straight from the translators' sheet.</summary>
    public void Load(TextAsset sheet, Lang lang) => Replace(
        TextSheetRow.Texts(TextSheetRow.Read(sheet.Text), lang, engine.Log.Error).Select(static row => new LocalizationPair(row.Key, row.Text)), lang);

    public bool Has(string key) => texts.ContainsKey(key);

    /// <summary>The text as it is shown: with line breaks, and with signs for the icons that have some.</summary>
    /// <remarks>A key framed by "#" stands for the one within.</remarks>
    public string Get(string key) => Find(key is ['#', .. string inner, '#'] ? inner : key)
        .Replace("{Crystal_Icon}", "\u00BE", StringComparison.Ordinal)
        .Replace("{Orb_Icon}", "\u00BC", StringComparison.Ordinal)
        .Replace("{Energy_Icon}", "\u00BD", StringComparison.Ordinal)
        .Replace("\\n", "\n", StringComparison.Ordinal);

    public void Clear()
    {
        texts = [];
        currentLanguage = 0;
    }

    private string Find(string key) => texts.GetValueOrDefault(key, key.Length == 0 ? "" : "$" + key);

    private void Replace(IEnumerable<LocalizationPair> pairs, Lang lang)
    {
        Dictionary<string, string> read = [];
        foreach (LocalizationPair pair in pairs)
        {
            if (!read.TryAdd(pair.k, pair.v))
            {
                engine.Log.Error($"Duplicate key:{pair.k}");
            }
        }

        (texts, currentLanguage) = (read, lang);
    }

    /// <summary>A language file: <c>{ "keys": [ { "k": "GENERAL_OK", "v": "OK" } ] }</c>.</summary>
    private sealed record CountryLocalization([property: JsonRequired] LocalizationPair[] keys);

    private sealed record LocalizationPair([property: JsonRequired] string k, [property: JsonRequired] string v);
}
