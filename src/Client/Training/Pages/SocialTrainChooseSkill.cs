using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Shows which skill a training will raise, and sells another draw.</summary>
public sealed class SocialTrainChooseSkill : TrainingPage
{
    private string buildingId = "";
    private List<SkillItemViewData> skillStatus = [];

    /// <summary>Holds the two buttons; it is away while the lottery runs.</summary>
    public SceneObject confirmPanel { get; set; } = null!;

    public CostButtonController retry { get; set; } = null!;

    public TrainingLottaryView lottaryView { get; set; } = null!;

    public UIList skillView { get; set; } = null!;

    public TrainingFlySkillView flySkill { get; set; } = null!;

    private TrainingStatus? Room => DataManager.TrainingStatuses!.Find(buildingId);

    /// <summary>Takes the room's id.</summary>
    public override void SetArg(object? argObj) => buildingId = argObj as string ?? "";

    /// <summary>The training is paid and runs, so to leave the page is to accept what was drawn.</summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (!IsValid || Room is not { IsTraining: true } room)
        {
            base.CloseSelf(animType);
            return;
        }

        facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_TRAIN, room);
        PageManager?.PopUpPage(
            PageEnum.SOCIAL_TRAIN_SKIP, PageAnimationType.SHOW_FROM_BOTTOM, new SocialTrainSkipTimeParam(buildingId, showDeluxeAnim: true), single: true);
        CloseKeepingStage();
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (DataManager.Fishes!.Get(Room?.trainData?.fishId) is not { } shark)
        {
            CloseSelf();
            return;
        }

        // The training may have begun from the page of a shark that was not the chosen one.
        facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_TRAIN, shark.Id);
        retry.OnButtonClick = () => Draw(isRetry: true);
        skillStatus = [.. SkillItemViewData.Of(shark).Where(static skill => skill.Level > 0)];
        lottaryView.Init(skillStatus);
        Draw(isRetry: false);
    }

    private void Draw(bool isRetry)
    {
        FishTrainData training = Room!.trainData!;
        GetTrainingSkillIndex getIndex = new()
        {
            buildingId = buildingId,
            trainingId = training.trainingId,
            isRetry = isRetry,
            eventID = SocialTrainManager.RunningEvent?.EventTypeID,
        };

        // Without a first draw of its own the page shows the one that came with the training.
        if (IsValid && (GameActionManager.TryRunAction(getIndex) || !isRetry))
        {
            confirmPanel.Active = false;
            skillView.Fill(skillStatus);
            lottaryView.RunLottaryAnim(training.skillData!, () => OnLottaryAnimationFinished(training.skillData!));
        }
    }

    private void OnLottaryAnimationFinished(TrainSkillData drawn)
    {
        AudioManager.Play("ZOLT_Bonus_LevelUp");
        SceneObject card = skillView[skillStatus.FindIndex(skill => skill.Slot == drawn.skillIndex)];
        flySkill.Play(card.GetScript<TrainingSkillIconView>()!, drawn.addLevel, () =>
        {
            confirmPanel.Active = true;
            retry.SetData(GetTrainingSkillIndexHelper.RetryCost(DataManager.GameConfigCollection));
        });
    }
}
