using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>After a lost battle: what would make the player's team stronger, and the way there.</summary>
public sealed class BattleResultLoseHintView : Base
{
    public IconView Picture { get; set; } = null!;

    public Label Words { get; set; } = null!;

    public Button goActionButton { get; set; } = null!;

    /// <returns>False when there is nothing to advise, as in battles that choose the sharks.</returns>
    public bool ShowLoseHint(BattleEndCommand result, Action go)
    {
        if (BattleManager?.Service is not { } battle
            || (result.BattleEventInstanceId is { Length: > 0 } id
                && DataManager.MapEvent!.GetByInstanceId(id)?.EventType == MapEventConfig.Type.BATTLE_NSTAR_EVENT))
        {
            return false;
        }

        (string icon, string words, string action, Action plan) = Choose(battle);
        Picture.Icon = icon;
        Words.SetRawText(LumentaLocalization.TryGet(words, ("STARS", StarsToBreed(battle))));
        goActionButton.SetLocalization(action);
        goActionButton.AddButtonClickEvent(() =>
        {
            go();
            plan();
        });
        return true;
    }

    /// <summary>Rarer sharks before food, food before training.</summary>
    private (string Icon, string Words, string Action, Action Plan) Choose(BattleService battle)
    {
        IUnitFightable[] own = [.. battle.Data.Members.PlayersInfo.Select(static shark => shark.StaticData)];
        int stars = own.Sum(StarsOf);
        bool isWeaker = stars < battle.Data.Members.OpponentsInfo.Sum(static shark => StarsOf(shark.StaticData));
        if (!isWeaker && own.Where(static shark => shark.Level < BreedOf(shark).MaxLevel).MinBy(static shark => shark.Level) is { } hungriest)
        {
            return ("food", "BATTLE_ADVICE_FEED", "FEEDING_BUTTON", () => PlanFeeding(hungriest.Id));
        }

        return isWeaker || own.All(HasAllSkills)
            ? ("egg", "BATTLE_ADVICE_BREED", "BUTTON_GO_BREED", static () => GoPlan.ScheduleGoToBuilding(BuildingType.BREEDING_ROOM, null))
            : ("book", "BATTLE_ADVICE_TRAIN", "BUTTON_TRAINING", static () => GoPlan.ScheduleGoToBuilding(BuildingType.SOCIAL_TRAINING_ROOM, null));
    }

    /// <summary>The choice of a shark to feed opens as soon as the village is there.</summary>
    private void PlanFeeding(string fishId) => facade.GetManager<SchedulePageManager>(ManagerName.SchedulePage)?.ScheduleSinglePopUpPage(
        PageEnum.FEED_CHOOSE, new(new ScheduledPageConditionScene(SceneType.VILLAGE)), PageAnimationType.SHOW_FROM_BOTTOM, new SimpleObject<string?>(fishId));

    /// <summary>One more than the team's commonest shark has, and no fewer than three.</summary>
    private static int StarsToBreed(BattleService battle) =>
        Math.Clamp(battle.Data.Members.PlayersInfo.Min(static shark => StarsOf(shark.StaticData)) + 1, 3, 5);

    private static int StarsOf(IUnitFightable shark) => BreedOf(shark).Star;

    private static Breed BreedOf(IUnitFightable shark) => DataManager.Breeds.Get<Breed>(shark.BreedId);

    private static bool HasAllSkills(IUnitFightable shark) =>
        shark.GetSkillLevel().Zip(BreedOf(shark).GetMaxSkillLevel()).All(static pair => pair.First >= pair.Second);
}
