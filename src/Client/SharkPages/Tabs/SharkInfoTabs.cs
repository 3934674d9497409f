using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The tabs of a page about a shark or a species. The chosen one stays while the player leafs on.</summary>
public sealed class SharkInfoTabs : Base
{
    private List<SharkInfoTabView> shown = [];
    private IUnitDisplayable unit = null!;
    private SharkInfoTabView? chosen;

    public TabBar Bar { get; set; } = null!;

    /// <summary>In the order of the bar.</summary>
    public List<SharkInfoTabView> Views { get; } = [];

    public void Show(IUnitDisplayable sharkOrSpecies)
    {
        unit = sharkOrSpecies;
        shown = Views.FindAll(view => view.IsFor(unit));
        Bar.Tabs.Clear();
        Bar.Tabs.AddRange(shown.Select(view => (view.ShouldLock(unit) ? "[lock]" : "") + LumentaLocalization.TryGet(view.Title)));
        Switch(Math.Max(0, shown.FindIndex(view => view == chosen && !view.ShouldLock(unit))));
    }

    /// <summary>The shark has gained a level.</summary>
    public void ShowGrowth(IUnitDisplayable grown)
    {
        if (chosen is { ShowsGrowthItself: false })
        {
            chosen.Init(grown);
        }
    }

    /// <summary>A locked tab leaves the chosen one as it is.</summary>
    public void Switch(int index)
    {
        chosen = shown[index].ShouldLock(unit) ? chosen! : shown[index];
        Bar.Chosen = shown.IndexOf(chosen);
        Views.ForEach(view => view.SceneObject.Active = view == chosen);
        chosen.Init(unit);
    }

    protected override void OnCreated() => Bar.Clicked += index =>
    {
        AudioManager.Play("ZOLTUIPediaSwitchOs");
        Switch(index);
    };
}
