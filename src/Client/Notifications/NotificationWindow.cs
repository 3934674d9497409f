using Vantor;

namespace ZOLT;

/// <summary>Shows each notification for its time, or until a page covers it. A finger holds it; letting go leads where the news point.</summary>
public sealed class NotificationWindow : View
{
    public NotificationBanner banner { get; set; } = null!;

    public PressButton button { get; set; } = null!;

    /// <summary>Bears the <see cref="BannerTurn"/>.</summary>
    public SceneObject Turn { get; set; } = null!;

    /// <summary>How far from the top each scene keeps room for the banner.</summary>
    public Dictionary<SceneType, float> Tops { get; set; } = [];

    /// <summary>What is on the screen; null between two.</summary>
    public Notification? Shown { get; private set; }

    public override void OnMessage(IMessage message)
    {
        if (message.Body is Notification news)
        {
            Show(news);
        }
        else if (Shown is not null && NotificationManager.IsCovered)
        {
            Hide();
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.SHOW_NOTICIFATION, NotiConst.UI_PAGE_CHANGED]);
        base.OnCreated();
        this.SetFlexibleUIOnRefresh(() =>
        {
            if (Shown is { } news)
            {
                LayOut(news);
            }
        });
        button.pressEvent += OnButtonPressed;
        button.releaseEvent += OnButtonReleased;
    }

    private void Show(Notification news)
    {
        (Shown, Turn.Active) = (news, true);
        LayOut(news);
        StartTimer(nameof(Hide), news.ShowingTime, Hide);
    }

    private void LayOut(Notification news)
    {
        if (Tops.TryGetValue(SceneSwitchManager.GetCurrentScene(), out float top))
        {
            banner.SceneObject.GetScript<Placement>()!.Top = top;
        }

        banner.Open(news, news.Clickable);
        button.SceneObject.Active = news.Clickable;
    }

    private void OnButtonPressed()
    {
        banner.Press(true);
        StopTimer(nameof(Hide));
    }

    private void OnButtonReleased()
    {
        Notification? tapped = Shown;
        Hide();
        tapped?.Callback();
    }

    private void Hide()
    {
        (Shown, Turn.Active) = (null, false);
        StopTimer(nameof(Hide));
        banner.Press(false);
        banner.Close();
        button.Interupt();
        button.SceneObject.Active = false;
    }
}
