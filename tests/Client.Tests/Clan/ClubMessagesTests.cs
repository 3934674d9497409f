/*
 * Checks without a game how the clan's message board merges, replaces and orders messages, and
 * what of a message survives JSON.
 */
using Dorvane.BaseGame.Core.Utils;

namespace ZOLT.Client.Tests.Clan;

public sealed class ClubMessagesTests
{
    [Theory]
    [InlineData(9, false, false)]
    [InlineData(10, false, false)]
    [InlineData(11, true, true)]
    public void OfTwoCopiesTheLaterOneStays(long updateTime, bool isTaken, bool isDirty)
    {
        ClubMessages board = new();
        ClubMessage known = Food("a", "ann", 10), next = Food("a", "ann", updateTime);
        // The second Parse brings only the next copy, so "gone" and the empty message must have
        // left the board. Of the pair, the new copy wins only with a later time: 11 beats 10, but
        // 10 against 10 keeps the known one.
        board.Parse([known, Food("gone", "bo", 10), new ClubMessage()]);
        board.Parse([next]);

        ClubMessage kept = Assert.Single(board.GetWithCondition(static _ => true));
        Assert.Equal((isTaken, isDirty), (kept == next, kept.Dirty));
    }

    [Fact]
    public void TheServersMessageTakesThePlaceOfItsOwnersLocalOne()
    {
        ClubMessages board = new();
        board.Add(new ClubMessage("local", "clan", 10, new ClubMessageDataFoodRequest { requestProfileId = "ann" }) { IsLocal = true });
        board.Add(Food("b", "bo", 10));
        board.Add(Food("a", "ann", 10));

        // Ann's local request is gone, and a stands before b although it was added last.
        Assert.Equal(["ClanRequest:clan:a", "ClanRequest:clan:b"], board.GetWithType<ClubMessageDataFoodRequest>().Select(static message => message.id));
    }

    [Fact]
    public void AMessageIsReadFromItsFieldsWithItsKind()
    {
        ClubMessage written = new("a", "clan", 10, new ClubMessageDataDonateResponse { sourcePlayer = "ann" }) { Dirty = true };
        ClubMessage read = ClubMessage.CreateFromJSON(JsonUtil.SerializeObject(written))!;

        // Dirty was true when written and must not travel along.
        Assert.Equal((written.id, "ann", false, 0), (read.id, read.data!.Owner, read.Dirty, read.CompareTo(written)));
    }

    private static ClubMessage Food(string name, string owner, long time) =>
        new(name, "clan", time, new ClubMessageDataFoodRequest { requestProfileId = owner });
}
