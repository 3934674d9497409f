using Vantor;

namespace ZOLT;

/// <summary>Offers to open a chest as it is, or to watch a video and get more out of it.</summary>
public sealed class OpenChestAdsPanelView : Base
{
    private const string Template = "pages/Ads/OpenChest";

    private Action? opened;
    private Action? watched;
    private string source = "";

    public PressWidget OpenButtn { get; set; } = null!;

    public PressWidget WatchButtn { get; set; } = null!;

    /// <param name="page">The page over which the offer lies.</param>
    /// <param name="openCallback">Takes what is in the chest.</param>
    /// <param name="watchCallback">Takes it with the bonus.</param>
    /// <param name="gameplaySource">Names the offer in the records of play.</param>
    public static void Open(UIBase page, Action openCallback, Action watchCallback, string gameplaySource)
    {
        OpenChestAdsPanelView view =
            page.Engine.Assets.Load<Template>(Template)!.Copy(page.SceneObject).GetScript<OpenChestAdsPanelView>()!;
        (view.opened, view.watched, view.source) = (openCallback, watchCallback, gameplaySource);
    }

    protected override void OnCreated()
    {
        OpenButtn.AddButtonClickEvent(() => End(opened));
        WatchButtn.AddButtonClickEvent(() => AdsRequestView.Open(this, source, () => End(watched)));
    }

    private void End(Action? next)
    {
        SceneObject.Destroy();
        next?.Invoke();
    }
}
