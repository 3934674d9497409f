/*
 * Presents the shark that a finished breeding room gives, and ends that breeding in the way the
 * player picks. SetArg must run first: it draws the name, finds the breed and fills the page, and
 * the later steps reuse those values. Keeping, feeding, selling and growing up all end in
 * PutChild, which runs the FinishBreeding action and announces the newborn by messages. Two of the
 * ways come back through OnMessage: feeding waits there for the newborn's own FISH_NEW, and the
 * offer of the highest level starts the RapidGrowth routine there.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Breeding;
using static ZOLT.GameplayBusMVCCommand_Trigger;

namespace ZOLT;

/// <summary>A shark is born: presents it, and takes it wherever the player wants it.</summary>
public sealed class BreedCongratulation : PopupUIPanel
{
    private const string FeedingMusic = "ZOLTMUSFeedingLp";
    /// <summary>
    /// Together with the next two, this sets the pace of RapidGrowth in seconds: the flash starts
    /// at 0.8, the adult appears at 1.1 and the info page opens at 4.1.
    /// </summary>
    private const float BeforeGrowth = 0.8f;
    private const float FlashSeconds = 0.3f;
    private const float GrownSeconds = 3;

    private string buildingId = "";
    private string sharkName = "";
    private Breed breed = null!;
    /// <summary>
    /// True only while Feed runs PutChild, so that OnMessage can tell the shark to be fed from one
    /// that is kept, sold or grown up.
    /// </summary>
    private bool goBreed;

    /// <summary>Shows the waters of its family behind the newborn.</summary>
    public ScenePicture Backdrop { get; set; } = null!;

    /// <summary>Soft light behind it, in the colour of its waters.</summary>
    public Glow Haze { get; set; } = null!;

    public BreedCongratulationAnimController animationController { get; set; } = null!;

    public ITextWidget breedNameText { get; set; } = null!;

    public ITextWidget sharkNameText { get; set; } = null!;

    public IconView typeImage { get; set; } = null!;

    public Panel TypeGround { get; set; } = null!;

    public SharkStarsView starsObj { get; set; } = null!;

    public ITextWidget maxPowerText { get; set; } = null!;

    /// <summary>How many players own the species.</summary>
    public BreedHoldingRateView holdingRateView { get; set; } = null!;

    /// <summary>Holds the four ways to take the newborn.</summary>
    public SceneObject Ways { get; set; } = null!;

    /// <summary>Takes their place while it grows up.</summary>
    public SceneObject Growing { get; set; } = null!;

    public PressWidget okButton { get; set; } = null!;

    public PressWidget feedButton { get; set; } = null!;

    public PressWidget sellButton { get; set; } = null!;

    /// <summary>Leads to the offer of a shark of the highest level.</summary>
    public Button m_DreamComeTrueButton { get; set; } = null!;

    /// <summary>Flashes when the baby grows up.</summary>
    public SceneObject m_DreamComeTrueFX { get; set; } = null!;

    /// <summary>Takes the room, and nothing else.</summary>
    public override void SetArg(object? argObj)
    {
        // Any other argument, or a null room, leaves the page as it was.
        if (argObj is not SimpleObject<string?> { val: { } room })
        {
            return;
        }

        buildingId = room;
        breed = BreedingHelper.GetTarget(buildingId);
        // Drawn once and kept, because the name shown here must be the one that PutChild gives to
        // the shark. Another call of SetArg draws another name.
        sharkName = SharkDefaultName.GenerateRandomName(Engine);
        SharkStageBg waters = Backdrop.Open().GetScript<SharkStageBg>()!;
        waters.Refresh(breed.BreedId);
        Haze.Color = waters.Haze.Fade(Haze.Color.A);
        breedNameText.SetRawText(SharkNames.Of(breed));
        sharkNameText.SetRawText(LumentaLocalization.TryGet("BREEDING_NAMED", ("NAME", sharkName)));
        typeImage.Icon = SharkPictures.ClassIcon(breed.SharkClass);
        // The with expression changes a copy, so the skin that ClassGround returns keeps its own
        // radius and lip.
        TypeGround.Skin = SharkPictures.ClassGround(breed.SharkClass) with { Radius = 99, LipHeight = 0 };
        starsObj.Show(new BreedDisplayWrapper(breed));
        // The power at the breed's highest level but with its lowest skill level, so trained
        // skills can still raise it.
        maxPowerText.SetRawText(LumentaLocalization.TryGet(
            "BREEDING_MAX_POWER", ("NUM", Amounts.Write(breed.ComputeMatchmakingPower(breed.MaxLevel, breed.GetMinSkillLevel())))));
        holdingRateView.Init(breed.BreedId);
        m_DreamComeTrueButton.SceneObject.Active = breed.FastMaxLevelAfterBreedingEnabled
            && FinishBreedingHelper.IsSocialPointUnlocked(DataManager.GameConfigCollection, DataManager.PlayerData!);
        // A breed without such a cost leaves the button's detail untouched.
        if (breed.GetFastMaxLevelCost() is { } cost)
        {
            m_DreamComeTrueButton.Detail = ItemIcons.Price(cost, ItemService.Enough(cost.ItemId, cost.Amount));
        }

        // Feeding needs at least one feeding room in the village; without one, a press leads to
        // the hint set up in OnCreated.
        feedButton.Disabled = DataManager.Buildings!.GetWithType(BuildingType.FEEDING_ROOM).Count == 0;
        sellButton.Disabled = !SellSharkHelper.RemainSharkCountEnoughForNewShark(DataManager.PlayerData!);
        animationController.Run(breed);
    }

    public override void OnMessage(IMessage message)
    {
        if (message is { Name: NotiConst.FISH_NEW, Body: FishData fish } && goBreed)
        {
            // Cleared before the pages go, so that one press of the feed button opens the feeding
            // stage once. The stage's page must be opened after DestroyAllPages, or it would be
            // swept away with the others.
            goBreed = false;
            PageManager?.DestroyAllPages(PageAnimationType.NULL);
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
            facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, fish.Id);
            FeaturePages.PopUp(PageEnum.SHARK_FEED_STAGE, PageAnimationType.SHOW_WITHOUT_ANIM, new SimpleObject<string?>(fish.Id));
        }
        else if (message.Name == NotiConst.BREED_RAPID_GROWTH && Ways.Active)
        {
            // RapidGrowth hides Ways in its first step, so a repeated message finds them inactive
            // and cannot start a second routine.
            StartRoutine(RapidGrowth());
        }
    }

    protected override void OnCreated()
    {
        // Feed relies on FISH_NEW coming back to this page, and the page with the offer answers
        // through BREED_RAPID_GROWTH.
        MessageList.AddRange([NotiConst.FISH_NEW, NotiConst.BREED_RAPID_GROWTH]);
        base.OnCreated();
        AudioManager.Play("ZOLTUIBreedCongRnd");
        AudioManager.Play("ZOLT_Bonus_SharkBreedingResult");
        okButton.AddButtonClickEvent(() => Take(sell: false));
        feedButton.AddButtonClickEvent(Feed);
        feedButton.Refused += () => facade.ShowHint("FEEDING_BUILDING_ERROR");
        sellButton.AddButtonClickEvent(OnSellButtonClicked);
        sellButton.Refused += SellSharkUIHelper.ShowSharkAmountNotEnoughHint;
        m_DreamComeTrueButton.AddButtonClickEvent(() =>
        {
            FeaturePages.PopUp(PageEnum.BREED_DREAM_COME_TRUE, PageAnimationType.SHOW_WITHOUT_ANIM, breed);
            AudioManager.Play("ZOLTUIHorizontalOpenOs");
        });
    }

    /// <summary>
    /// Opens no page itself. PutChild sends FISH_NEW, and OnMessage reacts to it while the flag is
    /// set. The flag is dropped afterwards because a failed action sends no message, and a later
    /// shark must not open the feeding stage.
    /// </summary>
    private void Feed()
    {
        goBreed = IsValid;
        AudioManager.Stop(FeedingMusic);
        PutChild(rapidGrowth: false, sell: false);
        goBreed = false;
    }

    /// <summary>
    /// Nothing is born by opening the sale. The newborn is taken when PrepareSell is invoked, and
    /// the sale's fish is null if the breeding could not be ended.
    /// </summary>
    private void OnSellButtonClicked() => PageManager?.PopUpPage(
        PopUpLayer.ECONOMY,
        PageEnum.SHARK_SELL,
        PageAnimationType.SHOW_FROM_BOTTOM,
        new SellSharkPanel.Param { Breed = breed, SharkName = sharkName, PrepareSell = sale => sale.Fish = Take(sell: true) },
        single: true);

    /// <summary>Takes the newborn and returns to the village. If that fails, it waits in its nest.</summary>
    private FishData? Take(bool sell)
    {
        AudioManager.Stop(FeedingMusic);
        CloseSelf(PageAnimationType.HIDE_FROM_BOTTOM);
        // The flag for feeding is false here, so the FISH_NEW sent by this call is ignored by this
        // page. The camera is released whether or not a shark came of it.
        FishData? newborn = PutChild(rapidGrowth: false, sell);
        facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
        return newborn;
    }

    /// <summary>Ends the breeding. The rules let it happen once, whatever buttons are pressed.</summary>
    private FishData? PutChild(bool rapidGrowth, bool sell)
    {
        FinishBreeding birth = new()
        {
            breedingRoomId = buildingId,
            sharkName = sharkName,
            socialBreeding = BreedingActionHelper.IsSocialRoom(DataManager.PlayerData!, buildingId),
            rapidGrowth = rapidGrowth,
        };
        // On failure no message goes out, and callers get null.
        if (!GameActionManager.TryRunAction(birth, out FishData? newborn))
        {
            return null;
        }

        facade.SendMessageCommand(NotiConst.FISH_NEW, newborn);
        if (FinishBreedingHelper.IsNewSharkOfNewBreed(DataManager.PlayerData!, newborn!))
        {
            facade.SendMessageCommand(NotiConst.SHARK_PEDIA_NEW);
        }

        facade.TellBus(eTriggerType.GAIN_NEW_SHARK);
        // Tells which room is empty now. A shark about to be sold is left out, so listeners get
        // the room with a null fish.
        facade.SendMessageCommand(NotiConst.BREED_PUT_CHILD, new SimpleObject<string?, FishData?>(buildingId, sell ? null : newborn));
        return newborn;
    }

    /// <summary>The baby grows up before the player's eyes. It is born and paid for when the page that shows it closes.</summary>
    private IEnumerator<Wait?> RapidGrowth()
    {
        (Ways.Active, Growing.Active) = (false, true);
        // The sequence also calls the spawn operations, so it has to end before the adult is
        // shown.
        animationController.Stop();
        yield return Wait.Seconds(BeforeGrowth);
        m_DreamComeTrueFX.Active = true;
        yield return Wait.Seconds(FlashSeconds);
        animationController.SpawnAdultShark();
        animationController.TriggerSharkAnim("LevelUp");
        yield return Wait.Seconds(GrownSeconds);

        // A page about the species may lie below since the wait for the birth. There is only one, and it is needed here.
        PageManager!.RemovePopupPage(PageEnum.SHARK_LIST_INFO);
        // Made only for display, with the id "0" and the highest level; the real shark comes from
        // PutChild. The name is encoded in Base64 here, while FinishBreeding takes it plain.
        FishData grown = new("0", Base64Util.Encode(sharkName), breed, breed.MaxLevel, null, isNew: false, skin: 0);
        SharkInfo.Open(PageManager, new SharkInfoPanelCustomizer().Display(grown).LevelUpFrom(1).OnClose(() =>
        {
            // The callback may come after this page has gone; then nothing is born or paid for.
            if (IsValid && IsRunning)
            {
                PutChild(rapidGrowth: true, sell: false);
                CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
            }
        }));
    }
}
