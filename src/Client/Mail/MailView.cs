/*
 * Fills one row of the mailbox list from a MailEntry and hands that entry to the given callback
 * when the row is tapped.
 */
using Vantor;

namespace ZOLT;

/// <summary>A mail in the list. A tap opens it.</summary>
public sealed class MailView : Cell
{
    private MailEntry mail = null!;
    private Action<MailEntry>? opened;

    public IconView Icon { get; set; } = null!;

    public Label Title { get; set; } = null!;

    public Label Message { get; set; } = null!;

    /// <summary>The day on which a message was sent.</summary>
    public Label Time { get; set; } = null!;

    public PressWidget CheckButton { get; set; } = null!;

    public void SetData(MailEntry entry, Action<MailEntry> open)
    {
        (mail, opened) = (entry, open);
        Icon.Icon = entry.Words.icon;
        Title.SetLocalization(entry.Words.title);
        Message.SetLocalization(entry.Words.message);
        // Only help mails get here; their picture starts loading with the row, ahead of the tap
        // that opens the mail.
        if (entry.Message is null && entry.Words.remoteImage.StartLoadingInLanguage(entry.Words.contentURLFormat) is { } address)
        {
            Engine.Log.Debug($"Load tutorial mail content from {address}");
        }

        Time.SceneObject.Active = entry.Message is not null;
        if (entry.Message is { } message)
        {
            // The timestamp is in Unix seconds and is read with offset zero, so the day is that of
            // UTC: 86400 gives 2.1.
            DateTimeOffset sent = DateTimeOffset.FromUnixTimeSeconds(message.timestamp);
            Time.SetRawText($"[calendar]{sent.Day}.{sent.Month}");
        }
    }

    /// <summary>
    /// Added once; it reads the fields at the tap, so it follows whatever SetData stored last.
    /// </summary>
    protected override void OnCreated() => CheckButton.AddButtonClickEvent(() => opened?.Invoke(mail));
}
