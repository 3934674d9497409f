namespace ZOLT;

/// <summary>Counts food: what is stored, and what the farm has just made.</summary>
public sealed class FoodUIView : CurrencyUIView
{
    protected override long Holding => ProduceManager.GetFoodAmount(m_currencyName);

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        if (message.Body is StorageChangedEvent change)
        {
            RefreshNormal(Holding, change.Delta);
        }
        else if (message.Name == NotiConst.TRIAL_FARM_NEW_HARVESTABLE)
        {
            ForceRefresh();
        }
    }

    /// <summary>Food comes so often that a new count would never get to its number: the one that runs ends on it.</summary>
    public override void Refresh(float aniDelay, float textDelay, bool rollingText)
    {
        if (!rollingText || !IsRolling)
        {
            base.Refresh(aniDelay, textDelay, rollingText);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.FOOD_CHANGE, NotiConst.TRIAL_FARM_NEW_HARVESTABLE]);
        base.OnCreated();
        Counter.Shorten = static amount => Amounts.Short((long)amount);
    }
}
