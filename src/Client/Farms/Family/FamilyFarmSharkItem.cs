using Dorvane.BaseGame.Core.World;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.Feed;
using static ZOLT.GameplayBusGameplayState_Flag;
using static ZOLT.GameplayBusMVCCommand_Trigger;

namespace ZOLT;

/// <summary>A species in its family's farm: locked, to be bred, on its way, or at work and hungry.</summary>
/// <remarks>What the player does elsewhere changes it, so it looks once a second.</remarks>
public sealed class FamilyFarmSharkItem : UIListItemView<string>
{
    private const int LevelsPerStar = 100;
    private const float FirstPause = 0.75f;
    private const float Quickening = 0.74f;
    private const int QuickestAfter = 5;

    private Breed breed = null!;
    private Routine? feeding;

    /// <summary>The numbers are those of the tables that count what players see.</summary>
    public enum eState
    {
        NULL = 0,
        RECIPE_LOCK = 1,
        RECIPE_AVAILABLE = 2,
        BREEDING_IN_PROGRESS = 3,
        BREEDING_PICK_UP = 4,
        FEED_AVAILABLE = 5,
        FEED_OUT_OF_FOOD = 6,
        MAX_LEVEL = 7,
    }

    public IconView portrait { get; set; } = null!;

    public ITextWidget breedName { get; set; } = null!;

    public IconView classImage { get; set; } = null!;

    public StarRow stars { get; set; } = null!;

    /// <summary>What the shark brings, how long it takes to hatch, or what unlocks it.</summary>
    public ITextWidget words { get; set; } = null!;

    public WaterBar progress { get; set; } = null!;

    /// <summary>Leads to the nest.</summary>
    public Button breedButton { get; set; } = null!;

    /// <summary>Feeds the shark level by level while it is held.</summary>
    public Button levelUpButton { get; set; } = null!;

    public eState State { get; private set; }

    /// <summary>The player's shark of the species.</summary>
    public FishData? SharkData => DataManager.Fishes!.GetWithBreedId(breed.Id);

    private static PlayerData Player => DataManager.PlayerData!;

    public override void SetData(string item)
    {
        breed = DataManager.Breeds.Find<Breed>(item) ?? throw new KeyNotFoundException($"There is no species {item}.");
        breedName.SetRawText(LumentaLocalization.TryGet(LocalizeKeyEncoder.BreedName(breed)));
        classImage.Icon = SharkPictures.ClassIcon(breed.SharkClass);
        StartTimer(nameof(UpdateState), 0, UpdateState, 1);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        breedButton.AddButtonClickEvent(GoToNest);
        PressButton hold = levelUpButton.SceneObject.GetScript<PressButton>()!;
        hold.pressEvent += StartFeeding;
        hold.releaseEvent += StopFeeding;
    }

    protected override void OnDestroyed()
    {
        StopFeeding();
        base.OnDestroyed();
    }

    private eState FindState()
    {
        if (SharkData is { } shark)
        {
            return SharkFeedingService.IsFishMaxLevel(Player, shark.Id) ? eState.MAX_LEVEL
                : IsFoodEnough(shark) ? eState.FEED_AVAILABLE : eState.FEED_OUT_OF_FOOD;
        }

        return GoBreedingHelper.GetBreedingRoomID(breed.Id) is { } room
            ? BreedingHelper.GetLeftTime(room) < 1 ? eState.BREEDING_PICK_UP : eState.BREEDING_IN_PROGRESS
            : ((IBreedGettable)breed).IsUnlocked(Player) ? eState.RECIPE_AVAILABLE : eState.RECIPE_LOCK;
    }

    /// <summary>Each species has a food of its own; what the farm has just made counts.</summary>
    private bool IsFoodEnough(FishData shark) => ProduceManager!.GetFoodAmount(SharkFeedingService.GetFoodConfig(Player, shark.Id).id)
        >= SharkFeedingService.ComputeLevelupNeedFoodAmount(Player, shark.Id);

    private void UpdateState()
    {
        State = FindState();
        bool isOwned = SharkData is not null;
        portrait.Icon = isOwned ? SharkPictures.Of(SharkData!) : SharkPictures.PrintOf(breed);
        levelUpButton.SceneObject.Active = isOwned && State != eState.MAX_LEVEL;
        breedButton.SceneObject.Active = State is eState.RECIPE_AVAILABLE or eState.BREEDING_IN_PROGRESS or eState.BREEDING_PICK_UP;
        progress.SceneObject.Active = isOwned || State is eState.BREEDING_IN_PROGRESS;
        GlobalAssetbundleReference.GetInstance().SharkStars.Get(breed.Star, breed.StarQuality, isOwned ? SharkData!.Level : breed.MaxLevel).ShowIn(stars);
        if (isOwned)
        {
            ShowShark(SharkData!);
        }
        else
        {
            ShowWay();
        }
    }

    /// <summary>Levels count in blocks of a hundred, one star each.</summary>
    private void ShowShark(FishData shark)
    {
        int low = State == eState.MAX_LEVEL ? shark.Breed.MaxLevel - LevelsPerStar : shark.Level / LevelsPerStar * LevelsPerStar;
        progress.Level = (shark.Level - low) / (float)LevelsPerStar;
        progress.SetRawText(LumentaLocalization.TryGet("FARM_SHARK_LEVEL", ("NUM", shark.Level)));
        words.SetRawText($"{Amounts.Write(shark.ProduceSpeed)}[food] {LumentaLocalization.TryGet("FARM_PER_HOUR")}");
        if (State != eState.MAX_LEVEL)
        {
            string food = ItemIcons.Of(SharkFeedingService.GetFoodConfig(Player, shark.Id).id);
            levelUpButton.Skin = State == eState.FEED_AVAILABLE ? Skin.Coral : Skin.Grey;
            levelUpButton.Detail = $"[{food}]{ItemService.FormatFoodAmount(SharkFeedingService.ComputeLevelupNeedFoodAmount(Player, shark.Id))}";
        }
    }

    private void ShowWay()
    {
        string? room = GoBreedingHelper.GetBreedingRoomID(breed.Id);
        if (State == eState.BREEDING_IN_PROGRESS)
        {
            int left = BreedingHelper.GetLeftTime(room!);
            int all = BreedingActionHelper.GetBreedingNeedTime(DataManager.GameConfigCollection, Player, room!);
            progress.Level = all > 0 ? 1 - (left / (float)all) : 1;
            progress.SetRawText(TimeManager.GetTimeStr(left));
        }

        breedButton.SetLocalization(State switch
        {
            eState.BREEDING_PICK_UP => "FARM_PICK_UP",
            eState.BREEDING_IN_PROGRESS => "FARM_TO_NEST",
            _ => "FARM_BREED",
        });
        words.SetRawText(State switch
        {
            eState.RECIPE_LOCK => BreedUnlockFilter.SelectBreeding(breed.Id).FirstOrDefault() ?? LumentaLocalization.TryGet("FARM_SPECIES_LOCKED"),
            eState.RECIPE_AVAILABLE => LumentaLocalization.TryGet("FARM_SPECIES_MISSING"),
            eState.BREEDING_PICK_UP => LumentaLocalization.TryGet("FARM_HATCHED"),
            _ => "",
        });
    }

    private void GoToNest()
    {
        bool canGo = true;
        if (GoBreedingHelper.InBreeding(breed.Id))
        {
            GoBreedingHelper.GoToBreedingRoom(breed.Id);
        }
        else
        {
            canGo = GoBreedingHelper.CanOpenUI(breed.Id);
            GoBreedingHelper.OpenUI(breed.Id, "idle");
        }

        if (canGo)
        {
            PageManager?.RemovePopupPage(PageEnum.FAMILYFARM_LIST);
        }
    }

    private void StartFeeding()
    {
        if (feeding is not { HasEnded: false })
        {
            SetFlag(GameplayBusTriggerFlagParam.eMode.ADD);
            feeding = StartRoutine(Feed());
        }
    }

    private void StopFeeding()
    {
        if (feeding is { HasEnded: false })
        {
            feeding.Stop();
            SetFlag(GameplayBusTriggerFlagParam.eMode.REMOVE);
        }

        feeding = null;
    }

    /// <summary>One level after the other, faster and faster.</summary>
    private IEnumerator<Wait?> Feed()
    {
        for (int levels = 1; SharkData is { } shark && !SharkFeedingService.IsFishMaxLevel(Player, shark.Id); levels++)
        {
            ProduceManager!.SyncProduce();
            long need = SharkFeedingService.ComputeLevelupNeedFoodAmount(Player, shark.Id);
            if (SharkFeedingService.ComputeStorageLeft(Player, shark.Id) < need || !GameActionManager!.TryRunAction(new FeedShark
            {
                sharkId = shark.Id, entranceUI = "family_farm_ui", foodAmount = need, reason = "FamilyFarm",
            }))
            {
                facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("FOOD_DONATION_NO_FOOD"));
                break;
            }

            UpdateState();
            facade.SendMessageCommand(NotiConst.GAMEPLAY_BUS, new GameplayBusMVCCommand_Trigger(eTriggerType.SHARK_LEVEL_UP));
            AudioManager?.Play("ZOLT_Bonus_LevelUp");
            yield return Wait.Seconds(FirstPause - MathF.Min(Quickening, levels * Quickening / QuickestAfter));
        }

        SetFlag(GameplayBusTriggerFlagParam.eMode.REMOVE);
    }

    /// <summary>Nothing opens over the page while a finger feeds.</summary>
    private void SetFlag(GameplayBusTriggerFlagParam.eMode mode) => facade.SendMessageCommand(NotiConst.GAMEPLAY_BUS, new GameplayBusMVCCommand_Trigger(
        eTriggerType.FLAG, new GameplayBusTriggerFlagParam { Mode = mode, Flag = eFlag.FAMILY_FARM_ON_FEEDING }));
}
