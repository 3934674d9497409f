using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The steps of prosperity, and which of them the player has claimed.</summary>
public sealed class ProsperityProgressProxy : RecordProxy<ProsperityProgress>
{
    private readonly List<Prosperity> prosperities = [];

    public override void OnMigration() => Record.version = Math.Max(1, Record.version);

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        prosperities.Clear();
        int claimedLevel = 0;
        for (int level = 1; level <= gameConfigCollection.GetPlayerLevelConfig().GetMaxLevel(); level++)
        {
            LevelProsperity step = new(gameConfigCollection, level);
            prosperities.Add(step);
            claimedLevel = step.GetValue() <= Record.last_claimed_prosperity ? level : claimedLevel;
        }

        // A newer table may unlock species at levels that the player passed long ago.
        DataOwner!.GetBreedCollections().CheckUnlockWithPlayerLevel(claimedLevel);
    }

    /// <summary>The player's lifetime experience.</summary>
    public int GetCurrentprosperity()
    {
        PlayerStatusProxy status = DataOwner!.GetPlayerStatus();
        return status.Exp + LevelProsperity.ExperienceBefore(GameConfigCollection.GetPlayerLevelConfig(), status.Level);
    }

    public int GetLastClaimedProsperity() => Record.last_claimed_prosperity;

    public void UpdateProgress(int prosperity)
    {
        Record.version = 1;
        Record.last_claimed_prosperity = prosperity;
    }

    /// <summary>The first row of the table of prosperity rewards that the player has reached and from which a reward is still to be chosen.</summary>
    public ProsperityRewardConfigItem? GetOpenChoice()
    {
        int prosperity = GetCurrentprosperity();
        return GameConfigCollection.GetProsperityRewardConfig().ProsperityRewards
            .Find(row => row.required_prosperity <= prosperity && !Record.chosen.Contains(row.level) && ProsperityHelper.IsChoice(GameConfigCollection, row));
    }

    public void NoteChoice(int prosperityRewardId) => Record.chosen.Add(prosperityRewardId);

    public List<Prosperity> GetProsperities() => prosperities;

    /// <summary>The steps above one value and up to another.</summary>
    public List<Prosperity> GetProsperities(int last, int current) =>
        prosperities.FindAll(step => step.GetValue() > last && step.GetValue() <= current);

    public List<Prosperity> GetClaimableProsperities() =>
        GetProsperities(GetLastClaimedProsperity(), GetCurrentprosperity());

    public bool CanClaim() => GetClaimableProsperities().Count > 0;

    public Prosperity? GetProsperity(int value) => prosperities.Find(step => step.GetValue() == value);

    public LevelProsperity? GetLevelProsperity(int level) =>
        prosperities.OfType<LevelProsperity>().FirstOrDefault(step => step.GetLevel() == level);
}
