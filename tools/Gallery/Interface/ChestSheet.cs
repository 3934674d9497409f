/*
 * Shows one chest for each value of eChestVisualType in a grid of three columns. Fill registers
 * the chest's types and the game's content before it creates the first view.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>What opens on the pages of rewards.</summary>
public sealed class ChestSheet : InterfaceEntry
{
    private const int Columns = 3;

    public override string Name => "chests";

    public override string Summary => "all kinds of chests drop and open";

    protected override void Fill(SceneObject page)
    {
        page.Engine.Assets.Types.Add(typeof(ChestView).Assembly);
        page.Engine.Assets.AddSource(ContentFolder.OfGame());
        foreach (eChestVisualType kind in Enum.GetValues<eChestVisualType>())
        {
            (int row, int column) = Math.DivRem((int)kind, Columns);
            // Kind 4 gives row 1 and column 1, so its place is x = 380 and y = 550. The chest sits
            // on the glow's own object and so shares its rectangle.
            page.Add<Glow>(30 + (column * 350), 120 + (row * 430), 320, 320, static ground => ground.Color = Rgba.Hex(0x8FE8FF, .3f))
                .SceneObject.AddScript<ChestView>(chest => chest.Kind = kind);
        }
    }
}
