/*
 * Lays out a table of species with icon, baby and name, and logs which outlines resemble each
 * other most. Fill registers the game's content and types before it asks for the models. It then
 * places the cells row by row, and its last loop writes the ten closest pairs to the log, not on
 * the page.
 */
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Gallery.Sharks;

/// <summary>All species at one glance, each grown one with its baby.</summary>
public sealed class SharkSheet : InterfaceEntry
{
    private const int Columns = 9;
    private const float CellWidth = 117;
    private const float CellHeight = 186;

    public override string Name => "shark-sheet";

    public override string Summary => "All species and their babies; tells which outlines are most alike.";

    protected override void Fill(SceneObject page)
    {
        GameEngine engine = page.Engine;
        engine.Assets.AddSource(ContentFolder.OfGame());
        engine.Assets.Types.Add(typeof(AppFacade).Assembly);
        SharkModels models = engine.Part<GameArt>().Sharks;
        for (int i = 0; i < models.Species.Count; i++)
        {
            // Nine columns of 117 with a margin of 13.5 on both sides make 1053 + 27 = 1080.
            // Species 10 is in column 1, row 1, at x 130.5 and y 236.
            float x = 13.5f + (i % Columns * CellWidth);
            float y = 50 + (i / Columns * CellHeight);
            string name = models.Species[i].Name;
            page.Add<IconView>(x, y - 20, CellWidth, CellWidth, view => view.Icon = "shark-" + name);
            // 36 narrower and moved by 18, so the baby is centred under the grown one.
            page.Add<IconView>(x + 18, y + 64, CellWidth - 36, CellWidth - 36, view => view.Icon = $"shark-{name}_Baby");
            page.Add<Label>(x + 2, y + 132, CellWidth - 4, 42, label =>
                (label.Text, label.Size, label.Align, label.Wraps, label.Style) = (name.Replace('_', ' '), 16, .5f, true, TextStyle.Scene));
        }

        foreach (OutlinePair pair in SharkOutlines.MostAlike(models.Species, 10))
        {
            engine.Log.Info($"{pair.Overlap:P0} {pair.First} and {pair.Second}{(pair.SharesPattern ? ": with the same pattern" : "")}");
        }
    }
}
