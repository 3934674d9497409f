using System.Globalization;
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

    private static readonly DragonData[] Kinds = [new(5, 1, "Foot Man", "FM"), new(2, 2, "Arrow", "Arrow"), new(4, 3, "Main Tank", "MT"),
        new(1, 4, "Summon", "SM")];

    private readonly List<DragonData> datas = [.. Enumerable.Repeat(Kinds, Repeats).SelectMany(static kinds => kinds)];
    private DragonItem? m_highlightItem;
    private int m_filterValue;

    public PageShark m_FishShow { get; set; } = null!;

    /// <summary>A species for each type.</summary>
    public List<string> Models { get; } = [];

    public GridView m_gridView { get; set; } = null!;

    public Label m_countText { get; set; } = null!;

    /// <summary>Its first tab shows all types.</summary>
    public TabBar Filter { get; set; } = null!;

    public void OnItemClicked(DragonItem item, DragonData data)
    {
        m_highlightItem.OrNull()?.SetNormal();
        m_highlightItem = item;
        m_FishShow.Show(Models[data.type - 1]);
    }

    protected override void OnStart()
    {
        Filter.Clicked += type =>
        {
            if (type != m_filterValue)
            {
                Show(type);
            }
        };
        Show(0);
    }

    private void Show(int type)
    {
        m_filterValue = type;
        List<DragonData> shown = datas.FindAll(data => type == 0 || data.type == type);
        m_gridView.ClearData();
        shown.ForEach(m_gridView.AddData);
        m_gridView.InitView();
        m_countText.Text = $"{shown.Count}/{datas.Count}";
    }
}

public sealed class DragonItem : GridItem
{
    private DragonData? m_data;

    public Button button { get; set; } = null!;

    /// <summary>Lies in the cell, so it moves with it.</summary>
    public SceneObject clickEffect { get; set; } = null!;

    public override void Init(DataObject data)
    {
        SetNormal();
        m_data = (DragonData)data;
        (button.Text, button.Detail) = (m_data.level.ToString(CultureInfo.InvariantCulture), m_data.name);
    }

    public void SetNormal() => clickEffect.Active = false;

    protected override void OnCreated() => button.Clicked += () =>
    {
        if (!clickEffect.Active)
        {
            SceneObject.GetScriptInParents<TestUI>()!.OnItemClicked(this, m_data!);
            clickEffect.Active = true;
        }
    };
}
