namespace ZOLT;

/// <summary>Counters that stand together; it brings them to life.</summary>
public abstract class CounterGroup : View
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
