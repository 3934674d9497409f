namespace ZOLT;

/// <summary>A purse of play money, for scenes that try something out. It has nothing to do with the player's wallet.</summary>
public sealed class CurrencyManager : Manager
{
    private const int FirstCoins = 30000;

    public int Coin { get; private set; }

    /// <returns>False, and nothing is taken, when there are too few.</returns>
    public bool ConsumeCoin(int count)
    {
        if (Coin < count)
        {
            return false;
        }

        Set(Coin - count);
        return true;
    }

    public void AddCoin(int count) => Set(Coin + count);

    protected override void OnStart()
    {
        base.OnStart();
        Set(FirstCoins);
    }

    private void Set(int coins)
    {
        Coin = coins;
        facade.SendMessageCommand(NotiConst.COIN_CHANGE);
    }
}
