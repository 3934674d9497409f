using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Stands in the list for a slot that waits for its next quest.</summary>
public sealed class DailyQuestCoolDownView : Base
{
    public CooldownTimeBar remainTimeText { get; set; } = null!;

    protected override void OnStart() => remainTimeText.Init(() => DataManager.DailyQuest?.CoolDownLeftTime(TimeUtil.ServerTime) ?? 0);
}
