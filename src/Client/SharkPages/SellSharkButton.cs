using Dorvane.BaseGame;
using Vantor;
using ZOLT.Feed;

namespace ZOLT;

/// <summary>Offers to sell the shark of the page that the button is on. Once it is sold, there is nothing left to show.</summary>
public sealed class SellSharkButton : View
{
    private SharkFeedStageUI Owner => SceneObject.GetScriptInParents<SharkFeedStageUI>()!;

    public override void OnMessage(IMessage message) => Owner.CloseSelf();

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.ON_SELL_SHARK);
        base.OnCreated();
        SceneObject.GetScript<PressWidget>().AddButtonClickEvent(() => PageManager?.PopUpPage(
            PageEnum.SHARK_SELL, arg: new SimpleObject<string?>(Owner.CurrentFeedSharkData?.Id), single: true));
    }
}
