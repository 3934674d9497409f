namespace ZOLT;

/// <summary>What a link has brought into the game. Its parameters hold a secret of the sender and are never logged.</summary>
/// <param name="Parameters">Those of the invitation, and under <see cref="Channel"/> the way that it took.</param>
/// <param name="IsFirstMatch">The link reaches this device for the first time.</param>
public sealed record ReferralData(IReadOnlyDictionary<string, string> Parameters, bool IsFirstMatch, bool IsFirstInstall = false, bool IsReinstall = false)
{
    public const string Channel = "$channel";

    public override string ToString() => nameof(ReferralData);
}

/// <summary>The platform's way of passing invitations from player to player.</summary>
public interface IReferralLinks
{
    /// <summary>A link has been opened while the game runs.</summary>
    event Action? LinkOpened;

    /// <summary>Lets the player send a link with some parameters.</summary>
    /// <param name="shared">Hears the channel, unless the player cancels.</param>
    /// <returns>Whether the player could be asked.</returns>
    bool ShowInviteView(IReadOnlyDictionary<string, string> parameters, Action<string> shared);

    /// <summary>Hands over, once, the link through which the game was opened; null without one.</summary>
    /// <param name="failed">Hears why the platform cannot tell.</param>
    void GetReferralData(Action<ReferralData?> found, Action<string> failed);
}
