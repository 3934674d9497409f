/*
 * Fills a scrolling grid with thousands of records and lets tabs and clicks act on it. TestUI
 * holds the records and gives the grid those of the chosen type, and each DragonItem cell shows
 * one of them. A click copies a DragonClickItem into the cell, which picks the model to show and
 * can open the Info button. Cells and marks reach the page through the static instance that
 * OnCreated sets, so they need a TestUI to exist first.
 */
using Dorvane.BaseGame;
using Vantor;

namespace ZOLT.Gallery;

/// <summary>Tries the grid with more than a page ever shows.</summary>
public sealed class GridTestEntry : InterfaceEntry
{
    public override string Name => "developer-grid";

    public override string Summary => "4000 cells with a filter; a clicked one carries a mark while the grid scrolls, and shows its model";

    protected override void Fill(SceneObject page)
    {
        page.Engine.Assets.AddSource(ContentFolder.OfGame());
        CopyFromFile(page, "GridTest.prefab");
    }
}

public sealed class DragonData(int level, int type, string name, string id) : DataObject
{
    public int level { get; } = level;

    /// <summary>From 1 to 4.</summary>
    public int type { get; } = type;

    public string name { get; } = name;

    public string id { get; } = id;
}

public sealed class TestUI : Script
{
    private const int Repeats = 1000;
    private const float ModelLength = 700;

    /// <summary>A model stands on the middle of its body, before which there is less than behind it.</summary>
    private const float ModelAside = 90;

    private static readonly DragonData[] Kinds = [new(5, 1, "Foot Man", "FM"), new(2, 2, "Arrow", "Arrow"), new(4, 3, "Main Tank", "MT"),
        new(1, 4, "Summon", "SM")];

    /// <summary>
    /// Set when a page is created and not cleared afterwards, so other code should go through
    /// GetInstance, which gives null for a page that is gone.
    /// </summary>
    private static TestUI? instance;

    /// <summary>
    /// Holds 1000 references to each of the same four objects, not 4000 separate records. Comparing
    /// records by reference therefore can't tell two cells of one kind apart.
    /// </summary>
    private readonly List<DragonData> datas = [.. Enumerable.Repeat(Kinds, Repeats).SelectMany(static kinds => kinds)];
    private int filterValue;

    /// <summary>Shows the model of the clicked item's type.</summary>
    public TapMeshHandler m_FishShow { get; set; } = null!;

    /// <summary>A species for each type.</summary>
    public List<string> Models { get; } = [];

    public GridView m_gridView { get; set; } = null!;

    public Label m_countText { get; set; } = null!;

    /// <summary>Its first tab shows all types.</summary>
    public TabBar Filter { get; set; } = null!;

    /// <summary>Lies over the page until it is pressed.</summary>
    public Button Info { get; set; } = null!;

    public DragonItem? m_highlightItem { get; private set; }

    /// <summary>The page that is open, or null.</summary>
    public static TestUI? GetInstance() => instance.OrNull();

    /// <summary>
    /// Takes the mark off the earlier cell, so that at most one stays highlighted. There may be no
    /// earlier cell, on the first click or because it is gone.
    /// </summary>
    public void OnItemClicked(DragonItem item)
    {
        m_highlightItem.OrNull()?.SetNormal();
        m_highlightItem = item;
    }

    public void UpdateCount(int shown) => m_countText.Text = $"{shown}/{datas.Count}";

    /// <param name="type">0 for all.</param>
    public void OnFilterChanged(int type)
    {
        // The tab's number is used as the type itself, so the tabs must stand in the order of the
        // types after the first one. Pressing the current tab again leaves the grid as it is.
        if (type != filterValue)
        {
            filterValue = type;
            Fill();
        }
    }

    protected override void OnCreated()
    {
        instance = this;
        // Worked out at each call, so it follows the highlighted cell; it gives null until a cell
        // has been clicked.
        m_FishShow.Chosen = () => m_highlightItem.OrNull()?.Shown?.type;
        foreach (string species in Models)
        {
            PageShark stand = m_FishShow.SceneObject.Add<PageShark>(
                static shark => shark.Length = ModelLength, static place => (place.CentreX, place.Width, place.Height) = (ModelAside, 2, 2));
            stand.Show(species);
            m_FishShow.m_MeshAnimators.Add(stand.SceneObject.GetScriptInTree<Animator>()!);
        }
    }

    protected override void OnStart()
    {
        Info.Clicked += () => Info.SceneObject.Active = false;
        Filter.Clicked += OnFilterChanged;
        Fill();
    }

    /// <summary>
    /// Replaces the grid's records with those that pass the filter, and calls InitView only once
    /// all have been added. Type 2 leaves 1000 records and the text "1000/4000".
    /// </summary>
    private void Fill()
    {
        List<DragonData> shown = datas.FindAll(data => filterValue == 0 || data.type == filterValue);
        m_gridView.ClearData();
        shown.ForEach(m_gridView.AddData);
        UpdateCount(shown.Count);
        m_gridView.InitView();
    }
}

public sealed class DragonItem : GridItem
{
    private DragonClickItem? tempItem;

    public Button button { get; set; } = null!;

    public Template clickEffect { get; set; } = null!;

    public DragonData? Shown { get; private set; }

    public override void Init(DataObject data)
    {
        // A mark belongs to the record that was clicked, so it goes before the cell takes on
        // another one.
        SetNormal();
        Shown = (DragonData)data;
        (button.Text, button.Detail) = (Shown.level.ToString(), Shown.name);
    }

    /// <summary>
    /// Does nothing on a cell without a mark. Clearing the field matters as much as destroying the
    /// object, because CreateClickEffect makes a new mark only while it is null.
    /// </summary>
    public void SetNormal()
    {
        tempItem.OrNull()?.SceneObject.Destroy();
        tempItem = null;
    }

    /// <summary>The effect lies in the cell, so it moves with it.</summary>
    public void CreateClickEffect()
    {
        // A marked cell ignores further clicks. The page is told before the mark is made, because
        // the earlier cell whose mark it removes can be this same one, and the new mark would be
        // destroyed at once.
        if (tempItem is null)
        {
            TestUI.GetInstance()!.OnItemClicked(this);
            tempItem = clickEffect.Copy<DragonClickItem>(SceneObject);
            tempItem.Init(Shown!);
            tempItem.m_ItemAnimator.SetTrigger("Click");
        }
    }

    protected override void OnCreated() => button.Clicked += CreateClickEffect;
}

/// <summary>Marks the chosen cell, and leads to all that is known of it.</summary>
public sealed class DragonClickItem : Script
{
    private DragonData? shown;

    public Animator m_ItemAnimator { get; set; } = null!;

    public Label level { get; set; } = null!;

    public PressWidget m_infoButton { get; set; } = null!;

    /// <summary>
    /// Has to run before ShowInfo, which reads the record kept here. It also switches the page to
    /// the model of the record's type, so making a mark is what changes the model.
    /// </summary>
    public void Init(DragonData data)
    {
        shown = data;
        level.Text = data.level.ToString();
        TestUI.GetInstance()!.m_FishShow.ChooseFish(data.type);
    }

    public void ShowInfo()
    {
        // All marks share the page's one Info button, so its texts are replaced before it is
        // shown. Pressing it hides it again, as TestUI set up in OnStart.
        Button info = TestUI.GetInstance()!.Info;
        info.Text = shown!.name;
        info.Detail = $"{shown.id}, level {shown.level}";
        info.SceneObject.Active = true;
    }

    protected override void OnStart() => m_infoButton.Clicked += ShowInfo;
}
