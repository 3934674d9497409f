using ZOLT.Client;

namespace ZOLT;

/// <summary>An arrow on sharks for whose next level there is food enough, that in the farms counted.</summary>
public sealed class SharkCardLevelUpHintController : SharkCardComponentController
{
    public override void Refresh() => Face.CanGrow = fishData is { IsMaxLevel: false } fish && CanGrow(fish);

    public override void OnMessage(IMessage message) => Refresh();

    protected override void OnInit() => Refresh();

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.VILLAGE_COLLECT_ALL_FOOD_FACTORY, NotiConst.TRIAL_FARM_NEW_HARVESTABLE]);
        base.OnCreated();
    }

    private bool CanGrow(FishData fish) =>
        DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.SharkUpgrade)
        && DataManager.Fishes!.Get(fish.Id) is not null
        && ProduceManager.HasFoodForNextLevel(fish);
}
