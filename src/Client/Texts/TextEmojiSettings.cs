/*
 * Holds a list of icon entries and finds one by its exact key; the first match wins, and an
 * unknown key gives null.
 */
namespace ZOLT;

/// <summary>The pictures that texts can name.</summary>
public sealed class TextEmojiSettings : DataAsset
{
    public List<TextEmojiSetting> settings { get; } = [];

    public TextEmojiSetting? Get(string key) => settings.Find(s => s.key == key);
}

[Authored]
public sealed class TextEmojiSetting
{
    public string key = "";

    /// <summary>The icon's name.</summary>
    public string emojiA = "";

    public int size = 36;

    public float width = 1;

    public float height = .5f;
}
