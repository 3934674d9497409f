using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.DailyLogin;

namespace ZOLT.UI.DailyLogin;

/// <summary>The calendar of gifts for coming back. Who leaves without today's gift is reminded, and the next time gets it anyway.</summary>
public sealed class LoginRewardPanel : PopupUIPanel
{
    private bool hasWarned;

    public LoginRewardListView RewardList { get; set; } = null!;

    public Button CollectButton { get; set; } = null!;

    /// <summary>How long the extra gifts of a login gift go on.</summary>
    public Label VipWords { get; set; } = null!;

    private static DailyLoginProxy Login => DataManager.DailyLogin!;

    private static bool CanClaimBase => Login.CanClaimBaseReward(PlayerDay.LocalTime);

    private static bool CanClaimVip => Login.CanClaimVipReward(PlayerDay.LocalTime);

    public static bool CanClaim => CanClaimBase || CanClaimVip;

    /// <summary>The page has been shown since the game started, or must not be offered.</summary>
    public static bool IsPopUp
    {
        get => GameEngine.Current.Part<VillageMemory>().HasOfferedLoginReward;
        set => GameEngine.Current.Part<VillageMemory>().HasOfferedLoginReward = value;
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid && CanClaim)
        {
            if (!hasWarned)
            {
                hasWarned = true;
                facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("LOGIN_REWARD_NOT_CLAIMED_HINT"));
                return;
            }

            Claim();
            Claim();
        }

        base.CloseSelf(animType);
    }

    protected override void OnStart()
    {
        base.OnStart();
        IsPopUp = true;
        CollectButton.AddButtonClickEvent(() =>
        {
            if (CanClaim)
            {
                Claim();
            }
            else
            {
                CloseSelf();
            }
        });
        RewardList.Clicked += Claim;
        Refresh();
        RewardList.JumpToToday();
    }

    private void Refresh()
    {
        RewardList.RefreshAll();
        CollectButton.SetLocalization(CanClaimBase ? "LOGIN_REWARD_COLLECT" : CanClaimVip ? "LOGIN_REWARD_COLLECT_VIP" : "LOGIN_REWARD_TOMORROW");
        CollectButton.Skin = CanClaim ? Skin.Kelp : Skin.Pearl;
        VipWords.SceneObject.Active = Login.IsVip();
        if (Login.IsVip())
        {
            VipWords.SetRawText(LumentaLocalization.TryGet(
                "LOGIN_REWARD_VIP",
                ("REWARD", QuestRewards.Words(Login.GetVipDailyReward().ConvertAll(DataManager.ItemGenerator.SpawnItem))),
                ("NUM", Login.GetVipRemainDateCount())));
        }
    }

    /// <summary>Takes today's gift, and after it the one of a login gift.</summary>
    private void Claim()
    {
        long now = PlayerDay.LocalTime;
        List<ItemDesc> rewards;
        if (CanClaimBase)
        {
            rewards = Login.GetBaseReward(Login.GetLoginDateCount() + 1);
            if (GameActionManager!.TryRunAction(new ClaimDailyLoginReward { localTimestamp = now }))
            {
                Show(rewards, NotiConst.LOGIN_REWARD_CLAIMED);
            }
        }
        else if (CanClaimVip)
        {
            rewards = Login.GetVipDailyReward();
            if (GameActionManager!.TryRunAction(new ClaimVipDailyLoginReward { localTimestamp = now }))
            {
                Show(rewards, NotiConst.VIP_LOGIN_REWARD_CLAIMED);
            }
        }
    }

    private void Show(List<ItemDesc> rewards, string message)
    {
        facade.SendMessageCommand(message);
        QuestRewards.Show(this, rewards.ConvertAll(DataManager.ItemGenerator.SpawnItem), RewardList.Today ?? CollectButton.SceneObject.GetScript<Placement>()!);
        Refresh();
    }
}
