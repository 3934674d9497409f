/*
 * Marks sharks with a life of 0 as busy and turns a tap on them into an offer of revival instead
 * of a choice. A successful revival sends a message, on which the list is rebuilt with the new
 * lives.
 */
namespace ZOLT;

/// <summary>The sharks for an endless event. Those without life are out until they are revived.</summary>
public sealed class BattleChooseListViewEndlessEvent : BattleChooseListView
{
    /// <summary>
    /// The page has to hand over its battle event as custom data; an object of another type fails
    /// at this cast.
    /// </summary>
    private MapEventInstanceBattleEvent EventInstance => (MapEventInstanceBattleEvent)status.CustomData!;

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        if (message.Name == NotiConst.MAP_EVENT_REVIVE_SHARK)
        {
            RefreshList();
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.MAP_EVENT_REVIVE_SHARK);
        base.OnCreated();
    }

    protected override BattleChooseSharkItemData StateOf(int groupId, FishData fish) =>
        base.StateOf(groupId, fish) with { busy = EventInstance.GetPlayerFishHp(fish.Id) == 0 };

    protected override void OnSharkSelected(int groupId, FishData fish)
    {
        if (EventInstance.GetPlayerFishHp(fish.Id) != 0)
        {
            base.OnSharkSelected(groupId, fish);
        }
        else
        {
            EndlessEventReviveCardView.ShowRevivePanel(facade, EventInstance, fish.Id);
        }
    }
}
