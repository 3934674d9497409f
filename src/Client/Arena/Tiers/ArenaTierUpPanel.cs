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
        bGet.Disabled = true;
        if (!GameActionManager.TryRunAction(new EnterArenaTier { tier = enterTier }, out List<ReceivedItem>? received))
        {
            CloseSelf();
            return;
        }

        facade.SendMessageCommand(NotiConst.ARENA_TIERUP_CLAIMED);
        StartRoutine(Unlock(received!));
    }

    private IEnumerator<Wait?> Unlock(List<ReceivedItem> received)
    {
        foreach (RewardController reward in rewardList.Rewards)
        {
            reward.Claim();
        }

        yield return Wait.Seconds(fUnlockAnimDelay);
        Present(received);
        CloseSelf();
    }

    /// <summary>Goods fly to their counters. A species has been seen here; only what came in its place, for who had it before, is told.</summary>
    private void Present(List<ReceivedItem> received)
    {
        foreach (ReceivedItem species in received)
        {
            if (species.Item is BreedItem recipe && species.Given is [not (BreedItem or FishItem), ..])
            {
                BasicGetBreedRewardPanel.Open(this, recipe.BreedId, species.Given);
            }
        }

        facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
            [.. received.Where(static one => one.Item is not BreedItem).SelectMany(static one => one.Given)],
            rewardList.SceneObject.GetScript<Placement>()!.ScreenMiddle));
    }
}
