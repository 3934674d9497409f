/*
 * Runs the page on which a shark is picked for one training room. SetArg builds the helper, which
 * ties the food button to room and shark, and then fills the panel and the list. A selection goes
 * from the list into the helper, which prices the training anew, and from there to the panel and
 * the stage. The start itself belongs to the helper's button; the page hears of it by message and
 * gives way to the skill page. UpdateUI and the click handlers read the helper, so SetArg has to
 * run before them.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets the player choose a shark for a training hall. The chosen one swims into the ring behind the list.</summary>
public sealed class SocialTrainChooseShark : TrainingPage
{
    private SocialTrainChooseSharkHelper helper = null!;

    public SharkActivityListController sharkList { get; set; } = null!;

    /// <summary>Holds what is said of the chosen shark.</summary>
    public SceneObject sharkInfoPanel { get; set; } = null!;

    /// <summary>Stands in its place while no shark is chosen.</summary>
    public SceneObject Nobody { get; set; } = null!;

    public ITextWidget sharkInfo { get; set; } = null!;

    /// <summary>Leads to the chosen shark's strengths.</summary>
    public PressWidget infoButton { get; set; } = null!;

    public PressWidget filterButton { get; set; } = null!;

    public UIList skillView { get; set; } = null!;

    public Counter remainFoodView { get; set; } = null!;

    public CostButtonController foodCostButton { get; set; } = null!;

    /// <summary>Says in the golden hall how much time it saves.</summary>
    public Label oDeluxeBG { get; set; } = null!;

    /// <summary>The usual price, while a live event lowers it.</summary>
    public Label OriginCostText { get; set; } = null!;

    protected override PageAnimationType Leaving => PageAnimationType.NULL;

    /// <summary>Takes the room's id, alone or with that of a shark to choose at once.</summary>
    public override void SetArg(object? argObj)
    {
        (string room, string? shark) = argObj switch
        {
            string id => (id, null),
            SimpleObject<string, string> pair => (pair.val0, pair.val1),
            _ => throw new ArgumentException("The page needs a room", nameof(argObj)),
        };
        helper = new SocialTrainChooseSharkHelper(room, shark, foodCostButton);
        // Has to follow the helper's construction: the helper assigns ShowPrice with a plain =,
        // which would drop a handler added earlier. In this order the helper's Refresh runs first,
        // and ShowOriginCost then reads the OriginCost it has just set.
        foodCostButton.ShowPrice += ShowOriginCost;
        oDeluxeBG.SceneObject.Active = TrainingHelper.IsDeluxeRoom(DataManager.PlayerData!, room);
        // The setting is the share of the time that remains, so the hint names the rest: 80
        // percent gives 20.
        oDeluxeBG.SetRawText(LumentaLocalization.TryGet("TRAIN_DELUXE_HINT", ("NUM", 100 - DataManager.ConfigTrainingSettings.GetDurationPercent())));
        UpdateUI();
        Refresh();
    }

    public override void OnMessage(IMessage message)
    {
        if (IsValid && message.Name == NotiConst.SOCIAL_TRAINING_START)
        {
            // SocialTrainManager sends this message before it runs the action, so the new training
            // cannot be counted on here. The close keeps the stage, since CloseSelf would release
            // the camera and switch off the stage that the next page goes on using.
            PageManager?.PopUpPage(PageEnum.SOCIAL_TRAIN_CHOOSE_SKILL, PageAnimationType.SHOW_FROM_BOTTOM, helper.Building, single: true);
            CloseKeepingStage();
        }
        else if (IsValid && message is { Name: NotiConst.SHOW_TRAINING_SHARK, Body: FishData trainee })
        {
            ShowStrengths(trainee.Id);
        }
        else if (IsValid)
        {
            // A change of food ends up here, and so does a SHOW_TRAINING_SHARK whose body is no
            // FishData.
            UpdateUI();
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.SOCIAL_TRAINING_START, NotiConst.SHOW_TRAINING_SHARK, PlayerDataUpdateEventConst.FOOD_CHANGE]);
        base.OnCreated();
        sharkList.OnSharkSelected += OnSharkSelected;
        sharkList.OnBusySharkSelected += OnBusySharkSelected;
        filterButton.AddButtonClickEvent(() => facade.ShowHint("GENERAL_COMING_SOON"));
        infoButton.AddButtonClickEvent(() => ShowStrengths(helper.SelectedShark!));
    }

    private void ShowStrengths(string shark) => PageManager?.PopUpPage(
        PageEnum.SHARK_POWER_INFO_TRAINING, arg: new SimpleObject<string, string>(helper.Building, shark), single: true);

    private void Refresh()
    {
        List<FishData> adults = [.. DataManager.Fishes!.GetAll().Where(static fish => fish.IsAdult).Order(new TrainingComparer())];
        // Splits the sorted adults into three groups without overlap: able and free, able but
        // busy, and unable. Of 5 adults with 4 able and 3 of those free, the groups hold 3, 1 and
        // 1. FindAll and Except keep the sorted order within each group.
        List<FishData> able = adults.FindAll(TrainingComparer.CanTrain);
        List<FishData> available = able.FindAll(TrainingComparer.IsFree);
        // A shark chosen earlier stays selected; otherwise the first free one is proposed, or null
        // when none is free.
        sharkList.InitSharks(new(available, [.. able.Except(available)], [.. adults.Except(able)], selectedFish: helper.Shark ?? available.FirstOrDefault()));
    }

    private void OnSharkSelected(FishData fish)
    {
        // The setter refreshes price and button at once, so UpdateUI must come after it to show
        // the OriginCost of this shark and not of the previous one.
        helper.SelectedShark = fish.Id;
        UpdateUI();
        AudioManager.Play("ZOLTUISharkSelectOs");
        facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_TRAIN, fish.Id);
    }

    /// <summary>
    /// Refresh goes along as the callback because a shark whose activity ends belongs in another
    /// group of the list.
    /// </summary>
    private void OnBusySharkSelected(FishData fish) => FishActivityManager.SkipActivityWithAlert(fish.Id, Refresh);

    private void UpdateUI()
    {
        FishData? shark = helper.Shark;
        (sharkInfoPanel.Active, Nobody.Active) = (shark is not null, shark is null);
        // A busy shark that can train still shows its food count; one that cannot train shows
        // none.
        remainFoodView.SceneObject.Active = shark is not null && TrainingComparer.CanTrain(shark);
        ShowOriginCost();
        if (shark is not null)
        {
            sharkInfo.SetRawText(SharkNames.Of(shark));
            skillView.Fill(SkillItemViewData.Of(shark));
            remainFoodView.Shorten = static amount => Amounts.ShortFrom(Amounts.LongestNumber, amount);
            remainFoodView.Icon = ItemIcons.Of(shark.Breed.TrainFood);
            remainFoodView.Show(DataManager.Storage!.GetItemAmount(shark.Breed.TrainFood));
        }
    }

    private void ShowOriginCost() => OriginCostText.SetRawText(
        helper.OriginCost is { } usual ? LumentaLocalization.TryGet("TRAIN_ORIGIN_COST", ("PRICE", ItemIcons.Price(usual))) : "");
}
