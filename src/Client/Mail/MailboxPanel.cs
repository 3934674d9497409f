/*
 * Lists the mails of the chosen tab and opens the page that fits the tapped one. Show builds the
 * list anew from the MailManager and the archive on start, on a change of tab and after a mail is
 * closed. Open shows the mail's page, and the open and close messages hide the tabs and bring them
 * back.
 */
using Dorvane.BaseGame.Essential.Messages;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>A mail of the mailbox: a message from the server, or a help mail.</summary>
/// <param name="Words">What the mailbox says of it.</param>
/// <param name="Message">Null for help mails.</param>
public sealed record MailEntry(MailData Words, PlayerMessage? Message);

/// <summary>The mailbox: new mails, and help mails that were read before.</summary>
public sealed class MailboxPanel : PopupUIPanel
{
    private const int Inbox = 0;
    private const float RowHeight = 204;

    public CellList Rows { get; set; } = null!;

    public TabButtonList TabButtons { get; set; } = null!;

    public Template Row { get; set; } = null!;

    public Label Empty { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        if (message.Name == NotiConst.MAILBOX_OPEN_MAIL)
        {
            TabButtons.SetVisible(false);
        }
        else if (message.Name == NotiConst.MAILBOX_CLOSE_MAIL && IsValid)
        {
            TabButtons.SetVisible(true);
            // Opening a help mail archives it, so the list is rebuilt here to let it leave the
            // inbox.
            Show(TabButtons.Index);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.MAILBOX_OPEN_MAIL, NotiConst.MAILBOX_CLOSE_MAIL]);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        TabButtons.Callback = Show;
        Show(Inbox);
    }

    private void Show(int tab)
    {
        MailConfiguration words = MailConfiguration.GetInstance();
        // Tab 0 keeps the help mails that are not archived, any other tab those that are.
        IEnumerable<MailEntry> help = MailManager.TutorialMails
            .Where(mail => DataManager.MailArchive!.IsArchived(mail.mailData.ID) == (tab != Inbox))
            .Select(static mail => new MailEntry(mail.mailData, null));
        // Messages from the server appear in the inbox alone.
        IEnumerable<MailEntry> news = tab != Inbox
            ? []
            : MailManager.Mails.Select(mail => new MailEntry(mail.msgType == MsgTypes.JOIN_CLAN_INVITATION ? words.ClanInvitation : words.Redeem, mail));
        // Server messages stand before help mails, whatever their age.
        List<MailEntry> mails = [.. news, .. help];
        Rows.Show(mails, static _ => RowHeight, mail => Rows.Take<MailView>(Row, cell => cell.SetData(mail, Open)));
        Empty.SceneObject.Active = mails.Count == 0;
        Empty.SetLocalization(tab == Inbox ? "MAILBOX_EMPTY" : "MAILBOX_NOTHING_READ");
    }

    private void Open(MailEntry mail)
    {
        AudioManager.Play("ZOLTUIHorizontalOpenOs");
        PageManager!.PopUpPage(
            mail.Message?.msgType switch
            {
                null => PageEnum.MAIL_TUTORIAL,
                MsgTypes.JOIN_CLAN_INVITATION => PageEnum.MAIL_CLAN_INVITATION,
                _ => PageEnum.MAIL_REDEEM,
            },
            PageAnimationType.SHOW_WITHOUT_ANIM,
            mail,
            single: true);
        facade.SendMessageCommand(NotiConst.MAILBOX_OPEN_MAIL);
        // Only help mails are archived on opening; a server message stays in the inbox until it is
        // removed or expires.
        if (mail.Message is null)
        {
            GameActionManager.TryRunAction(new MailArchive { archived = [mail.Words.ID] });
        }
    }
}
