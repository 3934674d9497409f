/*
 * Fills lists and grids with records and checks which entries they show, where they scroll to and
 * what they report. The constructor registers script types and a small prefab in memory, from
 * which Entry loads a template 100 high. Grid builds a 600 by 400 scroll area and adds the
 * records; the test then sets the line counts and calls InitView before it scrolls, swipes or
 * leafs.
 */
using System.Numerics;
using Dorvane.BaseGame;
using Vantor;

namespace ZOLT.Client.Tests.Interface;

public sealed class ListTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly SceneObject canvas = new("Canvas");

    public ListTests()
    {
        game.Engine.Assets.Types.Add(typeof(UIList).Assembly);
        // Entry.prefab names RecordCell, which lives in this assembly, so its types must be known
        // before the prefab is loaded.
        game.Engine.Assets.Types.Add(typeof(ListTests).Assembly);
        game.Engine.Assets.AddSource(new MemoryContent { ["Entry.prefab"] = "scripts: { Placement: { Height: 100 }, RecordCell: }" });
        canvas.AddScript<Canvas>();
    }

    private Template Entry => game.Engine.Assets.Load<Template>("Entry")!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AGridOfThousandsHasAFewCellsThatShowTheRightRecords()
    {
        GridView grid = Grid<GridView>(3001, horizontal: false);
        (grid.m_itemCountPerLine, grid.m_lineCountPerPage) = (3, 2);
        grid.InitView();
        grid.ClearData();
        // Position 0 is the end of the list. With 3 to a line, 3001 records make 1001 lines and
        // the last holds record 3000 alone, so two lines show 2997 to 3000.
        grid.SceneObject.GetScript<ScrollArea>()!.Position = 0;
        game.Frame();
        Assert.Equal(Enumerable.Range(2997, 4), canvas.GetScriptsInTree<RecordCell>().Select(static cell => cell.Number).Order());
        // Counts hidden cells as well: no more than three lines of cells may exist for all the
        // records.
        Assert.InRange(canvas.GetScriptsInTree<RecordCell>(includeInactive: true).Count, 4, 9);
    }

    /// <summary>
    /// A page is 600 wide. A swipe of 20 is too short to leaf, and one of 900 still moves by one
    /// page. Past the last page, or with a single record, nothing moves and OnSwitch stays silent.
    /// </summary>
    [Theory]
    [InlineData(9, 4, -20, 4)]
    [InlineData(9, 4, -900, 5)]
    [InlineData(9, 4, 200, 3)]
    [InlineData(9, 8, -200, 8)]
    [InlineData(1, 0, -200, 0)]
    public void ASwipeLeafsOnByOneAtMost(int count, int first, float swipe, int expected)
    {
        GridPageView pager = Grid<GridPageView>(count, horizontal: true);
        pager.m_lineCountPerPage = 1;
        List<int> told = [];
        pager.OnSwitch += told.Add;
        pager.InitView(first);
        game.Press(new Vector2(500, 1700));
        for (int step = 0; step <= 10; step++)
        {
            game.Frame();
            game.MoveTo(new Vector2(500 + (swipe * step / 10), 1700));
        }

        game.Frame();
        game.Release(new Vector2(500 + swipe, 1700));
        game.Run(1);
        Assert.Equal(expected == first ? [] : [expected], told);
        Assert.Equal(expected * 600, pager.SceneObject.GetScript<ScrollArea>()!.Offset, 0.5f);
    }

    [Fact]
    public void ButtonsLeafAsFarAsThereAreRecords()
    {
        GridPageView pager = Grid<GridPageView>(3, horizontal: true);
        pager.m_lineCountPerPage = 1;
        List<int> told = [];
        pager.OnSwitch += told.Add;
        pager.InitView(1);
        game.Frame();
        pager.SwitchNext();
        // The last record is 2, so this second call goes nowhere and is not reported.
        pager.SwitchNext();
        game.Frames(2);
        Assert.True(pager.IsTuningPos);
        game.Run(2);
        Assert.False(pager.IsTuningPos);
        // The calls count at once, without a frame between them. The third would go below 0 and is
        // not reported.
        Array.ForEach([1, 2, 3], _ => pager.SwitchPrev());
        Assert.Equal([2, 1, 0], told);
    }

    [Fact]
    public void AListReachesTheEntriesThatAreLeft()
    {
        List<string> heard = [];
        UIList list = canvas.Add<Column>().SceneObject.AddScript<UIList>();
        list.itemPrefab = Template.Make(game.Engine, "Lamp", static lamp => lamp.AddScript<UIListItem>());
        list.Fill(["red", "green", "blue"]);
        for (int i = 0; i < list.Count; i++)
        {
            UIListItem lamp = list[i].GetScript<UIListItem>()!;
            (lamp.OnClick, lamp.OnRefresh) = (() => heard.Add($"press {lamp.GetData<string>()}"), () => heard.Add($"look at {lamp.GetData<string>()}"));
            if (i > 0)
            {
                lamp.RegisterAction("shine", () => heard.Add($"{lamp.GetData<string>()} shines"));
            }
        }

        list.RemoveAt(1);
        // Two entries are left after the first removal, so index 2 no longer exists and nothing
        // may change.
        list.RemoveAt(2);
        list.SendAction("shine");
        list[0].GetScript<UIListItem>()!.Click();
        list[1].GetScript<UIListItem>()!.Refresh();
        game.Frame();
        Assert.Equal(["blue shines", "press red", "look at blue"], heard);
        Assert.Equal(2, list.SceneObject.Children.Count);
    }

    [Fact]
    public void AnEntryThatChangesItsGroupIsFollowedThere()
    {
        ScrollArea area = canvas.Add<ScrollArea>(0, 0, 600, 400);
        SceneObject content = area.SceneObject.Add<Column>(place: static place => (place.Top, place.FitHeight) = (0, true)).SceneObject;
        UIListGroup group = content.AddScript<UIListGroup>();
        (group.scrollRect, group.uiLists) = (area, [List(), List()]);
        // Numbers 20 and 21 get the groups 2 and -1, for which there is no list. They must appear
        // nowhere, so the lists hold 20 entries together.
        int[] groups = [.. Enumerable.Repeat(0, 10), .. Enumerable.Repeat(1, 10), 2, -1];
        group.SetGroupIDHash(number => groups[(int)number]);
        for (int number = 0; number < groups.Length; number++)
        {
            group.Add(number);
        }

        groups[15] = 0;
        // The changed group takes effect with this call. Number 15 becomes the eleventh entry of
        // the first list, with its middle at 10 * 100 + 50 = 1050; taking off half the window,
        // 200, centres it at offset 850.
        group.Relocate(15);
        group.FocusTo(15);
        game.Run(1);
        Assert.Equal([11, 9], group.uiLists.Select(static list => list.SceneObject.Children.Count));
        Assert.Equal(1050 - 200, area.Offset, 0.5f);

        group.ClearAll();
        game.Frame();
        Assert.Empty(group.GetAll());
        Assert.All(group.uiLists, static list => Assert.Empty(list.SceneObject.Children));

        UIList List() => content.Add<Column>(place: static place => place.FitHeight = true).SceneObject.AddScript<UIList>(list => list.itemPrefab = Entry);
    }

    private T Grid<T>(int count, bool horizontal)
        where T : GridView, new()
    {
        SceneObject window = canvas.Add<ScrollArea>(0, 0, 600, 400, area => area.Horizontal = horizontal).SceneObject;
        T grid = window.AddScript<T>(view => view.m_gridItemPrefab = Entry);
        for (int number = 0; number < count; number++)
        {
            grid.AddData(new SimpleObject<int>(number));
        }

        return grid;
    }

    public sealed class RecordCell : GridItem
    {
        public int Number { get; private set; }

        /// <summary>
        /// Expects the kind of record that Grid adds; another type would fail in the cast.
        /// </summary>
        public override void Init(DataObject data) => Number = ((SimpleObject<int>)data).val;
    }
}
