/*
 * Checks how long clan messages live and how a food request counts its donations. Lifetime depends
 * on the kind of data a message carries and runs from its last update.
 */
using ZOLT.Data.ClanNext.Message;

namespace ZOLT.Rules.Tests.Clan;

public sealed class ClubMessageTests
{
    private const long T = TestWorld.Noon;

    /// <summary>
    /// Time left never falls below 0: at age 61 a limit of 60 gives 0, not -1. A breeding request
    /// also gives 0 but cannot expire, so 0 alone does not mean expired.
    /// </summary>
    public static TheoryData<ClubMessageData, long, long> Kinds => new()
    {
        { new ClubMessageDataFoodRequest(), 5, int.MaxValue - 5 },
        { new ClanRequest { expiredTime = 60 }, 59, 1 },
        { new ClanRequest { expiredTime = 60 }, 61, 0 },
        { new ClubMessageDataBreedingRequest(), 1, 0 },
    };

    /// <summary>The time of a message counts from its last change.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void MessagesLiveAsLongAsTheirKind(ClubMessageData data, long age, long left)
    {
        ClubMessage message = new("uuid", "clan", T - 1000, data) { updateTime = T };

        Assert.Equal(data is not ClubMessageDataBreedingRequest, message.CanExpire);
        Assert.Equal(left, message.LeftTime(T + age));
    }

    [Fact]
    public void ARequestTakesNoMoreFoodThanItAsksFor()
    {
        ClubMessageDataFoodRequest request = new() { requestFood = new ItemDesc(ItemTypeConfig.CurrencyFood, 100) };

        // The order matters: after 40 and 40 only 20 of the 100 are open, so ann's second 40 is
        // cut and her total is 60.
        int[] noted = [request.AddDonator("ann", 40), request.AddDonator("bob", 40), request.AddDonator("ann", 40)];

        Assert.Equal([40, 40, 20], noted);
        Assert.Equal((60, 40, 0), (request.GetPlayerDonateAmount("ann"), request.GetPlayerDonateAmount("bob"), request.GetPlayerDonateAmount("cid")));
        Assert.True(request.IsFullProgress);
    }
}
