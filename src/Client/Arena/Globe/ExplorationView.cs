using ZOLT.Art;
using ZOLT.Client;

namespace ZOLT;

/// <summary>One area of the arena's globe: its island, its sign, and the points of its map events.</summary>
public sealed class ExplorationView : View
{
    public ExplorationIconView iconView { get; set; } = null!;

    public ExplorationAreaView areaView { get; set; } = null!;

    public ExplorationDotLineView? dotlineView { get; set; }

    /// <summary>By slot.</summary>
    public MapEventIconController[] mapEventIconViews { get; set; } = [];

    [NotAuthored]
    public ExplorationGroup Context { get; private set; } = null!;

    [NotAuthored]
    public int AreaId { get; private set; }

    [NotAuthored]
    public ArenaProxy.AreaState State { get; private set; } = ArenaProxy.AreaState.ToUnlock;

    [NotAuthored]
    public IslandSight Sight { get; private set; }

    public ExplorationGroupState GroupState => Context.GroupState;

    public ExplorationSelectState SelectState => Context.SelectState;

    public ExplorationSelectData SelectData => Context.SelectData;

    public bool ForceHighlightArea => Context.ForceHighlightArea;

    /// <summary>The player has left the area behind, and sharks can be sent to explore it.</summary>
    public bool IsLandMarkOpen =>
        State == ArenaProxy.AreaState.Unlocked && DataManager.ConfigLandMarkExploration.GetByAreaId(AreaId)?.IsEnable() == true;

    public void Register(ExplorationGroup context, int areaId, IslandSight sight)
    {
        Context = context;
        AreaId = areaId;
        Sight = sight;
        iconView.Register(this);
        areaView.Register(this);
        dotlineView?.Register(this);
        for (int slot = 0; slot < mapEventIconViews.Length; slot++)
        {
            mapEventIconViews[slot].Register(this, slot);
        }
    }

    public void Refresh()
    {
        State = DataManager.Arena!.GetAreaState(AreaId);
        iconView.Refresh();
        areaView.Refresh();
        dotlineView?.Refresh();
        RefreshEvents();
    }

    /// <summary>Whether the globe may rest on the area: on the present one, on those that sharks can explore, or on those that can be opened.</summary>
    public bool CanFocus() => GroupState switch
    {
        ExplorationGroupState.IDLE => State == ArenaProxy.AreaState.Current || IsLandMarkOpen,
        ExplorationGroupState.EXPLORING => State == ArenaProxy.AreaState.ToUnlockNext,
        _ => false,
    };

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.ARENA_FOCUS_CAMERA_START:
                iconView.Highlight(false);
                break;
            case NotiConst.ARENA_FOCUS_CAMERA_FINISH:
                iconView.Highlight(message.Body is ArenaWorldFocusData { type: ArenaWorldFocusData.Type.ArenaLevel } reached && reached.id == AreaId);
                break;
            case NotiConst.LANDMARK_EXPLORATION_STATE_REFRESH:
                iconView.Refresh();
                break;
            default:
                RefreshEvents();
                break;
        }
    }

    public void OnClick()
    {
        if (CanFocus())
        {
            Context.FocusToLevel(AreaId);
        }
        else if (iconView.isLock.IsActive)
        {
            facade.ShowHint("ARENA_AREA_LOCKED");
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.ARENA_FOCUS_CAMERA_START, NotiConst.ARENA_FOCUS_CAMERA_FINISH, PlayerDataUpdateEventConst.MAP_EVENT_DATA_REFRESH,
            NotiConst.LANDMARK_EXPLORATION_STATE_REFRESH]);
        base.OnCreated();
    }

    private void RefreshEvents()
    {
        foreach (MapEventIconController icon in mapEventIconViews)
        {
            icon.Refresh();
        }
    }
}
