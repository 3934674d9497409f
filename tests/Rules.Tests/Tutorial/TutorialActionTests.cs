using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Rules.Tests.Tutorial;

public sealed class TutorialActionTests
{
    private readonly PlayerData player = TestWorld.NewPlayer();

    [Fact]
    public void A_coupon_gives_its_gift_once()
    {
        ExchangeTutorialCoupon coupon = new() { couponID = "1" };

        Assert.NotNull(player.Run(coupon));
        Assert.Null(player.Run(coupon));

        Assert.Single(player.GetFishes().GetAll());
        player.Refuses<ValidationException>(new ExchangeTutorialCoupon { couponID = "none" });
    }

    [Fact]
    public void A_script_ends_once()
    {
        FinishTutorial end = new() { scriptId = "first" };
        player.Run(end);

        player.Refuses<FinishInvalidTutorialException>(end);
    }

    [Fact]
    public void Download_stages_add_up()
    {
        player.Run(new SetPlayerOTAStageAction { stage = 1 });
        player.Run(new SetPlayerOTAStageAction { stage = 35 });

        Assert.Equal(0b1010, player.GetPlayerStatus().PlayerOTAStage);
    }
}
