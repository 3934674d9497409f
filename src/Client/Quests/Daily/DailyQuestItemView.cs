using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A quest of the day.</summary>
public sealed class DailyQuestItemView : UIListItemView<QuestItemViewData>
{
    private QuestItemViewData quest = null!;

    public QuestFace Face { get; set; } = null!;

    public Button ActionButton { get; set; } = null!;

    public Panel? Ground { get; set; }

    public override void SetData(QuestItemViewData item)
    {
        quest = item;
        Face.Show(item);
        ActionButton.SetLocalization(item.CanClaim ? "QUEST_CLAIM" : "QUEST_GO");
        ActionButton.Skin = item.CanClaim ? Skin.Kelp : Skin.Lagoon;
        ActionButton.SceneObject.Active = item.CanClaim || BehaviourFactory.CreateDaily(this, DataManager.DailyQuest!.GetBySlot(item.Slot)!) is not null;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ActionButton.AddButtonClickEvent(Act);
    }

    private void Act()
    {
        if (quest.CanClaim)
        {
            DailyQuestClaim.Claim(this, quest, Face.Reward!.SceneObject.GetScript<Placement>()!);
            return;
        }

        Qeltra.PushCustomPlayerQuestAction(
            Qeltra.QuestType.Daily, Qeltra.QuestActionType.Go, Qeltra.QuestActionEntrance.Panel, quest.QuestId, DataManager.PlayerStatus!.Level);
        QuestManager!.DailyGo(quest.Slot);
    }
}
