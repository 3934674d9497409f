using Dorvane.BaseGame;

namespace ZOLT.Gallery;

public sealed class PediaBriefEntry : PlayedGame
{
    public override string Name => "play-new-species";

    public override string Summary => "the second shark of a family arrives";

    protected override IEnumerable<string> Preparations => ["shark.add 300001 1", "shark.add 100006 1", "shark.add 200001 12"];

    protected override void Show(AppFacade facade) => facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(
        PageEnum.SHARK_PEDIA_BRIEF, arg: new SimpleObject<string>("200001"));
}

public sealed class MasterEntry : PlayedGame
{
    public override string Name => "play-master";

    public override string Summary => "a species beside its golden master";

    protected override IEnumerable<string> Preparations => [];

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
