using System.Collections.Specialized;
using System.Web;
using Vantor;

namespace ZOLT;

/// <summary>Invitations for machines without a referral service: one player copies a link, the other pastes it.</summary>
/// <remarks>It can also be slow and fail, as services do.</remarks>
public sealed class StandInReferrals(GameEngine engine) : IReferralLinks
{
    public const string Clipboard = "clipboard";

    private const string LinkStart = "reef-village://invite?";
    private const string LastLinkKey = "LastInvitationTime";

    private NameValueCollection? opened;

    public event Action? LinkOpened;

    /// <summary>Reported instead of showing or finding anything.</summary>
    public string? Error { get; set; }

    /// <summary>Seconds until it says what it has found.</summary>
    public float Delay { get; set; }

    public bool ShowInviteView(IReadOnlyDictionary<string, string> parameters, Action<string> shared)
    {
        string link = LinkStart + string.Join('&', parameters.Select(static one => $"{one.Key}={Uri.EscapeDataString(one.Value)}"));
        if (Error is null)
        {
            FeaturePages.PopUp(PageEnum.FRIEND_INVITATION, arg: new InvitationPanel.Param(link, () => shared(Clipboard), Open));
        }

        return Error is null;
    }

    /// <summary>Follows the link in a text as if it had opened the game.</summary>
    /// <returns>False for a text without an invitation.</returns>
    public bool Open(string text)
    {
        int start = text.IndexOf(LinkStart, StringComparison.Ordinal);
        if (start < 0)
        {
            return false;
        }

        opened = HttpUtility.ParseQueryString(text[(start + LinkStart.Length)..].Split()[0]);
        LinkOpened?.Invoke();
        return true;
    }

    public void GetReferralData(Action<ReferralData?> found, Action<string> failed) => StandInDelay.Run(engine, Delay, () =>
    {
        if (Error is { } error)
        {
            failed(error);
        }
        else
        {
            found(TakeOpened());
        }
    });

    private ReferralData? TakeOpened()
    {
        if (opened is not { } link)
        {
            return null;
        }

        opened = null;
        Dictionary<string, string> parameters = link.AllKeys.OfType<string>().ToDictionary(static key => key, key => link[key] ?? "");
        parameters[ReferralData.Channel] = Clipboard;
        string time = parameters.GetValueOrDefault(SocialManager.InviteTime, "");
        bool isNew = engine.Preferences.GetText(LastLinkKey) != time;
        engine.Preferences.SetText(LastLinkKey, time);
        return new ReferralData(parameters, isNew);
    }
}
