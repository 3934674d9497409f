using Vantor;
using ZOLT.Art.Icons;

namespace ZOLT.Art.Tests;

public sealed class IconTests
{
    /// <summary>Too thin to cover a pixel at the size of this test.</summary>
    private const string Hairline = "wheel-spoke";

    /// <summary>These go on below the edge of a panel.</summary>
    private static readonly string[] Open = ["hint-tail", "peek"];

    /// <summary>Catches recipes that throw, draw nothing, or reach beyond the picture and are cut off on the screen.</summary>
    [Fact]
    public void EveryIconShowsSomethingAndKeepsWithinItsPicture()
    {
        var faults = new List<string>();
        GameIcons.AddDrawn();
        IEnumerable<string> drawn = GameIcons.DrawnSets().SelectMany(static set => set.Recipes).Where(static r => r.Value.Take is null)
            .Select(static r => r.Key);
        foreach (string name in drawn.Concat(IconLibrary.Names.Where(static name => name.StartsWith("sign-", StringComparison.Ordinal))))
        {
            Picture picture = IconLibrary.Paint(name, 20, 30);
            int covered = picture.Pixels.Count(pixel => pixel.A > 128);
            if (covered < picture.Pixels.Length / 50 && name != Hairline)
            {
                faults.Add($"{name} shows next to nothing");
            }

            if (IconLibrary.IsCropped(name) || Open.Contains(name))
            {
                continue;
            }

            int right = picture.Width - 1;
            int bottom = picture.Height - 1;
            bool Touches(int x, int y) => picture[x, y].A > 100;
            if (Enumerable.Range(0, picture.Width).Any(x => Touches(x, 0) || Touches(x, bottom))
                || Enumerable.Range(0, picture.Height).Any(y => Touches(0, y) || Touches(right, y)))
            {
                faults.Add($"{name} is cut off");
            }
        }

        Assert.Empty(faults);
    }
}
