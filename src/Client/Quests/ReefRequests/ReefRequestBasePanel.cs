using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.ReefRequest;

namespace ZOLT;

/// <summary>A wish of one of the player's sharks. It goes when its time is over; until then the shark waits.</summary>
public abstract class ReefRequestBasePanel : PopupUIPanel
{
    public PageShark Shark { get; set; } = null!;

    public Label Words { get; set; } = null!;

    public CooldownTimeBar RemainTime { get; set; } = null!;

    protected ReefRequestInstance? Request { get; private set; }

    protected FishData? Fish { get; private set; }

    private bool IsRequestOpen => Request is not null && DataManager.ReefRequest?.GetByInstanceId(Request.RawData.instanceId) is not null;

    public override void SetArg(object? argObj)
    {
        string fishId = ((ReefRequestPanelParam)argObj!).FishId;
        Request = DataManager.ReefRequest!.GetByFishId(fishId);
        Fish = DataManager.Fishes!.Get(fishId);
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            facade.SendAsynMessageCommand(NotiConst.REEF_REQUEST_RESUME_SHARK, Fish?.Id);
        }

        base.CloseSelf(animType);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (Request is not null && Fish is not null)
        {
            Shark.Show(Fish);
            Init();
        }

        StartTimer(nameof(Tick), 0, Tick, 1);
    }

    protected abstract void Init();

    /// <summary>The shark has got what it wanted.</summary>
    protected abstract void OnRequestCompleted();

    protected void Confirm()
    {
        if (IsValid && IsRequestOpen && GameActionManager.TryRunAction(new CompleteReefRequest { requestId = Request!.RawData.instanceId }))
        {
            CloseSelf();
            OnRequestCompleted();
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
            RemainTime.UpdateCooldownView(Request!.GetLeftTime(TimeManager.ServerTime));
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

    protected override void Init()
    {
        SharkCard.Init(Fish!);
        ReefRequestDataLevelUp wish = (ReefRequestDataLevelUp)Request!.RawData;
        Words.SetRawText(LumentaLocalization.TryGet(
            "REEF_REQUEST_LEVEL_TEXT", ("NAME", LumentaLocalization.TryGet(LocalizeKeyEncoder.BreedName(Fish!.Breed))), ("LEVEL", wish.targetLevel)));
        ConfirmButton.SetData(Request.GetCost().FirstOrDefault());
        ConfirmButton.OnButtonClick = Confirm;
    }

    protected override void OnRequestCompleted() =>
        SharkInfo.Open(PageManager!, new SharkInfoPanelCustomizer().Display(Fish!).LevelUpFrom(Fish!.Level - 1));
}

/// <summary>The shark has found a chest and opens it for whoever watches a video with it.</summary>
public sealed class ReefRequestWatchAdsPanel : ReefRequestBasePanel
{
    public AdsButton WatchButton { get; set; } = null!;

    /// <summary>A tap on the chest tells what is in it.</summary>
    public ClickArea Chest { get; set; } = null!;

    private List<Item> rewards = [];

    protected override void Init()
    {
        rewards = ((ReefRequestInstanceWatchAds)Request!).Config?.rewards.ConvertAll(DataManager.ItemGenerator.SpawnItem) ?? [];
        Words.SetRawText(
            LumentaLocalization.TryGet("REEF_REQUEST_CHEST_TEXT", ("NAME", LumentaLocalization.TryGet(LocalizeKeyEncoder.BreedName(Fish!.Breed)))));
        WatchButton.Initialize(Confirm);
        Chest.Clicked += () => PageManager!.PopUpPage(
            PageEnum.BASIC_CHEST_INFO_UP, PageAnimationType.SHOW_WITHOUT_ANIM,
            new ChestInfoPanelParam([.. ItemPackService.UnpackItems(rewards)], Chest.Placement.ScreenPoint(new(0.5f, 0))), single: true);
    }

    protected override void OnRequestCompleted() => PageManager!.PopUpPage(
        PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM, new GetRewardsParam { rewardItems = rewards, chestVisual = eChestVisualType.QUEST });
}
