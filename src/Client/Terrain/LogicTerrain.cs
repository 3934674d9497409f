/*
 * Gives one reef area a touchable box and a sign, and decides what a tap on it means. AreaManager
 * adds the script, calls Init once, and later passes the state through UpdateUnlockState, which
 * hands it on to the sign. Taps come from the touch listener or from a landmark's message, and
 * both end in OnClick.
 */
using Vantor;
using ZOLT.Art;
using ZOLT.Client;
using static ZOLT.AreaManager;

namespace ZOLT;

/// <summary>The ground of one area: a touch there moves what is being built, or asks to open the area.</summary>
public sealed class LogicTerrain : View
{
    private AreaLockView lockView = null!;

    /// <summary>Counted from 1.</summary>
    public int TerrainID { get; private set; }

    public AreaViewState UnlockState { get; private set; }

    /// <summary>Where the area's sign floats and cameras look.</summary>
    public SceneObject LockViewAnchor { get; private set; } = null!;

    /// <summary>
    /// Has to run before UpdateUnlockState, which uses the sign made here.
    /// </summary>
    public void Init(int id)
    {
        TerrainID = id;
        ReefArea area = ReefPlan.Area(id);
        (Transform.Position, BoxCollider ground) = (area.Ground.Center, SceneObject.AddScript<BoxCollider>());
        ground.Size = area.Ground.Size;
        LockViewAnchor = new SceneObject("Lock", SceneObject);
        lockView = LockViewAnchor.AddScript<AreaLockView>();
        lockView.InitArea(id);
    }

    public void UpdateUnlockState(AreaViewState state)
    {
        UnlockState = state;
        // The area's settings are looked up again before the state is set, because UpdateState
        // redraws the sign from them at once.
        lockView.InitArea(TerrainID);
        lockView.UpdateState(state);
    }

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.INIT_CONSTRUCTED_BUILDING:
                LogicTerrainManager?.RegisterTerrain(TerrainID, this);
                break;
            // All areas hear this message; only the one whose id it carries answers.
            case NotiConst.CLICK_MOUNTAIN_AREA_BY_LANDMARK when message.Body is int id && id == TerrainID:
                OnClick(default);
                break;
        }
    }

    protected override void OnCreated()
    {
        SceneObject.Tag = "Terrain";
        MessageList.AddRange([NotiConst.INIT_CONSTRUCTED_BUILDING, NotiConst.CLICK_MOUNTAIN_AREA_BY_LANDMARK]);
        base.OnCreated();
        SceneObject.AddScript<TouchEventListener>(listener =>
            (listener.Priority, listener.onClick) = (TouchEventListener.Surroundings, OnClick));
    }

    private void OnClick(TouchEventData data)
    {
        if (DataManager.ConfigArea.Get(TerrainID) is null)
        {
            Engine.Log.Warning("view area does not exist in config data");
            return;
        }

        // Without a placement object the tap is dropped too, as it is during the intro or a drag.
        if (!CameraManager.IntroFinish || PutBuilding is not { Dragging: false } placement)
        {
            return;
        }

        // With three areas open, a tap on area 3 moves the building being edited, a tap on area 4
        // asks to open it when nothing is edited, and area 5 stays silent.
        if (UnlockState == AreaViewState.UNLOCKED && placement is { Editing: true, Decorating: false })
        {
            placement.MoveBuildingToGrid(LogicTerrainManager.GetGridByWorldPosition(data.raycastHitPosition));
        }
        else if (UnlockState == AreaViewState.UNLOCK_NEXT && !placement.Editing)
        {
            // Opens nothing itself: AreaManager checks the id again and shows the page that asks
            // the player.
            facade.SendMessageCommand(NotiConst.BEGIN_UNLOCK_NEXT_FLOOR, new UnlockNextFloorUIParam(TerrainID));
        }
    }
}
