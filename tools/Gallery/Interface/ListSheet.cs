/*
 * Fills two views from the template "Lists.prefab" with numbered entries and then starts them.
 * NumberedCell draws an entry by passing its button to NumberedData.ShowOn, which picks text and
 * colour.
 */
using Dorvane.BaseGame;
using Vantor;

namespace ZOLT.Gallery;

/// <summary>The kinds of lists that pages can have.</summary>
public sealed class ListSheet : InterfaceEntry
{
    public override string Name => "lists";

    public override string Summary => "a pager, a grid of thousands, and two lists between which tapped entries move";

    protected override void Fill(SceneObject page)
    {
        SceneObject sheet = CopyFromFile(page, "Lists.prefab");
        GridPageView pager = sheet.GetScriptInTree<GridPageView>()!;
        GridView grid = sheet.FindChild("Grid")!.GetScript<GridView>()!;
        for (int id = 0; id < 5000; id++)
        {
            // Entries 0 to 49 start undone and coral, the rest done. The first 100 objects go into
            // both views, so a change to IsDone on one of them concerns both.
            NumberedData data = new() { Id = id, IsDone = id >= 50 };
            grid.AddData(data);
            if (id < 100)
            {
                pager.AddData(data);
            }
        }

        grid.InitView();
        pager.InitView(currentPage: 3);
    }
}

internal sealed class NumberedData : DataObject
{
    public int Id { get; init; }

    public bool IsDone { get; set; }

    public void ShowOn(Button button) => (button.Text, button.Skin) = (Id.ToString(), IsDone ? Skin.Lagoon : Skin.Coral);
}

public sealed class NumberedCell : GridItem
{
    /// <summary>
    /// Expects NumberedData and a Button on the same object; other data fails at the cast.
    /// </summary>
    public override void Init(DataObject data) => ((NumberedData)data).ShowOn(SceneObject.GetScript<Button>()!);
}
