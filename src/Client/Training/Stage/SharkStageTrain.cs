using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.Client;
using static ZOLT.GameplayBusGameplayState_Scene;

namespace ZOLT;

/// <summary>The ring of a training hall. A chosen shark swims in and waits; one that trains fights dolls; one that is done shows off.</summary>
public sealed class SharkStageTrain : SharkStageBase
{
    private const float SwimSeconds = 1.1f;

    /// <summary>Radians a second.</summary>
    private const float LapSpeed = 0.9f;

    /// <summary>The half axes of the way that a shark circles between two dolls.</summary>
    private static readonly Vector3 Lap = new(1.3f, 0.35f, 0.9f);

    private string? buildingId;
    private FishData? sharkData;
    private SceneObject? previousShark;
    private TrainSharkVisual? wanderScript;
    private Vector3 lapMiddle;
    private (Template Source, SceneObject Shown)? backGround;

    public enum TrainStageState
    {
        NULL,
        LOCK,
        TRAINING,
        LOCK_ENDTRAIN,
    }

    public Template backGroundAssetLink { get; set; } = null!;

    public Template deluxeBackGroundAssetLink { get; set; } = null!;

    public StageCamera stageCamera { get; set; } = null!;

    public LightSetting DeluxeLight { get; set; } = LightSetting.SharkPage;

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

    /// <summary>From nose to tail, in units of the stage.</summary>
    public float SharkLength { get; set; } = 2.6f;

    [NotAuthored]
    public TrainStageState state { get; private set; }

    /// <summary>What the camera should look at; null while nobody trains.</summary>
    public Vector3? Focus => state != TrainStageState.TRAINING || wanderScript is null ? null
        : DollController.State is TrainingDollController.eState.WAITING or TrainingDollController.eState.FIGHTING
            ? Vector3.Lerp(wanderScript.Transform.Position, DollController.Doll!.ArrivePosition, 0.35f)
            : Vector3.Lerp(wanderScript.Transform.Position, Transform.Position, 0.4f);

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
            case null:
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
        lapMiddle = wanderAnchor.Transform.LocalPosition;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        facade.SendMessageCommand(NotiConst.SHARK_STAGE_IN_TRAINING);
    }

    protected override void OnUpdate()
    {
        (float sin, float cos) = MathF.SinCos((float)Engine.Time.Now * LapSpeed);
        wanderAnchor.Transform.LocalPosition = lapMiddle + (Lap * new Vector3(sin, sin * cos, cos));
    }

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
        if (fish is null || Engine.Assets.Load<Template>(SharkPictures.ModelOf(fish)) is not { } model)
        {
            return false;
        }

        ChangeState(TrainStageState.NULL);
        previousShark.OrNull()?.Destroy();
        previousShark = wanderScript?.SceneObject;
        previousShark?.GetScript<Hovering>()!.Leave(outAnchor.Transform.LocalPosition.X, SwimSeconds);
        previousShark?.Destroy(SwimSeconds);

        SceneObject shark = model.Copy(SceneObject, startAnchor.Transform.Position, startAnchor.Transform.Rotation);
        SharkRecipe recipe = shark.GetScript<SharkMotion>()!.Recipe!;
        shark.Transform.LocalScale = new Vector3(SharkLength / (recipe.Front + recipe.Back));
        shark.AddScript<Hovering>();
        wanderScript = shark.AddScript<TrainSharkVisual>(visual => (visual.m_wanderAnchor, visual.Enabled) = (wanderAnchor, false));
        wanderScript.InitializeTariningBehavior(() => DollController.Doll?.Attack(), () => DollController.Doll?.Bite(shark.Transform.Position));
        sharkData = fish;
        return true;
    }

    private void DestroyShark()
    {
        ChangeState(TrainStageState.NULL);
        previousShark.OrNull()?.Destroy();
        wanderScript?.SceneObject.Destroy();
        (previousShark, wanderScript, sharkData) = (null, null, null);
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
        shark.SceneObject.GetScript<Hovering>()!.Enabled = !shark.Enabled;
        if (newState == TrainStageState.TRAINING)
        {
            DollController.LaunchTraining(IsDeluxeTrainingRoom);
            StartRoutine(Train(shark, DollController));
        }
        else if (newState != TrainStageState.NULL)
        {
            StartRoutine(LockTo(shark.SceneObject, isDone: newState == TrainStageState.LOCK_ENDTRAIN));
        }
    }

    private IEnumerator<Wait?> LockTo(SceneObject shark, bool isDone)
    {
        shark.GetScript<Hovering>()!.SwimTo((isDone ? endTrainAnchor : lockAnchor)!.Transform, SwimSeconds);
        yield return Wait.Seconds(SwimSeconds);
        state = TrainStageState.NULL;
        if (isDone)
        {
            shark.GetScript<Animator>()!.SetTrigger("LevelUp");
            EndVFX?.Copy(SceneObject, shark.Transform.Position, Quaternion.Identity).Destroy(2);
        }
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
