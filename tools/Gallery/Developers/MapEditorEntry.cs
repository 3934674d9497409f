/*
 * Lays out 11 by 11 buttons around the cell (0, 0) and lists the marked ones in a label. Fill puts
 * an EditableGrid on each button, and each change of a cell rebuilds the whole list from all
 * cells.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>Cells around an origin, to mark a footprint or an area and read off its cells.</summary>
public sealed class MapEditorEntry : InterfaceEntry
{
    private const int Reach = 5;
    private const float Side = 90;

    public override string Name => "developer-cells";

    public override string Summary => "marks cells of a grid and lists them; the right button unmarks one";

    protected override void Fill(SceneObject page)
    {
        Label list = page.Add<Label>(48, 1400, 984, 400, static label => (label.Style, label.Size, label.Wraps) = (TextStyle.Scene, 36, true));
        List<EditableGrid> cells = [];
        for (int y = -Reach; y <= Reach; y++)
        {
            for (int x = -Reach; x <= Reach; x++)
            {
                // Cells are 90 apart and 84 wide, which leaves gaps of 6. Since y is subtracted,
                // (0, 5) lands at 350 and (0, -5) at 1250, clear of the list at 1400.
                EditableGrid cell = page.Add<Button>(495 + (x * Side), 800 - (y * Side), Side - 6, Side - 6).SceneObject.AddScript<EditableGrid>();
                // Init raises Changed too, but nobody listens until the next statement.
                cell.Init(new GridPos(x, y));
                cell.Changed += () => list.Text = string.Join(' ', cells.Where(static c => c.GetState()).Select(static c => c.pos));
                cells.Add(cell);
            }
        }
    }

    private sealed class EditableGrid : Script
    {
        private bool state;

        public event Action? Changed;

        public GridPos pos { get; private set; }

        private Button Button => SceneObject.GetScript<Button>()!;

        public void Init(GridPos position)
        {
            pos = position;
            Button.Icon = position == new GridPos(0, 0) ? "star" : "";
            SetState(false);
        }

        /// <summary>
        /// Raises Changed even when the state stays the same.
        /// </summary>
        public void SetState(bool isSelected)
        {
            state = isSelected;
            Button.Skin = isSelected ? Skin.Kelp : Skin.Pearl;
            Changed?.Invoke();
        }

        public bool GetState() => state;

        protected override void OnCreated() => Button.Clicked += OnLeftClick;

        protected override void OnUpdate()
        {
            // Each cell checks the right button for itself, so it must make sure that the pointer
            // is on its own button; otherwise one press would unmark them all.
            if (Engine.Input.IsPressed(GameKey.RightMouseButton) && Engine.Part<CanvasSystem>().WidgetAt(Engine.Input.Pointer) == SceneObject)
            {
                OnRightClick();
            }
        }

        private void OnLeftClick() => SetState(true);

        private void OnRightClick() => SetState(false);
    }
}
