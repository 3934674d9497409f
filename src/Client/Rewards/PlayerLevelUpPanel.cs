/*
 * Presents a new level and the rewards that came with it. SetArg builds the reward list and plays
 * it on the RewardStage, whose callback later starts the claiming motion on the cards. CloseSelf
 * announces the claim, opens a page for each breed item and welcomes sea animals before it closes
 * the page.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Celebrates a player's new level with what it brings: species, buildings and things.</summary>
public sealed class PlayerLevelUpPanel : PopupUIPanel
{
    private const float ClaimTime = 0.5f;

    private PlayerLevelUpCommandParam levelUp = null!;

    public RewardStage Rewards { get; set; } = null!;

    public Label Title { get; set; } = null!;

    public LevelRing Level { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        levelUp = Need<PlayerLevelUpCommandParam>(argObj);
        Title.SetRawText(LumentaLocalization.TryGet("PLAYER_LEVEL_UP_TITLE", ("LEVEL", levelUp.level)));
        (Level.Text, Level.Level) = (Amounts.Write(levelUp.level), 1);
        // The stage runs this callback after Fan.Show, so the cards exist when Claim looks for
        // them half a second later.
        Rewards.Play(RewardsOf(levelUp), () => StartRoutine(DelayFunc(ClaimTime, Claim)));
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (!IsValid)
        {
            return;
        }

        facade.SendMessageCommand(NotiConst.ON_PROSPERITY_REWARD_CLAIM);
        // These pages open through this page's own PageManager, so they are asked for before
        // base.CloseSelf.
        foreach (BreedItem recipe in levelUp.rewards.OfType<BreedItem>())
        {
            BasicGetBreedRewardPanel.Open(this, recipe.BreedId);
            AudioManager.Play("ZOLT_UI_Prosperity_Unlocked_Os");
        }

        SeaAnimalRewards.Welcome(this, levelUp.rewards);
        base.CloseSelf(animType);
    }

    /// <summary>Species first, then buildings, then things as the player has got them: chests show what was in them.</summary>
    private static List<IRewardDisplayable> RewardsOf(PlayerLevelUpCommandParam levelUp)
    {
        // The state is set before rewards are built on the level, as RewardController throws for
        // one neither claimed, claimable nor locked.
        ProsperityListItemDataUnlock level = new(DataManager.ProsperityProgress!.GetLevelProsperity(levelUp.level)!)
        {
            state = ProsperityListItemData.State.Claimable,
        };
        // Item rewards of the generator are dropped and rebuilt from AddUp, so 50 and 30 of one
        // item become a single 80.
        return
        [
            .. RewardListGenerator.RewardsOf(level, levelUp.rewards).Where(static reward => reward is not IItemRewardDisplayable),
            .. Gifts.AddUp(levelUp.rewards.Where(static item => item is not BreedItem))
                .OrderBy(static item => item switch { SeaAnimalItem => 0, Currency => 1, Food => 2, _ => 3 })
                .Select(item => new ProsperityItemRewardDisplayable(level, item)),
        ];
    }

    /// <summary>
    /// Changes only how the cards look; nothing is booked here.
    /// </summary>
    private void Claim()
    {
        foreach (RewardController reward in Rewards.Fan.SceneObject.GetScriptsInTree<RewardController>())
        {
            reward.Claim();
        }
    }
}
