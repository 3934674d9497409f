/*
 * Opens pages about single species, each chosen by a breed id written into the entry. Where a page
 * depends on what the player owns, Preparations adds those sharks by command, and Show then opens
 * the page with the matching id. The two places are linked only by these literals, so an id
 * changed in one must be changed in the other.
 */
using Dorvane.BaseGame;

namespace ZOLT.Gallery;

public sealed class PediaBriefEntry : PlayedGame
{
    public override string Name => "play-new-species";

    public override string Summary => "the second shark of a family arrives";

    /// <summary>
    /// The last command adds 200001, the species whose page Show opens; the other two give the
    /// player sharks beforehand.
    /// </summary>
    protected override IEnumerable<string> Preparations => ["shark.add 300001 1", "shark.add 100006 1", "shark.add 200001 12"];

    protected override void Show(AppFacade facade) => facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(
        PageEnum.SHARK_PEDIA_BRIEF, arg: new SimpleObject<string>("200001"));
}

public sealed class WholeFamilyEntry : PlayedGame
{
    public override string Name => "play-whole-family";

    public override string Summary => "the last shark of a family arrives: a treasure waits";

    /// <summary>
    /// 300002 comes last because it is the arrival that Show presents; the sharks before it make up
    /// the rest of the family.
    /// </summary>
    protected override IEnumerable<string> Preparations =>
        ["exp.add 3000", "shark.add 300001 1", "shark.add 100001 1", "shark.add 100003 1", "shark.add 300002 1"];

    protected override bool StartsAgain => true;

    protected override void Show(AppFacade facade) => facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(
        PageEnum.SHARK_PEDIA_BRIEF, arg: new SimpleObject<string>("300002"));
}

public sealed class MasterEntry : PlayedGame
{
    public override string Name => "play-master";

    public override string Summary => "a species beside its golden master";

    protected override IEnumerable<string> Preparations => [];

    /// <summary>
    /// The question mark in SimpleObject&lt;string?&gt; exists only for the compiler; at run time
    /// the page receives the same type as from SimpleObject&lt;string&gt;.
    /// </summary>
    protected override void Show(AppFacade facade) => facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(
        PageEnum.SHARK_BREED_INFO, arg: new SimpleObject<string?>("200016"));
}

public sealed class RecipeEntry : PlayedGame
{
    public override string Name => "play-recipe";

    public override string Summary => "a species that may be bred from now on";

    protected override IEnumerable<string> Preparations => [];

    protected override void Show(AppFacade facade) =>
        BasicGetBreedRewardPanel.Open(facade.GetManager<PageManager>(ManagerName.PageManager)!, "200001");
}

public sealed class FamilyWatersEntry : PlayedGame
{
    public override string Name => "play-family-waters";

    public override string Summary => "a species in the waters of its family, to leaf on from; above it the portrait of its family";

    protected override IEnumerable<string> Preparations => ["shark.add 100022 1", "shark.add 300020 1", "shark.add 300041 1"];

    protected override bool StartsAgain => true;

    protected override void Show(AppFacade facade)
    {
        PageManager pages = facade.GetManager<PageManager>(ManagerName.PageManager)!;
        // Display picks the species to start with, one of those added above, and In supplies the
        // list to leaf through.
        SharkInfo.Open(pages, new SharkInfoPanelCustomizer().Display("300020").In(SharksPanel.GetDisplayableSharkBreeds()));
        // Opened second so that it lies above the shark's page.
        pages.PopUpPage(PageEnum.SHARK_PEDIA_FAMILY_TIPS, arg: new SimpleObject<int>(13));
    }
}
