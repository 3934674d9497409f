/*
 * Follows mail from its arrival to its claim, and the mark on the mail button that tells of it.
 * The tests enter the village of a served game, wait for the server's gift where they need it, and
 * then ask the mail manager or use the views as a player would. Asking whether there is new mail
 * also changes the answer, so the order of those calls matters throughout.
 */
using Dorvane.ClientSDK;
using Vantor;

namespace ZOLT.Client.Tests.Mail;

public sealed class MailboxTests : ServedGame
{
    private MailManager Mailbox => Run.Facade.GetManager<MailManager>(ManagerName.Mail)!;

    [Fact]
    public void AGiftIsNewsOnceAndIsTakenOnce()
    {
        Enter();
        // The gift arrives some time after the village is entered, so it has to be waited for.
        Run.RunUntil(() => Mailbox.Mails.Count > 0);
        // The first question answers yes and uses up the news, so the same question then answers
        // no.
        Assert.True(Mailbox.HasNewMail());
        Assert.False(Mailbox.HasNewMail());

        int diamonds = DataManager.Wallet!.GetDiamonds();
        Pages.PopUpPage(PageEnum.MAILBOX);
        Run.RunUntil(() => Run.Find<MailView>() is not null);
        int rows = Run.Engine.Objects.FindScripts<MailView>().Count();
        Run.Find<MailView>()!.CheckButton.Click();
        Run.RunUntil(() => Run.Find<RedeemMailContentPanel>() is not null);
        RedeemMailContentPanel mail = Run.Find<RedeemMailContentPanel>()!;
        mail.Claim.Click();
        // A second click before any frame has passed must not claim again: the wallet gains 10
        // once, not 20.
        mail.Claim.Click();

        Run.RunUntil(() => Run.Find<RedeemMailContentPanel>() is null);
        Assert.Equal(diamonds + 10, DataManager.Wallet.GetDiamonds());
        Assert.Empty(Mailbox.Mails);
        Assert.Equal(rows - 1, Run.Engine.Objects.FindScripts<MailView>().Count());
        // Lets more frames pass, so that a late failure of the second claim would still show
        // itself as an error view.
        Run.Game.Frames(300);
        Assert.Null(Run.ErrorView);
    }

    [Fact]
    public void TheOldestMailStandsFirst()
    {
        Enter();
        // Added in the wrong order, so only sorting by timestamp can put them right. Times of 1
        // and 2 are low enough for Take(2) to find both before other mail.
        foreach ((string id, int time) in new[] { ("second", 2), ("first", 1) })
        {
            Remote.RemoteService.GetActionClient<PlayerMessageActionClient>()!
                .AddNewPendingPlayerMessage(new() { msgId = id, msgType = MsgTypes.REDEEM_MAIL, timestamp = time });
        }

        Assert.Equal(["first", "second"], Mailbox.Mails.Take(2).Select(static mail => mail.msgId));
    }

    [Fact]
    public void TheMarkGoesWithTheClickAndStaysAway()
    {
        Enter("exp.add 4000");
        HudButtonMail button = Run.Find<HudButtonMail>()!;
        Run.RunUntil(() => button.IsNew);

        button.TriggerFeature();
        // No frame runs in between: the mark has to go within the click itself.
        Assert.False(button.IsNew);
        Assert.False(Mailbox.HasNewMail());
    }

    /// <summary>Other buttons don't call newcomers, whom a gift welcomes here.</summary>
    [Fact]
    public void ANewPlayerSeesThatMailHasCome()
    {
        Enter();
        HudButtonMail button = Run.Find<HudButtonMail>()!;
        Run.RunUntil(() => button.IsNew);
        Assert.Equal("!", button.SceneObject.GetScript<RoundButton>()!.Mark);
    }

    [Fact]
    public void TheServerHasAPictureForEachHelpMail()
    {
        Enter();
        Assert.All(MailConfiguration.GetInstance().Tutorial, help =>
        {
            Picture? picture = null;
            RemoteImage image = help.mailData.remoteImage;
            Assert.NotNull(image.StartLoadingInLanguage(help.mailData.contentURLFormat));
            // The routine is stepped by hand, once for each check of RunUntil, and has ended when
            // MoveNext returns false. The picture is set by the callback on the way; if it stays
            // null, the load failed.
            IEnumerator<Wait?> loading = image.AwaitLoading(loaded => picture = loaded);
            Run.RunUntil(() => !loading.MoveNext());
            Assert.NotNull(picture);
        });
    }

    [Fact]
    public void HelpComesWithTheLevelAndIsKeptAfterReading()
    {
        Enter();
        Run.RunUntil(() => Mailbox.Mails.Count > 0);
        // The gift is marked as seen first, so that only help mails can count as news from here
        // on.
        Mailbox.MarkSeen();
        int before = Mailbox.TutorialMails.Count();
        Assert.False(Mailbox.HasNewMail());

        Cheat("exp.add 4000");
        Assert.True(Mailbox.HasNewMail());
        Assert.True(Mailbox.TutorialMails.Count() > before);
        Mailbox.MarkSeen();
        // The arena's tier brings help of its own, without a further gain of experience.
        Cheat("arena.tier 3");
        Assert.True(Mailbox.HasNewMail());
        Mailbox.MarkSeen();
        Assert.False(Mailbox.HasNewMail());

        string id = Mailbox.TutorialMails.First().mailData.ID;
        // The same ID twice in one action must not make it fail.
        Assert.True(Actions.TryRunAction(new GameAction.MailArchive { archived = [id, id] }));
        Assert.True(DataManager.MailArchive!.IsArchived(id));
    }
}
