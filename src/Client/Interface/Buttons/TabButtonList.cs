using Vantor;

namespace ZOLT;

/// <summary>The tabs of a page: words from the texts, and a call when the player chooses one. Sits beside a <see cref="TabBar"/>.</summary>
public sealed class TabButtonList : Base
{
    /// <summary>The keys of the words.</summary>
    public List<string> Keys { get; } = [];

    /// <summary>Chooses the first tab when the page starts.</summary>
    public bool autoSelect { get; set; } = true;

    /// <summary>Hears of every click, also on the tab that is chosen already.</summary>
    [NotAuthored]
    public Action<int>? Callback { get; set; }

    /// <inheritdoc cref="TabBar.Admit"/>
    [NotAuthored]
    public Func<int, bool>? Admit
    {
        get => Bar.Admit;
        set => Bar.Admit = value;
    }

    public int Index => Bar.Chosen;

    public int Count => Bar.Tabs.Count;

    private TabBar Bar => SceneObject.GetScript<TabBar>()!;

    /// <inheritdoc cref="TabBar.Choose"/>
    public bool Switch(int index) => Bar.Choose(index);

    /// <summary>Other words for a tab, such as one with a number.</summary>
    public void SetText(int index, string text) => Bar.Tabs[index] = text;

    public void SetVisible(bool visible) => SceneObject.Active = visible;

    protected override void OnCreated()
    {
        Bar.Tabs.AddRange(Keys.Select(LumentaLocalization.TryGet));
        Bar.Clicked += index =>
        {
            AudioManager.Play("ZOLTUIPediaSwitchOs");
            Callback?.Invoke(index);
        };
    }

    protected override void OnStart()
    {
        if (autoSelect)
        {
            Switch(0);
        }
    }
}
