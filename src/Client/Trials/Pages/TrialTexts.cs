namespace ZOLT;

/// <summary>What is said about sections and levels, by their ids.</summary>
internal static class TrialTexts
{
    private const string MasterEnding = "_MASTER";

    public static string Title(string id) => Get(id, "_TITLE");

    public static string Intro(string sectionId) => Get(sectionId, "_INTRO");

    public static string Outro(string sectionId) => Get(sectionId, "_OUTRO");

    /// <summary>Advice for a level.</summary>
    public static string Description(string levelId) => Get(levelId, "_DESC");

    /// <summary>The name of the shark that leads the opponents of a level.</summary>
    public static string Master(string levelId) => Get(levelId, MasterEnding);

    /// <summary>Whom the player fights in a level: its master by name, or else the whole team's name.</summary>
    public static string Opponents(string levelId) =>
        LumentaLocalization.HasKey(Key(levelId, MasterEnding)) ? Master(levelId) : Title(levelId);

    private static string Get(string id, string what) => LumentaLocalization.TryGet(Key(id, what));

    private static string Key(string id, string what) => $"{id}{what}".ToUpperInvariant();
}
