/*
 * Opens the shark shop when the building is selected, and brings a bought shark into the village
 * when FISH_SHOP_BUY_SUC arrives. OnMessage hands the newcomer to the door at once; a routine then
 * presents it and sends it out.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The house of the shop for sharks. Who is bought there swims out of its door.</summary>
[BuildingView(BuildingType.FISH_SHOP)]
public sealed class FishShopBuilding : BuildingBase
{
    private const float FarewellSeconds = 3;

    private SharkDoor door = null!;

    public override void OnSelected()
    {
        base.OnSelected();
        PageManager!.transferToNewPage(PageEnum.SHARK_SHOP, PageAnimationType.SHOW_FROM_BOTTOM, new SimpleObject<string?>(BuildingUID));
    }

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        // The last fish of the bought breed is taken as the newcomer. A message without a
        // FishItem, or a breed without fish, starts nothing.
        if (message is { Name: NotiConst.FISH_SHOP_BUY_SUC, Body: FishItem bought }
            && DataManager.Fishes!.GetAllWithBreedId(bought.BreedId) is [.., var newcomer])
        {
            // The door has the shark before the routine waits, and SendOut follows only after that
            // wait.
            door.Keep(newcomer);
            StartRoutine(PutNewFishIntoVillage(newcomer));
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.FISH_SHOP_BUY_SUC);
        base.OnCreated();
        SelectToFocusCamera = true;
        door = new SharkDoor(this);
    }

    /// <remarks>The shop's page has to be gone first.</remarks>
    private IEnumerator<Wait?> PutNewFishIntoVillage(FishData newcomer)
    {
        yield return null;
        TutorialPanelParam_GainShark.PresentGift(this, newcomer.BreedId, newcomer.Level);
        door.SendOut(newcomer);
        Play("Claim", FarewellSeconds);
    }
}
