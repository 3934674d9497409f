using ZOLT.Client;

namespace ZOLT.Gallery;

public sealed class ChooseSharkEntry : PlayedGame
{
    public override string Name => "play-choose-shark";

    public override string Summary => "picking one of the player's sharks";

    protected override IEnumerable<string> Preparations => ["shark.star 1 5", "shark.star 2 12"];

    protected override bool StartsAgain => true;

    protected override void Show(AppFacade facade) => FeaturePages.PopUp(
        PageEnum.BASIC_CHOOSE_SHARK,
        arg: new ChooseSharkPanelParam(
            [.. DataManager.Fishes!.GetAll().Order(new SharkComparer())],
            callback: fish => SharkInfo.Open(facade.GetManager<PageManager>(ManagerName.PageManager)!, fish)));
}

public sealed class MissingHeartsEntry : PlayedGame
{
    public override string Name => "play-missing-hearts";

    public override string Summary => "hearts are missing, and diamonds make good for them";

    protected override IEnumerable<string> Preparations => [];

    protected override void Show(AppFacade facade) =>
        facade.SendMessageCommand("OnMissingItem", new MissingUIViewParam([DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.SocialPoint, 12)]));
}
