namespace ZOLT;

/// <summary>What the player is doing. Two kinds may share one scene.</summary>
public enum SceneType
{
    LOADING = 0,
    VILLAGE = 1,
    BATTLE = 2,
    SharkTrial = 3,
    ARENA = 4,
    RAID = 5,
    PARTY = 6,
    Trial = 7,
}
