/*
 * Opens the mailbox and the kinds of mail that have a page of their own. Apart from the mailbox
 * and the first redeem row, the mails are built here from a MailConfiguration entry and, where
 * needed, a PlayerMessage. None of these built mails has to be in the mailbox.
 */
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.Data.ClanNext.Message;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class MailWalk : PageWalk<MailWalk>
{
    /// <summary>
    /// The redeem page has two rows, told apart by Case; the second attaches four items, 50 of
    /// each. The invitation expires 200,000 after the current server time, so it is still open when
    /// shown.
    /// </summary>
    public override IEnumerable<PageRow> Rows =>
    [
        PopUp(MAILBOX),
        PopUp(MAIL_TUTORIAL, _ => new MailEntry(MailConfiguration.GetInstance().Tutorial[0].mailData, null)),
        Reached(MAIL_REDEEM, game =>
        {
            game.Pages.PopUpPage(MAILBOX);
            game.Await<MailView>().CheckButton.Click();
        }),
        PopUp(MAIL_REDEEM, _ => new MailEntry(MailConfiguration.GetInstance().Redeem, new PlayerMessage
        {
            attachedItems = [.. new[] { 203301, 101001, 102001, 104001 }.Select(static id => new PlayerMessageItemDTO { ItemId = id, Amount = 50 })],
        })) with { Case = "with a chest" },
        PopUp(MAIL_CLAN_INVITATION, game => new MailEntry(MailConfiguration.GetInstance().ClanInvitation, new PlayerMessage
        {
            expireTime = TimeUtil.ServerTime + 200_000,
            properties = new()
            {
                [JoinClanInvitationMsgProps.SENDER_NAME] = game.Name,
                [JoinClanInvitationMsgProps.CLAN_NAME] = game.ClanName,
                [JoinClanInvitationMsgProps.CLAN_ID] = "clan-2",
                [JoinClanInvitationMsgProps.BADGE_ID] = "2",
                [JoinClanInvitationMsgProps.BADGE_BG_ID] = "2",
            },
        })) with { Refusal = "Fail to accept clan invitation" },
    ];
}
