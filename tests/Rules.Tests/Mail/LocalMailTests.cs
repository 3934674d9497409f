/*
 * Creates one mail with items and one without, then checks how the items are merged and that
 * deleting one mail leaves the other.
 */
namespace ZOLT.Rules.Tests.Mail;

public sealed class LocalMailTests
{
    /// <summary>Amounts of one item come as one, and too much of it as the most there can be.</summary>
    [Fact]
    public void MailsOfTheRulesWaitUntilTheyAreDeleted()
    {
        MailMessageDataProxy mails = TestWorld.Player().GetMailMessageData();
        // 501061 occurs twice and becomes 5 + 7 = 12. 104001 is already at long.MaxValue, so
        // adding 1 must leave it there instead of wrapping.
        ItemDesc[] items = [new("501061", 5), new("501061", 7), new("101", 1), new("104001", long.MaxValue), new("104001", 1)];
        mails.Create("p1", 5, MailMessageDataProxy.MailMessageType.MapEventCompensation, items, []);
        mails.Create("p1", 6, MailMessageDataProxy.MailMessageType.TournamentEnding, null, []);

        LocalPlayerMessage compensation = Assert.Single(mails.Get(static mail => mail.msgTitle == "2"));
        Assert.Equal(
            [(501061, 12L), (101, 1L), (104001, long.MaxValue)], compensation.attachedItems!.Select(static item => (item.ItemId, item.Amount)));
        mails.Delete(compensation.msgId!);
        Assert.Equal("TournamentEnding", Assert.Single(mails.GetAll()).msgType);
    }
}
