/*
 * Shows the icon library as a scrolling grid of named cards. Fill builds the frame and hands the
 * list to Show, which filters and sorts the names and lets CellOf dress a cell for each. Derived
 * sheets override Shows to narrow the names, and may prepare more art before calling the base
 * Fill.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>Every icon and sign that the process knows, found by itself: new ones show here at once.</summary>
public class AllIconsSheet : InterfaceEntry
{
    public override string Name => "icons-all";

    public override string Summary => "every icon there is, with its name";

    /// <summary>
    /// False sorts before true, so names that begin with "shark-" come last; within both groups the
    /// order is ordinal. The names are copied here, so icons added later do not appear.
    /// </summary>
    internal static void Show(CellList list, Func<string, bool> shows) => list.Show(
        [.. IconLibrary.Names.Where(shows).OrderBy(static name => name.StartsWith("shark-", StringComparison.Ordinal))
            .ThenBy(static name => name, StringComparer.Ordinal)],
        static _ => 192,
        name => CellOf(list, name));

    protected override void Fill(SceneObject page)
    {
        page.Add<Panel>(24, 24, 1032, 1872, panel => panel.Radius = 60);
        page.Add<PageHeader>(27, 27, 1026, 117, header => (header.Text, header.TextSize, header.Radius) = ("All icons", 60, 56));
        ScrollArea area = page.Add<ScrollArea>(54, 150, 960, 1710, area => (area.Fade, area.BarGap) = (66, 6));
        Show(area.SceneObject.AddScript<CellList>(list => (list.Columns, list.Gap, list.Padding) = (6, 12, 24)), Shows);
    }

    protected virtual bool Shows(string icon) => true;

    private static Cell CellOf(CellList list, string name)
    {
        // The maker only builds the parts; whatever depends on the name is set below, so that a
        // cell taken again shows nothing of its former icon.
        Cell cell = list.Take("icon", () =>
        {
            Cell made = list.Content.Add<Cell>();
            made.SceneObject.Add<Panel>(place: place => place.Bottom = 42).Skin = Skin.Card;
            made.SceneObject.Add<IconView>(place: place => (place.Left, place.Right, place.Top, place.Height) = (0, 0, 18, 114));
            made.SceneObject.Add<Label>(label => (label.Size, label.Align, label.Bold) = (24, .5f, false), place => (place.Bottom, place.Height) = (0, 36));
            return made;
        });
        // The indexes follow the order in which the maker adds its parts: card, icon, label.
        // Reordering them there breaks the lookups here.
        IReadOnlyList<SceneObject> parts = cell.SceneObject.Children;
        bool isSign = name.StartsWith("sign-", StringComparison.Ordinal);
        // Both skins are assigned explicitly, since a cell may have shown a sign before.
        parts[0].GetScript<Panel>()!.Skin = isSign || name is "bubble" or "spark" ? Skin.Lagoon : Skin.Card;
        parts[1].GetScript<IconView>()!.Icon = name;
        parts[2].GetScript<Label>()!.Text = name;
        return cell;
    }
}
