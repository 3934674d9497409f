using Vantor;

namespace ZOLT;

/// <summary>Offers to open a chest as it is, or to watch a video and get more out of it.</summary>
public sealed class OpenChestAdsPanelView : Base
{
    private const string Template = "pages/Ads/OpenChest";

    /// <summary>Seconds for which it stays after a video, until the reward's page covers it.</summary>
    private const float Farewell = 0.1f;

    private Action? opened;
    private Action? watched;
    private string source = "";

    public PressWidget OpenButtn { get; set; } = null!;

    public PressWidget WatchButtn { get; set; } = null!;

    /// <summary>Hidden while a video comes.</summary>
    public SceneObject ChestVFX { get; set; } = null!;

    /// <param name="page">The page over which the offer lies.</param>
    /// <param name="openCallback">Takes what is in the chest.</param>
    /// <param name="watchCallback">Takes it with the bonus.</param>
    /// <param name="gameplaySource">Names the offer in the records of play.</param>
    public static void Open(UIBase page, Action openCallback, Action watchCallback, string gameplaySource)
    {
        OpenChestAdsPanelView view =
            page.Engine.Assets.Load<Template>(Template)!.Copy(page.SceneObject).GetScript<OpenChestAdsPanelView>()!;
        view.opened = openCallback;
        view.watched = watchCallback;
        view.source = gameplaySource;
    }

    protected override void OnCreated()
    {
        OpenButtn.AddButtonClickEvent(() => End(opened, 0));
        WatchButtn.AddButtonClickEvent(() =>
        {
            ChestVFX.Active = false;
            AdsRequestView.Open(this, source, () => End(watched, Farewell), () => ChestVFX.Active = true);
        });
    }

    private void End(Action? next, float delay)
    {
        (opened, watched) = (null, null);
        next?.Invoke();
        SceneObject.OrNull()?.Destroy(delay);
    }
}
