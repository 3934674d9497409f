using Vantor;

namespace ZOLT.Gallery;

/// <summary>Every icon and sign that the process knows, found by itself: new ones show here at once.</summary>
public class AllIconsSheet : InterfaceEntry
{
    public override string Name => "icons-all";

    public override string Summary => "every icon there is, with its name";

    protected override void Fill(SceneObject page)
    {
        page.Add<Panel>(24, 24, 1032, 1872, panel => panel.Radius = 60);
        page.Add<PageHeader>(27, 27, 1026, 117, header => (header.Text, header.TextSize, header.Radius) = ("All icons", 60, 56));
        ScrollArea area = page.Add<ScrollArea>(54, 150, 960, 1710, area => (area.Fade, area.BarGap) = (66, 6));
        area.SceneObject.AddScript<CellList>(list => (list.Columns, list.Gap, list.Padding) = (6, 12, 24)).Source = new Names(Shows);
    }

    protected virtual bool Shows(string icon) => true;

    internal sealed class Names(Func<string, bool> shows) : ICellSource
    {
        private readonly string[] names = [.. IconLibrary.Names.Where(shows).OrderBy(name => name.StartsWith("shark-", StringComparison.Ordinal))
            .ThenBy(name => name, StringComparer.Ordinal)];

        public int CountCells(CellList list) => names.Length;

        public float SizeOfCell(CellList list, int index) => 192;

        public Cell GetCell(CellList list, int index)
        {
            Cell cell = list.Take("icon", () =>
            {
                Cell made = list.Content.Add<Cell>();
                made.SceneObject.Add<Panel>(place: place => place.Bottom = 42).Skin = Skin.Card;
                made.SceneObject.Add<IconView>(place: place => (place.Left, place.Right, place.Top, place.Height) = (0, 0, 18, 114));
                made.SceneObject.Add<Label>(label => (label.Size, label.Align, label.Bold) = (24, .5f, false), place => (place.Bottom, place.Height) = (0, 36));
                return made;
            });
            IReadOnlyList<SceneObject> parts = cell.SceneObject.Children;
            bool isSign = names[index].StartsWith("sign-", StringComparison.Ordinal);
            parts[0].GetScript<Panel>()!.Skin = isSign || names[index] is "bubble" or "spark" ? Skin.Lagoon : Skin.Card;
            parts[1].GetScript<IconView>()!.Icon = names[index];
            parts[2].GetScript<Label>()!.Text = names[index];
            return cell;
        }
    }
}
