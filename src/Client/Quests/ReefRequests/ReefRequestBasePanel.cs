using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.ReefRequest;

namespace ZOLT;

/// <summary>A wish of one of the player's sharks. It goes when its time is over; until then the shark waits.</summary>
public abstract class ReefRequestBasePanel : PopupUIPanel
{
    private ReefRequestInstance? request;

    private FishData? fish;

    public PageShark Shark { get; set; } = null!;

    public Label Words { get; set; } = null!;

    public CooldownTimeBar RemainTime { get; set; } = null!;

    private bool IsRequestOpen => request is not null && DataManager.ReefRequest?.GetByInstanceId(request.RawData.instanceId) is not null;

    public override void SetArg(object? argObj)
    {
        string fishId = Need<ReefRequestPanelParam>(argObj).FishId;
        request = DataManager.ReefRequest!.GetByFishId(fishId);
        fish = DataManager.Fishes!.Get(fishId);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (request is not null && fish is not null)
        {
            Shark.Show(fish);
            Show(request, fish);
        }

        StartTimer(nameof(Tick), 0, Tick, 1);
    }

    /// <remarks>Not every way out of the page is its own: others may close all pages at once.</remarks>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        facade.SendAsynMessageCommand(NotiConst.REEF_REQUEST_RESUME_SHARK, fish?.Id);
    }

    protected abstract void Show(ReefRequestInstance wish, FishData shark);

    /// <summary>The shark has got what it wanted.</summary>
    protected abstract void OnRequestCompleted(FishData shark);

    protected void Confirm()
    {
        if (IsValid && IsRequestOpen && GameActionManager.TryRunAction(new CompleteReefRequest { requestId = request!.RawData.instanceId }))
        {
            CloseSelf();
            OnRequestCompleted(fish!);
        }
    }

    private void Tick()
    {
        if (!IsValid)
        {
            return;
        }

        if (IsRequestOpen)
        {
            RemainTime.UpdateCooldownView(request!.GetLeftTime(TimeUtil.ServerTime));
        }
        else
        {
            PageManager!.RemovePopupPage(PageEnum.BASIC_MISSING_RESOURCE);
            PageManager.RemovePopupPage(PageEnum.BASIC_CHEST_INFO_UP);
            CloseSelf();
        }
    }
}

/// <summary>The shark wants to grow: for less food than usual it reaches its next level at once.</summary>
public sealed class ReefRequestLevelUpPanel : ReefRequestBasePanel
{
    public CostButtonController ConfirmButton { get; set; } = null!;

    public SharkCardController SharkCard { get; set; } = null!;

    protected override void Show(ReefRequestInstance wish, FishData shark)
    {
        SharkCard.Init(shark);
        Words.SetRawText(LumentaLocalization.TryGet(
            "REEF_REQUEST_LEVEL_TEXT", ("NAME", SharkNames.Of(shark)), ("LEVEL", ((ReefRequestDataLevelUp)wish.RawData).targetLevel)));
        ConfirmButton.SetData(wish.GetCost().FirstOrDefault());
        ConfirmButton.OnButtonClick = Confirm;
    }

    protected override void OnRequestCompleted(FishData shark) =>
        SharkInfo.Open(PageManager!, new SharkInfoPanelCustomizer().Display(shark).LevelUpFrom(shark.Level - 1));
}

/// <summary>The shark has found a chest and opens it for whoever watches a video with it.</summary>
public sealed class ReefRequestWatchAdsPanel : ReefRequestBasePanel
{
    private List<Item> rewards = [];

    public AdsButton WatchButton { get; set; } = null!;

    /// <summary>A tap on the chest tells what is in it.</summary>
    public ClickArea Chest { get; set; } = null!;

    protected override void Show(ReefRequestInstance wish, FishData shark)
    {
        rewards = ((ReefRequestInstanceWatchAds)wish).Config?.rewards.ConvertAll(DataManager.ItemGenerator.SpawnItem) ?? [];
        Words.SetRawText(LumentaLocalization.TryGet("REEF_REQUEST_CHEST_TEXT", ("NAME", SharkNames.Of(shark))));
        WatchButton.Initialize(Confirm);
        Chest.Clicked += () => PageManager!.PopUpPage(
            PageEnum.BASIC_CHEST_INFO_UP, PageAnimationType.SHOW_WITHOUT_ANIM,
            new ChestInfoPanelParam([.. ItemPackService.UnpackItems(rewards)], Chest.Placement.ScreenPoint(new(0.25f, 0.9f))), single: true);
    }

    protected override void OnRequestCompleted(FishData shark) => PageManager!.PopUpPage(
        PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM, new GetRewardsParam { rewardItems = rewards, chestVisual = eChestVisualType.QUEST });
}
