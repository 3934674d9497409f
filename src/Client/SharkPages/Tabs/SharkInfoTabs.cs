using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The tabs of a page about a shark or a species. The chosen one stays while the player leafs on.</summary>
public sealed class SharkInfoTabs : Base
{
    private List<SharkInfoTabView> shown = [];
    private IUnitDisplayable? unit;

    public TabBar Bar { get; set; } = null!;

    /// <summary>In the order of the bar.</summary>
    public List<SharkInfoTabView> Views { get; } = [];

    public void Show(IUnitDisplayable sharkOrSpecies)
    {
        SharkInfoTabView? chosen = shown.ElementAtOrDefault(Bar.Chosen);
        unit = sharkOrSpecies;
        shown = Views.FindAll(view => view.IsFor(sharkOrSpecies));
        Bar.Tabs.Clear();
        Bar.Tabs.AddRange(shown.Select(static view => LumentaLocalization.TryGet(view.Title)));
        Switch(Math.Max(0, shown.IndexOf(chosen!)));
    }

    public void Switch(int index)
    {
        Bar.Chosen = index;
        Views.ForEach(view => view.SceneObject.Active = view == shown[index]);
        shown[index].Init(unit!);
    }

    protected override void OnCreated() => Bar.Clicked += index =>
    {
        AudioManager?.Play("ZOLTUIPediaSwitchOs");
        Switch(index);
    };
}
