/*
 * Maps each type of building to an ordered list of behaviours and builds them.
 * CreateBuildingBehaviour makes one carrier object for a building and has AttachBehaviourToGO add
 * a script for each entry of its list. ClassOf finds the script's class by its name, so the enum,
 * the table and the class names have to change together. The order of a list matters, since a
 * behaviour that handles a tap keeps it from those after it.
 */
using Vantor;
using static ZOLT.BuildingBehaviourInjectLib.eBehaviourClass;

namespace ZOLT;

/// <summary>Which behaviours a kind of building has.</summary>
public static class BuildingBehaviourInjectLib
{
    /// <summary>In the order in which they are offered a tap.</summary>
    private static readonly Dictionary<BuildingType, eBehaviourClass[]> InjectLib = new()
    {
        [BuildingType.FACTORY] = [CallFoodProduceUpgradeSkipUI, AutoRenewalProducer, CallFoodProduceUpgradeUI],
        [BuildingType.GOLD_MINE] = [CallFoodProduceUpgradeSkipUI, AutoRenewalProducer, CallFoodProduceUpgradeUI],
        [BuildingType.STORAGE] = [CallStorageUIUpgradeSkipUI, eBehaviourClass.CameraFocus, CallStorageUI],
        [BuildingType.TRAINING_FOOD] = [eBehaviourClass.CameraFocus],
        [BuildingType.BREEDING_ROOM] = [Breeding],
        [BuildingType.SOCIAL_TRAINING_ROOM] = [Training],
        [BuildingType.MATERIAL] = [CallOptionalProduceSkipUI, CallOptionalProduceOrderUI, OptionalProducer],
        [BuildingType.FEEDING_ROOM] = [Feeding],
        [BuildingType.QUEST_BUILDING] = [CallQuestUI],
        [BuildingType.CLAN_BUILDING] = [CallClanUI],
        [BuildingType.FISH_MARKET] = [CallFoodExchangeUI],
        [BuildingType.CLAN_SHOP] = [CallClanShopUI],
        [BuildingType.LIBRARY] = [eBehaviourClass.CameraFocus, CallPediaUI],
        [BuildingType.IAP_SHOP] = [eBehaviourClass.CameraFocus, CallIAPUI],
        [BuildingType.ARENA] = [eBehaviourClass.CameraFocus, eBehaviourClass.Arena],
    };

    /// <summary>What a tap can do: each names its class, which begins with "BuildingBehaviour_".</summary>
    public enum eBehaviourClass
    {
        /// <summary>
        /// The names of these members are used as text to find classes, so renaming one without its
        /// class makes the attaching fail at run time, not at compile time.
        /// </summary>
        CallFoodProduceUpgradeSkipUI,
        AutoRenewalProducer,
        ShowLockedHint,
        CallFoodProduceUpgradeUI,
        CameraFocus,
        CallStorageUIUpgradeSkipUI,
        CallStorageUI,
        OptionalProducer,
        CallOptionalProduceOrderUI,
        CallOptionalProduceSkipUI,
        Training,
        Feeding,
        Breeding,
        CallQuestUI,
        CallClanUI,
        CallFoodExchangeUI,
        CallClanShopUI,
        CallPediaUI,
        CallIAPUI,
        Arena,
    }

    /// <summary>Makes the object that carries a building's behaviours.</summary>
    public static SceneObject CreateBuildingBehaviour(BuildingData data, SceneObject holder)
    {
        SceneObject carrier = new($"BuildingBehaviour_{data.Name}_{data.Id}", holder);
        // A type without an entry gets an empty list, so its carrier exists but has no behaviours.
        foreach (eBehaviourClass behaviour in InjectLib.GetValueOrDefault((BuildingType)data.Type, []))
        {
            AttachBehaviourToGO(behaviour, carrier, data);
        }

        return carrier;
    }

    /// <returns>False when the game has no such behaviour.</returns>
    public static bool AttachBehaviourToGO(eBehaviourClass behaviour, SceneObject carrier, BuildingData data)
    {
        // A number cast to the enum may match no member, and then there is no class name to look
        // up.
        if (!Enum.IsDefined(behaviour))
        {
            return false;
        }

        ((BuildingBehaviourBase)carrier.AddScript(ClassOf(behaviour))).Init(data);
        return true;
    }

    /// <summary>
    /// Arena becomes "ZOLT.BuildingBehaviour_Arena". One member differs from its class and is
    /// translated here. A name without a namespace-qualified match throws, and the classes must be
    /// in this assembly, because the name states no other.
    /// </summary>
    private static Type ClassOf(eBehaviourClass behaviour) => Type.GetType(
        $"{typeof(BuildingBehaviourBase).Namespace}.BuildingBehaviour_{(behaviour == CallStorageUIUpgradeSkipUI ? "CallStorageUpgradeSkipUI" : behaviour)}",
        throwOnError: true)!;
}
