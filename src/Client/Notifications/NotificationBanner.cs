/*
 * Fills the strip from a notification and its style, then leaves showing and hiding to the
 * animator's IsStart flag, which Open sets and Close clears; the caller decides how long it stays.
 */
using Vantor;

namespace ZOLT;

/// <summary>The strip that shows a notification: the script of "pages/Notifications/Banner".</summary>
public sealed class NotificationBanner : Script
{
    public Animator anim { get; set; } = null!;

    public Label description { get; set; } = null!;

    public Panel bg { get; set; } = null!;

    public IconView icon { get; set; } = null!;

    /// <summary>Says that a tap leads somewhere.</summary>
    public SceneObject arrow { get; set; } = null!;

    public void Open(Notification news, bool clickable)
    {
        NotificationStyleData style = NotificationSettings.Instance.StyleOf(news.type);
        description.SetRawText(news.Localization);
        // One style colour gives all three shades, and the with expression keeps the skin's other
        // properties.
        bg.Skin = bg.Skin with { Top = style.bgColor.Lighter(.22f), Bottom = style.bgColor.Darker(.12f), Lip = style.bgColor.Darker(.5f) };
        icon.Icon = style.Icon;
        arrow.Active = clickable;
        anim.Set("IsStart", true);
    }

    public void Press(bool down) => anim.Set("IsPress", down);

    public void Close() => anim.Set("IsStart", false);
}
