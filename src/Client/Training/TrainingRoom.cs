/*
 * Shows one training hall in step with its training record and answers taps on it. The record is
 * looked up by building id on each read, and the state is computed from it and the server time.
 * Loading and status messages for this building both lead to OnUpdateState, which refreshes the
 * sign each time but switches the building's look and motion only when the state has changed. A
 * tap sends the record to the shark stage, then collects a finished shark or opens a page.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>A training hall. Its sign says how long its shark still trains; a tap leads to whatever is to be done there.</summary>
[BuildingView(BuildingType.SOCIAL_TRAINING_ROOM)]
public sealed class TrainingRoom : BuildingBase
{
    private const float ReturnSeconds = 3;

    private BuildingSign trainingSign = null!;
    /// <summary>
    /// The state last applied to image, parts and motion. It starts at the enum's default, so a
    /// first update that finds that same value leaves those three untouched.
    /// </summary>
    private TrainingStatus.eState state;

    /// <summary>A shark comes out of a room.</summary>
    public sealed record TrainingBackdata(FishData fish, string buildingId);

    /// <summary>A room that was never used has no record yet, and looking at it makes none.</summary>
    private TrainingStatus status => DataManager.TrainingStatuses!.Find(BuildingUID) ?? new TrainingStatus { buildingId = BuildingUID! };

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        // Both messages carry a building id, and one meant for another hall passes without effect.
        if (message is { Name: NotiConst.SOCIAL_TRAINING_STATUS_CHANGE, Body: string room } && room == BuildingUID)
        {
            OnUpdateState();
        }
        else if (message is { Name: NotiConst.SHOW_TRAINING_BACK, Body: TrainingBackdata back } && back.buildingId == BuildingUID)
        {
            AudioManager.Play("ZOLTSFXSharkBirthOs");
            Play("Claim", ReturnSeconds);
            FrogmanAndSharkManager.Instance?.BringNewborn(back.fish, GetLocationOfVfx().Transform.Position);
        }
    }

    public override void ToFocus()
    {
        if (DataManager.Fishes!.GetAll().Exists(static fish => fish.IsAdult))
        {
            base.ToFocus();
        }
        else
        {
            facade.ShowHint("SHARK_CANNOT_TRAIN");
        }
    }

    public override void OnSelected()
    {
        // With either training page already open, a further tap ends here, before the stage is
        // toggled or a shark collected again.
        if (PageManager is not { } pages || pages.GetPopUpPageInfo(PageEnum.SOCIAL_TRAIN_CHOOSE) is not null
            || pages.GetPopUpPageInfo(PageEnum.SOCIAL_TRAIN_SKIP) is not null)
        {
            return;
        }

        base.OnSelected();
        // Read once, because a hall without a record gets a new empty status at each read; stage,
        // switch and pages thus share one object.
        TrainingStatus room = status;
        facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_TRAIN, room);
        switch (room.GetState(TimeUtil.ServerTime))
        {
            case TrainingStatus.eState.NULL:
                pages.PopUpPage(PageEnum.SOCIAL_TRAIN_CHOOSE, PageAnimationType.SHOW_FROM_BOTTOM, room.buildingId, single: true);
                break;
            // The guard itself does the collecting. If CollectShark returns false, the switch goes
            // on to the default case, so a finished hall then opens the same skip page as one
            // still training.
            case TrainingStatus.eState.FINISH when SocialTrainManager.Instance.CollectShark(
                new FinishTrainingShark { buildingId = room.buildingId, trainingId = room.trainData!.trainingId }, showResult: true):
                break;
            default:
                pages.PopUpPage(
                    PageEnum.SOCIAL_TRAIN_SKIP, PageAnimationType.SHOW_FROM_BOTTOM, new SocialTrainSkipTimeParam(room.buildingId, showDeluxeAnim: false),
                    single: true);
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.SOCIAL_TRAINING_STATUS_CHANGE, NotiConst.SHOW_TRAINING_BACK]);
        base.OnCreated();
        SelectToFocusCamera = true;
        trainingSign = new SceneObject("Training", GetLocationOfVfx()).AddScript<BuildingSign>(static sign => sign.Enabled = false);
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        // The record is looked up by this id, so without one neither the ring nor the state is set
        // up.
        if (BuildingUID is not null)
        {
            TrainingRingStage.Prepare(TrainingHelper.IsDeluxeRoom(DataManager.PlayerData!, BuildingUID));
            OnUpdateState();
        }
    }

    private void OnUpdateState()
    {
        TrainingStatus room = status;
        TrainingStatus.eState now = room.GetState(TimeUtil.ServerTime);
        trainingSign.Enabled = now is TrainingStatus.eState.TRAINING or TrainingStatus.eState.FINISH;
        if (now == TrainingStatus.eState.TRAINING)
        {
            // A left time below zero is shown as zero: -2 becomes 0.
            trainingSign.ShowTimer(LumentaLocalization.TryGet(Data!.Name), Math.Max(0, room.LeftTime(TimeUtil.ServerTime)), room.trainData!.duration);
        }
        else if (now == TrainingStatus.eState.FINISH)
        {
            trainingSign.ShowDone("trophy");
        }

        if (now != state)
        {
            state = now;
            SetIdleImageEnabled(now == TrainingStatus.eState.NULL);
            BuildingParts parts = new(SceneObject);
            (parts.Busy, parts.Done) = (now == TrainingStatus.eState.TRAINING, now == TrainingStatus.eState.FINISH);
            Action move = now switch
            {
                TrainingStatus.eState.TRAINING => Motion.ToProduce,
                TrainingStatus.eState.FINISH => Motion.ToClaim,
                _ => Motion.ToIdle,
            };
            move();
        }
    }
}
