/*
 * Shows a clan invitation that came by mail and lets the player accept or reject it. Show keeps
 * the mail's message, and the other methods read the invitation from its string properties through
 * Property and Number. The button handlers set up in OnCreated look at that message only when
 * pressed, so Show has to have run by then.
 */
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;
using Vantor;
using ZOLT.Client;
using static ZOLT.Data.ClanNext.Message.JoinClanInvitationMsgProps;

namespace ZOLT;

/// <summary>A mail in which a friend invites the player into a clan.</summary>
public sealed class ClanInvitationMailContentPanel : MailContentPanel
{
    private PlayerMessage message = null!;

    public ClanBadge Badge { get; set; } = null!;

    public ITextWidget ClanName { get; set; } = null!;

    public ITextWidget Expiry { get; set; } = null!;

    public PressWidget Accept { get; set; } = null!;

    public PressWidget Reject { get; set; } = null!;

    protected override void Show(MailEntry mail)
    {
        message = mail.Message!;
        Badge.Show(Number(BADGE_ID), Number(BADGE_BG_ID));
        ClanName.SetPlayerText(Property(CLAN_NAME));
        Content.SetRawText(LumentaLocalization.TryGet(mail.Words.contentText, ("PLAYERNAME", TextMarkup.Plain(Property(SENDER_NAME)))));
        // A moment that has already passed counts as zero seconds left, so the text never shows a
        // negative time.
        TimeSpan left = TimeSpan.FromSeconds(Math.Max(0, message.expireTime - TimeUtil.ServerTime));
        Expiry.SetRawText(LumentaLocalization.TryGet("GENERAL_EXPIRES_IN") + Written(left));
        Accept.Disabled = !DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.Clan);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Accept.AddButtonClickEvent(() => ClanActionHelper.AcceptInvitation(Property(CLAN_ID), isIn =>
        {
            if (isIn)
            {
                // The mail goes only once the player is in the clan; after a failed attempt it
                // stays and can be answered again.
                Remove();
                facade.ShowHint("CLAN_WELCOME", ("CLAN", TextMarkup.Plain(Property(CLAN_NAME))));
            }
        }));
        Accept.Refused += () => facade.ShowHint("ERROR_INVITATION_ACCPET_HINT");
        Reject.AddButtonClickEvent(Remove);
    }

    /// <summary>
    /// Smaller units are cut off, not rounded: 93,784 seconds give 1 day and 2 hours, 3,900 give 1
    /// hour and 5 minutes, and 59 give 0 hours and 0 minutes.
    /// </summary>
    private static string Written(TimeSpan time) => time.Days > 0
        ? $"{time.Days}{LumentaLocalization.TryGet("GENERAL_DAY_SHORT")}{time.Hours}{LumentaLocalization.TryGet("GENERAL_HOUR_SHORT")}"
        : $"{time.Hours}{LumentaLocalization.TryGet("GENERAL_HOUR_SHORT")}{time.Minutes}{LumentaLocalization.TryGet("GENERAL_MINUTE_SHORT")}";

    private string? Property(string key) => message.properties?.GetValueOrDefault(key);

    /// <summary>
    /// A property that is missing or isn't a whole number counts as 0.
    /// </summary>
    private int Number(string key) => int.TryParse(Property(key), out int number) ? number : 0;

    private void Remove()
    {
        MailManager.RemoveMail(message);
        CloseSelf();
    }
}
