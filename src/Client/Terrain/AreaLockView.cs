using System.Numerics;
using Vantor;
using ZOLT.Client;
using static ZOLT.AreaManager;
using static ZOLT.GameplayBusGameplayState_Flag;

namespace ZOLT;

/// <summary>The sign over an area that can be opened next: its price, or the level that it asks for.</summary>
public sealed class AreaLockView : View
{
    private const float HintDuration = 10;

    /// <summary>A quest has led the player here.</summary>
    private static readonly GameplayBusConditionData_Flag HintGameplayBusCondtion = new() { Flag = eFlag.MOUNTAIN_AREA_UNLOCK_HINT };

    private AreaSign sign = null!;
    private AreaViewState areaState;
    private AreaConfigItem? area;

    /// <summary>The sign calls the player, or waits to call him.</summary>
    public bool IsHintTriggered { get; private set; }

    public void InitArea(int areaId) => area = DataManager.ConfigArea.Get(areaId);

    public void UpdateState(AreaViewState state)
    {
        areaState = state;
        Refresh();
    }

    public override void OnMessage(IMessage message)
    {
        if (message.Name is PlayerDataUpdateEventConst.PLAYER_LEVEL_UP or NotiConst.EDIT_MODE_START or NotiConst.EDIT_MODE_END)
        {
            Refresh();
        }
        else if (areaState == AreaViewState.UNLOCK_NEXT && !IsHintTriggered && IsWanted)
        {
            StartRoutine(ShowHint());
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.PLAYER_LEVEL_UP, NotiConst.EDIT_MODE_START, NotiConst.EDIT_MODE_END, NotiConst.GAMEPLAY_BUS]);
        base.OnCreated();
        sign = SceneObject.AddScript<AreaSign>(s => s.Enabled = false);
    }

    /// <remarks>The hint's routine ends with the object, as when the trials cover the village.</remarks>
    protected override void OnDisabled()
    {
        if (!SceneObject.IsActive && !SceneObject.Dying && IsHintTriggered)
        {
            EndHint();
        }
    }

    private bool IsWanted => HintGameplayBusCondtion.Match(GameplayBusManager.GameplayInfo);

    /// <summary>Calls the player until the sign is tapped, but not for long. A terrace that waits for a level only says so.</summary>
    /// <remarks>A lesson points elsewhere: the sign is silent meanwhile, and calls anew when it is over.</remarks>
    private IEnumerator<Wait?> ShowHint()
    {
        IsHintTriggered = true;
        for (float passed = 0; passed < HintDuration && IsWanted && PageManager?.GetPopUpPageInfo(PageEnum.VILLAGE_UNLOCK_AREA) is null;)
        {
            bool isLesson = PageManager?.GetTutorialPopUpPages().Count > 0;
            sign.Hint = isLesson ? "" : LumentaLocalization.TryGet(sign.Locked ? "VILLAGE_AREA_OPENS_AT" : "VILLAGE_AREA_TAP_HERE");
            yield return null;
            passed = isLesson ? 0 : passed + Engine.Time.FrameTime;
        }

        EndHint();
    }

    private void EndHint()
    {
        IsHintTriggered = false;
        sign.Hint = "";
        facade.SetBusFlag(eFlag.MOUNTAIN_AREA_UNLOCK_HINT, isOn: false);
    }

    private void Refresh()
    {
        sign.Enabled = areaState == AreaViewState.UNLOCK_NEXT && PutBuilding is not { Editing: true };
        if (!sign.Enabled)
        {
            return;
        }

        bool isReached = area is not null && DataManager.PlayerStatus?.Level >= area.playerLevel;
        sign.Locked = !isReached;
        sign.Title = LumentaLocalization.TryGet("VILLAGE_NEXT_AREA");
        sign.Words = area is null ? ""
            : !isReached ? LumentaLocalization.TryGet("VILLAGE_AREA_LEVEL", ("LEVEL", area.playerLevel))
            : area.cost.amount == 0 ? LumentaLocalization.TryGet("GENERAL_FREE")
            : ItemIcons.Price(DataManager.ItemGenerator.SpawnItem(area.cost));
    }
}

/// <summary>Floats over the dark terrace that comes next and calls the player there.</summary>
public sealed class AreaSign : VillageSign
{
    private const float Swing = 9;

    public override Area Extent => new(-120, -70, 240, 245);

    /// <remarks>A lock far from its terrace would seem to lock what stands beside it.</remarks>
    public override float LongestPush => Locked ? 110 : 330;

    public string Title { get; set; } = "";

    public string Words { get; set; } = "";

    public bool Locked { get; set; }

    /// <summary>Calls for a tap; empty when nothing does.</summary>
    public string Hint { get; set; } = "";

    public override void Paint(Painter painter, Vector2 middle)
    {
        middle.Y += Swing * (float)Math.Sin(painter.Now * 2.2);
        if (!Locked)
        {
            painter.Glow(middle, 210, Rgba.Hex(0xFFE08A, .35f), adds: true);
        }

        // What cannot be opened yet stays quiet.
        float radius = Locked ? 42 : 60;
        Skin skin = (Locked ? Skin.Grey : Skin.Sun) with { Radius = radius };
        painter.Disc(middle, radius, skin);
        painter.Icon(Locked ? "lock" : "map", middle - new Vector2(0, 4), radius * 1.4f);
        if (!Locked)
        {
            painter.Text(Title, middle + new Vector2(0, 90), TextLook.Scene(36), .5f);
        }

        if (Hint.Length > 0)
        {
            painter.Text(Hint, middle - new Vector2(0, 96 + (Swing * MathF.Abs((float)Math.Sin(painter.Now * 5)))), TextLook.Scene(54), .5f);
        }

        if (Words.Length > 0)
        {
            PricePill.Paint(painter, middle + new Vector2(0, Locked ? 72 : 138), Words, Locked ? 33 : 39, skin);
        }
    }
}
