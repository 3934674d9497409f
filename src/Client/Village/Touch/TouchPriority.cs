namespace ZOLT;

/// <summary>Why a building gets a touch before what lies in front of it.</summary>
[Flags]
public enum TouchPriority
{
    NONE = 0,
    CLAIM_FOOD = 1,
    CLAIM_BUILDING = 2,
    EDIT_BUILDING = 4,
}
