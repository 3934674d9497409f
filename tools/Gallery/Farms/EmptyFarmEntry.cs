/*
 * Opens the farm page for land PvE_05 at once, without animation, over a game that was given
 * nothing beforehand.
 */
namespace ZOLT.Gallery;

/// <summary>The page of a land on which nobody works.</summary>
public sealed class EmptyFarmEntry : PlayedGame
{
    public override string Name => "play-farm-empty";

    public override string Summary => "a land without family or divers: its island, its lock, and what a first dive would bring";

    /// <summary>
    /// Empty, so no sharks, food or experience are added first.
    /// </summary>
    protected override IEnumerable<string> Preparations => [];

    protected override void Show(AppFacade facade) => facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(
        PageEnum.TRIAL_FARM_ENTRY, PageAnimationType.SHOW_WITHOUT_ANIM, new TrialFarmEntryParam("PvE_05"), single: true);
}
