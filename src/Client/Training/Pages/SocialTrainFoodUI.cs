/*
 * Shows the wallet's amount of one currency, read on creation and again on every message,
 * whichever currency changed.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Counts the training food of the player's wallet.</summary>
public sealed class SocialTrainFoodUI : View
{
    private const string TrainingFood = "401006";

    public Label m_amountText { get; set; } = null!;

    public override void OnMessage(IMessage message) => Refresh();

    protected override void OnCreated()
    {
        MessageList.Add(PlayerDataUpdateEventConst.CURRENCY_CHANGE);
        base.OnCreated();
        Refresh();
    }

    /// <summary>
    /// Reads the total anew, so missed messages do no lasting harm; without a wallet it shows 0.
    /// </summary>
    private void Refresh() => m_amountText.Text = Amounts.Write(DataManager.Wallet?.GetCurrency(TrainingFood) ?? 0);
}
