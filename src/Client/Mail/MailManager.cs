using Dorvane.BaseGame.Essential.Messages;
using ZOLT.Client;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>The mailbox: gifts and invitations from the server, and the help mails that the player's progress unlocks.</summary>
[ManagerKey(ManagerName.Mail)]
public sealed class MailManager : Manager
{
    private const string LastPlayerLevel = "Mail.Tutorial.PlayerLevel";
    private const string LastArenaTier = "Mail.Tutorial.ArenaTier";

    private MailConfiguration words = new();
    private bool hasNewMail;

    /// <summary>Gifts and invitations, the oldest first.</summary>
    public List<PlayerMessage> Mails =>
        [.. PlayerMessageManager.GetAll().Where(static message => IsMail(message)).OrderBy(static message => message.timestamp)];

    /// <summary>The help mails that the player may read by now.</summary>
    public IEnumerable<TutorialMail> TutorialMails =>
        words.Tutorial.Where(static mail => mail.trigValue <= ValueOf(mail.trigCondition));

    public static bool IsMail(PlayerMessage message) => message.msgType is MsgTypes.REDEEM_MAIL or MsgTypes.JOIN_CLAN_INVITATION;

    public override void Init()
    {
        words = MailConfiguration.GetInstance();
        hasNewMail = Mails.Count > 0;
    }

    public override void Restart() => hasNewMail = false;

    public void ReceiveNewMail() => hasNewMail = true;

    /// <summary>Something has come since it was last asked.</summary>
    /// <remarks>A help mail is news until the mailbox has been opened.</remarks>
    public bool HasNewMail()
    {
        bool isNew = TutorialMails.Any(mail => mail.trigValue > LocalInfo.GetInt(KeyOf(mail.trigCondition))) || hasNewMail;
        hasNewMail = false;
        return isNew;
    }

    /// <summary>The player looks at the mails.</summary>
    public void MarkSeen()
    {
        hasNewMail = false;
        foreach (TutorialMail.TriggerType kind in Enum.GetValues<TutorialMail.TriggerType>())
        {
            LocalInfo.SetInt(KeyOf(kind), ValueOf(kind));
        }
    }

    /// <summary>Takes what a mail brings, and removes it.</summary>
    /// <returns>What it brought; nothing when it had expired.</returns>
    public List<ReceivedItem> RemoveMail(PlayerMessage mail) => PlayerMessageManager.RunMessageActionAndDelete(mail.msgId) ?? [];

    private static string KeyOf(TutorialMail.TriggerType kind) => kind == TutorialMail.TriggerType.ARENA_LEVEL ? LastArenaTier : LastPlayerLevel;

    private static int ValueOf(TutorialMail.TriggerType kind) =>
        kind == TutorialMail.TriggerType.ARENA_LEVEL ? DataManager.Arena!.Tier : DataManager.PlayerStatus!.Level;
}

/// <summary>Puts gifts and invitations into the mailbox.</summary>
public sealed class MailProcessor : PlayerMessageProcessor
{
    protected override IReadOnlyCollection<string> MessageTypes { get; } = [MsgTypes.REDEEM_MAIL, MsgTypes.JOIN_CLAN_INVITATION];

    protected override void ProcessMsg(PlayerMessage message) => MailManager.ReceiveNewMail();
}
