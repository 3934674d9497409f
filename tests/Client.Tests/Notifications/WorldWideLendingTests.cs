/*
 * Follows one worldwide request for a shark through two clients in turn: the borrower asks, the
 * lender answers a banner, and the borrower finds the help on return. SwitchTo decides which run
 * the inherited helpers act on, and each player restarts before looking for the news.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Notifications;

public sealed class WorldWideLendingTests : ClanGame
{
    [Fact]
    public void ARequestReachesAStrangerAsABannerAndTheirSharkComesBackAsOne()
    {
        GameRun lender = Arrive(FirstParent, KnowsThePair);
        // Kept while the lender is in play, because the borrower's banner is checked against it
        // later.
        string lenderName = DataManager.ProfileName!;
        GameRun borrower = Arrive(SecondParent, KnowsThePair);
        OpenNest().worldWideBreedButton.Trigger();
        LetPass(3);

        SwitchTo(lender);
        Restart();
        AwaitBanner(Notification.Type.BorrowSharkWorldWide).Callback();
        RewardButtonController lend = Await<SocialBreedLendShark>().rewardButton;
        Vector2 button = lend.ScreenMiddle();
        Tap(lend);
        Run.RunUntil(() => Run.Find<HudXpAnimation>() is not null, frames: 5);
        Assert.InRange(Vector2.Distance(button, Run.Find<HudXpAnimation>()!.ScreenMiddle()), 0, 100);
        AssertSessionLives();

        SwitchTo(borrower);
        Restart();
        Assert.StartsWith(TextMarkup.Plain(lenderName), AwaitBanner(Notification.Type.ReceiveBreedingHelpWorldWide).Localization);
        Assert.Equal(BreedingState.CHOOSED, BreedingHelper.GetState(Nest));
        AssertSessionLives();
    }

    /// <summary>Clears away what greets the player until news of a kind show.</summary>
    private Notification AwaitBanner(Notification.Type kind)
    {
        NotificationWindow window = Run.Find<NotificationWindow>()!;
        Run.RunUntil(() =>
        {
            // Closed again on each round, since another pop-up may follow the one just closed.
            ClosePopUps();
            return window.Shown?.type == kind;
        });
        return window.Shown!;
    }
}
