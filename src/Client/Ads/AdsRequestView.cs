using Vantor;

namespace ZOLT;

/// <summary>Lies over a page while a video comes and plays, and says so when there was none.</summary>
public sealed class AdsRequestView : Base
{
    private const string Template = "pages/Ads/Request";

    private Action? left;

    public SceneObject Playing { get; set; } = null!;

    public SceneObject Failed { get; set; } = null!;

    public PressWidget Confirm { get; set; } = null!;

    /// <summary>Shows the player a video.</summary>
    /// <param name="page">What the view covers. When it goes, nobody hears of the video any more.</param>
    /// <param name="source">What asks, for the records of play.</param>
    /// <param name="watched">The video was watched to its end.</param>
    /// <param name="left">There was none, and the player has read that.</param>
    public static void Open(Base page, string source, Action watched, Action? left = null)
    {
        AdsRequestView view = page.Engine.Assets.Load<Template>(Template)!.Copy(page.SceneObject).GetScript<AdsRequestView>()!;
        view.left = left;
        page.facade.AddManager<AdsManager>(ManagerName.Ads).RequestVideoAds(() => view.End(watched), _ => view.Fail(), source);
    }

    protected override void OnCreated() => Confirm.AddButtonClickEvent(() =>
    {
        AudioManager.Play("ZOLTUIPediaSwitchOs");
        End(left);
    });

    private void End(Action? next)
    {
        if (this.Alive())
        {
            SceneObject.Destroy();
            next?.Invoke();
        }
    }

    private void Fail()
    {
        if (this.Alive())
        {
            (Playing.Active, Failed.Active) = (false, true);
        }
    }
}
