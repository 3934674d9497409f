using ZOLT.Client;

namespace ZOLT;

/// <summary>Presents a species when the player gets the first shark of it. Whoever completes the family speaks for those that still wait.</summary>
[MessageCommand(PlayerDataUpdateEventConst.FIRST_SHARK)]
public sealed class FirstSharkCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        if (!DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.BreedCollectionHint))
        {
            return;
        }

        string breedId = (string)message.Body!;
        int family = DataManager.Breeds.Get<Breed>(breedId).FamilyID;
        bool completes = SharkPediaHelper.IsRewardWaiting(family)
            && DataManager.Fishes!.GetAll().FindLast(fish => fish.Breed.FamilyID == family)?.BreedId == breedId;
        Facade.AskBus(completes ? "PediaFamily" : "PediaCollection", "Pedia Collection", Present);

        void Present()
        {
            // The shark may have been sold since, the family may have become complete, or its reward may have been fetched.
            if (DataManager.Fishes!.OwnsBreed(breedId) && completes == SharkPediaHelper.IsRewardWaiting(family))
            {
                Facade.GetManager<PageManager>(ManagerName.PageManager)?.PopUpPage(
                    PopUpLayer.NORMAL_HIGH, PageEnum.SHARK_PEDIA_BRIEF, PageAnimationType.SHOW_FROM_BOTTOM, new SimpleObject<string>(breedId), single: true);
            }
        }
    }
}
