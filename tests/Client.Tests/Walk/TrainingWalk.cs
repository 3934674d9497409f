/*
 * Lists the training pages for the page walk. Pop-ups get their argument handed to them, while the
 * pages of a running training are reached through Begin, which triggers the buttons a player would
 * press.
 */
using Dorvane.BaseGame;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class TrainingWalk : PageWalk<TrainingWalk>
{
    public override IEnumerable<PageRow> Rows =>
    [
        PopUp(SOCIAL_TRAIN_CHOOSE, _ => Room),
        PopUp(SHARK_POWER_INFO_TRAINING, _ => new SimpleObject<string, string>(Room, Pupil.Id)),
        Reached(SOCIAL_TRAIN_CHOOSE_SKILL, game => Begin(game)),
        Reached(SOCIAL_TRAIN_SKIP, game => Begin(game).Leave()),
        Reached(SOCIAL_TRAIN_RESULT, game =>
        {
            Begin(game).Leave();
            game.Await<SocialTrainSkipTime>().skip.Trigger();
        }),
        PopUp(SOCIAL_TRAIN_RESULT, _ => new SocialTrainResult.Data(Room, Pupil, Pupil, null)) with { Case = "without a training" },
        PopUp(SOCIAL_TRAIN_SKILL_TIP, game => new TrainingSkillTipParam(new(Pupil.Breed, 0, "PASSIVE_ALLYDEATH_ATKUP", 1), game.Spot)),
    ];

    private static string Room => WalkGame.Building("3101");

    private static FishData Pupil => DataManager.Fishes!.GetWithBreedId("100027")!;

    /// <summary>
    /// Returns only once the confirm panel is active, so callers can call Leave on the result at
    /// once. A panel that stays inactive fails the test in Until after 300 frames of 0.1 seconds.
    /// </summary>
    private static SocialTrainChooseSkill Begin(WalkGame game)
    {
        game.Pages.PopUpPage(SOCIAL_TRAIN_CHOOSE, arg: Room);
        game.Await<SocialTrainChooseShark>().foodCostButton.Trigger();
        SocialTrainChooseSkill lottery = game.Await<SocialTrainChooseSkill>();
        game.Until(() => lottery.confirmPanel.Active);
        return lottery;
    }
}
