/*
 * Lays the day's chests along a progress bar and fills the bar from the progress of the furthest
 * chest that the player's level has unlocked. Init does all the work and holds no state between
 * calls, so callers run it again whenever quest data changes. Chests, Tiers and the configured
 * chest slots are matched by index and must keep the same order.
 */
using Vantor;
using ZOLT.Client;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>The three chests of a day, each where the claimed quests reach it.</summary>
public sealed class DailyQuestChestPanelView : Base
{
    private static readonly eFeature[] Tiers = [eFeature.DailyQuest, eFeature.DailyQuest2, eFeature.DailyQuest3];

    public DailyQuestChestView[] Chests { get; set; } = [];

    /// <summary>As long as the way to the last chest.</summary>
    public ProgressBarWithText ProgressBar { get; set; } = null!;

    public BarSteps Separators { get; set; } = null!;

    /// <summary>How many quests have been claimed, of those that the last open chest asks for.</summary>
    public Label Count { get; set; } = null!;

    public void Init()
    {
        DailyQuestConfig config = DataManager.ConfigDailyQuest;
        int level = DataManager.PlayerStatus!.Level;
        // A chest slot is described by the first quest configured for it, whose first parameter is
        // the number of quests needed.
        DailyQuestConfigElement[] rows = [.. config.SlotChest.Select(slot => config.GetQuestConfig(config.GetSlotConfig(slot).quests[0]))];
        int[] targets = [.. rows.Select(static row => int.Parse(row.quest_parameter1))];
        float length = ProgressBar.SceneObject.GetScript<Placement>()!.Size.X;
        int last = 0;
        for (int i = 0; i < Chests.Length; i++)
        {
            int unlockLevel = FeatureUnlockSpecification.GetUnlockLevel(DataManager.GameConfigCollection, Tiers[i]);
            Placement place = Chests[i].SceneObject.GetScript<Placement>()!;
            // Centres the chest on its share of the bar: with a length of 600, targets 3, 6 and 9
            // and a chest 80 wide, the first gets 200 - 40 = 160.
            place.Left = (length * targets[i] / targets[^1]) - (place.Size.X / 2);
            if (level < unlockLevel)
            {
                Chests[i].InitLocked(unlockLevel);
            }
            else
            {
                last = i;
                // A quest that is no longer found counts as claimed, so the chest gets null and is
                // drawn open.
                Chests[i].Init(DataManager.DailyQuest!.GetByID(rows[i].quest_id) is { } quest ? new DailyQuestCommonItemViewData(quest) : null, targets[i]);
            }
        }

        // A claimed chest has no quest to ask for progress, so its full target stands in and the
        // bar stays filled up to it.
        int done = DataManager.DailyQuest!.GetByID(rows[last].quest_id)?.Progress ?? targets[last];
        ProgressBar.SetProgress((float)done / targets[^1]);
        Separators.Count = targets[^1];
        Count.SetRawText($"{Math.Min(done, targets[last])}/{targets[last]}");
    }
}
