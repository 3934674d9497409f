/*
 * Follows one running training from the page's opening until its room is empty. SetArg keeps the
 * training and draws the skill; UpdateUIState, run there and on each status message for this room,
 * switches between the skip button with its countdown and the collect button. Both buttons hand an
 * action to SocialTrainManager, whose status message then comes back here and lets the page close.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <param name="buildingId">The room.</param>
/// <param name="showDeluxeAnim">The training has just begun: a golden hall shows the time that it saves.</param>
public sealed record SocialTrainSkipTimeParam(string buildingId, bool showDeluxeAnim);

/// <summary>Shows how long a training still takes, sells the rest of the time, and fetches the shark at the end.</summary>
public sealed class SocialTrainSkipTime : TrainingPage
{
    private string buildingId = "";
    /// <summary>
    /// Taken once in SetArg, so the buttons keep acting on the training the page was opened for,
    /// while Room is looked up afresh at each use.
    /// </summary>
    private FishTrainData trainData = null!;

    public PressWidget collect { get; set; } = null!;

    public PressWidget info { get; set; } = null!;

    public SocialTrainSharkPopupInfo infoView { get; set; } = null!;

    /// <summary>The skill that is trained.</summary>
    public TrainedSkillView skillView { get; set; } = null!;

    public CooldownTimeBar remainTime { get; set; } = null!;

    public CostButtonController skip { get; set; } = null!;

    private TrainingStatus Room => DataManager.TrainingStatuses!.Find(buildingId)!;

    private SkipTrainingShark SkipAction => new() { buildingId = buildingId, trainingId = trainData.trainingId };

    public override void SetArg(object? argObj)
    {
        SocialTrainSkipTimeParam param = Need<SocialTrainSkipTimeParam>(argObj);
        buildingId = param.buildingId;
        trainData = DataManager.TrainingStatuses!.Find(buildingId)?.trainData ?? throw new ArgumentException("Nobody trains in the room", nameof(argObj));
        FishData shark = DataManager.Fishes!.Get(trainData.fishId)!;
        FishSkillStatus skill = shark.GetSkills(true)[trainData.skillData!.skillIndex];
        // Caps the drawn levels at what the skill can still gain: 3 drawn at level 9 of 10 show as
        // +1, and at the highest level the gain is hidden.
        skillView.Show(shark, skill.skillIndex, Math.Min(trainData.skillData.addLevel, skill.maxLevel - skill.skillLevel));
        UpdateUIState();
        if (param.showDeluxeAnim && TrainingHelper.IsDeluxeRoom(DataManager.PlayerData!, buildingId))
        {
            // The saving is the full duration less the shortened one: 600 against 480 gives 120.
            remainTime.ShowSaving(Room.LeftTime(TimeUtil.ServerTime), trainData.originDuration - trainData.duration, trainData.originDuration);
        }
    }

    public override void OnMessage(IMessage message)
    {
        if (IsValid && message.Body as string == buildingId)
        {
            UpdateUIState();
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.SOCIAL_TRAINING_STATUS_CHANGE);
        base.OnCreated();
        AudioManager.Play(Music, music: true);
        skip.OnButtonClick = () => SocialTrainManager.Instance.SkipTrain(SkipAction, showResult: true);
        collect.AddButtonClickEvent(() =>
            SocialTrainManager.Instance.CollectShark(new() { buildingId = buildingId, trainingId = trainData.trainingId }, showResult: true));
        info.AddButtonClickEvent(() =>
        {
            AudioManager.Play("ZOLTUIPediaSwitchOs");
            infoView.Init(trainData);
        });
    }

    private void UpdateUIState()
    {
        long now = TimeUtil.ServerTime;
        TrainingStatus.eState state = Room.GetState(now);
        // An empty room means the shark has been fetched. The stage is kept because the result
        // page may already be open over it.
        if (state == TrainingStatus.eState.NULL)
        {
            CloseKeepingStage();
            return;
        }

        bool isOver = state == TrainingStatus.eState.FINISH;
        (skip.SceneObject.Active, collect.SceneObject.Active) = (!isOver, isOver);
        skip.SetData(SkipTrainingSharkHelper.GetCost(SkipAction, DataManager.GameConfigCollection, DataManager.PlayerData!, now));
        remainTime.SceneObject.Active = !isOver;
        // Measured against the full duration, not the shortened one, to match the total given to
        // ShowSaving.
        remainTime.UpdateCooldownView(Room.LeftTime(now), trainData.originDuration);
    }
}
