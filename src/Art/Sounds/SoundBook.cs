namespace ZOLT.Art.Sounds;

/// <summary>Recipes of one part of the game, by name. All books are found by themselves.</summary>
public abstract class SoundBook
{
    private readonly Dictionary<string, Func<int, Sound>> recipes = [];

    public IReadOnlyDictionary<string, Func<int, Sound>> Recipes => recipes;

    protected void Add(string name, Func<Sound> make) => recipes.Add(name, _ => make());

    /// <summary>A sound that is never quite the same: the recipe gets a number from 1.</summary>
    protected void Add(string name, Func<int, Sound> make) => recipes.Add(name, make);

    /// <summary>Steps of a scale without half tones, which sounds well in any order. 60 is the C in the middle.</summary>
    protected static float Scale(int step)
    {
        ReadOnlySpan<int> tones = [0, 2, 4, 7, 9];
        int above = step - 60;
        int octave = (int)MathF.Floor(above / 5f);
        return 261.63f * MathF.Pow(2, octave + (tones[above - (octave * 5)] / 12f));
    }

    protected static Sound Hammer(float pitch) => (Matter.Wood(pitch, 0.05f) * 0.9f) + (Matter.Shell(1700) * 0.5f) + (Matter.Thud(105, 0.03f) * 0.4f);
}
