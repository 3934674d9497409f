/*
 * Names the reasons for which the game's rules refuse an action, one sealed exception per reason.
 * Each hands a ZOLTActionExceptionCode and a message or null to ZOLTActionException, which casts
 * the code to int for GameActionException; code that throws supplies just the ids. No two of the
 * sealed types share a code, so a new type needs a new enum member. The two farm exceptions also
 * pass on the exception that caused them. The last type clamps its time to 0 through uint.MaxValue
 * before formatting, because DateTimeOffset.FromUnixTimeSeconds throws on values outside its range
 * and would hide the real error.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT;

/// <summary>An action that the game's rules refuse.</summary>
public abstract class ZOLTActionException(ZOLTActionExceptionCode code, string? message, Exception? innerException = null)
    : GameActionException((int)code, message, innerException);

/// <summary>A rule is broken; the message says which.</summary>
public sealed class ValidationException(string msg)
    : ZOLTActionException(ZOLTActionExceptionCode.ValidationFailed, msg);

/// <summary>The player cannot pay.</summary>
public sealed class InsufficientResourcesException()
    : ZOLTActionException(ZOLTActionExceptionCode.InsufficientResources, "Insufficient Resources");

/// <summary>
/// The recipe lives on only in the message text; no property exposes it, so code that catches this
/// can tell the reason but not the recipe.
/// </summary>
public sealed class BreedRecipeNotExistException(string recipe)
    : ZOLTActionException(ZOLTActionExceptionCode.BreedRecipeNotExist, $"No Breed Recipe for:{recipe}");

public sealed class BreedRepositoryEmptyException()
    : ZOLTActionException(ZOLTActionExceptionCode.BreedRepositoryEmpty, "Failed to find any breed configuration");

public sealed class ItemIdNullException()
    : ZOLTActionException(ZOLTActionExceptionCode.ItemIdNull, "Item Id is null");

/// <summary>
/// The constructor takes the id first, but the message prints the type first: ("p1", "shop") reads
/// "No Pack Config for:shop:p1". Both are strings, so the compiler accepts them swapped.
/// </summary>
public sealed class PackConfigNotExistException(string packId, string packType)
    : ZOLTActionException(ZOLTActionExceptionCode.PackConfigNotExist, $"No Pack Config for:{packType}:{packId}");

public sealed class ArenaBubbleConfigNotExistException(string bubbleId)
    : ZOLTActionException(ZOLTActionExceptionCode.ArenaBubbleConfigNotExist, $"No Arena Bubble Config for:{bubbleId}");

/// <summary>
/// By its message the bubble's limit for today is used up, whereas
/// ArenaBubbleConfigNotExistException means that its config is missing; separate codes let a caller
/// tell the two apart.
/// </summary>
public sealed class ArenaBubbleDailyCollectOverflowException(string bubbleId)
    : ZOLTActionException(ZOLTActionExceptionCode.ArenaBubbleDailyCollectOverflow, $"Can't Collect Arena Bubble {bubbleId} Anymore Today");

/// <summary>
/// Zero counts as invalid too, by the wording of the message, not only negative values.
/// </summary>
public sealed class ArenaChestCDInvalidException()
    : ZOLTActionException(ZOLTActionExceptionCode.ArenaChestCDInvalid, "Arena.chestCD must be positive value");

public sealed class BuildingAlreadyExistsException(string buildingId)
    : ZOLTActionException(ZOLTActionExceptionCode.BuildingAlreadyExists, $"Building {buildingId}Already Exists");

public sealed class ProduceOrderCloseInvalidException()
    : ZOLTActionException(ZOLTActionExceptionCode.ProduceOrderCloseInvalid, "ProduceOrderData Error : Try to close a idle order!");

public sealed class CurrencyInvalidException(string itemId)
    : ZOLTActionException(ZOLTActionExceptionCode.CurrencyInvalid, $"Can not create currency with item id:{itemId}");

public sealed class UnpackItemFailedException()
    : ZOLTActionException(ZOLTActionExceptionCode.UnpackItemFailed, "Can't unpack unknown item");

public sealed class ItemActionInvalidException(string itemId)
    : ZOLTActionException(ZOLTActionExceptionCode.ItemActionInvalid, $"Not action for itemId:{itemId}");

public sealed class NewMapEventInvalidException()
    : ZOLTActionException(ZOLTActionExceptionCode.NewMapEventInvalid, "create an empty event!");

public sealed class TrophyDuplicateException(int trophyId)
    : ZOLTActionException(ZOLTActionExceptionCode.TrophyDuplicate, $"Duplicate trophy:{trophyId}");

public sealed class DailyQuestInvalidException(int slotId)
    : ZOLTActionException(ZOLTActionExceptionCode.DailyQuestInvalid, $"create an empty quest, slot[{slotId}].");

public sealed class BubbleRewardIdInvalidException(string bubbleId)
    : ZOLTActionException(ZOLTActionExceptionCode.BubbleRewardIdInvalid, $"Invalid bubble id : {bubbleId}");

public sealed class ConvertResourcesInvalidException()
    : ZOLTActionException(ZOLTActionExceptionCode.ConvertResourcesInvalid, "ConvertResources can't use resource other than diamond to buy item");

public sealed class FamilyNotExistException(string family)
    : ZOLTActionException(ZOLTActionExceptionCode.FamilyNotExist, $"No Familiy for {family}");

/// <summary>
/// The msg follows a fixed prefix, so it needs to hold only the detail; a null msg leaves the
/// prefix alone.
/// </summary>
public sealed class FamilyRewardInvalidException(string msg)
    : ZOLTActionException(ZOLTActionExceptionCode.FamilyRewardInvalid, $"Invalid family reward collect! {msg}");

public sealed class FinishInvalidTutorialException(string tutorialId)
    : ZOLTActionException(ZOLTActionExceptionCode.FinishInvalidTutorial, $"Try to finish invalid tutorial {tutorialId}");

/// <summary>
/// The code is named InvalidFeatureUnlock, unlike the type, so a search by the type's name misses
/// it.
/// </summary>
public sealed class FeatureUnlockException(string feature)
    : ZOLTActionException(ZOLTActionExceptionCode.InvalidFeatureUnlock, $"Try to get invalid feature unlock config {feature}");

public sealed class BreedNotExistException(string breedId)
    : ZOLTActionException(ZOLTActionExceptionCode.BreedNotExist, $"No Breed for id:{breedId}");

public sealed class NewReefRequestInvalidException()
    : ZOLTActionException(ZOLTActionExceptionCode.NewReefRequestInvalid, "create an empty reef request!");

/// <summary>
/// Type and code differ in name here too: the code is ObjectiveQuestConfigInvalid, and the message
/// speaks of an invalid config, not a missing one.
/// </summary>
public sealed class ObjectiveQuestNotExistException(int objectId)
    : ZOLTActionException(ZOLTActionExceptionCode.ObjectiveQuestConfigInvalid, $"invalid objective quest config for id:{objectId}");

/// <summary>
/// Passes null as the message, which the nullable parameter of ZOLTActionException permits; the
/// type and the code alone tell the reason.
/// </summary>
public sealed class ArenaFishListInvalidException()
    : ZOLTActionException(ZOLTActionExceptionCode.ArenaFishListInvalid, null);

/// <summary>One section of the trial farm could not be harvested.</summary>
public sealed class HaverstTrialFarmException(string sectionId, Exception innerException)
    : ZOLTActionException(ZOLTActionExceptionCode.HaverstTrialFarmFailed, $"HaverstTrialFarm {sectionId} met exception", innerException);

/// <summary>One area of the family farm could not be harvested.</summary>
public sealed class HaverstFamilyFarmException(string areaId, Exception innerException)
    : ZOLTActionException(ZOLTActionExceptionCode.HaverstFamilyFarmFailed, $"HaverstFamilyFarm {areaId} met exception", innerException);

/// <summary>An order's time makes no sense.</summary>
public sealed class InvalidProduceOrderOrderTimeException(string orderName, long orderTime)
    : ZOLTActionException(ZOLTActionExceptionCode.InvalidProduceOrderOrderTime,
        $"ProduceOrderData Error : Invalid order ({orderName}) time {DateTimeOffset.FromUnixTimeSeconds(Math.Clamp(orderTime, 0, uint.MaxValue)):yyyy-MM-dd HH:mm:ss}!");
