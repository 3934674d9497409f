using Vantor;

namespace ZOLT;

/// <summary>The sharks from which a team is chosen. Those that are in it are not in the list.</summary>
public class BattleChooseListView : SharkListController
{
    private bool gShowLevel = true;

    protected BattleChooseStatus status { get; private set; } = null!;

    /// <summary>Groups of sharks in the order in which they show.</summary>
    protected List<List<FishData>> fishes { get; private set; } = [];

    /// <param name="groups">Sharks in the order in which they show.</param>
    public virtual void Init(BattleChooseStatus chooseStatus, List<List<FishData>> groups)
    {
        (status, fishes) = (chooseStatus, groups);
        status.ChoiceChanged += scroller.Refresh;
        status.TeamChanged += RefreshList;
        RefreshList();
    }

    /// <summary>Builds the list anew.</summary>
    public void RefreshList()
    {
        SharkListDatas datas = new();
        datas.shows.AddRange(fishes.Select((group, id) => CreateGroup(id, group.FindAll(fish => IsCardActive(fish.Id)))));
        Init(datas);
    }

    public void SwitchState(bool showLevel)
    {
        gShowLevel = showLevel;
        scroller.Refresh();
    }

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        if (message.Body is not FishData fish || !IsOnTop())
        {
            return;
        }

        if (message.Name == NotiConst.ON_SHARK_INFO_BUTTON_CLICKED)
        {
            ShowInfo(fish);
        }
        else if (message.Name == NotiConst.SHARK_LIST_ON_OK_BUTTON_CLICKED && status.ReplaceData?.Id != fish.Id)
        {
            // Chosen on its own page, a shark counts as tapped in its group: a busy one has to be called back first.
            OnSharkSelected(GroupOf(fish), fish);
        }
    }

    /// <summary>Tells about a shark, perhaps an opponent. From one of the list the player can leaf through the others of its group.</summary>
    public virtual void ShowInfo(FishData fish)
    {
        SharkInfoPanelCustomizer info = new SharkInfoPanelCustomizer().Display(fish);
        if (!status.Contains(fish.Id) && fishes.ElementAtOrDefault(GroupOf(fish)) is { } group)
        {
            info.In(group.FindAll(other => IsCardActive(other.Id))).Choosable();
        }

        SharkInfo.Open(PageManager!, info);
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.ON_SHARK_INFO_BUTTON_CLICKED, NotiConst.SHARK_LIST_ON_OK_BUTTON_CLICKED]);
        base.OnCreated();
    }

    protected virtual SharkListData CreateGroup(int groupId, List<FishData> group) => new()
    {
        rows = [.. Lines(group)
            .Select(line => new BattleChooseSharkRowData([.. line.Select(fish => CreateCard(groupId, fish))], fish => StateOf(groupId, fish)))],
    };

    /// <summary>A tap on a card.</summary>
    protected virtual void OnSharkSelected(int groupId, FishData fish)
    {
        AudioManager.Play("ZOLTUISharkSelectOs");
        status.OnClickFish(fish);
    }

    protected virtual BattleChooseSharkItemData StateOf(int groupId, FishData fish) =>
        new(fish, IsSelected(fish.Id), IsShaking(fish.Id), gShowLevel, customData: status.CustomData);

    /// <summary>Whether the shark is on offer.</summary>
    protected virtual bool IsCardActive(string fishId) => !status.Contains(fishId);

    protected virtual bool IsSelected(string fishId) => !status.SlotSelected() && status.ReplaceData?.Id == fishId;

    /// <summary>While a slot waits, any card can fill it.</summary>
    protected virtual bool IsShaking(string fishId) => status.SlotSelected();

    private int GroupOf(FishData fish) => fishes.FindIndex(group => group.Exists(other => other.Id == fish.Id));

    private SharkCardData CreateCard(int groupId, FishData fish) => new(fish)
    {
        AutoClickTrigger = false,
        Callback = _ => OnSharkSelected(groupId, fish),
    };

    /// <summary>Several pages may hear of a button: the one on which it was pressed answers.</summary>
    private bool IsOnTop() => SceneObject.IsActive && SceneObject.GetScriptInParents<UIBase>()?.IsValid != false;
}
