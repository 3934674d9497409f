using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>The house of the shop for sharks. No kind of building in the tables is shown by it.</summary>
public sealed class FishShopBuilding : BuildingBase
{
    public override void OnSelected()
    {
        base.OnSelected();
        PageManager!.transferToNewPage(PageEnum.SHARK_SHOP, PageAnimationType.SHOW_FROM_BOTTOM, new SimpleObject<string?>(BuildingUID));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SelectToFocusCamera = true;
    }
}
