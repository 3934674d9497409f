using System.Numerics;
using Vantor;
using ZOLT.Art;
using ZOLT.Art.Sharks;
using ZOLT.Client;
using static ZOLT.GameplayBusGameplayState_Scene;

namespace ZOLT.Feed;

/// <summary>The stage on which a shark is fed: schools of food come for every feed, the shark eats them and grows.</summary>
public sealed class SharkStageFeed : SharkStageBase
{
    /// <summary>Young sharks are shown this much smaller than fully grown ones.</summary>
    private const float SmallestShare = 0.82f;
    private const float LongestCelebration = 5;

    private string? sharkId;
    private string visualPath = "";
    private Template? foodModel;
    private int requestFood;
    private bool isLastFeedWithGiantFood;
    private SceneObject? effect;
    private Routine? change;

    /// <summary>Carries the shark.</summary>
    public SceneObject SharkHolder { get; set; } = null!;

    /// <summary>Where the shark rests.</summary>
    public SceneObject WanderAnchor { get; set; } = null!;

    public SharkStageBg Waters { get; set; } = null!;

    public SharkFeedingFoodController FoodController { get; set; } = null!;

    /// <summary>Length of a fully grown shark in units of the stage.</summary>
    public float Room { get; set; } = 4;

    /// <summary>Seconds between two bites, least and most.</summary>
    public Vector2 SHARK_EAT_FREQUENCY { get; set; } = new(5, 10);

    /// <summary>Seconds between two looks for food that waits, least and most.</summary>
    public Vector2 FOOD_RELEASE_FREQUENCY { get; set; } = new(0, 0.1f);

    /// <summary>Fish for one feed.</summary>
    public int FOOD_ORDER_AMOUNT { get; set; } = 20;

    /// <summary>Crumbs and bubbles at the mouth.</summary>
    public Template BiteVFX { get; set; } = null!;

    /// <summary>Celebrates a level.</summary>
    public Template LevelVFX { get; set; } = null!;

    /// <summary>Surrounds a shark that grows.</summary>
    public Template GrowthVFX { get; set; } = null!;

    [NotAuthored]
    public FeedSharkVisual? Shark { get; private set; }

    /// <summary>A shark is growing: it eats nothing meanwhile.</summary>
    public bool IsInCutscene => change is { HasEnded: false };

    private FishData? SharkData => sharkId is null ? null : DataManager.Fishes?.Get(sharkId);

    /// <param name="data">A shark's id shows that shark, true the last one again, false closes the stage.</param>
    public override void Toggle(object? data)
    {
        switch (data)
        {
            case false:
                StopAll();
                FoodController.Clear();
                SceneObject.Active = false;
                TriggerTutorial(eSubScene.NULL);
                break;
            case true:
                SceneObject.Active = true;
                TriggerTutorial(eSubScene.VILLAGE_FEEDING);
                break;
            case string id when DataManager.Fishes?.Get(id) is not null:
                sharkId = id;
                SceneObject.Active = true;
                StopAll();
                EndEffect();
                requestFood = 0;
                Waters.Refresh(SharkData!.BreedId);
                PrepareFood();
                GenerateShark();
                StartRoutine(ReleaseFood());
                StartRoutine(CallToEat());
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
                requestFood += FOOD_ORDER_AMOUNT;
                break;
            case PlayerDataUpdateEventConst.FISH_LEVEL_UP when message.Body is FishLevelUpEvent levelUp && levelUp.FishId == sharkId:
                Celebrate(levelUp);
                break;
            case NotiConst.CLEAR_SHARK_FOOD:
                ClearFood();
                Shark.OrNull()?.Transformed();
                break;
            case NotiConst.FISH_STOP_ADULT_TRANSFORM when IsInCutscene:
                change!.Stop();
                FinishGrowth();
                break;
            case "TouchStageShark":
                Shark.OrNull()?.Touch();
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.FISH_LEVEL_UP, NotiConst.FEED_SHARK, NotiConst.CLEAR_SHARK_FOOD, NotiConst.FISH_STOP_ADULT_TRANSFORM,
            "TouchStageShark"]);
        base.OnCreated();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        facade.SendMessageCommand(NotiConst.SHARK_STAGE_IN_FEEDING);
    }

    private void StopAll()
    {
        change = null;
        StopRoutines();
    }

    private void PrepareFood()
    {
        Template food = FoodModels.Of(Engine, SharkFeedingService.GetFoodItem(DataManager.PlayerData!, sharkId!, 0)?.Name);
        if (food == foodModel)
        {
            FoodController.Clear();
            return;
        }

        foodModel = food;
        FoodController.PrepareFood(food);
    }

    private void GenerateShark()
    {
        FishData fish = SharkData!;
        Engine.Part<GameArt>();
        visualPath = SharkPictures.ModelOf(fish);
        if (Engine.Assets.Load<Template>(visualPath) is not { } template)
        {
            Engine.Log.Error($"The shark \"{visualPath}\" has no model.");
            return;
        }

        (Vector3 Place, Quaternion Turn) pose = Shark.Alive()
            ? (Shark.Transform.Position, Shark.Transform.Rotation)
            : (WanderAnchor.Transform.Position, WanderAnchor.Transform.Rotation);
        Shark.OrNull()?.SceneObject.Destroy();
        SceneObject model = template.Copy(SharkHolder);
        model.Name = $"CurrentFeedingShark__{fish.BreedName}";
        (model.Transform.Position, model.Transform.Rotation) = pose;
        Shark = model.AddScript<FeedSharkVisual>(shark => (shark.WanderAnchor, shark.FoodController) = (WanderAnchor.Transform, FoodController));
        Shark.Ate += mouth => Show(BiteVFX, mouth, 1.5f);
        FoodController.Shark = Shark;
        model.Transform.LocalScale = new Vector3(ScaleOf(fish));
    }

    private float ScaleOf(FishData fish)
    {
        SharkRecipe recipe = Shark!.SceneObject.GetScript<SharkMotion>()!.Recipe!;
        float grown = fish.Breed.MaxLevel > 1 ? (fish.LastBreakLevel - 1f) / (fish.Breed.MaxLevel - 1) : 1;
        return Room / (recipe.Front + recipe.Back) * Blend.Lerp(SmallestShare, 1, grown);
    }

    private IEnumerator<Wait?> ReleaseFood()
    {
        while (true)
        {
            if (requestFood > 0 && !IsInCutscene)
            {
                FoodController.ReleaseFood(requestFood, isLastFeedWithGiantFood);
            }

            requestFood = 0;
            yield return Wait.Seconds(Engine.Random.Range(FOOD_RELEASE_FREQUENCY.X, FOOD_RELEASE_FREQUENCY.Y));
        }
    }

    private IEnumerator<Wait?> CallToEat()
    {
        while (true)
        {
            yield return Wait.Seconds(Engine.Random.Range(SHARK_EAT_FREQUENCY.X, SHARK_EAT_FREQUENCY.Y));
            if (FoodController.GetFoodCount() > 0 && !IsInCutscene)
            {
                FoodController.CallSharkEat();
            }
        }
    }

    private void Celebrate(FishLevelUpEvent levelUp)
    {
        if (!Shark.Alive() || IsInCutscene)
        {
            return;
        }

        bool becomesAdult = visualPath != SharkPictures.ModelOf(SharkData!);
        if (becomesAdult || levelUp.OldFishLevel < SharkData!.LastBreakLevel)
        {
            ClearFood();
            facade.SendMessageCommand(NotiConst.FISH_GROWTH_TRANSFORM);
            change = StartRoutine(Grow());
        }
        else
        {
            Show(LevelVFX, Shark.Transform.Position, 2);
        }
    }

    /// <summary>The shark stops, shines, shows off and is larger afterwards.</summary>
    private IEnumerator<Wait?> Grow()
    {
        Shark!.Transforming();
        effect = Show(GrowthVFX, Shark.Transform.Position, null);
        yield return Wait.Seconds(0.8f);
        Renew();
        Animator animator = Shark.SceneObject.GetScript<Animator>()!;
        Shark.Transforming();
        Shark.OnLevelUp();
        yield return Wait.Seconds(0.3f);
        int layer = animator.LayerOf("Feeding");
        double end = Engine.Time.Now + LongestCelebration;
        yield return Wait.Until(
            () => Engine.Time.Now > end || !animator.Alive() || !animator.StateOf(layer).Name.EndsWith("_levelup", StringComparison.Ordinal));
        FinishGrowth();
    }

    private void FinishGrowth()
    {
        change = null;
        Renew();
        EndEffect();
        Shark!.Transformed();
        facade.SendMessageCommand(NotiConst.FISH_GROWTH_TRANSFORM_FINISH);
    }

    /// <summary>Shows the shark as it is by now: as an adult, or larger.</summary>
    private void Renew()
    {
        FishData fish = SharkData!;
        if (visualPath != SharkPictures.ModelOf(fish))
        {
            GenerateShark();
        }

        Shark!.Transform.LocalScale = new Vector3(ScaleOf(fish));
    }

    private void ClearFood()
    {
        requestFood = 0;
        FoodController.Clear();
    }

    private void EndEffect()
    {
        effect.OrNull()?.Destroy();
        effect = null;
    }

    private SceneObject? Show(Template? template, Vector3 place, float? seconds)
    {
        SceneObject? shown = template?.Copy(SceneObject);
        if (shown is not null)
        {
            shown.Transform.Position = place;
            if (seconds is { } life)
            {
                shown.Destroy(life);
            }
        }

        return shown;
    }
}
