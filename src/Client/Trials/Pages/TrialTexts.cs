namespace ZOLT;

/// <summary>What is said about sections and levels, by their ids.</summary>
internal static class TrialTexts
{
    /// <summary>The name of a section, or of the opponents of a level; a team with a master goes by the master's.</summary>
    public static string Title(string id) => Get(id, "_TITLE");

    public static string Intro(string sectionId) => Get(sectionId, "_INTRO");

    public static string Outro(string sectionId) => Get(sectionId, "_OUTRO");

    /// <summary>Advice for a level.</summary>
    public static string Description(string levelId) => Get(levelId, "_DESC");

    /// <summary>The name of the shark that leads the opponents of a level.</summary>
    public static string Master(string levelId) => Get(levelId, "_MASTER");

    private static string Get(string id, string what) => LumentaLocalization.TryGet($"{id}{what}".ToUpperInvariant());
}
