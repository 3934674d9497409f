using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets the player pick one shark for something, such as a meal. Those that cannot go stand below in groups of their own.</summary>
public sealed class SharkActivityListController : SharkListController
{
    /// <summary>The lines of a group that still show with its header when the list jumps to one of its sharks.</summary>
    private const int LinesInView = 2;

    private string selectedId = "";

    /// <summary>Another shark is chosen.</summary>
    public event Action<FishData>? OnSharkSelected;

    /// <summary>A tap on a busy shark; the choice stays as it was.</summary>
    public event Action<FishData>? OnBusySharkSelected;

    /// <param name="hideFishes">Only their number shows.</param>
    /// <param name="selectedFish">Chosen from the beginning.</param>
    public sealed record Param(
        List<FishData> normalFishes,
        List<FishData>? busyFishes = null,
        List<FishData>? unavailableFishes = null,
        List<FishData>? hideFishes = null,
        FishData? selectedFish = null);

    public void InitSharks(Param param)
    {
        selectedId = param.selectedFish?.Id ?? "";
        SharkListDatas datas = new();
        (List<FishData>? Sharks, string Title)[] groups =
        [
            (param.normalFishes, "SHARK_SELECT_AVAILABLE"),
            (param.busyFishes, "SHARK_SELECT_BUSY"),
            (param.unavailableFishes, "SHARK_SELECT_UNAVAILABLE"),
        ];
        groups = [.. groups.Where(static group => group.Sharks is { Count: > 0 })];
        foreach ((List<FishData>? sharks, string title) in groups)
        {
            datas.shows.Add(new SharkListData
            {
                header = new(LumentaLocalization.TryGet(title), Amount: Amounts.Write(sharks!.Count)),
                rows = [.. Lines(sharks!).Select(line => new SharkListItemRowData(
                    [.. line.Select(CreateCard)], card => card.GetShark()!.Id == selectedId))],
            });
        }

        datas.hide = param.hideFishes is { Count: > 0 } hidden ? new SharkListItemHideData(hidden.Count) : null;
        Init(datas);
        if (param.selectedFish is { } selected)
        {
            JumpToSelectedShark(selected);
        }
    }

    /// <summary>Scrolls to a shark and chooses it. Its group's name stays in view if it is near.</summary>
    public void JumpToSelectedShark(FishData fish)
    {
        int line = datas.FindIndex(data => data is SharkListItemRowData row && row.Cards.Any(card => card.GetShark()?.Id == fish.Id));
        if (line < 0)
        {
            return;
        }

        int header = datas.FindLastIndex(line, static data => data is SharkListItemHeaderData);
        scroller.JumpTo(header >= 0 && line - header <= LinesInView ? header : line);
        Select(fish);
    }

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        if (message.Body is FishData fish && SceneObject.GetScriptInParents<UIBase>()?.IsValid != false)
        {
            if (message.Name == NotiConst.ON_SHARK_INFO_BUTTON_CLICKED)
            {
                ShowInfo(fish);
            }
            else if (message.Name == NotiConst.SHARK_LIST_ON_OK_BUTTON_CLICKED)
            {
                Choose(fish);
            }
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.ON_SHARK_INFO_BUTTON_CLICKED, NotiConst.SHARK_LIST_ON_OK_BUTTON_CLICKED]);
        base.OnCreated();
    }

    /// <summary>Of a shark that the player no longer has, the species shows.</summary>
    private void ShowInfo(FishData fish)
    {
        List<SharkCardData> cards = [.. datas.OfType<SharkListItemRowData>().SelectMany(static row => row.Cards)];
        SharkInfoPanelCustomizer info = new();
        SharkInfo.Open(PageManager!, DataManager.Fishes!.Get(fish.Id) is null
            ? info.Display(fish.BreedId).In(cards.Select(static card => card.breedId))
            : info.Display(fish).In(cards.Select(static card => card.GetShark()!)).Choosable());
    }

    /// <summary>Chosen on its own page, a shark counts as tapped: a busy one has to be called back first.</summary>
    private void Choose(FishData fish)
    {
        if (fish.IsBusy())
        {
            OnBusySharkSelected?.Invoke(fish);
        }
        else
        {
            JumpToSelectedShark(fish);
        }
    }

    private SharkCardData CreateCard(FishData fish) => new(fish)
    {
        AutoClickTrigger = false,
        Enabled = () => !fish.IsBusy(),
        Callback = _ => Select(fish),
        DisableCallback = _ => OnBusySharkSelected?.Invoke(fish),
    };

    private void Select(FishData fish)
    {
        selectedId = fish.Id;
        scroller.Refresh();
        OnSharkSelected?.Invoke(fish);
    }
}
