/*
 * Feeds one event to the rule of a quest type and compares the progress that the quest then shows.
 * Each row of the table makes a fresh quest from its parameters, QuestRule.Find picks the rule by
 * type, and the rule writes its result back through SetProgress. The quest here is a small stub
 * that keeps its state in memory, so no player or tables are needed.
 */
namespace ZOLT.Rules.Tests.Quests;

public sealed class QuestRuleTests
{
    /// <summary>Type of quest, its two parameters, what happens, and where the quest stands then.</summary>
    public static TheoryData<int, string, string, object?, int> Events => new()
    {
        { 3, "5", "", new QuestFeedSharkEvent("100001", 3), 3 },
        { 3, "5", "100002", new QuestFeedSharkEvent("100001", 3), 0 },
        { 3, "5", "100001", new QuestFeedSharkEvent("100001", 9), 5 },
        { 8, "5", "", 42, 0 },
        { 8, "5", "", 41, 1 },
        { 11, "5", "", new QuestLevelUpSharkEvent(0, "100001"), 1 },
        { 20, "5", "", null, -1 },
        { 26, "5", "7301", 7301, 1 },
        { 26, "5", "7301", 7101, 0 },
        { 40, "5", "bite", new List<string> { "bite_1", "bite_2", "rebite" }, 2 },
        { 40, "5", "", new List<string> { "bite_1", "NULL" }, 2 },
        { 41, "5", "Tank", new List<string> { "Tank", "Tank" }, 1 },
        { 43, "3", "1001", new QuestBuildingEvent("b", "1001", 10, 3), 1 },
        { 43, "3", "1001", new QuestBuildingEvent("b", "1001", 30, 3), 0 },
        { 46, "5", "", new List<string> { "100001", "100001", "100002" }, 2 },
        { 48, "5", "2", new List<int> { 2, 1, 2 }, 2 },
        { 49, "5", "", 49, 0 },
        { 49, "5", "", 3, 1 },
        { 61, "07", "", 7, 0 },
        { 67, "1", "", new List<int> { 1, 1 }, 1 },
        { 67, "1", "", new List<int> { 1, 2 }, 0 },
        { 71, "Tank", "4", "Tank", 1 },
        { 73, "07", "", 7, 1 },
    };

    /// <param name="progress">-1 when the event is refused.</param>
    [Theory]
    [MemberData(nameof(Events))]
    public void QuestCounts(int type, string param1, string param2, object? happened, int progress)
    {
        Quest quest = new(param1, param2, type);

        if (progress < 0)
        {
            // The exception must be ArgumentException itself; a class derived from it would fail
            // the test.
            Assert.Throws<ArgumentException>(() => QuestRule.Find(type)!.UpdateProgress(quest, happened));
        }
        else
        {
            QuestRule.Find(type)!.UpdateProgress(quest, happened);
            Assert.Equal(progress, quest.Progress);
        }
    }

    private sealed class Quest(string param1, string param2, int type) : IQuest
    {
        /// <summary>
        /// The rows of type 8 rely on this number: an event with 42, the quest's own id, leaves the
        /// progress at 0, while 41 counts as 1.
        /// </summary>
        public int QuestId => 42;

        public string Param1 => param1;

        public string Param2 => param2;

        public int Progress { get; private set; }

        public List<string> ProgressData { get; } = [];

        /// <summary>
        /// Progress is capped at the total that the rule names, so nine meals for a quest that asks
        /// for five end at 5.
        /// </summary>
        public void SetProgress(int progress) => Progress = Math.Min(progress, QuestRule.Find(type)!.Total(this));
    }
}
