using Vantor;

namespace ZOLT;

/// <summary>How loud the player wants music and sounds to be. The machine remembers it.</summary>
public static class SoundLevels
{
    private const string KeyStart = "ZOLT.Volume.";

    /// <summary>The groups of the mixer that each of the player's choices moves.</summary>
    private static readonly (string Name, string[] Groups)[] Choices = [("Music", ["Music"]), ("Sounds", ["Ambience", "Effects", "Interface"])];

    public static float Get(GameEngine engine, string name) =>
        engine.Preferences.Has(KeyStart + name) ? engine.Preferences.GetFloat(KeyStart + name) : 1;

    /// <param name="level">0 to 1.</param>
    public static void Set(GameEngine engine, string name, float level)
    {
        engine.Preferences.SetFloat(KeyStart + name, level);
        Restore(engine);
    }

    /// <summary>Lets the player's choices hold.</summary>
    public static void Restore(GameEngine engine)
    {
        foreach ((string name, string[] groups) in Choices)
        {
            // The ear hears a square as an even way from silent to loud.
            float level = Get(engine, name);
            foreach (string group in groups)
            {
                engine.Part<SoundStage>().Levels[group] = level * level;
            }
        }
    }
}
