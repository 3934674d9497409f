/*
 * Lets the player enter one tier, whose number comes in through SetArg, and collect its rewards.
 * The button runs the EnterArenaTier action; on success the rewards play their claim, the currency
 * flies off and the page closes.
 */
using Vantor;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>The player enters a new tier and takes what waits there.</summary>
public sealed class ArenaTierUpPanel : PopupUIPanel
{
    private int enterTier;

    public ArenaTierRewardListView rewardList { get; set; } = null!;

    public Button bGet { get; set; } = null!;

    public ArenaTierView tierView { get; set; } = null!;

    /// <summary>Seconds in which the rewards are seen to be taken.</summary>
    public float fUnlockAnimDelay { get; set; } = 1;

    public override void SetArg(object? argObj)
    {
        enterTier = Need<int>(argObj);
        rewardList.Init(enterTier);
        tierView.Refresh(enterTier);
    }

    protected override void OnStart()
    {
        base.OnStart();
        AudioManager.Play("ZOLTUILevelUpOs");
        bGet.AddButtonClickEvent(OnConfirm);
    }

    private void OnConfirm()
    {
        // Disabled before the action runs, so that a second press doesn't try to enter the tier
        // again during the animation.
        bGet.Disabled = true;
        // On failure the page just closes. EnteredTier is then unchanged, and the loop in
        // ArenaMainPanel that opens these pages stops.
        if (!GameActionManager.TryRunAction(new EnterArenaTier { tier = enterTier }, out List<Item>? received))
        {
            CloseSelf();
            return;
        }

        facade.SendMessageCommand(NotiConst.ARENA_TIERUP_CLAIMED);
        StartRoutine(Unlock(received!));
    }

    private IEnumerator<Wait?> Unlock(List<Item> received)
    {
        foreach (RewardController reward in rewardList.Rewards)
        {
            reward.Claim();
        }

        yield return Wait.Seconds(fUnlockAnimDelay);
        // Sent after the delay, once the claim has been seen. Species are left out, as they aren't
        // currency to collect.
        facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
            [.. received.Where(static item => item is not BreedItem)], rewardList.SceneObject.GetScript<Placement>()!.ScreenMiddle));
        CloseSelf();
    }
}
