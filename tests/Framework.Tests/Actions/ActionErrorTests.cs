/*
 * Pins the numbers of error codes and checks how an answer is turned into text for a log. The
 * codes arrive boxed and are unboxed straight to int, which works only while each enum has int as
 * its underlying type; another one would throw instead of comparing.
 */
using Dorvane.BaseGame.Core.Actions;

namespace Dorvane.BaseGame.Tests.Actions;

public sealed class ActionErrorTests
{
    /// <summary>Client and server know an error by its number: a new name must not move those after it.</summary>
    [Theory]
    [InlineData(CoreActionExceptionCode.RequestIsEmpty, 0x100F)]
    [InlineData(InterServiceExceptionCode.SharkActionFilterExecutingError, 0x2003)]
    [InlineData(InternalServiceExceptionCode.ActorUnavailable, 0x4006)]
    [InlineData(SessionServiceExceptionCode.SessionTaskTimeout, 0x601E)]
    [InlineData(GameActionExceptionCode.PlayerProfileStoreFailed, 0x10022)]
    [InlineData(ClanActionExceptionCode.InviteFriendJoinClanFullMember, 0x12008)]
    [InlineData(LiveEventExceptionCode.ActiveLiveEventRevInvalid, 0x14003)]
    [InlineData(ClientActionProtocolExceptionCode.HTTPRecvError, 0x20012)]
    [InlineData(ExtenedServiceExceptionCode.RedirectionRequireDeviceId, 0x80008)]
    public void ErrorsKeepTheirNumbers(object error, int number) => Assert.Equal(number, (int)error);

    [Fact]
    public void AnAnswerBecomesTextEvenWhenItsResultCannot()
    {
        ActionResponse answer = new() { ErrorCode = 7, ErrorMessage = "late" };
        Assert.Contains("\"late\"", ActionUtil.FlattenResponse(answer));
        // The test object itself cannot be flattened, so the text falls back to its type name, the
        // code, the message and the reason.
        answer.Result = this;
        Assert.Contains("ActionErrorTests:7:late failed to flatten: ", ActionUtil.FlattenResponse(answer));
        // Only the last part of the full name remains, without its namespace.
        Assert.Equal("Wave", ActionUtil.ActionNameToShort(typeof(Wave).FullName!));
    }
}
