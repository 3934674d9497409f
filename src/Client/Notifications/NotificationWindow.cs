using Vantor;

namespace ZOLT;

/// <summary>Shows each notification for its time. A finger holds it; letting go leads where the news point.</summary>
public sealed class NotificationWindow : View
{
    /// <summary>Seconds that it takes to read a banner.</summary>
    private const float ReadingTime = 2;

    /// <summary>Seconds until a banner has been noticed, which slides in while the player looks at something else.</summary>
    private const float NoticingTime = 1;

    private double shownAt;

    /// <summary>The present touch was not meant for the banner before.</summary>
    private bool isMeant;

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
        else if (Shown is { } covered && NotificationManager.IsCovered)
        {
            Hide();
            if (Engine.Time.RealNow < shownAt + ReadingTime)
            {
                NotificationManager.Queue(covered);
            }
            else if (covered.Clickable)
            {
                // The player may have wanted to answer when the page came.
                Repeat(covered);
            }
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
                Show(news);
            }
        });
        button.pressEvent += OnButtonPressed;
        button.releaseEvent += OnButtonReleased;
    }

    private void Show(Notification news)
    {
        (Shown, Turn.Active, shownAt) = (news, true, Engine.Time.RealNow);
        if (Tops.TryGetValue(SceneSwitchManager.GetCurrentScene(), out float top))
        {
            banner.SceneObject.GetScript<Placement>()!.Top = top;
        }

        banner.Open(news, news.Clickable);
        button.SceneObject.Active = news.Clickable;
        StartTimer(nameof(Hide), news.ShowingTime, RunOut);
    }

    private void RunOut()
    {
        Notification? unanswered = Shown;
        Hide();
        if (unanswered is { IsOnlyHere: true })
        {
            Repeat(unanswered);
        }
    }

    /// <summary>Lets news come once more.</summary>
    private void Repeat(Notification news)
    {
        if (!news.HasComeAgain)
        {
            news.HasComeAgain = true;
            NotificationManager.Queue(news);
        }
    }

    private void OnButtonPressed()
    {
        isMeant = Engine.Time.RealNow > shownAt + NoticingTime;
        if (isMeant)
        {
            banner.Press(true);
            StopTimer(nameof(Hide));
        }
    }

    private void OnButtonReleased()
    {
        if (isMeant)
        {
            Notification? tapped = Shown;
            Hide();
            tapped?.Callback();
        }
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
