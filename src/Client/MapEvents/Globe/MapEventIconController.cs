/*
 * Keeps one slot of the globe in step with the map event that stands there. Register sets the area
 * and the slot; a timer calls Refresh, which looks the event up, shows the view for its kind or
 * hides the object. A tap only asks for a camera move. When the message that the camera has
 * arrived names this slot, OnMessage has Highlight enlarge the icon and open the event's page.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;
using static ZOLT.MapEventConfigBattleEvent.eSubMode;

namespace ZOLT;

/// <summary>A point of the globe where map events appear. A tap turns the globe to it, and there its page opens.</summary>
public sealed class MapEventIconController : View
{
    private const float SelectedSize = 1.5f;

    /// <summary>
    /// Holds at most one view for each kind. Views are switched on and off, not destroyed, so a
    /// kind that comes back reuses its own.
    /// </summary>
    private readonly Dictionary<eViewType, MapEventIconView> viewScripts = [];
    private ExplorationView? context;
    private MapEventPoint? point;

    public enum eViewType
    {
        IDLE = 0,
        COMMON_BATTLE = 1,
        ENDLESS_BATTLE = 2,
        BOSS_FIGHT = 3,
    }

    /// <summary>What shows each kind of event; made when the first one appears.</summary>
    public Dictionary<eViewType, Template> Views { get; set; } = [];

    private MapEventInstance? Event => point is null ? null : DataManager.MapEvent?.GetByPoint(point);

    public void Register(ExplorationView area, int slot)
    {
        (context, point) = (area, new MapEventPoint { AreaId = area.AreaId, Slot = slot });
        SceneObject.Name = ArenaEarthObjectTraffic.NameOf(point);
    }

    public void Refresh()
    {
        // The timer starts in the created hook, so a tick can come before Register has set the
        // area.
        if (context is null)
        {
            return;
        }

        RegisterEarthObject();
        // While the area is being explored, an event counts as absent and the icon hides.
        MapEventInstance? e = context.GroupState == ExplorationGroupState.EXPLORING ? null : Event;
        MapEventIconView? view = e is not null && MapEventSight.IsShown(e, TournamentManager) ? GetViewScript(e) : null;
        SceneObject.Active = view is not null;
        if (view is not null)
        {
            // The slot may hold an event of another kind than at the last refresh, so the views of
            // other kinds are switched off.
            foreach (MapEventIconView other in viewScripts.Values)
            {
                other.SceneObject.Active = other == view;
            }

            view.Refresh(e!);
        }
    }

    /// <summary>
    /// An arrival at any other place counts as not selected and brings this icon back to size 1.
    /// </summary>
    public override void OnMessage(IMessage message) => Highlight(
        message.Body is ArenaWorldFocusData { type: ArenaWorldFocusData.Type.Event } reached && reached.id == point?.AreaId && reached.subId == point.Slot);

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.ARENA_FOCUS_CAMERA_FINISH);
        base.OnCreated();
        StartTimer(nameof(Refresh), 0, Refresh, 1);
    }

    /// <summary>How an event stands on the globe, and the page that a tap opens.</summary>
    private static (eViewType View, PageEnum Page) LookOf(MapEventInstance e) => e switch
    {
        MapEventInstanceIdleEvent => (eViewType.IDLE, PageEnum.MAPEVENT_IDLE_EVENT_CONTROL_PANEL),
        MapEventInstanceBossFightEvent => (eViewType.BOSS_FIGHT, PageEnum.BOSSFIGHT_CONTROL_PANEL),
        MapEventInstanceBattleEvent { SubMode: ENDLESS } => (eViewType.ENDLESS_BATTLE, PageEnum.MAPEVENT_ENDLESS_BATTLE_CONTROL_PANEL),
        MapEventInstanceBattleEvent { SubMode: TEASE or NSTAR } => (eViewType.COMMON_BATTLE, PageEnum.MAPEVENT_SIMPLE_BATTLE_EVENT_CONTROL_PANEL),
        _ => (eViewType.COMMON_BATTLE, PageEnum.NULL),
    };

    private void RegisterEarthObject() => SceneObject.GetScript<OnEarthObjectView>()!.Register();

    /// <summary>
    /// The point is set by the time a click can come: views are made only in Refresh, after its
    /// check of the context, which Register sets together with the point.
    /// </summary>
    private void OnClicked() =>
        facade.SendMessageCommand(NotiConst.ARENA_FOCUS_CAMERA, new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, point!.AreaId, point.Slot));

    /// <summary>
    /// A tap is not the only way here: MapEventControlPanelBossFightEvent sends the same kind of
    /// focus request after a boss has moved.
    /// </summary>
    private void Highlight(bool selected)
    {
        Transform.LocalScale = new Vector3(selected ? SelectedSize : 1);
        if (!selected)
        {
            return;
        }

        AudioManager.Play("ZOLTUIBattleSharkSelectOs");
        // The event may be gone when the camera arrives; the icon has then grown and the sound has
        // played, but no page opens.
        if (Event is not { } e)
        {
            return;
        }

        // LookOf gives PageEnum.NULL for a kind that has no page, and the player gets a hint
        // instead.
        if (LookOf(e).Page is not PageEnum.NULL and var page)
        {
            GlobeSheets.Open(this, page, e.InstanceId);
        }
        else
        {
            facade.ShowHint("MAP_EVENT_UNKNOWN", ("MODE", (e as MapEventInstanceBattleEvent)?.SubMode));
        }
    }

    private MapEventIconView GetViewScript(MapEventInstance e)
    {
        eViewType type = LookOf(e).View;
        return viewScripts.GetValueOrDefault(type) ?? CreateViewScript(type);
    }

    private MapEventIconView CreateViewScript(eViewType type)
    {
        // Views needs a template for each kind that LookOf returns: the indexer throws on a
        // missing one, and nothing is stored.
        MapEventIconView view = viewScripts[type] = Views[type].Copy<MapEventIconView>(SceneObject);
        view.iconRenderer.Clicked = OnClicked;
        return view;
    }
}
