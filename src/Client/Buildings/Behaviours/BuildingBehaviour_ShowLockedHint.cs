using ZOLT.Client;

namespace ZOLT;

/// <summary>Says which level the player needs for the building's next one.</summary>
public sealed class BuildingBehaviour_ShowLockedHint : BuildingBehaviourBase
{
    public override bool OnVisualSelected()
    {
        if (Data.NextLevelIllusion?.LevelConfig is not { } next || DataManager.PlayerStatus?.Level >= next.unlock_level)
        {
            return true;
        }

        facade.ShowHint(
            "VILLAGE_BUILDING_MISS_UPGRADE_PLAYER_LEVEL_LIMIT", ("RANK", next.unlock_level), ("LEVEL", next.building_level));
        return false;
    }
}
