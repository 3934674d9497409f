namespace ZOLT;

/// <summary>The notice board of the village's quests.</summary>
[BuildingView(BuildingType.QUEST_BUILDING)]
public sealed class QuestBuilding : BuildingBase
{
    protected override void OnCreated()
    {
        base.OnCreated();
        GetLocationOfVfx().AddScript<QuestBuildingHintView>(hint => hint.Board = this);
    }
}
