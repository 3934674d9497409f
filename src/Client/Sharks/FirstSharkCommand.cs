/*
 * Opens the brief page of a species on a first-shark message, whose body must be the breed id as a
 * string.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>Presents a species when the player gets the first shark of it.</summary>
[MessageCommand(PlayerDataUpdateEventConst.FIRST_SHARK)]
public sealed class FirstSharkCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        string breedId = (string)message.Body!;
        // The feature is checked as the message arrives, not again inside the callback handed to
        // the bus.
        if (DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.BreedCollectionHint))
        {
            Facade.AskBus("PediaCollection", "Pedia Collection", () => Facade.GetManager<PageManager>(ManagerName.PageManager)?.PopUpPage(
                PopUpLayer.NORMAL_HIGH, PageEnum.SHARK_PEDIA_BRIEF, PageAnimationType.SHOW_FROM_BOTTOM, new SimpleObject<string>(breedId), single: true));
        }
    }
}
