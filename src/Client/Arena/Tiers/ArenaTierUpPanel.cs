using Vantor;
using ZOLT.Client;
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
        if (!GameActionManager.TryRunAction(new EnterArenaTier { tier = enterTier }))
        {
            CloseSelf();
            return;
        }

        facade.SendMessageCommand(NotiConst.ARENA_TIERUP_CLAIMED);
        StartRoutine(Unlock());
    }

    private IEnumerator<Wait?> Unlock()
    {
        foreach (RewardController reward in rewardList.Rewards)
        {
            reward.Claim();
        }

        yield return Wait.Seconds(fUnlockAnimDelay);
        Present();
        CloseSelf();
    }

    /// <summary>Goods fly to their counters, and a species has a page of its own unless it lives in the reef already.</summary>
    private void Present()
    {
        foreach (Breed breed in rewardList.Items.OfType<BreedItem>().Select(static recipe => DataManager.Breeds.Get<Breed>(recipe.BreedId)))
        {
            if (DataManager.Fishes!.OwnsBreed(breed.Id))
            {
                facade.ShowHint("ARENA_TIER_SPECIES_KNOWN", ("BREEDNAME", SharkNames.Of(breed)));
            }
            else
            {
                BasicGetBreedRewardPanel.Open(this, breed.Id);
            }
        }

        facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
            [.. rewardList.Items.Where(static item => item is not BreedItem)], rewardList.SceneObject.GetScript<Placement>()!.ScreenMiddle));
    }
}
