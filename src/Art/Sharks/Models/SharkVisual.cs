using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Which look of a species is meant, and the path under which its model is loaded.</summary>
/// <param name="VisualId">The species' model name, such as "Tiger_Shark".</param>
/// <param name="Skin">"Master" for the golden one; empty for the usual one. Babies have no other skins.</param>
public sealed record SharkVisual(string VisualId, SharkQuality Quality = SharkQuality.High, bool IsBaby = false, string Skin = "")
{
    public const string Master = "Master";

    private const string Folder = "sharks/";
    private const string BabyMark = "Baby";

    /// <summary>Such as "sharks/Mid/Tiger_Shark", "sharks/High/Tiger_Shark_Master", "sharks/BabyHigh/Tiger_Shark".</summary>
    public string Path => $"{Folder}{(IsBaby ? BabyMark : "")}{Quality}/{VisualId}{(Skin.Length > 0 && !IsBaby ? "_" + Skin : "")}";

    /// <summary>Where the species' recipe lies.</summary>
    internal string RecipePath => $"{Folder}{VisualId}.asset";

    /// <summary>Whether a path is that of a species' recipe; bodies and movements lie deeper.</summary>
    internal static bool IsRecipe(string path) =>
        path.StartsWith(Folder, StringComparison.Ordinal) && path.EndsWith(AssetPaths.Data, StringComparison.Ordinal)
            && !path.AsSpan(Folder.Length).Contains('/');

    /// <summary>Null when the path is not that of a shark's model.</summary>
    public static SharkVisual? Parse(string path)
    {
        string[] parts = path.Split('/');
        if (parts.Length != 3 || parts[0] + "/" != Folder)
        {
            return null;
        }

        bool isBaby = parts[1].StartsWith(BabyMark, StringComparison.Ordinal);
        if (!Enum.TryParse(isBaby ? parts[1][BabyMark.Length..] : parts[1], out SharkQuality quality) || !Enum.IsDefined(quality))
        {
            return null;
        }

        string name = System.IO.Path.GetFileNameWithoutExtension(parts[2]);
        bool isMaster = name.EndsWith("_" + Master, StringComparison.Ordinal);
        return new SharkVisual(isMaster ? name[..^(Master.Length + 1)] : name, quality, isBaby, isMaster ? Master : "");
    }
}
