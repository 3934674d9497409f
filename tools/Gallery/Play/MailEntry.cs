/*
 * Opens the mailbox page in the village, after a single exp.add command has raised the player's
 * experience.
 */
namespace ZOLT.Gallery;

public sealed class MailboxEntry : PlayedGame
{
    public override string Name => "play-mail";

    public override string Summary => "the mailbox of a player who has gifts and help mails";

    protected override IEnumerable<string> Preparations => ["exp.add 4000"];

    protected override void Show(AppFacade facade) => FeaturePages.PopUp(PageEnum.MAILBOX);
}
