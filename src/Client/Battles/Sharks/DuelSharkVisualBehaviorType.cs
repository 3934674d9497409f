/*
 * Numbers what a shark of a duel can be doing and builds the matching behaviours for one shark.
 * All lists them by rising number and leaves out BASE, so an entry's index is its number minus
 * one: DIE, 1, comes at index 0 and SKILL_PREPARE_OB, 20, at index 19. Whoever adds a behaviour
 * has to give it the same place in both. A call of All creates new objects, so what a behaviour
 * remembers lasts only as long as the caller keeps that list.
 */
namespace ZOLT;

/// <summary>What a shark of a duel can be seen doing.</summary>
public static class DuelSharkVisualBehaviorType
{
    /// <remarks>Behaviours run in this order, so the later one wins where two are on. "_OB" marks those who only watch.</remarks>
    public enum eType
    {
        /// <summary>
        /// Has no entry in All.
        /// </summary>
        BASE = 0,
        DIE = 1,
        PREPARE = 2,
        INTRO_DASH = 3,
        ROUND_DASH = 4,
        INTRO_DASH_OB = 5,
        ROUND_DASH_OB = 6,
        FIGHTING = 7,
        FIGHTING_OB = 8,
        ROUND_END_SLOW_MOTION = 9,
        ROUND_END_OB = 10,
        SWITCH_ON = 11,
        SWITCH_OFF = 12,
        SWITCH_OB = 13,
        /// <summary>
        /// The trigger group needs the InDisplay state and the prepare group needs Prepare, so the
        /// two are not due together.
        /// </summary>
        SKILL_TRIGGER_LITE_SOURCE = 14,
        SKILL_TRIGGER_LITE_TARGET = 15,
        SKILL_TRIGGER_CUTSCENE = 16,
        SKILL_TRIGGER_OB = 17,
        SKILL_PREPARE_SOURCE = 18,
        SKILL_PREPARE_TARGET = 19,
        SKILL_PREPARE_OB = 20,
    }

    /// <summary>One of each, in their order.</summary>
    public static IReadOnlyList<DuelSharkVisualBehavior> All(DuelSharkVisual shark) =>
    [
        new DuelSharkVisualBehavior_DIE(shark),
        new DuelSharkVisualBehavior_PREPARE(shark),
        new DuelSharkVisualBehavior_INTRO_DASH(shark),
        new DuelSharkVisualBehavior_ROUND_DASH(shark),
        new DuelSharkVisualBehavior_INTRO_DASH_OB(shark),
        new DuelSharkVisualBehavior_ROUND_DASH_OB(shark),
        new DuelSharkVisualBehavior_FIGHTING(shark),
        new DuelSharkVisualBehavior_FIGHTING_OB(shark),
        new DuelSharkVisualBehavior_ROUND_END_SLOW_MOTION(shark),
        new DuelSharkVisualBehavior_ROUND_END_OB(shark),
        new DuelSharkVisualBehavior_SWITCH_ON(shark),
        new DuelSharkVisualBehavior_SWITCH_OFF(shark),
        new DuelSharkVisualBehavior_SWITCH_OB(shark),
        new DuelSharkVisualBehavior_SKILL_TRIGGER_LITE_SOURCE(shark),
        new DuelSharkVisualBehavior_SKILL_TRIGGER_LITE_TARGET(shark),
        new DuelSharkVisualBehavior_SKILL_TRIGGER_CUTSCENE(shark),
        new DuelSharkVisualBehavior_SKILL_TRIGGER_OB(shark),
        new DuelSharkVisualBehavior_SKILL_PREPARE_SOURCE(shark),
        new DuelSharkVisualBehavior_SKILL_PREPARE_TARGET(shark),
        new DuelSharkVisualBehavior_SKILL_PREPARE_OB(shark),
    ];
}
