using System.Numerics;
using Vantor;

namespace ZOLT.Art.Icons;

/// <summary>Icons in one: most often what it is about, and in its corner what happens to it.</summary>
internal static class IconMix
{
    /// <param name="what">The icon that fills the sheet.</param>
    /// <param name="badge">The one at its lower right.</param>
    public static IconRecipe Of(string what, string badge, float badgeSize = 0.54f, float size = 0.86f, float right = 1, float down = 1) =>
        Of((what, size, 0, 0), (badge, badgeSize, right, down));

    /// <param name="layers">From back to front: an icon, its share of the sheet, and its place from 0 to 1 in the room that is left.</param>
    public static IconRecipe Of(params (string Icon, float Size, float Right, float Down)[] layers) => new(static _ => { })
    {
        Take = (width, height) =>
        {
            Picture mixed = new(width, height);
            Array.ForEach(layers, layer => Lay(mixed, layer.Icon, layer.Size, layer.Right, layer.Down));
            return mixed;
        },
    };

    private static void Lay(Picture onto, string name, float size, float right, float down)
    {
        float pixels = onto.Width * size * 100 / (100 + (2 * IconPainter.Margin));
        Picture icon = IconLibrary.Paint(name, Math.Max(1, (int)pixels), pixels);
        int left = (int)((onto.Width - icon.Width) * right);
        int top = (int)((onto.Height - icon.Height) * down);
        for (int y = Math.Max(0, -top); y < icon.Height && y + top < onto.Height; y++)
        {
            for (int x = Math.Max(0, -left); x < icon.Width && x + left < onto.Width; x++)
            {
                Vector4 above = icon[x, y].ToVector4();
                onto[x + left, y + top] = Color32.FromVector(above + (onto[x + left, y + top].ToVector4() * (1 - above.W)));
            }
        }
    }
}
