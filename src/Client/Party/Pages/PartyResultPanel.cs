/*
 * Sums up a paid party on one page: the raised guest, if any, and a list of all goods. SetArg
 * fills everything from the same parameter record that the reward panel uses, and closing the page
 * sends the player home.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT.UI.Party;

/// <summary>All that a party has brought, and the way home.</summary>
public sealed class PartyResultPanel : PopupUIPanel
{
    public UIList _rewardList { get; set; } = null!;

    public SharkCardController _sharkCard { get; set; } = null!;

    public PartySharkLevelUpBar _levelUpBar { get; set; } = null!;

    public SceneObject _oSharkRewardGroup { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        PartyResultPanelParam result = Need<PartyResultPanelParam>(argObj);
        _oSharkRewardGroup.Active = result.Raised is not null;
        if (result.Raised is var (now, before))
        {
            _levelUpBar.SetLevelInfo(before.Level, now.Level);
            // Now and maximum are the same, so the bar is full from the start; the climb is not
            // played here.
            _levelUpBar.SetProgress(now.Level, now.Level);
            _sharkCard.Init(now);
        }

        _rewardList.Fill(result.Goods.Select(
            static item => new Outcome(ItemIcons.Of(item), PartyDetaiRewardGenericView.NameOf(item), "+" + ItemService.AmountString(item))));
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        base.CloseSelf(animType);
        // Tied to closing itself, so each way of closing that comes through here also goes home.
        PartyManager.GoHome();
    }
}
