/*
 * Draws a centred row of discs, one for each page, from the count given to Init and the index
 * given to SetPage.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>One pearl for each page; that of the open page is bright.</summary>
public sealed class BreedingEntrancePagePointListView : Widget
{
    private const float Gap = 42;

    private int page;
    private int pageCount;

    public void Init(int count) => pageCount = count;

    public void SetPage(int openPage) => page = openPage;

    public void SetVisible(bool visible) => Enabled = visible;

    protected override void Paint(Painter painter)
    {
        for (int i = 0; i < pageCount; i++)
        {
            // Steps lie evenly around zero: three pages give -1, 0 and 1, two give -0.5 and 0.5.
            float step = i - ((pageCount - 1) / 2f);
            Vector2 place = Bounds.Centre + new Vector2(step * Gap, 0);
            painter.Disc(place, i == page ? 13 : 9, Skin.Flat(Rgba.White, Gap), i == page ? 1 : 0.5f);
        }
    }
}
