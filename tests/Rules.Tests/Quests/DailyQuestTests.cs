/*
 * Checks how daily quests take events, get replaced and are refreshed at midnight. Draws rewrites
 * the tables so that each slot has two quests of types the test picks, and Player raises a player
 * to the wanted level before the quests are drawn. The tests then act on the quest proxy with
 * seeded random numbers and explicit times.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Quests;

public sealed class DailyQuestTests
{
    private const long T = TestWorld.Noon;
    /// <summary>
    /// Midnight is twelve hours after the noon at which the quests are drawn.
    /// </summary>
    private const long Midnight = T + (12 * 3600);

    /// <summary>Chests count while their tier is closed, other slots wait for it; each shark counts once.</summary>
    [Fact]
    public void EventsReachOpenSlotsAndChests()
    {
        GameConfigCollection configs = Draws((_, _) => (int)DailyQuestConfig.Type.SHARK_FEEDING);
        // The player has just the level that opens daily quests, far enough below 59 to keep the
        // second tier closed.
        PlayerData player = Player(configs, configs.GetFeatureUnlockConfig().Get(FeatureUnlockConfigItem.eFeature.DailyQuest).min_player_level);

        foreach (string shark in new[] { "a", "a", "b" })
        {
            player.GetDailyQuest().UpdateQuestProgress(
                DailyQuestConfig.Type.SHARK_FEEDING, new QuestSharkEvent(shark, "100001"));
        }

        int Progress(int slot) => player.GetDailyQuest().GetBySlot(slot)!.Progress;
        // Three feedings of two sharks count as 2. Slot 7 waits for its tier and stays at 0.
        Assert.Equal((2, 2, 2, 0), (Progress(0), Progress(1), Progress(4), Progress(7)));
        // The progress must also be in the record that is stored, not only in the live quest.
        Assert.Equal(2, Stored.Copy((DailyQuest)player.GetDailyQuest().GetGameData()).quests[4].Progress);
    }

    [Fact]
    public void RefreshComesAtMidnightAndGivesTheReplacementBack()
    {
        // Even ids get type 3 and odd ids type 10, so each slot offers one of both and a
        // replacement of another type exists. Slot 5 draws from 10 and 11.
        PlayerData player = Player(Draws((_, id) => id % 2 == 0 ? 3 : 10), 60);
        DailyQuestProxy quests = player.GetDailyQuest();
        GLibcRandR random = new(5);
        Assert.Equal((false, true), (quests.CanRefreshQuest(Midnight - 1), quests.CanRefreshQuest(Midnight)));

        DailyQuestConfig.Type old = quests.GetBySlot(5)!.Type;
        DailyQuestBase replacement = quests.ReplaceOneQuest(player, 5, (int)old, T, random);
        Assert.NotEqual(old, replacement.Type);
        Assert.Same(replacement, quests.GetBySlot(5));
        // One replacement uses up the allowance until the refresh gives it back.
        Assert.Equal((false, true), (quests.CanReplaceQuest(), quests.IsCooling()));

        quests.RefreshQuests(player, random, Midnight);
        Assert.Equal((true, false), (quests.CanReplaceQuest(), quests.IsCooling()));
        // At midnight itself the wait is a full day again, not zero.
        Assert.Equal(24 * 3600, quests.CoolDownLeftTime(Midnight));
    }

    [Fact]
    public void ReplacementEndsWhenAllQuestsAreAlike()
    {
        // Both quests of every slot have type 3, so no different one can be found. The search must
        // still end, and settles for the same type.
        PlayerData player = Player(Draws((_, _) => 3), 60);

        DailyQuestBase replacement = player.GetDailyQuest().ReplaceOneQuest(player, 5, 3, T, new GLibcRandR(5));

        Assert.Equal(DailyQuestConfig.Type.FEED_SHARK, replacement.Type);
        player.GetDailyQuest().OnClaimed(5);
        Assert.Throws<ValidationException>(() => player.GetDailyQuest().ReplaceOneQuest(player, 5, 3, T, new GLibcRandR(5)));
        // The refused replacement must not have put a new quest into the claimed slot.
        Assert.Equal(12, player.GetDailyQuest().Quests.Count);
    }

    private static PlayerData Player(GameConfigCollection configs, int level)
    {
        PlayerData player = TestWorld.Player(configs);
        PlayerStatusProxy status = player.GetPlayerStatus();
        // Adding exactly what the current level needs raises the player one level at a time with
        // nothing left over. The wanted level must not lie above the last one, 60, or the loop
        // would not end.
        while (status.Level < level)
        {
            status.AddPlayerExp(status.GetCurrentExpMax());
        }

        player.GetDailyQuest().InitDefaultQuests(player, new GLibcRandR(3), T);
        return player;
    }

    /// <summary>Tables in which every slot draws from two quests whose types the test chooses. The second tier opens late.</summary>
    private static GameConfigCollection Draws(Func<int, int, int> typeOf) => TestWorld.Tables(tables =>
    {
        ((Dictionary<string, FeatureUnlockConfigItem>)((FeatureUnlockConfig)tables["FeatureUnlock"]!).LevelConstraints)["DailyQuest2"] =
            new FeatureUnlockConfigItem { min_player_level = 59 };
        DailyQuestConfig config = (DailyQuestConfig)tables["DailyQuest"]!;
        // The casts reach the dictionaries behind the tables, so the entries can be exchanged in
        // place.
        var quests = (Dictionary<string, DailyQuestConfigElement>)config.Quests;
        quests.Clear();
        for (int slot = 0; slot < config.SlotCount; slot++)
        {
            List<int> ids = config.GetSlotConfig(slot).quests;
            ids.Clear();
            // Each slot gets two ids of its own, 2 * slot and the one after it, so slots never
            // share a quest.
            for (int id = slot * 2; id < (slot * 2) + 2; id++)
            {
                ids.Add(id);
                // The upper limit of 99 lies above the last player level, so no quest is ruled out
                // by level.
                quests.Add($"{id}", new DailyQuestConfigElement
                {
                    quest_id = id,
                    max_player_level = 99,
                    quest_type = typeOf(slot, id),
                    quest_parameter1 = "9",
                });
            }
        }
    });
}
