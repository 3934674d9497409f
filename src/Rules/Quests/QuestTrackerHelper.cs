using Dorvane.BaseGame.Tessel;

namespace ZOLT;

public static class QuestTrackerHelper
{
    /// <summary>Reports a daily quest that a slot has received.</summary>
    public static void TrackDailyQuestStart(TesselClient tessel, DailyQuestBase quest) =>
        tessel.NewSigmaGroupWaveBuilder()
            .AddName("daily_quest_receive")
            .AddNumber("quest_id", (int)quest.Type)
            .AddString("quest_index", quest.QuestId.ToString())
            .Build();
}
