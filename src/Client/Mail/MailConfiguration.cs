using ZOLT.OTA;

namespace ZOLT;

/// <summary>What the mailbox says of its mails. Titles and texts are keys.</summary>
public sealed class MailConfiguration : DataAsset
{
    private const string Path = "mail/Mails.asset";

    public MailData Redeem = new();

    public MailData ClanInvitation = new();

    /// <summary>Mails that explain the game, in the order in which the player gets them.</summary>
    public List<TutorialMail> Tutorial = [];

    public static MailConfiguration GetInstance() => ResourceManager.LoadResource<MailConfiguration>(Path)!;
}

/// <summary>One kind of mail, or one help mail.</summary>
[Authored]
public sealed class MailData
{
    public string ID = "";

    public string icon = "mail";

    public string title = "";

    /// <summary>The line in the list.</summary>
    public string message = "";

    /// <summary>The mail itself.</summary>
    public string contentText = "";

    /// <summary>Tell a help mail in pictures; without them its icon stands there.</summary>
    public List<MailStep> steps = [];

    /// <summary>The address of a picture that takes the icon's place in a help mail, as <see cref="RemoteImage"/> reads it.</summary>
    public string contentURLFormat = "";

    [NotAuthored]
    public RemoteImage remoteImage { get; } = new();
}

/// <summary>A picture with a few words.</summary>
[Authored]
public sealed class MailStep
{
    public string icon = "";

    public string text = "";
}

/// <summary>A help mail, and what it waits for.</summary>
[Authored]
public sealed class TutorialMail
{
    public TriggerType trigCondition;

    public int trigValue;

    public MailData mailData = new();

    public enum TriggerType
    {
        PLAYER_LEVEL = 0,
        ARENA_LEVEL = 1,
    }
}
