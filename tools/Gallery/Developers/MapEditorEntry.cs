using Vantor;

namespace ZOLT.Gallery;

/// <summary>Cells around an origin, to mark a footprint or an area and read off its cells.</summary>
public sealed class MapEditorEntry : InterfaceEntry
{
    private const int Reach = 5;
    private const float Side = 90;

    public override string Name => "developer-cells";

    public override string Summary => "marks cells of a grid and lists them; a second click unmarks one";

    protected override void Fill(SceneObject page)
    {
        Label list = page.Add<Label>(48, 1400, 984, 400, static label => (label.Style, label.Size, label.Wraps) = (TextStyle.Scene, 36, true));
        List<EditableGrid> cells = [];
        for (int y = -Reach; y <= Reach; y++)
        {
            for (int x = -Reach; x <= Reach; x++)
            {
                EditableGrid cell = new(new GridPos(x, y), page.Add<Button>(495 + (x * Side), 800 - (y * Side), Side - 6, Side - 6));
                cell.Button.Clicked += () =>
                {
                    cell.SetState(!cell.State);
                    list.Text = string.Join(' ', cells.Where(static c => c.State).Select(static c => c.Pos));
                };
                cell.Button.Icon = x == 0 && y == 0 ? "star" : "";
                cell.SetState(false);
                cells.Add(cell);
            }
        }
    }

    private sealed record EditableGrid(GridPos Pos, Button Button)
    {
        public bool State => Button.Skin == Skin.Kelp;

        public void SetState(bool isSelected) => Button.Skin = isSelected ? Skin.Kelp : Skin.Pearl;
    }
}
