/*
 * Presents the newborn of one room and ends its breeding. SetArg reads the breed, draws a name and
 * starts GrowUp, which only plays the show and changes no data. The buttons and the rapid growth
 * message lead to PutChild, which runs FinishBreeding and announces the newborn to the rest of the
 * game. Feeding, selling and rapid growth put the child first, because they need the returned
 * shark, and close the page afterwards; CloseSelf calls PutChild too, and isTaken turns that
 * second call into nothing.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>A shark is born: presents it, and takes it wherever the player wants it.</summary>
public sealed class BreedCongratulation : PopupUIPanel
{
    private const float BabyTime = 1.6f;
    private const float GrowthTime = 0.8f;

    private string buildingId = "";
    /// <summary>
    /// Drawn once in SetArg and then used for the text, the sale and the action, so the shark keeps
    /// the name that the player has read.
    /// </summary>
    private string sharkName = "";
    private Breed breed = null!;
    /// <summary>
    /// Set only after the action has succeeded, so a failed attempt can be repeated.
    /// </summary>
    private bool isTaken;

    public PageShark m_BreedTarget { get; set; } = null!;

    public ITextWidget breedNameText { get; set; } = null!;

    public ITextWidget sharkNameText { get; set; } = null!;

    public IconView typeImage { get; set; } = null!;

    public StarRow starsObj { get; set; } = null!;

    public ITextWidget maxPowerText { get; set; } = null!;

    /// <summary>How many players own the species.</summary>
    public BreedHoldingRateView holdingRateView { get; set; } = null!;

    public PressWidget okButton { get; set; } = null!;

    public PressWidget feedButton { get; set; } = null!;

    public PressWidget sellButton { get; set; } = null!;

    /// <summary>Leads to the offer of a shark of the highest level.</summary>
    public PressWidget m_DreamComeTrueButton { get; set; } = null!;

    /// <summary>Flashes when the baby grows up.</summary>
    public SceneObject m_DreamComeTrueFX { get; set; } = null!;

    /// <summary>Takes the room.</summary>
    public override void SetArg(object? argObj)
    {
        // Any argument other than a SimpleObject with a room in it throws, for without the room
        // neither breed nor birth can be found.
        buildingId = (argObj as SimpleObject<string?>)?.val ?? throw new ArgumentException("The page needs a room", nameof(argObj));
        breed = BreedingActionHelper.GetTarget(DataManager.GameConfigCollection, DataManager.PlayerData!, buildingId);
        sharkName = SharkDefaultName.GenerateRandomName(Engine);
        breedNameText.SetLocalization(LocalizeKeyEncoder.BreedName(breed));
        sharkNameText.SetRawText(LumentaLocalization.TryGet("BREEDING_NAMED", ("NAME", sharkName)));
        typeImage.Icon = SharkPictures.ClassIcon(breed.SharkClass);
        GlobalAssetbundleReference.GetInstance().SharkStars.Get(breed).ShowIn(starsObj);
        // The number combines the highest level with the lowest skill level, so it is no limit for
        // a shark whose skills have been raised.
        maxPowerText.SetRawText(LumentaLocalization.TryGet(
            "BREEDING_MAX_POWER", ("NUM", Amounts.Write(breed.ComputeMatchmakingPower(breed.MaxLevel, breed.GetMinSkillLevel())))));
        holdingRateView.Init(breed.BreedId);
        // The offer needs both: a breed that allows the fast way to the highest level, and a
        // player who has unlocked social points.
        bool canGrow = breed.FastMaxLevelAfterBreedingEnabled
            && FinishBreedingHelper.IsSocialPointUnlocked(DataManager.GameConfigCollection, DataManager.PlayerData!);
        m_DreamComeTrueButton.SceneObject.Active = canGrow;
        // Without a feeding room the button is disabled, and its Refused handler in OnCreated
        // answers with a hint instead.
        feedButton.Disabled = DataManager.Buildings!.GetWithType(BuildingType.FEEDING_ROOM).Count == 0;
        StartRoutine(GrowUp());
    }

    /// <summary>Nobody leaves a newborn behind: closing the page takes it into the village. If that fails, it waits in its nest.</summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            // The result is not needed here. After an earlier success the call returns null
            // without running the action, and the page closes in either case.
            PutChild(rapidGrowth: false);
            base.CloseSelf(animType);
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
        }
    }

    /// <summary>
    /// Neither name nor body is looked at, so every message that reaches this page counts as rapid
    /// growth. Another entry in MessageList would need a check here first.
    /// </summary>
    public override void OnMessage(IMessage message) => ShowInVillage(PutChild(rapidGrowth: true));

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BREED_RAPID_GROWTH);
        base.OnCreated();
        AudioManager?.Play("ZOLTUIBreedCongRnd");
        AudioManager?.Play("ZOLT_Bonus_SharkBreedingResult");
        okButton.AddButtonClickEvent(() => CloseSelf());
        feedButton.AddButtonClickEvent(() => ShowInVillage(PutChild(rapidGrowth: false)));
        feedButton.Refused += () => facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("FEEDING_BUILDING_ERROR"));
        m_DreamComeTrueButton.AddButtonClickEvent(() => FeaturePages.PopUp(PageEnum.BREED_DREAM_COME_TRUE, PageAnimationType.SHOW_WITHOUT_ANIM, breed));
        sellButton.AddButtonClickEvent(OnSellButtonClicked);
    }

    private void OnSellButtonClicked()
    {
        // Asked before the sale page opens, while the child is still in its nest; a refusal leaves
        // this page as it was.
        if (!SellSharkHelper.RemainSharkCountEnoughForNewShark(DataManager.PlayerData!))
        {
            SellSharkUIHelper.ShowSharkAmountNotEnoughHint();
            return;
        }

        // The sale gets a callback instead of a shark, because none exists yet. The child leaves
        // its nest only when PrepareSell is called, so opening the sale page alone does not end
        // the breeding.
        SellSharkPanel.Param sale = new() { Breed = breed, SharkName = sharkName, PrepareSell = PrepareSell };
        PageManager?.PopUpPage(PopUpLayer.ECONOMY, PageEnum.SHARK_SELL, PageAnimationType.SHOW_FROM_BOTTOM, sale, single: true);
    }

    private void PrepareSell(SellSharkPanel.Param sale)
    {
        // Has to come before CloseSelf: only the call that ends the breeding returns the shark,
        // and the one inside CloseSelf would drop it.
        sale.Fish = PutChild(rapidGrowth: false);
        CloseSelf();
    }

    /// <summary>Takes the shark to its own page, where it is fed or admired.</summary>
    private void ShowInVillage(FishData? shark)
    {
        // Null means that the child was not put by this call, so the page stays open and no stage
        // is shown.
        if (shark is not null)
        {
            CloseSelf();
            facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, shark.Id);
            PageManager?.PopUpPage(PageEnum.SHARK_FEED_STAGE, PageAnimationType.SHOW_WITHOUT_ANIM, new SimpleObject<string?>(shark.Id), single: true);
        }
    }

    /// <summary>Ends the breeding. It happens once, whatever buttons are pressed.</summary>
    private FishData? PutChild(bool rapidGrowth)
    {
        FinishBreeding birth = new()
        {
            breedingRoomId = buildingId,
            sharkName = sharkName,
            socialBreeding = BreedingActionHelper.IsSocialRoom(DataManager.PlayerData!, buildingId),
            rapidGrowth = rapidGrowth,
        };
        // The flag is tested first, so the action is not run again once the child is taken. In
        // both cases the caller gets null.
        if (isTaken || !GameActionManager!.TryRunAction(birth, out FishData? newborn))
        {
            return null;
        }

        // Set before the messages go out, so that a listener which closes this page in answer does
        // not start a second birth.
        isTaken = true;
        facade.SendMessageCommand(NotiConst.FISH_NEW, newborn);
        if (FinishBreedingHelper.IsNewSharkOfNewBreed(DataManager.PlayerData!, newborn!))
        {
            facade.SendMessageCommand(NotiConst.SHARK_PEDIA_NEW);
        }

        facade.SendMessageCommand(NotiConst.GAMEPLAY_BUS, new GameplayBusMVCCommand_Trigger(GameplayBusMVCCommand_Trigger.eTriggerType.GAIN_NEW_SHARK));
        // Ends the PutChild state of the nest, which matches exactly this body type and compares
        // the room; a change of the body has to be made there too.
        facade.SendMessageCommand(NotiConst.BREED_PUT_CHILD, new SimpleObject<string?, FishData?>(buildingId, newborn));
        return newborn;
    }

    /// <summary>It hatches small, and is grown a moment later.</summary>
    private IEnumerator<Wait?> GrowUp()
    {
        // The baby shows for 1.6 seconds, then the flash lasts for 0.8. The grown shark replaces
        // the baby halfway through it, 2.0 seconds after the start, so the flash covers the swap.
        m_DreamComeTrueFX.Active = false;
        m_BreedTarget.Show(breed, isBaby: true);
        yield return Wait.Seconds(BabyTime);
        m_DreamComeTrueFX.Active = true;
        AudioManager?.Play("ZOLTUIEvolutionOs_ShortVer");
        yield return Wait.Seconds(GrowthTime / 2);
        m_BreedTarget.Mood = "FeelGreat";
        m_BreedTarget.Show(breed);
        yield return Wait.Seconds(GrowthTime / 2);
        m_DreamComeTrueFX.Active = false;
    }
}
