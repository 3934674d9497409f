using Vantor;

namespace ZOLT;

/// <summary>The numbered styles of texts.</summary>
public sealed class TextStyleSettings : DataAsset
{
    public List<TextStyleSetting> settings { get; } = [];

    public TextStyleSetting? Get(int number) => settings.ElementAtOrDefault(number);
}

[Authored]
public sealed class TextStyleSetting
{
    /// <summary>Left out, the words keep the colour of their surroundings.</summary>
    public Rgba? color;

    /// <summary>0 keeps the size of the surroundings.</summary>
    public int size;

    public string Apply(string words)
    {
        if (color is { } c)
        {
            words = $"<color=#{Channel(c.R)}{Channel(c.G)}{Channel(c.B)}>{words}</color>";
        }

        return size > 0 ? $"<size={size}>{words}</size>" : words;
    }

    private static string Channel(float share) => ((int)MathF.Round(Math.Clamp(share, 0, 1) * 255)).ToString("X2");
}
