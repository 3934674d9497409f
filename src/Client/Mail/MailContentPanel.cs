/*
 * Base and help-mail version of the page that shows one mail. SetArg receives the MailEntry, sets
 * title and text, then hands over to Show, where each kind of page fills in the rest. Closing
 * sends a message that lets the mailbox rebuild its list.
 */
using Vantor;

namespace ZOLT;

/// <summary>The page of one mail.</summary>
public abstract class MailContentPanel : PopupUIPanel
{
    public PageHeader Title { get; set; } = null!;

    public ITextWidget Content { get; set; } = null!;

    /// <summary>Takes the mail.</summary>
    public override void SetArg(object? argObj)
    {
        MailEntry mail = Need<MailEntry>(argObj);
        Title.SetLocalization(mail.Words.title);
        Content.SetLocalization(mail.Words.contentText);
        Show(mail);
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // A panel that is no longer valid neither closes again nor announces it.
        if (IsValid)
        {
            base.CloseSelf(animType);
            facade.SendMessageCommand(NotiConst.MAILBOX_CLOSE_MAIL);
        }
    }

    protected abstract void Show(MailEntry mail);
}

/// <summary>A mail that explains a part of the game.</summary>
public sealed class TutorialMailContentPanel : MailContentPanel
{
    public IconView ContentImage { get; set; } = null!;

    public SceneObject LoadingIcon { get; set; } = null!;

    public UIList Steps { get; set; } = null!;

    protected override void Show(MailEntry mail)
    {
        Steps.Fill(mail.Words.steps.Select(static step => new Gift(step.icon, LumentaLocalization.TryGet(step.text), Skin.Lagoon)));
        Steps.SceneObject.Active = Steps.Count > 0;
        // A mail with steps but no picture address shows the steps alone; without steps the image
        // is always there, at least with the icon.
        ContentImage.SceneObject.Active = Steps.Count == 0 || mail.Words.contentURLFormat.Length > 0;
        StartRoutine(Load(mail.Words));
    }

    /// <summary>The mail's icon stands in for a picture that never comes.</summary>
    private IEnumerator<Wait?> Load(MailData words)
    {
        (ContentImage.Icon, LoadingIcon.Active) = (words.icon, true);
        // The routine waits here with the loading sign on, and takes it off when the attempt ends.
        yield return StartRoutine(words.remoteImage.ShowInLanguage(words.contentURLFormat, ContentImage));
        LoadingIcon.Active = false;
    }
}
