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
    private int m_filterValue;

    public PageShark m_FishShow { get; set; } = null!;

    /// <summary>A species for each type.</summary>
    public List<string> Models { get; } = [];

    public GridView m_gridView { get; set; } = null!;

    public Label m_countText { get; set; } = null!;

    /// <summary>Its first tab shows all types.</summary>
    public TabBar Filter { get; set; } = null!;

    /// <summary>Lies over the page until it is pressed.</summary>
    public Button Info { get; set; } = null!;

    public DragonItem? m_highlightItem { get; private set; }

    public void ShowInfo(DragonData data) => (Info.Text, Info.Detail, Info.SceneObject.Active) = (data.name, $"{data.id}, level {data.level}", true);

    public void OnItemClicked(DragonItem item)
    {
        m_highlightItem.OrNull()?.SetNormal();
        m_highlightItem = item;
    }

    protected override void OnStart()
    {
        Info.Clicked += () => Info.SceneObject.Active = false;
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
    private SceneObject? m_clickEffectObj;

    public Button button { get; set; } = null!;

    public Template clickEffect { get; set; } = null!;

    public DragonData? m_data { get; private set; }

    public override void Init(DataObject data)
    {
        SetNormal();
        m_data = (DragonData)data;
        (button.Text, button.Detail) = (m_data.level.ToString(CultureInfo.InvariantCulture), m_data.name);
    }

    public void SetNormal()
    {
        m_clickEffectObj.OrNull()?.Destroy();
        m_clickEffectObj = null;
    }

    protected override void OnCreated() => button.Clicked += CreateClickEffect;

    /// <summary>The effect lies in the cell, so it moves with it.</summary>
    private void CreateClickEffect()
    {
        if (m_clickEffectObj is null)
        {
            SceneObject.GetScriptInParents<TestUI>()!.OnItemClicked(this);
            DragonClickItem effect = clickEffect.Copy<DragonClickItem>(SceneObject);
            effect.Init(m_data!);
            effect.m_ItemAnimator.SetTrigger("Click");
            m_clickEffectObj = effect.SceneObject;
        }
    }
}

/// <summary>Marks the chosen cell, and leads to all that is known of it.</summary>
public sealed class DragonClickItem : Script
{
    public Animator m_ItemAnimator { get; set; } = null!;

    public Label level { get; set; } = null!;

    public PressWidget m_infoButton { get; set; } = null!;

    public void Init(DragonData data)
    {
        TestUI page = SceneObject.GetScriptInParents<TestUI>()!;
        level.Text = data.level.ToString(CultureInfo.InvariantCulture);
        page.m_FishShow.Show(page.Models[data.type - 1]);
        m_infoButton.Clicked += () => page.ShowInfo(data);
    }
}
