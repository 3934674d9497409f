using Dorvane.BaseGame;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Presents a species when the player gets the first shark of it.</summary>
[MessageCommand(PlayerDataUpdateEventConst.FIRST_SHARK)]
public sealed class FirstSharkCommand : ControllerCommand
{
    private const int TrackedStar = 3;

    public override void Execute(IMessage message)
    {
        string breedId = (string)message.Body!;
        Breed breed = DataManager.Breeds.Get<Breed>(breedId);
        if (breed.Star == TrackedStar && DataManager.TrackerData!.TrySet(TrackerData.Flag.First3StarShark))
        {
            PluginManager.TrackEvent($"1st_{TrackedStar}star_shark");
        }

        if (FeatureUnlockSpecification.SatisfyBy(
            DataManager.GameConfigCollection, DataManager.PlayerData!, FeatureUnlockConfigItem.eFeature.BreedCollectionHint))
        {
            Facade.SendMessageCommand(NotiConst.ADD_GAMEPLAYBUS_REQUEST, new GameplayBusRequestOrder
            {
                ProfileId = "PediaCollection",
                Log = "Pedia Collection",
                Action = () => Facade.GetManager<PageManager>(ManagerName.PageManager)?.PopUpPage(
                    PopUpLayer.NORMAL_HIGH, PageEnum.SHARK_PEDIA_BRIEF, PageAnimationType.SHOW_FROM_BOTTOM,
                    new SimpleObject<string>(breedId), single: true),
            });
        }
    }
}
