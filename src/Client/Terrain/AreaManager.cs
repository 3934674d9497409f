using System.Numerics;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows how far the player has opened the reef, and opens the next area.</summary>
public sealed class AreaManager : View
{
    private const int NotStarted = int.MaxValue;

    /// <summary>The murk begins so far below the floor of the next terrace, and so far before it.</summary>
    private static readonly Vector3 FogOffset = new Vector3(0, -0.4f, -3.2f) * ReefPlan.CellSize;

    private readonly List<LogicTerrain> areas = [];
    private int lastUnlockedFloor = NotStarted;
    private SceneObject? nextAreaVfx;

    public enum AreaViewState
    {
        NULL = 0,
        UNLOCKED = 1,
        UNLOCK_NEXT = 2,
        CANNOT_UNLOCK = 3,
    }

    /// <summary>Set up before this: it has the reef.</summary>
    public VillageSceneInit Village { get; set; } = null!;

    /// <summary>How far the player may zoom here.</summary>
    public FreeCameraSetting cameraSetting { get; set; } = new();

    /// <summary>Plays over an area that opens.</summary>
    public Template? UnlockEffect { get; set; }

    /// <summary>Seconds.</summary>
    public float m_unlockEffectDuation { get; set; } = 2;

    /// <summary>Glimmers over the area that can be opened next.</summary>
    public Template? NextAreaEffect { get; set; }

    /// <summary>The glimmer stays; otherwise it comes and goes.</summary>
    public bool m_nextAreaEffectImmortal { get; set; } = true;

    public float m_nextAreaEffectDuation { get; set; } = 10;

    public float m_nextAreaEffectInterval { get; set; } = 10;

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.BEGIN_UNLOCK_NEXT_FLOOR when message.Body is UnlockNextFloorUIParam area:
                HandleTouchLockedArea(area);
                break;
            case NotiConst.CONFIRM_UNLOCK_NEXT_FLOOR:
                UnlockNextFloor();
                break;
            case NotiConst.EDIT_MODE_START:
                Village.Reef.Veil(EditModeColorSettings.Instance.m_MountainEditColor, EditModeColorSettings.Instance.m_LockedMountainEditColor);
                break;
            case NotiConst.EDIT_MODE_END:
                Village.Reef.Unveil();
                break;
        }
    }

    /// <summary>Asks whether the player wants to open the next area. No other can be opened.</summary>
    public void HandleTouchLockedArea(UnlockNextFloorUIParam area)
    {
        if (ShouldUnlocked(area.areaId))
        {
            PageManager?.PopUpPage(PageEnum.VILLAGE_UNLOCK_AREA, PageAnimationType.SHOW_FROM_BOTTOM, area, single: true);
        }
    }

    public bool ShouldUnlocked(int areaId) => lastUnlockedFloor != NotStarted && areaId == lastUnlockedFloor + 1;

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.BEGIN_UNLOCK_NEXT_FLOOR, NotiConst.CONFIRM_UNLOCK_NEXT_FLOOR, NotiConst.EDIT_MODE_START, NotiConst.EDIT_MODE_END]);
        base.OnCreated();
        CameraManager?.FreeCameraSetting = cameraSetting;
        foreach (ReefArea area in ReefPlan.Areas)
        {
            LogicTerrain terrain = new SceneObject($"Ground {area.Id:00}", SceneObject).AddScript<LogicTerrain>();
            terrain.Init(area.Id);
            areas.Add(terrain);
        }
    }

    protected override void OnStart()
    {
        // Areas know how far they are open before buildings ask for their ground.
        InitUnlockedArea();
        LogicTerrainManager?.InitGrid();
        foreach (LogicTerrain area in areas.Where(static area => area.UnlockState == AreaViewState.UNLOCKED))
        {
            Decorate(area);
        }

        // Unlike a routine, a timer goes on when the trials hide the village.
        StartTimer(NotiConst.MAP_LOADED, 0, () => facade.SendMessageCommand(NotiConst.MAP_LOADED));
    }

    private void InitUnlockedArea()
    {
        lastUnlockedFloor = DataManager.PlayerStatus?.UnlockedProgress ?? 1;
        Village.Reef.OpenAreas = Math.Clamp(lastUnlockedFloor, 1, ReefPlan.Areas.Count);
        foreach (LogicTerrain area in areas)
        {
            area.UpdateUnlockState(
                area.TerrainID <= lastUnlockedFloor ? AreaViewState.UNLOCKED
                : area.TerrainID == lastUnlockedFloor + 1 ? AreaViewState.UNLOCK_NEXT
                : AreaViewState.CANNOT_UNLOCK);
        }

        ReefArea lowest = ReefPlan.Area(Math.Clamp(lastUnlockedFloor + 1, 1, ReefPlan.Areas.Count));
        facade.SendMessageCommand(NotiConst.UPDATE_FOG_POSITION, ReefPlan.PlaceOf(lowest.FirstColumn, lowest.FirstRow) + FogOffset);
        InitNextAreaVfx();
    }

    private static UnlockedAreaDecorationFx Decorate(LogicTerrain area) =>
        new SceneObject("Decoration", area.SceneObject).AddScript<UnlockedAreaDecorationFx>(coral => coral.AreaId = area.TerrainID);

    private void InitNextAreaVfx()
    {
        nextAreaVfx.OrNull()?.Destroy();
        nextAreaVfx = areas.Find(area => ShouldUnlocked(area.TerrainID)) is { } next ? NextAreaEffect?.Copy(next.SceneObject) : null;
        if (!m_nextAreaEffectImmortal && QualityManager.Instance.ParticleOn)
        {
            nextAreaVfx?.Destroy(m_nextAreaEffectDuation);
            StartTimer(nameof(InitNextAreaVfx), m_nextAreaEffectDuation + m_nextAreaEffectInterval, InitNextAreaVfx);
        }
    }

    private void UnlockNextFloor()
    {
        InitUnlockedArea();
        if (areas.Find(area => area.TerrainID == lastUnlockedFloor) is not { } opened)
        {
            return;
        }

        Decorate(opened).UnlockAreaDecorationInit();
        AudioManager.Play("ZOLT_Bonus_UnlockNewArea");
        if (UnlockEffect is null)
        {
            Engine.Log.Error($"cannot find unlock effect {opened.TerrainID - 1}");
        }

        UnlockEffect?.Copy(opened.SceneObject).Destroy(m_unlockEffectDuation);
    }
}
