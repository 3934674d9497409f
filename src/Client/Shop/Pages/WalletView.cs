using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets the label beside it say what the player can pay with.</summary>
public sealed class WalletView : View
{
    public override void OnMessage(IMessage message) => Refresh();

    protected override void OnCreated()
    {
        MessageList.Add(PlayerDataUpdateEventConst.CURRENCY_CHANGE);
        base.OnCreated();
    }

    protected override void OnStart() => Refresh();

    private void Refresh() => SceneObject.GetScript<Label>()!.SetRawText(
        $"[coin] {Amounts.Write(DataManager.Wallet!.GetCoins())}      [diamond] {Amounts.Write(DataManager.Wallet.GetDiamonds())}");
}
