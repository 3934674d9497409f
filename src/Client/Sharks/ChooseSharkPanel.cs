using Vantor;

namespace ZOLT;

/// <summary>Lets the player pick one of their sharks for whoever asks. A tap on a busy one offers not to wait for it.</summary>
public sealed class ChooseSharkPanel : PopupUIPanel
{
    private ChooseSharkPanelParam param = new([]);

    public SharkActivityListController sharkList { get; set; } = null!;

    public Button okBtn { get; set; } = null!;

    public FishData? choosedFish { get; private set; }

    public override void SetArg(object? argObj)
    {
        param = Need<ChooseSharkPanelParam>(argObj);
        Init(param.defaultFish);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        sharkList.OnSharkSelected += OnSharkSelected;
        sharkList.OnBusySharkSelected += OnBusySharkSelected;
        okBtn.AddButtonClickEvent(Confirm);
    }

    private void Init(FishData? wanted)
    {
        ILookup<bool, FishData> byBusy = param.allFishes.ToLookup(FishDataExtensionsGameplay.IsBusy);
        FishData? chosen = byBusy[false].FirstOrDefault(fish => fish.Id == wanted?.Id);
        sharkList.InitSharks(new([.. byBusy[false]], [.. byBusy[true]], selectedFish: chosen));
        OnSharkSelected(chosen);
    }

    private void OnSharkSelected(FishData? fish)
    {
        choosedFish = param.allFishes.Find(offered => offered.Id == fish?.Id);
        okBtn.Disabled = choosedFish is null;
    }

    /// <summary>A shark that is free now moves up to the others; the choice stays.</summary>
    private void OnBusySharkSelected(FishData fish) => FishActivityManager.SkipActivityWithAlert(fish.Id, () =>
    {
        if (IsValid)
        {
            Init(choosedFish);
        }
    });

    private void Confirm()
    {
        if (IsValid && choosedFish is { } chosen)
        {
            param.callback?.Invoke(chosen);
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        }
    }
}
