/*
 * Lists the player's sharks in three groups and keeps the id of the chosen one, from which the
 * name, the food counters and the button's state are worked out anew in UpdateUI. A choice in the
 * list reaches OnSharkSelected, which stores the id, redraws and tells the stage whom to show.
 * Feed hands that id on to the feeding page and leaves the stage running, while CloseSelf turns
 * the stage off.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT.Feed;

/// <summary>Lets the player choose a shark to feed. The chosen one swims on the stage behind the list.</summary>
public sealed class SharkFeedChooseUI : PopupUIPanel
{
    private string selectedShark = "";

    public SharkActivityListController sharkList { get; set; } = null!;

    /// <summary>Holds what is said of the chosen shark.</summary>
    public SceneObject sharkInfoPanel { get; set; } = null!;

    public ITextWidget sharkInfo { get; set; } = null!;

    public Button FeedButton { get; set; } = null!;

    public PressWidget filterButton { get; set; } = null!;

    /// <summary>What the chosen shark eats, and how much of it there is.</summary>
    public Counter remainFoodView { get; set; } = null!;

    /// <summary>The same of its giant food, where there is such.</summary>
    public Counter remainGiantFoodView { get; set; } = null!;

    /// <summary>
    /// Looked up anew on each read, so it follows changes in the data; null while the id fits no
    /// shark.
    /// </summary>
    private FishData? Shark => DataManager.Fishes!.Get(selectedShark);

    /// <summary>Takes the id of a shark to choose at once, or nothing.</summary>
    public override void SetArg(object? argObj)
    {
        // The shark is only handed to the list here; selectedShark changes when the list raises
        // OnSharkSelected.
        FillList(DataManager.Fishes!.Get((argObj as SimpleObject<string?>)?.val));
        UpdateUI();
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // Keeps a second close from sending the two messages again.
        if (IsValid)
        {
            base.CloseSelf();
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
            facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, false);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        FeedButton.AddButtonClickEvent(Feed);
        filterButton.Disabled = true;
        filterButton.Refused += () => facade.ShowHint("GENERAL_COMING_SOON");
        sharkList.OnSharkSelected += OnSharkSelected;
        // The refill moves a shark that is no longer busy into the free group and keeps the
        // present choice.
        sharkList.OnBusySharkSelected += fish => FishActivityManager.SkipActivityWithAlert(fish.Id, () => FillList(Shark));
    }

    private void FillList(FishData? selected)
    {
        List<FishData> all = [.. DataManager.Fishes!.GetAll().Order(new FeedingComparer())];
        ILookup<bool, FishData> busy = all.Where(static fish => !fish.IsMaxLevel).ToLookup(static fish => fish.IsBusy());
        // A shark at its highest level stands only in the third group, even when busy. Each group
        // keeps the comparer's order.
        sharkList.InitSharks(new([.. busy[false]], [.. busy[true]], all.FindAll(static fish => fish.IsMaxLevel), selectedFish: selected));
    }

    private void OnSharkSelected(FishData fish)
    {
        selectedShark = fish.Id;
        UpdateUI();
        AudioManager.Play("ZOLTUISharkSelectOs");
        facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, fish.Id);
    }

    private void UpdateUI()
    {
        FishData? shark = Shark;
        sharkInfoPanel.Active = shark is not null;
        // With only one of the two the button stays live, and Feed answers with a hint that says
        // why.
        FeedButton.Disabled = shark is null || (shark.IsMaxLevel && shark.IsBusy());
        sharkInfo.SetRawText(shark is null ? "" : SharkNames.Of(shark));
        ShowFood(remainFoodView, shark?.Breed.Food);
        ShowFood(remainGiantFoodView, shark is null ? null : DataManager.ConfigFood.GetGiantFoodByNormalFoodId(shark.Breed.Food)?.id);
    }

    private static void ShowFood(Counter view, string? food)
    {
        view.SceneObject.Active = food is not null;
        if (food is not null)
        {
            view.Icon = ItemIcons.Of(food);
            view.Show(DataManager.Storage!.GetItemAmount(food));
        }
    }

    private void Feed()
    {
        // Never null by way of the button, which UpdateUI disables while no shark is chosen.
        FishData fish = Shark!;
        if (fish.IsMaxLevel || fish.IsBusy())
        {
            facade.ShowHint(fish.IsMaxLevel ? "FEEDING_LEVEL_MAXED" : "SHARK_BUSY_TITLE");
            return;
        }

        // The base method is called because this class's own CloseSelf would turn off the stage
        // that the next page uses.
        base.CloseSelf();
        PageManager?.PopUpPage(PageEnum.SHARK_FEED_STAGE, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(fish.Id), single: true);
    }
}
