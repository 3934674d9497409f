using Vantor;

namespace ZOLT;

/// <summary>Celebrates a finished training. The shark goes back to the village, or trains again.</summary>
public sealed class SocialTrainResult : TrainingPage
{
    private Data data = null!;

    /// <param name="buildingId">The room.</param>
    /// <param name="previousData">The shark as it was until then; it may have grown while it trained.</param>
    /// <param name="afterData">The shark as it comes out.</param>
    /// <param name="trainingData">The training that is over; without one the page shows no skill.</param>
    public sealed record Data(string buildingId, FishData previousData, FishData afterData, FishTrainData? trainingData);

    public PressWidget trainingAgain { get; set; } = null!;

    public TrainedSkillView targetSkill { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        data = Need<Data>(argObj);
        TrainSkillData? trained = data.trainingData?.skillData;
        targetSkill.SceneObject.Active = trained is not null;
        if (trained?.skillIndex is { } slot)
        {
            targetSkill.Show(data.afterData, slot, data.afterData.GetSkillLevel()[slot] - data.previousData.GetSkillLevel()[slot]);
        }
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            base.CloseSelf(animType);
            SendSharkBack();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        AudioManager.Play("ZOLTUISocialTrainResultOs");
        AudioManager.Play("ZOLTUITrainingCompleteOs");
        trainingAgain.AddButtonClickEvent(OnTrainingAgain);
    }

    private void OnTrainingAgain()
    {
        AudioManager.Stop(Music);
        CloseKeepingStage();
        SendSharkBack();
        facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_TRAIN);
        PageManager?.PopUpPage(
            PageEnum.SOCIAL_TRAIN_CHOOSE, PageAnimationType.SHOW_FROM_BOTTOM, new SimpleObject<string, string>(data.buildingId, data.afterData.Id),
            single: true);
    }

    private void SendSharkBack() => facade.SendMessageCommand(NotiConst.SHOW_TRAINING_BACK, new TrainingRoom.TrainingBackdata(data.afterData, data.buildingId));
}
