/*
 * Shows one reward card and plays its turning. SetData chooses the gift and the face, and a tap
 * asks the controller, which refuses while cards move or no claim is left. After a successful
 * claim the card raises the animation flag, has the page refresh the other cards and turns over;
 * ShowRewards then unlocks touches, refreshes the whole page and drops the flag. The page hands
 * its cards the same controller, so a lock set by one holds for the others.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <param name="Index">The reward's place in the player's record.</param>
public sealed record ArenaGachaRewardViewData(int Index, ArenaGachaReward Reward, ArenaGachaController Controller, ArenaGachaPanel Page);

/// <summary>A card with a reward on its hidden face. A tap turns it.</summary>
public sealed class ArenaGachaRewardView : UIListItemView<ArenaGachaRewardViewData>
{
    private const float TurnTime = 0.3f;
    private const float LightTime = 0.2f;
    private const float Dim = 0.55f;
    private const float Faded = 0.45f;

    private ArenaGachaRewardViewData data = null!;
    /// <summary>
    /// Where the light is heading, not how bright it is now. It starts as true, so a first refresh
    /// fades only a card that must be dim.
    /// </summary>
    private bool lightOn = true;

    public SceneObject oUnclaimedView { get; set; } = null!;

    public GiftCard genericReward { get; set; } = null!;

    public ClickArea bClaim { get; set; } = null!;

    /// <summary>Lies over a card that can't be turned.</summary>
    public SceneObject oClaimLock { get; set; } = null!;

    /// <summary>Says of a card that the player turned it after an earlier battle. Its gift is faded.</summary>
    public SceneObject Past { get; set; } = null!;

    /// <summary>The back, which is dim while the card can't be turned.</summary>
    public CanvasGroup Light { get; set; } = null!;

    /// <summary>Stays on behind a shark.</summary>
    public SceneObject oSharkGlowVfx { get; set; } = null!;

    public SceneObject oSharkRewardUnpackVfx { get; set; } = null!;

    public SceneObject oGenericRewardUnpackVfx { get; set; } = null!;

    public override void SetData(ArenaGachaRewardViewData item)
    {
        data = item;
        Gift gift = item.Reward switch
        {
            ArenaGachaRewardFish shark => GiftOf(shark),
            ArenaGachaRewardGeneric goods => Gifts.Of(DataManager.ItemGenerator.SpawnItem(goods.itemId, goods.amount)),
            _ => throw new ArgumentException($"{item.Reward} is no reward of a battle", nameof(item)),
        };
        genericReward.SetData(gift);
        RefreshPrivateState();
        Past.Active = item.Reward.isClaimed;
        // Only SetData fades a gift, so a card that is turned on this page keeps its full
        // strength.
        genericReward.SceneObject.GetScript<CanvasGroup>()!.Alpha = item.Reward.isClaimed ? Faded : 1;
        oClaimLock.Active = false;
    }

    public void RefreshGlobalState()
    {
        // An unturned card is lit while a claim is left and dim under the lock once none is. A
        // turned card has neither light nor lock.
        bool isLit = !data.Reward.isClaimed && data.Controller.State == ArenaGachaController.eState.Claimable;
        oClaimLock.Active = !data.Reward.isClaimed && !isLit;
        // Fades only on a change, so repeated refreshes don't start the routine again.
        if (isLit != lightOn)
        {
            lightOn = isLit;
            StartRoutine(SwitchLight());
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        bClaim.Clicked += () =>
        {
            // When Claim returns true it has already locked touches and used up a watched video,
            // so a second tap during the turn does nothing.
            if (!data.Reward.isClaimed && data.Controller.Claim(data.Index))
            {
                facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.ARENA_GACHA_ANIMATION, isOn: true);
                // This card is left out, or it would go dim while it turns. ShowRewards catches up
                // on it.
                data.Page.RefreshStateView(exceptIndex: data.Index);
                StartRoutine(PlayClaimAnim());
            }
        };
    }

    /// <summary>The shark looks as it did in the opponent's team.</summary>
    private static Gift GiftOf(ArenaGachaRewardFish shark)
    {
        Breed breed = DataManager.Breeds.Get<Breed>(shark.breedId);
        string picture = SharkPictures.Of(breed, skin: SharkSkinID.GetWithCode(shark.skin).Visual);
        // IsNew is settled in SetData, before the claim, so the shark on the card is not yet among
        // the player's own.
        return Gifts.OfShark(breed) with
        {
            Icon = picture,
            Portrait = picture + "-face",
            IsNew = !shark.isClaimed && DataManager.Fishes!.GetAll().TrueForAll(own => own.BreedId != shark.breedId),
        };
    }

    private void RefreshPrivateState()
    {
        oUnclaimedView.Active = !data.Reward.isClaimed;
        genericReward.SceneObject.Active = data.Reward.isClaimed;
    }

    private IEnumerator<Wait?> SwitchLight()
    {
        float from = Light.Alpha;
        // Starts from the present brightness and reads lightOn at each step, so a change of mind
        // halfway causes no jump at the start.
        yield return Wait.Over(LightTime, Easing.SineOut, share => Light.Alpha = float.Lerp(from, lightOn ? 1 : Dim, share));
    }

    private void PlayUnpackVfx() => (data.Reward is ArenaGachaRewardFish ? oSharkRewardUnpackVfx : oGenericRewardUnpackVfx).Active = true;

    private IEnumerator<Wait?> PlayClaimAnim()
    {
        AudioManager.Play("ZOLT_Bonus_UnlockBox");
        // The card narrows to 0.02 of its width, never to zero, and changes its face at its
        // thinnest. Both halves together take 0.6 seconds.
        yield return Wait.Over(TurnTime, Easing.SineIn, share => Transform.LocalScale = new Vector3(MathF.Max(0.02f, 1 - share), 1, 1));
        RefreshPrivateState();
        PlayUnpackVfx();
        yield return Wait.Over(TurnTime, Easing.SineOut, share => Transform.LocalScale = new Vector3(MathF.Max(0.02f, share), 1, 1));
        ShowRewards();
    }

    private void ShowRewards()
    {
        data.Controller.LockTouch = false;
        // Now this card is refreshed too, and the page shows its buttons if no claim is left.
        data.Page.RefreshStateView();
        if (data.Reward is ArenaGachaRewardFish shark)
        {
            oSharkGlowVfx.Active = true;
            TutorialPanelParam_GainShark.PresentGift(this, shark.breedId, shark.level);
        }

        // Dropped last, after a shark has been presented. If the page goes away in the middle of a
        // turn, its OnDestroyed drops the flag instead.
        facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.ARENA_GACHA_ANIMATION, isOn: false);
    }
}
