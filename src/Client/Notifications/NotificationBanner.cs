using Vantor;

namespace ZOLT;

/// <summary>The strip that shows a notification: the script of "pages/Notifications/Banner".</summary>
public sealed class NotificationBanner : Script
{
    public required Animator anim { get; set; }

    public required Label description { get; set; }

    public required Panel bg { get; set; }

    public required IconView icon { get; set; }

    /// <summary>Says that a tap leads somewhere.</summary>
    public required SceneObject arrow { get; set; }

    public void Open(Notification news, bool clickable)
    {
        NotificationStyleData style = NotificationSettings.Instance.StyleOf(news.type);
        description.SetRawText(news.Localization);
        bg.Skin = bg.Skin with { Top = style.bgColor.Lighter(.22f), Bottom = style.bgColor.Darker(.12f), Lip = style.bgColor.Darker(.5f) };
        icon.Icon = style.Icon;
        arrow.Active = clickable;
        anim.Set("IsStart", true);
    }

    public void Press(bool down) => anim.Set("IsPress", down);

    public void Close() => anim.Set("IsStart", false);
}
