/*
 * Slides the shark list in from the right for a player with ten sharks, whose commands it borrows
 * by creating a TeamEntry and reading its Sharks.
 */
namespace ZOLT.Gallery;

public sealed class SharkListEntry : PlayedGame
{
    public override string Name => "play-sharks";

    public override string Summary => "a player with ten sharks looks at them, and at the book of all species";

    protected override IEnumerable<string> Preparations => new TeamEntry().Sharks;

    protected override void Show(AppFacade facade) => facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(
        PageEnum.SHARK_LIST, PageAnimationType.SHOW_FROM_RIGHT, new SharksPanelCustomizer());
}
