/*
 * Adds experience to the player and settles its consequences at once. Produce lets
 * PlayerStatusProxy raise the level, moves the prosperity mark, checks the farms, saves and
 * announces the change; then it calls OnLevelReached for each level gained. That method pays the
 * level through PlayerLevelUpHelper before it announces it and refreshes objectives, map events,
 * shop and buildings. The old level and experience are read first, because both the announcement
 * and the loop compare against them.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Gives the player experience, and everything that the levels reached with it bring.</summary>
public sealed class ExpAction : ItemAction, IProducable, IQueryable
{
    private readonly ExpItem delta;
    private readonly ExpItem original;

    public ExpAction(ItemActionContext context, string itemId, long amount)
        : base(context)
    {
        delta = (ExpItem)Spawn(itemId, amount);
        // A snapshot from construction: Own still reports this amount after Produce has run.
        original = new ExpItem { Amount = context.PlayerData.GetPlayerStatus().Exp };
    }

    public ExpItem Value() => delta;

    public ProduceItemNotification Produce()
    {
        PlayerData player = Context.PlayerData;
        PlayerStatusProxy status = player.GetPlayerStatus();
        (int oldExp, int oldLevel) = (status.Exp, status.Level);
        // Amounts are long but the record counts in int, so 3,000,000,000 is added as
        // 2,147,483,647. At the highest level PlayerExp adds nothing, and the rest of this method
        // still runs.
        status.AddPlayerExp((int)Math.Min(delta.Amount, int.MaxValue));

        ProsperityProgressProxy prosperity = player.GetProsperityProgress();
        // Has to follow AddPlayerExp. The loop below pays the levels itself, so the mark moves
        // past their steps; otherwise these could be claimed and paid again. If level 1 needs 100,
        // 90 plus 30 gives level 2 with 20 left, and the mark becomes 120.
        prosperity.UpdateProgress(prosperity.GetCurrentprosperity());
        player.GetTrialFarm().CheckToUnlockFarms();
        player.GetFamilyFarm().CheckToUnlockFarms(Context.ActionTime);
        player.Save();

        player.OnPlayerDataUpdatedWithObject(
            PlayerDataUpdateEventConst.PLAYER_EXP_CHANGE,
            new PlayerExpChangeCommandParam(oldExp, status.Exp, oldLevel, status.Level));
        Context.Tessel?.NewSigmaGroupWaveBuilder()
            .AddName("player_exp_gain")
            .AddNumber("exp", delta.Amount)
            .AddNumber("exp_current", status.Exp)
            .AddString("reason", Context.Reason)
            .Build();

        // Rewards may bring experience and levels of their own, so the level reached here is noted first.
        int newLevel = status.Level;
        // A rise from level 2 to 4 runs this for 3 and then 4, passing 2 as the gain both times.
        for (int level = oldLevel + 1; level <= newLevel; level++)
        {
            OnLevelReached(level, newLevel - oldLevel);
        }

        return new ProduceItemNotification(true, delta);
    }

    /// <summary>
    /// Experience can be produced and read here but not spent: Enough and Missing throw for any
    /// caller.
    /// </summary>
    public bool Enough() => throw new NotSupportedException();

    public bool Overload() => false;

    public Item? Own() => original;

    public Item? Missing() => throw new NotSupportedException();

    public bool Valid() => true;

    private void OnLevelReached(int level, int levelsGained)
    {
        PlayerData player = Context.PlayerData;
        // Shares the outer context's player, random source and time, but gives the level's rewards
        // a reason of their own.
        ItemActionContext levelUp = new()
        {
            Random = Context.Random,
            ProfileId = Context.ProfileId,
            Reason = "PlayerLevelUp",
            PlayerData = player,
            GameConfigCollection = Context.GameConfigCollection,
            ActionTime = Context.ActionTime,
            Tessel = Context.Tessel,
        };
        List<Item> rewards =
            PlayerLevelUpHelper.ApplyLevelUpChanges(Context.GameConfigCollection, player, levelUp, level);
        player.OnPlayerDataUpdatedWithObject(
            PlayerDataUpdateEventConst.PLAYER_LEVEL_UP, new PlayerLevelUpCommandParam(level, rewards));

        player.GetMilestoneObjective().UnlockLevelObjectives(player, level);
        player.GetMapEvent().OnPlayerProgressionChanged(
            Context.ProfileId, Context.Random, Context.ActionTime, Context.Tessel);
        player.GetShop().RefreshPendingPacks();
        player.GetBuildings().CheckAndUnlockBuildings(Context.ActionTime);

        FishDatasProxy sharks = player.GetFishes();
        // Built last, so the holdings include this level's rewards. Without a Tessel the whole
        // chain is skipped, including the counting in its arguments.
        Context.Tessel?.NewSigmaGroupWaveBuilder()
            .AddName("player_level_up")
            .AddNumber("food_holding", player.GetStorage().GetFoodHoldingCount())
            .AddNumber("diamond_holding", player.GetWallet().GetDiamonds())
            .AddNumber("shark_holding", sharks.GetAll().Count)
            .AddNumber("breed_holding", sharks.GetAllFishBreed().Count)
            .AddNumber("breed_unlock", player.GetBreedCollections().UnlockedAmount)
            .AddNumber("tier_level", player.GetArena().Tier)
            .AddNumber("level_up_nb", levelsGained)
            .Build();
    }
}
