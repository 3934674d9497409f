/*
 * Draws a growth bar divided evenly among the distinct size names. Refresh works out the texts,
 * pictures and two step indexes, and Paint only reads them, so a changed shark needs another
 * Refresh. Steps are positions in SizeKeys, which ties the indexes to the drawn columns.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The sizes through which sharks grow, each with the shark's picture over its stretch of a bar.</summary>
/// <remarks>The shark stands at its own size in colour; sizes that its species never reaches are faint and have no end mark.</remarks>
public sealed class SharkInfoSizeview : Widget
{
    private const float BarHeight = 21;
    private const float SmallestPicture = 108;
    private const float LargestPicture = 186;

    private List<string> sizes = [];
    private string picture = "";
    private string print = "";

    public int CurrentSizeStep { get; private set; }

    public int MaxSizeStep { get; private set; }

    private static GlobalSharkScaleConfig Scales => VillageSettings.Instance.SharkScale;

    /// <summary>Beyond the last threshold a shark keeps the last size.</summary>
    public static int LocateStep(int level) => SizeKeys().IndexOf(Scales.GetSizeLoc(level));

    public void Refresh(IUnitDisplayable unit)
    {
        Breed breed = DataManager.Breeds.Get<Breed>(unit.BreedId);
        sizes = SizeKeys().ConvertAll(LumentaLocalization.TryGet);
        (CurrentSizeStep, MaxSizeStep) = (LocateStep(unit.Level), LocateStep(breed.MaxLevel));
        (picture, print) = (SharkPictures.Of(breed, unit.IsAdult()), SharkPictures.PrintOf(breed));
    }

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        float each = area.Width / Math.Max(1, sizes.Count);
        Area bar = new(0, area.Height - 45 - BarHeight, area.Width, BarHeight);
        // Painted from back to front: the whole bar faintly, the species' reach, then the shark's
        // own. At width 600 with four sizes, a species reaching step 2 covers 450, and a shark at
        // step 1 covers 300.
        painter.Panel(bar, Skin.SandWell, 0.4f);
        painter.Panel(bar with { Width = each * (MaxSizeStep + 1) }, Skin.SandWell);
        painter.Panel(bar with { Width = each * (CurrentSizeStep + 1) }, Skin.Lagoon with { LipHeight = 0, OutlineWidth = 3, Shadow = default });
        for (int i = 0; i < sizes.Count; i++)
        {
            bool isOwn = i == CurrentSizeStep;
            float alpha = i > MaxSizeStep ? 0.3f : 1;
            float middle = each * (i + 0.5f);
            // Four sizes give pictures of 108, 134, 160 and 186. The lower bound of 1 avoids
            // dividing zero by zero when there is a single size.
            float size = float.Lerp(SmallestPicture, LargestPicture, i / (float)Math.Max(1, sizes.Count - 1));
            painter.Icon(isOwn ? picture : print, new Vector2(middle, bar.Top - 3 - (size * 0.3f)), size, alpha);
            painter.Text(sizes[i], new(middle, bar.Bottom + 24), TextLook.Page(30, isOwn ? HouseColors.Text : HouseColors.FaintText, isOwn), 0.5f, alpha);
            if (i <= MaxSizeStep)
            {
                painter.Disc(new(each * (i + 1) - 9, bar.Centre.Y), isOwn ? 18 : 11, (isOwn ? Skin.Sun : Skin.Pearl) with { LipHeight = 0, OutlineWidth = 3 });
            }
        }
    }

    /// <summary>
    /// Scale steps with the same key collapse into one column: keys S, S, M give S, M.
    /// </summary>
    private static List<string> SizeKeys() => [.. Scales.LevelScaleSteps.Select(static step => step.sizeLoc).Distinct()];
}
