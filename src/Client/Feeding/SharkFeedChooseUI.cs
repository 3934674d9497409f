using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT.Feed;

/// <summary>Lets the player choose a shark to feed. The chosen one swims on the stage behind the list.</summary>
public sealed class SharkFeedChooseUI : PopupUIPanel
{
    private string selectedShark = "";
    private bool keepsStage;

    public SharkActivityListController sharkList { get; set; } = null!;

    public Button FeedButton { get; set; } = null!;

    /// <summary>What the chosen shark eats, and how much of it there is.</summary>
    public Counter remainFoodView { get; set; } = null!;

    /// <summary>The same of its giant food, while there is any.</summary>
    public Label remainGiantFoodView { get; set; } = null!;

    public Placement Sheet { get; set; } = null!;

    /// <summary>Takes the id of a shark to choose at once, or nothing.</summary>
    public override void SetArg(object? argObj)
    {
        remainFoodView.Show(DataManager.Storage!.GetItemAmount(ItemTypeConfig.CurrencyFood));
        FeedButton.Disabled = true;
        sharkList.OnSharkSelected += Select;
        sharkList.OnBusySharkSelected += _ => SayFullyGrown();
        ILookup<bool, FishData> grown = DataManager.Fishes!.GetAll().Order(new FeedingComparer()).ToLookup(static fish => fish.IsMaxLevel);
        sharkList.InitSharks(new(
            [.. grown[false]], unavailableFishes: [.. grown[true]], selectedFish: DataManager.Fishes.Get((argObj as SimpleObject<string?>)?.val)));
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            base.CloseSelf(animType);
            if (!keepsStage)
            {
                facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
                facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, false);
            }
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        FeedButton.AddButtonClickEvent(Feed);
    }

    protected override void OnUpdate() =>
        Engine.Part<StageWindow>().CoveredBelow = Sheet.ScreenPoint(new(0.5f, 1)).Y / Engine.Platform.Window.Height;

    private void Select(FishData fish)
    {
        string id = fish.Id;
        if (id != selectedShark)
        {
            selectedShark = id;
            AudioManager?.Play("ZOLTUISharkSelectOs");
            facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, id);
        }

        FeedButton.Disabled = false;
        remainFoodView.Icon = ItemIcons.Of(SharkFeedingService.GetFoodConfig(DataManager.PlayerData!, id).id);
        remainFoodView.Value = SharkFeedingService.ComputeStorageLeft(DataManager.PlayerData!, id);
        remainGiantFoodView.Text = SharkFeedingService.ComputeStorageGiantLeft(DataManager.PlayerData!, id) is > 0 and var giants
            ? $"[{ItemIcons.Of(SharkFeedingService.GetGiantFoodConfig(DataManager.PlayerData!, id)!.id)}]{ItemService.FormatFoodAmount(giants)}"
            : "";
    }

    private void SayFullyGrown() => facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("FEEDING_LEVEL_MAXED"));

    private void Feed()
    {
        if (DataManager.Fishes!.Get(selectedShark) is not { } fish)
        {
            return;
        }

        if (fish.IsMaxLevel)
        {
            SayFullyGrown();
            return;
        }

        keepsStage = true;
        CloseSelf();
        PageManager?.PopUpPage(PageEnum.SHARK_FEED_STAGE, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(fish.Id), single: true);
    }
}
