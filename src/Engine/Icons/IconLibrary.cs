using System.Collections.Concurrent;

namespace Vantor;

/// <summary>How to paint an icon. The sheet is 100 x 100; pictures of other shapes say how large theirs is.</summary>
/// <param name="Margin">How far the picture reaches beyond its sheet, for outline and shadow.</param>
/// <param name="Left">Where the sheet begins: for icons that show a part of a larger drawing.</param>
public sealed record IconRecipe(
    Action<IconPainter> Paint, float Width = 100, float Height = 100, float Margin = IconPainter.Margin, float Left = 0, float Top = 0)
{
    /// <summary>For icons that are not painted but taken of models: makes the finished picture of so many pixels.</summary>
    public Func<int, int, Picture>? Take { get; init; }
}

/// <summary>Icons that belong together; the name of each is what pages and texts write.</summary>
public interface IIconSet
{
    IEnumerable<KeyValuePair<string, IconRecipe>> Recipes { get; }
}

/// <summary>All icons of the process, by name. The engine brings its signs, the game adds the rest; later sets win.</summary>
public static class IconLibrary
{
    /// <summary>Below this size icons are painted at double size and halved, which keeps small details clean.</summary>
    private const int SmallPixels = 90;

    private static readonly ConcurrentDictionary<string, IconRecipe> Recipes = new(StringComparer.Ordinal);

    static IconLibrary() => Add(new SignIcons());

    public static IEnumerable<string> Names => Recipes.Keys.Order(StringComparer.Ordinal);

    public static void Add(IIconSet set)
    {
        foreach ((string name, IconRecipe recipe) in set.Recipes)
        {
            Recipes[name] = recipe;
        }
    }

    /// <summary>Whether the icon fills its picture up to the edge on purpose, as portraits do.</summary>
    public static bool IsCropped(string name) => Recipes.TryGetValue(name, out IconRecipe? recipe) && recipe.Margin == 0;

    /// <summary>The recipe of an icon, to give it a second name.</summary>
    public static IconRecipe? Find(string name) => Recipes.GetValueOrDefault(name);

    public static bool Has(string name) => Recipes.ContainsKey(name);

    /// <summary>Paints an icon at its exact size on the screen.</summary>
    /// <param name="pixels">Pixels that the width of the sheet takes.</param>
    /// <param name="units">The same in canvas units: it decides how thick outlines are.</param>
    public static Picture Paint(string name, int pixels, float units)
    {
        if (!Recipes.TryGetValue(name, out IconRecipe? recipe))
        {
            throw new ArgumentException($"There is no icon \"{name}\".", nameof(name));
        }

        int shrink = pixels < SmallPixels ? 2 : 1;
        float scale = pixels / recipe.Width;
        int width = (int)MathF.Ceiling((recipe.Width + (2 * recipe.Margin)) * scale);
        int height = (int)MathF.Ceiling((recipe.Height + (2 * recipe.Margin)) * scale);
        if (recipe.Take is { } take)
        {
            return take(width, height);
        }

        float line = Math.Clamp(MathF.Pow(120 * recipe.Width / 100 / MathF.Max(units, 1), .45f), .38f, 1.25f);
        var painter = new IconPainter(width * shrink, height * shrink, scale * shrink, recipe.Left - recipe.Margin, recipe.Top - recipe.Margin, line);
        recipe.Paint(painter);
        return painter.Finish(shrink);
    }
}
