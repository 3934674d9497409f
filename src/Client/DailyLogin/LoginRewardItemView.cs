/*
 * Draws one calendar day and plays the motions for a claimed or waiting gift. The list binds the
 * cell through Init, which must run before anything else because the other methods use its list
 * and reward. A click on today's cell only runs the claim; the message sent on success reaches the
 * list, which calls ShowClaim here. Init, ShowClaim and Jump first call Rest, so a new motion
 * starts from a still cell.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;
using static ZOLT.UI.DailyLogin.LoginRewardActionHelper;

namespace ZOLT.UI.DailyLogin;

/// <summary>A day of the calendar.</summary>
public sealed class LoginRewardItemView : Cell
{
    private const float JumpTime = 0.7f;
    private const float JumpHeight = 42;
    private const float RiseTime = 0.9f;
    private const float RiseHeight = 96;

    private static readonly Skin Due = Skin.Owned with { Top = Rgba.Hex(0xFFF3B8), Bottom = Rgba.Hex(0xFFC94A) };
    private static readonly Skin DueVip = Skin.Owned with { Top = Rgba.Hex(0xF3EAFF), Bottom = Rgba.Hex(0xC3A4FF) };

    private LoginRewardListView context = null!;
    private Item reward = null!;
    /// <summary>
    /// The motion started last, kept so that Rest can stop it before another begins.
    /// </summary>
    private Routine? motion;

    public enum eViewState
    {
        Claimed = 0,
        ClaimBaseReward = 1,
        ClaimFishReward = 2,
        ClaimVipReward = 4,
        NextReward = 5,
        NextFishReward = 6,
    }

    /// <summary>All of the day that jumps.</summary>
    public Panel Ground { get; set; } = null!;

    public IconView Icon { get; set; } = null!;

    public Label Amount { get; set; } = null!;

    /// <summary>The water behind a shark, in the colour of its rarity.</summary>
    public Panel SharkCard { get; set; } = null!;

    public IconView SharkPicture { get; set; } = null!;

    public Label SharkName { get; set; } = null!;

    public Label DayText { get; set; } = null!;

    public SceneObject Light { get; set; } = null!;

    public SceneObject Done { get; set; } = null!;

    public SceneObject Shine { get; set; } = null!;

    /// <summary>What was claimed rises from the day.</summary>
    public Label RewardEffect { get; set; } = null!;

    public int Day { get; private set; }

    public eViewState State { get; private set; }

    private bool IsToday => Day == context.Day;

    public void Init(int day, LoginRewardListView list)
    {
        Day = day;
        context = list;
        // Only the first item of the day's gift is shown.
        reward = DataManager.ItemGenerator.SpawnItem(DataManager.DailyLogin!.GetBaseReward(day)[0]);
        Rest();
        RefreshViewState();
    }

    /// <summary>Shows what has just been claimed, and then what is left.</summary>
    public void ShowClaim(bool isVip)
    {
        // Has to come before the shine is lit below, since Rest puts it out; the shine then stays
        // until the next Rest.
        Rest();
        Item claimed = isVip ? VipReward : reward;
        if (claimed is FishItem shark)
        {
            TutorialPanelParam_GainShark.PresentGift(context, shark.BreedId, shark.Level, PopUpLayer.ECONOMY);
        }
        else
        {
            motion = StartRoutine(Rise(claimed));
        }

        context.AudioManager.Play("ZOLTUILevelUpOs");
        Shine.Active = true;
        RefreshViewState();
    }

    /// <summary>Reminds the player that a gift is left.</summary>
    public void Jump()
    {
        Rest();
        motion = StartRoutine(Hop());
    }

    /// <summary>
    /// Nothing is redrawn here. One click claims one gift, the day's own before the VIP one, so a
    /// day with both takes two clicks.
    /// </summary>
    protected override void OnCreated() => SceneObject.GetScript<ClickArea>()!.Clicked += () => _ = IsToday && ClaimNext(context);

    private void RefreshViewState()
    {
        bool isShark = reward is FishItem;
        // The order decides: today's own gift hides the VIP one until it is claimed. If today is
        // day 5, day 6 is a next reward, day 5 goes from its own gift to the VIP gift to claimed,
        // and day 4 counts as claimed even if it was missed.
        State = Day > context.Day ? (isShark ? eViewState.NextFishReward : eViewState.NextReward)
            : IsToday && CanClaimBase ? (isShark ? eViewState.ClaimFishReward : eViewState.ClaimBaseReward)
            : IsToday && CanClaimVip ? eViewState.ClaimVipReward
            : eViewState.Claimed;
        (bool isClaimed, bool isVip) = (State == eViewState.Claimed, State == eViewState.ClaimVipReward);
        // While the VIP gift is due the cell shows that gift, so the shark card goes even on a
        // shark's day.
        bool hasCard = isShark && !isVip;
        Gift gift = Gifts.Of(isVip ? VipReward : reward);
        (Icon.Icon, Icon.Grey) = (hasCard ? "" : gift.Icon, isClaimed ? 0.7f : 0);
        Amount.SetRawText(hasCard ? "" : gift.Text);
        SharkCard.SceneObject.Active = hasCard;
        if (hasCard)
        {
            SharkCard.Skin = isClaimed ? Skin.Grey : SharkPictures.GroundOf(DataManager.Breeds.Get<Breed>(((FishItem)reward).BreedId).StarQuality);
            (SharkPicture.Icon, SharkPicture.Grey) = (gift.Icon, Icon.Grey);
            SharkName.SetRawText(gift.Text);
        }

        DayText.SetRawText(LumentaLocalization.TryGet(isVip ? "LOGIN_REWARD_BONUS" : IsToday ? "LOGIN_REWARD_TODAY" : "LOGIN_REWARD_DAY", ("NUM", Day)));
        (Done.Active, Light.Active) = (isClaimed, IsToday && !isClaimed);
        Ground.Skin = isClaimed ? Skin.Imprint : isVip ? DueVip : IsToday ? Due : Skin.Owned;
        IsInFront = IsToday;
    }

    /// <summary>
    /// A stopped routine never reaches its last step, so the label is hidden and the ground put
    /// back here.
    /// </summary>
    private void Rest()
    {
        motion?.Stop();
        Shine.Active = false;
        RewardEffect.SceneObject.Active = false;
        Ground.Placement.CentreY = 0;
    }

    private IEnumerator<Wait?> Rise(Item claimed)
    {
        RewardEffect.SetRawText(ItemIcons.Price(claimed));
        RewardEffect.SceneObject.Active = true;
        // The label reaches full size at a share of 0.25 (0.5 + 0.5) and stays opaque up to 0.9;
        // at 0.95 its alpha is 0.5.
        yield return Wait.Over(RiseTime, Easing.SineOut, share =>
        {
            RewardEffect.Placement.CentreY = -RiseHeight * share;
            RewardEffect.Transform.LocalScale = new Vector3(MathF.Min(1, 0.5f + (share * 2)));
            RewardEffect.Alpha = MathF.Min(1, 10 * (1 - share));
        });
        RewardEffect.SceneObject.Active = false;
    }

    private IEnumerator<Wait?> Hop()
    {
        // The absolute sine over a full turn makes two hops, and the falling factor makes the
        // second lower: about 36.75 at a share of 0.25 (42 × 0.875) and 26.25 at 0.75 (42 ×
        // 0.625). It ends at zero, so the ground needs no reset afterwards.
        yield return Wait.Over(
            JumpTime, Easing.Linear, share => Ground.Placement.CentreY = -JumpHeight * (1 - (share / 2)) * MathF.Abs(MathF.Sin(share * MathF.Tau)));
    }
}
