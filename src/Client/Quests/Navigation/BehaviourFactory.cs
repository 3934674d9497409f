/*
 * Turns a quest's type into a way, an object that leads the player to where the quest can be done.
 * CreateMilestone and CreateDaily work alike: they read the type's scenes from the settings asset,
 * then a switch picks the class and hands it what it needs. Nothing moves until the caller runs Go
 * on the result. Some fights pass through ToNextFight, which looks at the trials' progress at
 * once, so its choice fits the time of creation.
 */
using Type = ZOLT.MilestoneQuestConfig.Type;

namespace ZOLT;

/// <summary>Knows where each kind of quest can be done.</summary>
public static class BehaviourFactory
{
    /// <summary>
    /// Looked up anew on each read. The asset must be there before a way is created: the ! only
    /// quiets the compiler, and a null would throw at the first call on it.
    /// </summary>
    private static QuestBehaviourSettings Settings => GlobalAssetbundleReference.GetInstance().QuestBehaviourSettings!;

    /// <summary>The way to a milestone quest; null for kinds that have none.</summary>
    public static Behaviour? CreateMilestone(Base call, MilestoneQuestBase quest)
    {
        // A type that no scene lists gets an empty list, which is valid: Go then stays in the
        // current scene. With several scenes Go stays if the current one is among them, and
        // otherwise takes the first.
        List<SceneType> scenes = Settings.GetMilestoneSetting(quest.Type);
        switch (quest.Type)
        {
            case Type.FEED_SHARK or Type.SHARK_FEEDING or Type.LEVEL_UP_SHARK or Type.HAVE_MAX_LEVEL_SHARK or Type.HAVE_SHARK_OF_LEVEL
                or Type.HAVE_ADULT_SHARK_OF_STAR or Type.SHARK_FEEDING_GIANT_FOOD:
                return new GoToPediaBehaviour(call, scenes, forShark: true);
            case Type.UNLOCK_FROM_PEDIA or Type.COMPLETE_PEDIA_FAMILY or Type.HAVE_COMPLETED_FAMILY or Type.UNLOCK_MYSTERY_BREED:
                return new GoToPediaBehaviour(call, scenes, forShark: false);
            case Type.LEVEL_UP_BUILDING:
                return new GoToBuildingBehaviour(call, scenes, BuildingType.STORAGE);
            case Type.REQUEST_FOOD or Type.DONATE_FOOD or Type.LEND_SHARK or Type.JOIN_CLAN:
                return new GoToBuildingBehaviour(call, scenes, BuildingType.CLAN_BUILDING);
            case Type.EXCHANGE_FOOD:
                return new GoToBuildingBehaviour(call, scenes, BuildingType.FISH_MARKET);
            case Type.JOIN_BATTLE or Type.WIN_BATTLE or Type.REACH_TIER:
                return new GoToPVPBehaviour(call, scenes);
            case Type.BREED_TIMES or Type.BREED_NEW_SHARK or Type.BREED_SHARK_OF_STAR or Type.HAVE_SHARK_OF_STAR or Type.HAVE_SHARK_TYPES
                or Type.INCREASE_BREED_POSSIBILITY or Type.HAVE_BREED:
                return new GoToBreedingHouseBehaviour(call, scenes);
            case Type.SOCIAL_BREED_TIMES or Type.START_SOCIAL_BREED_TIMES:
                return new GoToSocialBreedingBehaviour(call, scenes);
            case Type.PICK_PROSPERITY_FOOD_BONUS:
                return new OpenProsperityUIBehaviour(call, scenes);
            // Joining needs an event that CanJoin accepts now; completing takes one that is merely
            // not cooling down. A Param2 of "3" admits only events of type 3, while text that is
            // no number admits every type.
            case Type.JOIN_MAP_EVENT or Type.COMPLETE_MAP_EVENT:
                return new GoToArenaEventBehaviour(call, scenes, quest.Param2, onlyJoinable: quest.Type == Type.JOIN_MAP_EVENT);
            // The scenes read above play no part here: EditTeamBehaviour brings its own, and the
            // duel that may replace it takes those of JOIN_BATTLE. ToNextFight tests for this very
            // class to choose ARENA_EDIT_TEAM_HINT, so another class here would change the hint.
            case Type.USE_SHARK_TYPE_IN_BATTLE or Type.CHANGE_BATTLE_TEAM or Type.USE_SHARK_OF_STAR_IN_BATTLE or Type.USE_SHARK_IN_BATTLE
                or Type.JOIN_BATTLE_ALL_SAME_STAR:
                return ToNextFight(call, new EditTeamBehaviour(call));
            case Type.UNLOCK_REEF_AREA or Type.UNLOCK_REEF_AREA_TIMES:
                return new GoToNextUnlockAreaBehaviour(call, scenes);
            // These types carry the species in Param2; HAVE_SHARK_OF_BREED below carries it in
            // Param1.
            case Type.FEED_TO_LEVEL or Type.HAVE_BREED_OF_LEVEL:
                return new OpenSharkInfoUIBehaviour(call, scenes, quest.Param2);
            case Type.HAVE_SHARK_OF_BREED:
                return new GoBreedingBehaviour(call, scenes, quest.Param1);
            case Type.CLAIM_DAILY_QUEST or Type.CLAIM_DAILY_CHEST:
                return new GoToQuestDailyBehaviour(call, scenes);
            case Type.PREPARE_PARTY or Type.START_PARTY:
                return new GoToPartyBehaviour(call, scenes);
            case Type.USE_SKILL_IN_BATTLE or Type.USE_FISH_SKILL_IN_BATTLE:
                return ToNextFight(call, new GoToTrialSectionBehaviour(call, scenes));
            case Type.FINISH_TRIAL or Type.WIN_TRIAL or Type.COMPLETE_TRIAL_LEVEL:
                return new GoToTrialSectionBehaviour(call, scenes);
            // Param1 must be a whole number: int.Parse throws otherwise, already while the way is
            // created. With "7" the way leads to the section of land 7, whatever the next fight
            // is.
            case Type.TRIAL_EXPLORATION:
                return new GoToTrialSectionBehaviour(call, scenes, int.Parse(quest.Param1));
            default:
                return null;
        }
    }

    /// <summary>The way to a daily quest; null for kinds that have none.</summary>
    public static Behaviour? CreateDaily(Base call, DailyQuestBase quest)
    {
        List<SceneType> scenes = Settings.GetDailySetting(quest.Type);
        switch (quest.Type)
        {
            case DailyQuestConfig.Type.FEED_SHARK or DailyQuestConfig.Type.SHARK_FEEDING or DailyQuestConfig.Type.LEVEL_UP_SHARK
                or DailyQuestConfig.Type.SHARK_FEEDING_GIANT_FOOD:
                return new GoToPediaBehaviour(call, scenes, forShark: true);
            case DailyQuestConfig.Type.JOIN_BATTLE or DailyQuestConfig.Type.WIN_BATTLE or DailyQuestConfig.Type.OPEN_BATTLE_CHEST:
                return new GoToPVPBehaviour(call, scenes);
            // Shark types and stars lead to the fight here, not to the team as for milestones, so
            // a duel that replaces it shows ARENA_BATTLE_HINT. Its scenes still come from the
            // milestone table.
            case DailyQuestConfig.Type.USE_SKILL_IN_BATTLE or DailyQuestConfig.Type.USE_SHARK_TYPE_IN_BATTLE
                or DailyQuestConfig.Type.USE_FISH_SKILL_IN_BATTLE or DailyQuestConfig.Type.USE_SHARK_OF_STAR_IN_BATTLE:
                return ToNextFight(call, new GoToTrialSectionBehaviour(call, scenes));
            case DailyQuestConfig.Type.BREED_TIMES or DailyQuestConfig.Type.BREED_NEW_SHARK or DailyQuestConfig.Type.INCREASE_BREED_POSSIBILITY:
                return new GoToBreedingHouseBehaviour(call, scenes);
            case DailyQuestConfig.Type.SOCIAL_BREED_TIMES or DailyQuestConfig.Type.SOCIAL_BREED_NEW_SHARK
                or DailyQuestConfig.Type.START_SOCIAL_BREED_TIMES:
                return new GoToSocialBreedingBehaviour(call, scenes);
            case DailyQuestConfig.Type.REQUEST_FOOD or DailyQuestConfig.Type.DONATE_FOOD or DailyQuestConfig.Type.LEND_SHARK:
                return new GoToBuildingBehaviour(call, scenes, BuildingType.CLAN_BUILDING);
            case DailyQuestConfig.Type.JOIN_MAP_EVENT:
                return new GoToArenaEventBehaviour(call, scenes, quest.Param2, onlyJoinable: false);
            default:
                return null;
        }
    }

    /// <summary>To the trials. Where all are won nobody fights any more, and the way leads to a duel.</summary>
    private static Behaviour ToNextFight(Base call, Behaviour toTrials) => call.TrialManager.GetNextLevel() is null
        ? new GoToPVPBehaviour(
            call, Settings.GetMilestoneSetting(Type.JOIN_BATTLE),
            toTrials is EditTeamBehaviour ? PageEnum.ARENA_EDIT_TEAM_HINT : PageEnum.ARENA_BATTLE_HINT)
        : toTrials;
}
