/*
 * Shows the ladder with the player's level and lets taps claim waiting steps one at a time.
 * OnStart builds the list and calls RefreshList, which lays the touch mask over it while a step is
 * claimable. A tap runs Claim for the first such step, and a timer calls RefreshList again to move
 * on to the next.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Prosperity;

namespace ZOLT;

/// <summary>The player's way as a ladder: what each level has brought and will bring. Taps take what an old record still holds.</summary>
public sealed class ProsperityListPanel : PopupUIPanel
{
    private const float ClaimTime = 1;

    /// <summary>
    /// Set by a successful claim and cleared by RefreshList, so taps in between do nothing.
    /// </summary>
    private bool isClaiming;

    public ProsperityListView listView { get; set; } = null!;

    /// <summary>Lies over the ladder while there is something to take.</summary>
    public ClickArea touchMask { get; set; } = null!;

    /// <summary>The player's portrait leads to its frames.</summary>
    public ClickArea avatarButton { get; set; } = null!;

    public Label levelValueText { get; set; } = null!;

    /// <summary>The way to the next level.</summary>
    public ProgressBarWithText Bar { get; set; } = null!;

    private static ProsperityProgressProxy Progress => DataManager.ProsperityProgress!;

    private static Prosperity? Next => Progress.GetClaimableProsperities().FirstOrDefault();

    protected override void OnStart()
    {
        base.OnStart();
        touchMask.Clicked += Claim;
        avatarButton.Clicked += () => FeaturePages.PopUp(PageEnum.AVATAR_EDIT, PageAnimationType.SHOW_WITHOUT_ANIM);
        // Must come before RefreshList, because it creates the bar and the steps that the list's
        // Refresh works on.
        listView.Init(Progress.GetLastClaimedProsperity());
        RefreshList();
    }

    private void RefreshList()
    {
        PlayerStatusProxy status = DataManager.PlayerStatus!;
        (isClaiming, touchMask.SceneObject.Active) = (false, Next is not null);
        // The ladder climbs only to the next claimable step: with 100 taken and 200 next, it stops
        // at 200 even if 300 is reached too. With nothing to claim it shows the current
        // prosperity.
        listView.Refresh(Progress.GetLastClaimedProsperity(), Next?.GetValue() ?? Progress.GetCurrentprosperity());
        levelValueText.SetRawText(LumentaLocalization.TryGet("PROSPERITY_LEVEL", ("NUMBER", status.Level)));
        Bar.SetProgress(status.Exp, status.GetCurrentExpMax());
    }

    private void Claim()
    {
        // The step is held in a local because Next asks the progress anew at each read, and the
        // action may change the answer.
        if (isClaiming || Next is not { } next
            || !GameActionManager.TryRunAction(new ClaimProsperityReward { prosperityValue = next.GetValue() }, out List<Item>? rewards))
        {
            return;
        }

        isClaiming = true;
        AudioManager.Play("ZOLT_UI_Prosperity_Unlocked_Os");
        facade.SendMessageCommand(NotiConst.ON_PROSPERITY_REWARD_CLAIM);
        listView.Claim(next.GetValue());
        if (next is LevelProsperity level && level.GetItemReward().HasChestReward)
        {
            PageManager!.PopUpPage(
                PopUpLayer.ECONOMY, PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM,
                new GetRewardsParam { rewardItems = rewards!, chestVisual = eChestVisualType.QUEST });
        }

        SeaAnimalRewards.Welcome(this, rewards!);
        StartTimer(nameof(RefreshList), ClaimTime, RefreshList);
    }
}
