using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.Client;
using static ZOLT.GameplayBusGameplayState_Scene;

namespace ZOLT;

/// <summary>The ring of a training hall. A chosen shark swims in and waits; one that trains fights dolls; one that is done shows off.</summary>
public sealed class SharkStageTrain : SharkStageBase
{
    /// <summary>Degrees from its goal at which a turn is over.</summary>
    private const float Turned = 5;

    /// <summary>Long sharks wait farther from the player, by this many times the length of their front.</summary>
    private const float StandOff = 3;

    private const float CelebrationSeconds = 2;

    /// <summary>Radians a second.</summary>
    private const float LapSpeed = 0.9f;

    /// <summary>The half axes of the way that a shark circles between two dolls.</summary>
    private static readonly Vector3 Lap = new(1.3f, 0.35f, 0.9f);

    private string? buildingId;
    private FishData? sharkData;
    private SceneObject? previousShark;
    private TrainSharkVisual? wanderScript;
    private Vector3 lapMiddle;
    private Vector3 lockAnchor_ORI;
    private (Template Source, SceneObject Shown)? backGround;

    public enum TrainStageState
    {
        NULL,
        LOCK,
        TRAINING,
        LOCK_ENDTRAIN,
    }

    public enum ToggleCommand
    {
        ClearFish,
    }

    public Template backGroundAssetLink { get; set; } = null!;

    public Template deluxeBackGroundAssetLink { get; set; } = null!;

    public StageCamera stageCamera { get; set; } = null!;

    public LightSetting DeluxeLight { get; set; } = Art.StageLight.SharkPage;

    /// <summary>Where sharks come from, wait, show off after a training, and leave.</summary>
    public SceneObject startAnchor { get; set; } = null!;

    public SceneObject lockAnchor { get; set; } = null!;

    public SceneObject endTrainAnchor { get; set; } = null!;

    public SceneObject outAnchor { get; set; } = null!;

    /// <summary>Runs laps for the shark to follow.</summary>
    public SceneObject wanderAnchor { get; set; } = null!;

    /// <summary>Is put where the shark has to be for its jaws to reach the doll.</summary>
    public SceneObject dashAnchor { get; set; } = null!;

    public TrainingDollController DollController { get; set; } = null!;

    /// <summary>Celebrates the end of a training.</summary>
    public Template? EndVFX { get; set; }

    /// <summary>From nose to tail of a large shark that has not grown yet, in units of the stage.</summary>
    public float SharkLength { get; set; } = 2.6f;

    /// <summary>Sharks come and go at twice this speed, and turn by it.</summary>
    public float swimSpeed { get; set; } = 15;

    [NotAuthored]
    public TrainStageState state { get; private set; }

    /// <summary>Null while the ring is empty.</summary>
    public Transform? SharkTrans => wanderScript?.Transform;

    private bool IsDeluxeTrainingRoom => TrainingHelper.IsDeluxeRoom(DataManager.PlayerData!, buildingId);

    /// <param name="data">A room's status shows that room, a shark's id lets that shark swim in, nothing empties the ring, false closes the stage.</param>
    public override void Toggle(object? data)
    {
        switch (data)
        {
            case false:
                DestroyShark();
                SceneObject.Active = false;
                TriggerTutorial(eSubScene.NULL);
                break;
            case null or ToggleCommand.ClearFish:
                DestroyShark();
                break;
            case true:
                Open();
                ChangeState(TrainStageState.NULL);
                break;
            case string id:
                Open();
                if (id != sharkData?.Id && CreateShark(DataManager.Fishes!.Get(id)))
                {
                    ChangeState(TrainStageState.LOCK);
                }

                break;
            case TrainingStatus room:
                buildingId = room.buildingId;
                Open();
                bool trains = room.trainData?.fishId is { } trainee && (trainee == sharkData?.Id || CreateShark(DataManager.Fishes!.Get(trainee)));
                ChangeState(trains ? TrainStageState.TRAINING : TrainStageState.NULL);
                break;
        }
    }

    /// <summary>The shark leaves its dolls and comes before the player.</summary>
    public void EndTrain(FishData fish)
    {
        Open();
        if (fish.Id == sharkData?.Id || CreateShark(fish))
        {
            ChangeState(TrainStageState.LOCK_ENDTRAIN);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        (lapMiddle, lockAnchor_ORI) = (wanderAnchor.Transform.LocalPosition, lockAnchor.Transform.LocalPosition);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Engine.Part<StageWindow>().Touched += Touch;
        facade.SendMessageCommand(NotiConst.SHARK_STAGE_IN_TRAINING);
    }

    protected override void OnDisabled()
    {
        Engine.Part<StageWindow>().Touched -= Touch;
        base.OnDisabled();
    }

    protected override void OnUpdate()
    {
        (float sin, float cos) = MathF.SinCos((float)Engine.Time.Now * LapSpeed);
        wanderAnchor.Transform.LocalPosition = lapMiddle + (Lap * new Vector3(sin, sin * cos, cos));
        if (previousShark.Alive() && SwimTo(previousShark.Transform, outAnchor.Transform))
        {
            previousShark.Destroy();
            previousShark = null;
        }

        if (state is TrainStageState.LOCK or TrainStageState.LOCK_ENDTRAIN)
        {
            LockTo(wanderScript!, state == TrainStageState.LOCK ? lockAnchor : endTrainAnchor);
        }
    }

    private void Touch() => wanderScript?.SceneObject.GetScript<Animator>()!.AnswerTouch();

    private void Open()
    {
        SceneObject.Active = true;
        InitBackGround();
        TriggerTutorial(eSubScene.VILLAGE_TRAINING);
    }

    private void InitBackGround()
    {
        Template wanted = (IsDeluxeTrainingRoom ? deluxeBackGroundAssetLink : backGroundAssetLink)!;
        if (backGround?.Source != wanted)
        {
            backGround?.Shown.Destroy();
            backGround = (wanted, wanted.Copy(SceneObject));
            stageCamera.Shine(IsDeluxeTrainingRoom ? DeluxeLight : stageCamera.Light);
        }
    }

    /// <summary>Puts a shark at the start; the one before it swims out.</summary>
    private bool CreateShark(FishData? fish)
    {
        Engine.Part<GameArt>();
        if (fish is null || Engine.Assets.Load<Template>(new SharkVisual(fish.VisualId, SharkQuality.High, false, "").Path) is not { } model)
        {
            return false;
        }

        ChangeState(TrainStageState.NULL);
        previousShark.OrNull()?.Destroy();
        previousShark = wanderScript?.SceneObject;

        SceneObject shark = model.CopyAt(SceneObject, startAnchor.Transform.Position, startAnchor.Transform.Rotation);
        SharkStand stand = shark.GetScript<SharkStand>()!;
        shark.Transform.LocalPosition += stand.Position;
        shark.Transform.LocalScale = stand.Scale * SharkLength
            * VillageSettings.Instance.SharkScale.GetSharkScale(GlobalSharkScaleConfig.eFeature.STAGE_TRAIN, fish.LastBreakLevel);
        lockAnchor.Transform.LocalPosition = lockAnchor_ORI + (StandOff * stand.TrainingAnchorPosition);
        wanderScript = shark.AddScript<TrainSharkVisual>(visual => (visual.m_wanderAnchor, visual.Enabled) = (wanderAnchor, false));
        wanderScript.InitializeTariningBehavior(DollController.OnSharkArriveTrainingDoll, DollController.OnSharkBiteTrainingDoll);
        sharkData = fish;
        return true;
    }

    private void DestroyShark()
    {
        ChangeState(TrainStageState.NULL);
        previousShark.OrNull()?.Destroy();
        wanderScript?.SceneObject.Destroy();
        previousShark = null;
        wanderScript = null;
        sharkData = null;
    }

    private void ChangeState(TrainStageState newState)
    {
        if (newState == state || wanderScript is not { } shark)
        {
            return;
        }

        state = newState;
        StopRoutines();
        DollController.EndTraining();
        shark.AnimatorToIdle();
        shark.Enabled = newState == TrainStageState.TRAINING;
        if (newState == TrainStageState.TRAINING)
        {
            DollController.LaunchTraining(IsDeluxeTrainingRoom);
            StartRoutine(Train(shark, DollController));
        }
    }

    /// <summary>The shark swims to its place, turns to the player and hovers there.</summary>
    private void LockTo(TrainSharkVisual shark, SceneObject target)
    {
        if (!SwimTo(shark.Transform, target.Transform) || !RotateTo(shark.Transform, lockAnchor.Transform))
        {
            return;
        }

        shark.UpdateFeatureAnimatoryLayer_Manual(GlobalSharkAnimatorLayerConfig.eFeature.UI_TOUCH_FEEDBACK);
        if (state == TrainStageState.LOCK_ENDTRAIN)
        {
            shark.OnLevelUp();
            EndVFX?.CopyAt(SceneObject, shark.Transform.Position).Destroy(CelebrationSeconds);
        }

        state = TrainStageState.NULL;
    }

    /// <returns>Whether it is there.</returns>
    private bool SwimTo(Transform swimmer, Transform target)
    {
        Vector3 way = target.Position - swimmer.Position;
        if (way.Length() <= TrainSharkVisual.Unit)
        {
            swimmer.Position = target.Position;
            return true;
        }

        float step = 2 * swimSpeed * Engine.Time.FrameTime;
        swimmer.Rotation = Blend.Towards(swimmer.Rotation, Angles.LookRotation(way), float.RadiansToDegrees(step));
        swimmer.Position += swimmer.Forward * MathF.Min(step * TrainSharkVisual.Unit, way.Length());
        return false;
    }

    /// <returns>Whether it has turned.</returns>
    private bool RotateTo(Transform swimmer, Transform target)
    {
        bool isTurned = Vector3.Dot(swimmer.Forward, target.Forward) > MathF.Cos(float.DegreesToRadians(Turned));
        swimmer.Rotation = Blend.Lerp(swimmer.Rotation, target.Rotation, isTurned ? 1 : swimSpeed * Engine.Time.FrameTime);
        return isTurned;
    }

    /// <summary>Round after round: wait for the doll, dash to it, bite until it bursts.</summary>
    private IEnumerator<Wait?> Train(TrainSharkVisual shark, TrainingDollController dolls)
    {
        while (true)
        {
            yield return Wait.Until(() => dolls.State == TrainingDollController.eState.WAITING);
            Vector3 doll = dolls.Doll!.ArrivePosition;

            // From the side with more room and a little from behind, so that the player sees the jaws.
            dashAnchor.Transform.Position = doll + (Vector3.Normalize(new(doll.X < Transform.Position.X ? 1 : -1, 0, 0.55f)) * shark.Reach);
            shark.DashTo(dashAnchor, biting: true);
            yield return Wait.Until(() => dolls.State != TrainingDollController.eState.WAITING);
            shark.Enabled = false;
            if (dolls.GetSharkTrainingAnimationBehavior(sharkData!.Breed.SharkClass) is { } move)
            {
                shark.PlayAnimation(move);
            }

            while (dolls.State == TrainingDollController.eState.FIGHTING)
            {
                shark.Face(doll);
                yield return null;
            }

            shark.AnimatorToIdle();
            shark.Enabled = true;
        }
    }
}
