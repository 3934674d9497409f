/*
 * Numbers the reasons carried by the exceptions derived from ZOLTActionException, counting up from
 * the value that ExceptionCode sets as the start of custom codes.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT;

/// <summary>Why the game's rules refuse an action.</summary>
public enum ZOLTActionExceptionCode
{
    /// <summary>
    /// Only this member has an explicit value; ValidationFailed is start + 1 and
    /// InvalidProduceOrderOrderTime start + 30. Inserting a member shifts those after it, so append
    /// new ones.
    /// </summary>
    Unkonwn = ExceptionCode.CustomExceptionCodeStart,
    ValidationFailed,
    InsufficientResources,
    BreedRecipeNotExist,
    BreedRepositoryEmpty,
    ItemIdNull,
    PackConfigNotExist,
    ArenaBubbleConfigNotExist,
    ArenaBubbleDailyCollectOverflow,
    ArenaChestCDInvalid,
    BuildingAlreadyExists,
    ProduceOrderCloseInvalid,
    CurrencyInvalid,
    UnpackItemFailed,
    ItemActionInvalid,
    NewMapEventInvalid,
    TrophyDuplicate,
    DailyQuestInvalid,
    BubbleRewardIdInvalid,
    ConvertResourcesInvalid,
    FamilyNotExist,
    FamilyRewardInvalid,
    FinishInvalidTutorial,
    InvalidFeatureUnlock,
    BreedNotExist,
    NewReefRequestInvalid,
    ObjectiveQuestConfigInvalid,
    ArenaFishListInvalid,
    HaverstTrialFarmFailed,
    HaverstFamilyFarmFailed,
    InvalidProduceOrderOrderTime,
}
