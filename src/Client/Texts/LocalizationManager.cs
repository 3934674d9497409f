using Vantor;

namespace ZOLT;

/// <summary>Reads the translators' sheet with its numbers and tags, for tools that export texts. The game asks <see cref="LumentaLocalization"/>.</summary>
public sealed class LocalizationManager(GameEngine engine, TextAsset gameLocalizationTextAsset)
{
    private const string PREF_KEY = "LANG";

    private static readonly string[] Locales =
    [
        "ar-SA", "cs-CZ", "da-DK", "en-US", "fi-FI", "fr-FR", "de-DE", "hu-HU", "it-IT", "ja-JP", "ko-KR", "no-NO", "pl-PL", "pt-PT", "ru-RU",
        "es-ES", "sv-SE", "tr-TR", "zh-Cn",
    ];

    private Dictionary<string, (int Id, string Text)>? table;

    private Dictionary<string, (int Id, string Text)> Table => table ??= Read(Rows, GetLanguage());

    private IEnumerable<TextSheetRow> Rows => TextSheetRow.Read(gameLocalizationTextAsset.Text);

    /// <summary>The language for a machine's, given as in "fr-CA"; English where there is no translation.</summary>
    public static Lang GetPlatformLanguage(string systemLanguage) => Enum.GetValues<Lang>()
        .FirstOrDefault(lang => GetLocalizationCode(lang) == GetLocalizationCode(systemLanguage), Lang.English);

    /// <summary>The locale that a machine's language is filed under; "ot-OT" for all others.</summary>
    public static string GetLocalizationCode(string systemLanguage) => systemLanguage.Split('-') switch
    {
        ["zh", "TW" or "HK" or "MO" or "Hant", ..] => null,
        ["nb" or "nn", ..] => "no-NO",
        [var language, ..] => Array.Find(Locales, locale => locale[..2] == language),
        _ => null,
    } ?? "ot-OT";

    /// <remarks>Portuguese is filed under English.</remarks>
    public static string GetLocalizationCode(Lang lang) => GetLocalizationCode(Localization.ConvertToISOCode(lang == Lang.Portuguese ? Lang.English : lang));

    /// <summary>The language last chosen, else the machine's.</summary>
    public Lang GetLanguage() =>
        engine.Preferences.Has(PREF_KEY) ? (Lang)engine.Preferences.GetInt(PREF_KEY) : GetPlatformLanguage(engine.Platform.Device.Language);

    public bool IsAsianLanguageSelected() => GetLanguage() is Lang.Japanese or Lang.ChineseSimplified or Lang.Korean;

    /// <summary>Chooses a language for now and later; <see cref="Lang.NONE"/> keeps the choice.</summary>
    public void LoadLanguage(Lang lang)
    {
        if (lang != Lang.NONE)
        {
            engine.Preferences.SetInt(PREF_KEY, (int)lang);
        }

        table = null;
    }

    public IReadOnlyCollection<string> GetKeys() => Table.Keys;

    /// <summary>The text without the quotes that a spreadsheet has put around it.</summary>
    public string GetText(string key)
    {
        if (Table.TryGetValue(key, out (int Id, string Text) found))
        {
            return found.Text.Trim('"');
        }

        engine.Log.Warning($"No translation for key: {key}");
        return $"MISSING:{key}";
    }

    /// <returns>-1 for an unknown key.</returns>
    public int GetTextId(string key)
    {
        if (Table.TryGetValue(key, out (int Id, string Text) found))
        {
            return found.Id;
        }

        engine.Log.Error("Key Not Found");
        return -1;
    }

    /// <summary>The texts that have any of the tags.</summary>
    public Dictionary<string, (int Id, string Text)> GetLocalizationStringsByTags(params string[] tags) =>
        Read(Rows.Where(row => row.HasTag(tags)), GetLanguage());

    /// <summary>The keys that have any of the tags, translated or not.</summary>
    public List<string> GetLocalizationKeysInTags(params string[] tags) => [.. Rows.Where(row => row.HasTag(tags)).Select(static row => row.Key)];

    private Dictionary<string, (int Id, string Text)> Read(IEnumerable<TextSheetRow> rows, Lang lang) =>
        TextSheetRow.Texts(rows, lang, engine.Log.Error).DistinctBy(static row => row.Key)
            .ToDictionary(static row => row.Key, static row => (row.Id, row.Text));
}
