using Vantor;

namespace ZOLT;

/// <summary>Shows the notifications that it is given one after the other, above whatever is open, and goes after the last.</summary>
public sealed class NotificationPanel : PopupUIPanel
{
    private readonly Queue<Notification> datas = [];
    private bool open;

    public NotificationBanner banner { get; set; } = null!;

    /// <summary>Seconds that each stays, and seconds until the next.</summary>
    public float duration { get; set; } = 1.5f;

    public override void SetArg(object? argObj)
    {
        if (argObj is Notification news)
        {
            datas.Enqueue(news);
        }

        if (!open)
        {
            open = true;
            StartRoutine(ShowAll());
        }
    }

    private IEnumerator<Wait?> ShowAll()
    {
        while (datas.TryDequeue(out Notification? news))
        {
            banner.Open(news, clickable: false);
            yield return Wait.Seconds(duration);
            banner.Close();
            yield return Wait.Seconds(duration);
        }

        CloseSelf();
    }
}
