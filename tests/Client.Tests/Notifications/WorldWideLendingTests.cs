using Vantor;

namespace ZOLT.Client.Tests.Notifications;

public sealed class WorldWideLendingTests : ClanGame
{
    [Fact]
    public void ARequestReachesAStrangerAsABannerAndTheirSharkComesBackAsOne()
    {
        GameRun lender = Arrive(FirstParent, KnowsThePair);
        string lenderName = DataManager.ProfileName!;
        GameRun borrower = Arrive(SecondParent, KnowsThePair);
        OpenNest().worldWideBreedButton.Trigger();
        LetPass(3);

        SwitchTo(lender);
        Restart();
        AwaitBanner(Notification.Type.BorrowSharkWorldWide).Callback();
        Tap(Await<SocialBreedLendShark>().rewardButton);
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
            ClosePopUps();
            return window.Shown?.type == kind;
        });
        return window.Shown!;
    }
}
