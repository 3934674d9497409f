/*
 * Fills one row of the tier list with the tier's badge, starting score and entry rewards, and
 * marks how it stands to the player's own tier.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A tier in the list of all tiers.</summary>
public sealed class ArenaTierItemView : Cell
{
    public SceneObject oCurrentTier { get; set; } = null!;

    public SceneObject oLockedTier { get; set; } = null!;

    public SceneObject oConquaredTier { get; set; } = null!;

    public ArenaTierView tierView { get; set; } = null!;

    public ArenaTierRewardListView rewardList { get; set; } = null!;

    public ITextWidget tScores { get; set; } = null!;

    public void SetData(ArenaConfigItem tier)
    {
        ArenaProxy arena = DataManager.Arena!;
        tierView.Refresh(tier.tier);
        tScores.SetRawText($"[trophy]{Amounts.Write(tier.score)}");
        rewardList.Init(tier.tier);
        // The three comparisons exclude each other, so one marker shows per row: for a player on
        // tier 5, row 4 is conquered, row 5 current and row 6 locked.
        oConquaredTier.Active = tier.tier < arena.Tier;
        oCurrentTier.Active = tier.tier == arena.Tier;
        oLockedTier.Active = tier.tier > arena.Tier;
    }
}
