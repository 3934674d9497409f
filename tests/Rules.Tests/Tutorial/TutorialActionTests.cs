/*
 * Checks tutorial actions that may take effect once, and the download stages, which are gathered
 * in one number.
 */
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Rules.Tests.Tutorial;

public sealed class TutorialActionTests
{
    private readonly PlayerData player = TestWorld.NewPlayer();

    [Fact]
    public void ACouponGivesItsGiftOnce()
    {
        ExchangeTutorialCoupon coupon = new() { couponID = "1" };

        Assert.NotNull(player.Run(coupon));
        // A coupon used twice is not refused; it returns null and adds no second shark. Only an
        // unknown coupon is refused.
        Assert.Null(player.Run(coupon));

        Assert.Single(player.GetFishes().GetAll());
        player.Refuses<ValidationException>(new ExchangeTutorialCoupon { couponID = "none" });
    }

    [Fact]
    public void AScriptEndsOnce()
    {
        FinishTutorial end = new() { scriptId = "first" };
        player.Run(end);

        player.Refuses<FinishInvalidTutorialException>(end);
    }

    [Fact]
    public void DownloadStagesAddUp()
    {
        player.Run(new SetPlayerOTAStageAction { stage = 1 });
        player.Run(new SetPlayerOTAStageAction { stage = 35 });

        // Both stages remain as bits of one value: bit 1 (2) and bit 3 (8) make 10.
        Assert.Equal(0b1010, player.GetPlayerStatus().PlayerOTAStage);
    }
}
