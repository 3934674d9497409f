using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Knows whether the player may turn a card now, and turns it.</summary>
public sealed class ArenaGachaController(GameActionManager actions)
{
    private bool isWatchAds;

    public enum eState
    {
        Claimable = 0,
        Claimed = 1,
    }

    public eState State => DataManager.ArenaGacha!.CanClaim() || isWatchAds ? eState.Claimable : eState.Claimed;

    /// <summary>Cards are moving: taps on them don't count.</summary>
    public bool LockTouch { get; set; } = true;

    /// <summary>A video has been watched, which pays for one more card.</summary>
    public void WatchAds() => isWatchAds = true;

    /// <returns>False when the card can't be turned; nothing has changed then.</returns>
    public bool Claim(int index)
    {
        if (LockTouch || State == eState.Claimed
            || !actions.TryRunAction(new ClaimArenaGachaReward { rewardIndex = index, isWatchAds = isWatchAds }))
        {
            return false;
        }

        (LockTouch, isWatchAds) = (true, false);
        return true;
    }
}
