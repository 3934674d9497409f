/*
 * Visits the shark list and the shark info panel in their many variants. A customizer sets up most
 * of them: a shark from the list, one to choose, a locked breed or somebody else's. The tabs are
 * reached by opening the panel and switching it.
 */
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class SharksWalk : PageWalk<SharksWalk>
{
    /// <summary>
    /// Many rows share one page, so Case tells them apart; the plain list and the plain info go
    /// without.
    /// </summary>
    public override IEnumerable<PageRow> Rows =>
    [
        PopUp(SHARK_LIST),
        Reached(SHARK_LIST_INFO, game => SharkInfo.Open(game.Pages, game.Shark)),
        Reached(SHARK_LIST_INFO, game => SharkInfo.Open(game.Pages, game.Species.BreedId)) with { Case = "species" },
        PopUp(SHARK_LIST, _ => new SharksPanelCustomizer().Pedia()) with { Case = "book" },
        PopUp(SHARK_LIST, _ => new SharksPanelCustomizer().Pedia().Default("100028")) with { Case = "announced" },
        PopUp(SHARK_LIST_INFO, game => Info(game).In(DataManager.Fishes!.GetAll())) with { Case = "from the list" },
        PopUp(SHARK_LIST_INFO, game => Info(game).Choosable().TargetLevel(999)) with { Case = "to choose" },
        PopUp(SHARK_LIST_INFO, _ => new SharkInfoPanelCustomizer().Display(Stranger())) with { Case = "somebody else's" },
        PopUp(SHARK_LIST_INFO, _ => new SharkInfoPanelCustomizer().Display("100027").Breedable()) with { Case = "locked" },
        Tab("about", 1),
        Tab("team", 2),
    ];

    private static SharkInfoPanelCustomizer Info(WalkGame game) => new SharkInfoPanelCustomizer().Display(game.Shark);

    /// <summary>
    /// Built by hand from breed 100028 and not taken from Fishes, so it stands for a shark the
    /// player does not own.
    /// </summary>
    private static FishData Stranger() => new("stranger", "", DataManager.Breeds.Get<Breed>("100028"), 499, skillLevel: null, isNew: false, skin: 1);

    private static PageRow Tab(string name, int tab) => new(SHARK_LIST_INFO, game =>
    {
        SharkInfo.Open(game.Pages, game.Shark);
        // The panel has to be awaited before its tabs can be switched.
        game.Await<SharkInfoPanel>().tabGroup.Switch(tab);
    })
    { Case = name };
}
