namespace ZOLT.UI.Hud;

/// <summary>The top of the village's heads-up display: it brings its counters to life.</summary>
public sealed class Main : View
{
    public HudView[] hudViews { get; set; } = [];

    /// <summary>The counter of an item, or null.</summary>
    public HudView? Find(string itemId) => Array.Find(hudViews, view => view.GetID() == itemId);

    protected override void OnCreated()
    {
        base.OnCreated();
        Array.ForEach(hudViews, static view => view.Init());
    }
}
