/*
 * Puts one shark on show and runs its feeding. Toggle with an id clears what the last shark left,
 * builds the model and starts two endless loops: ReleaseFood turns ordered food into fish,
 * CallToEat sends the shark after them. Messages feed these loops through requestFood, or start,
 * skip and end the scenes of growth. Both loops keep running during such a scene but do nothing to
 * the food while IsInCutscene holds. The routines must be stopped before new ones start, or two
 * pairs would work on the same food.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;
using static ZOLT.BattleSharkVisualHelper;
using static ZOLT.GameplayBusGameplayState_Scene;

namespace ZOLT.Feed;

/// <summary>The stage on which a shark is fed: schools of food come for every feed, the shark eats them and grows.</summary>
public sealed partial class SharkStageFeed : SharkStageBase
{
    private const float LevelSeconds = 2;

    /// <summary>
    /// Stays set when the stage closes. It also picks out, from the level-ups of all fish, those of
    /// the shark on show.
    /// </summary>
    private string? sharkId;
    /// <summary>
    /// The model that FoodController was last prepared with, kept so that the same food is not
    /// prepared twice in a row.
    /// </summary>
    private Template? foodModel;
    /// <summary>
    /// Fish ordered but not yet released. OnMessage adds to it, ReleaseFood and ClearFood set it
    /// back to 0.
    /// </summary>
    private int requestFood;
    private bool isLastFeedWithGiantFood;

    /// <summary>Carries the shark, which is as long as the holder is large.</summary>
    public SceneObject SharkHolder { get; set; } = null!;

    /// <summary>What the shark swims after between two bites.</summary>
    public SceneObject WanderAnchor { get; set; } = null!;

    public SharkStageBg Waters { get; set; } = null!;

    public SharkFeedingFoodController FoodController { get; set; } = null!;

    public float FeedWanderSpeed { get; set; } = 4;

    public float FeedRotateSpeed { get; set; } = 0.5f;

    /// <summary>Units a second in which the shark dashes.</summary>
    public float DashSpeed { get; set; } = 15;

    /// <summary>Distance from the food at which the shark begins its bite.</summary>
    public float LAUNCH_EATING_DIST { get; set; } = 15;

    /// <summary>Seconds between two bites, least and most.</summary>
    public Vector2 SHARK_EAT_FREQUENCY { get; set; } = new(5, 10);

    /// <summary>Seconds between two looks for food that waits, least and most.</summary>
    public Vector2 FOOD_RELEASE_FREQUENCY { get; set; } = new(0, 0.1f);

    /// <summary>Fish for one feed.</summary>
    public int FOOD_ORDER_AMOUNT { get; set; } = 20;

    /// <summary>Surrounds a shark that appears.</summary>
    public Template GenerateVFX { get; set; } = null!;

    public eJoint GenerateVFXJoint { get; set; } = eJoint.BODY;

    public float GenerateVFXLifetime { get; set; } = 0.3f;

    /// <summary>Celebrates a level that brings no growth.</summary>
    public Template LevelVFX { get; set; } = null!;

    /// <summary>
    /// FoodController holds the same reference; GenerateShark sets both together.
    /// </summary>
    [NotAuthored]
    public FeedSharkVisual? Shark { get; private set; }

    /// <summary>The stage's middle while there is no shark.</summary>
    public Vector3 SharkPosition => (Shark.OrNull()?.Transform ?? Transform).Position;

    /// <summary>
    /// Looked up at each use, so it gives what the collection holds now; null before a shark has
    /// been shown.
    /// </summary>
    private FishData? SharkData => sharkId is null ? null : DataManager.Fishes?.Get(sharkId);

    /// <param name="data">A shark's id shows that shark, true the last one again, false closes the stage.</param>
    public override void Toggle(object? data)
    {
        switch (data)
        {
            case false:
                StopRoutines();
                ClearFood();
                SceneObject.Active = false;
                TriggerTutorial(eSubScene.NULL);
                break;
            case true:
                SceneObject.Active = true;
                TriggerTutorial(eSubScene.VILLAGE_FEEDING);
                break;
            // An id without a fish matches no case and leaves the stage as it is.
            case string id when DataManager.Fishes?.Get(id) is { } fish:
                sharkId = id;
                SceneObject.Active = true;
                StopRoutines();
                ClearFood();
                // Has to follow StopRoutines, or a phase of the last shark could still come due
                // and change the states set here.
                ResetTransformations(fish);
                Waters.Refresh(fish.BreedId);
                GenerateShark(fish, usingVFX: true);
                LaunchFeedingFoodFactory();
                TriggerTutorial(eSubScene.VILLAGE_FEEDING);
                break;
        }
    }

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.FEED_SHARK when message.Body is Item food:
                isLastFeedWithGiantFood = DataManager.ConfigFood.IsGiantFood(food.ItemId);
                // Orders add up until the next look: two feeds in between make 40 fish in one
                // release, and the kind of the later feed counts for all of them.
                requestFood += FOOD_ORDER_AMOUNT;
                break;
            case PlayerDataUpdateEventConst.FISH_LEVEL_UP when message.Body is FishLevelUpEvent levelUp && levelUp.FishId == sharkId:
                OnLevelUp(levelUp, SharkData!);
                break;
            case NotiConst.CLEAR_SHARK_FOOD:
                ClearFood();
                Shark.OrNull()?.Transformed();
                break;
            case NotiConst.FISH_ADULT_TRANSFORM:
                StartAdultTransform();
                break;
            // The guarded case must stand before the plain one with the same name. One message
            // skips either scene, and the growth state tells which is running.
            case NotiConst.FISH_STOP_ADULT_TRANSFORM when GrowthTransState != eGrowthTransState.IDLE:
                SkipGrowthTransform();
                break;
            case NotiConst.FISH_STOP_ADULT_TRANSFORM:
                SkipAdultTransform();
                break;
        }
    }

    protected override void OnCreated()
    {
        // These are the names that OnMessage tells apart.
        MessageList.AddRange(
        [
            PlayerDataUpdateEventConst.FISH_LEVEL_UP, NotiConst.FEED_SHARK, NotiConst.CLEAR_SHARK_FOOD, NotiConst.FISH_ADULT_TRANSFORM,
            NotiConst.FISH_STOP_ADULT_TRANSFORM,
        ]);
        base.OnCreated();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        facade.SendMessageCommand(NotiConst.SHARK_STAGE_IN_FEEDING);
    }

    private void OnLevelUp(FishLevelUpEvent levelUp, FishData fish)
    {
        if (AdultTransState == eAdultTransState.BABY && fish.IsAdult)
        {
            StartAdultTransform();
        }
        else if (AdultTransState == eAdultTransState.ADULT && levelUp.OldFishLevel < fish.LastBreakLevel)
        {
            StartGrowthTransform();
        }
        else
        {
            LevelVFX.CopyAt(SceneObject, SharkPosition).Destroy(LevelSeconds);
        }
    }

    /// <summary>The new shark goes on where the one before it was.</summary>
    private void GenerateShark(FishData fish, bool usingVFX)
    {
        Engine.Part<GameArt>();
        // Loads before anything is touched, so a missing model leaves the shark before it, if any,
        // in place.
        if (Engine.Assets.Load<Template>(SharkPictures.ModelOf(fish)) is not { } template)
        {
            Engine.Log.Error($"The shark \"{SharkPictures.ModelOf(fish)}\" has no model.");
            return;
        }

        // The pose is read before the old shark is destroyed. The first shark starts at the
        // holder.
        Transform start = Shark.OrNull()?.Transform ?? SharkHolder.Transform;
        SceneObject model = template.CopyAt(SharkHolder, start.Position, start.Rotation);
        model.Name = $"CurrentFeedingShark__{fish.BreedName}";
        Shark.OrNull()?.SceneObject.Destroy();
        FoodController.Shark = Shark = model.AddScript<FeedSharkVisual>(shark =>
        {
            shark.FeedWanderSpeed = FeedWanderSpeed;
            shark.FeedRotateSpeed = FeedRotateSpeed;
            shark.m_wanderAnchor = WanderAnchor;
            (shark.LAUNCH_EATING_DIST, shark.FoodController) = (LAUNCH_EATING_DIST, FoodController);

            // The ways are short here, and all are swum at one speed.
            (shark.DASH_SPEED, shark.DASH_SPD_POW) = (DashSpeed, 0);
        });
        // Needs the Shark assigned above. It comes before the effect is attached, so that the
        // effect joins a model of final size.
        UpdateScale(fish);
        if (usingVFX)
        {
            SceneObject effect = GenerateVFX.Copy(SceneObject);
            // Changing the parent with the world pose kept saves the effect from taking on the
            // shark's scale and turn; the next line then moves it onto the joint.
            effect.SetParent(GetJoint(model, GenerateVFXJoint).SceneObject, keepWorldPose: true);
            effect.Transform.LocalPosition = Vector3.Zero;
            effect.Destroy(GenerateVFXLifetime);
        }
    }

    /// <summary>
    /// Needs a Shark whose model carries a SharkStand. The configured factor depends on the last
    /// break level, not on the level itself, so levels between two breaks leave it unchanged.
    /// </summary>
    private void UpdateScale(FishData fish) => Shark!.Transform.LocalScale = Shark.SceneObject.GetScript<SharkStand>()!.Scale
        * VillageSettings.Instance.SharkScale.GetSharkScale(GlobalSharkScaleConfig.eFeature.STAGE_FEED, fish.LastBreakLevel);

    /// <summary>
    /// Needs sharkId, which Toggle sets first. Each call starts a new pair of loops.
    /// </summary>
    private void LaunchFeedingFoodFactory()
    {
        Template food = FoodModels.Of(Engine, SharkFeedingService.GetFoodItem(DataManager.PlayerData!, sharkId!, 0)?.Name);
        if (food != foodModel)
        {
            FoodController.PrepareFood(foodModel = food);
        }

        StartRoutine(ReleaseFood());
        StartRoutine(CallToEat());
    }

    private IEnumerator<Wait?> ReleaseFood()
    {
        while (true)
        {
            if (requestFood > 0 && !IsInCutscene)
            {
                FoodController.ReleaseFood(requestFood, isLastFeedWithGiantFood);
            }

            // Set back even when nothing was released, so food ordered during a scene of growth is
            // dropped and does not pour in afterwards.
            requestFood = 0;
            yield return Wait.Seconds(Engine.Random.Range(FOOD_RELEASE_FREQUENCY));
        }
    }

    private IEnumerator<Wait?> CallToEat()
    {
        while (true)
        {
            if (FoodController.GetFoodCount() > 0 && !IsInCutscene)
            {
                // CallSharkEat does nothing unless the shark is wandering, so a call during a dash
                // is lost and the next follows 5 to 10 seconds later.
                FoodController.CallSharkEat();
            }

            yield return Wait.Seconds(Engine.Random.Range(SHARK_EAT_FREQUENCY));
        }
    }

    private void ClearFood()
    {
        // Without this, food ordered but not yet released would appear right after the clearing.
        requestFood = 0;
        FoodController.Clear();
    }
}
