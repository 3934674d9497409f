/*
 * Shows one daily quest with a button that either claims it or leads to where it can be done.
 * SetData stores the quest and draws it, and the click handler reads the stored quest later. The
 * derived row replaces only the claim step, opening a chest, and adds a touch area that previews
 * the rewards.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A quest of the day.</summary>
public class DailyQuestItemView : UIListItemView<QuestItemViewData>
{
    public QuestFace Face { get; set; } = null!;

    public Button ActionButton { get; set; } = null!;

    protected QuestItemViewData Quest { get; private set; } = null!;

    public override void SetData(QuestItemViewData item)
    {
        Quest = item;
        Face.Show(item);
        // The button's behaviour is built from the living quest in the slot, so the slot must
        // still be occupied when the data is set.
        ActionButton.ShowAction(item.CanClaim, BehaviourFactory.CreateDaily(this, DataManager.DailyQuest!.GetBySlot(item.Slot)!));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Claimability is checked at the click, so one handler serves whichever quest the row
        // holds by then.
        ActionButton.AddButtonClickEvent(() => (Quest.CanClaim ? Claim : (Action)Go)());
    }

    protected virtual void Claim() => DailyQuestClaim.Claim(this, Quest, Face.Reward!.Placement);

    private void Go()
    {
        QuestManager.DailyGo(Quest.Slot);
        Qeltra.PushCustomPlayerQuestAction(
            Qeltra.QuestType.Daily, Qeltra.QuestActionType.Go, Qeltra.QuestActionEntrance.Panel, Quest.QuestId, DataManager.PlayerStatus!.Level);
    }
}

/// <summary>The quest of the day that asks for other quests. It leads nowhere, and pays a chest.</summary>
public sealed class DailyQuestCompleteQuestView : DailyQuestItemView
{
    public ClickArea chestBtn { get; set; } = null!;

    protected override void OnStart() => chestBtn.Clicked += () => DailyQuestClaim.ShowPossibleRewards(this, Quest, chestBtn.Placement);

    protected override void Claim() => DailyQuestClaim.OpenChest(SceneObject.GetScriptInParents<UIBase>()!, Quest);
}
