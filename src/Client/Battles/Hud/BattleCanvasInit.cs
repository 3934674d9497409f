using Vantor;

namespace ZOLT;

/// <summary>The heads-up display for one way of fighting.</summary>
[Authored]
public sealed class BattleHUDAssetMapperConfig
{
    public BattleService.eGameplayMode GameplayMode { get; set; }

    public Template Asset { get; set; } = null!;
}

/// <summary>Gives a battle's scene its pages, the heads-up display that suits the battle, and the result when it is over.</summary>
public sealed class BattleCanvasInit : UIPageInit
{
    private const string DuelHud = "pages/Battle/Hud";
    private const string RaidHud = "pages/Battle/RaidHud";

    /// <summary>Time to read why.</summary>
    private const float SecondsWithoutResult = 2.5f;

    private bool isOpen;
    private float idle;

    /// <summary>Displays that this scene has in place of the usual ones.</summary>
    public List<BattleHUDAssetMapperConfig> HUDAssetMapper { get; } = [];

    /// <summary>Opens the result of a battle, once.</summary>
    public static void ShowResult(Base caller, BattleEndCommand result) => caller.PageManager?.PopUpPage(
        caller.BattleManager.Service?.GameplayMode == BattleService.eGameplayMode.RAID ? PageEnum.BATTLE_RESULT_RAID : PageEnum.BATTLE_RESULT,
        PageAnimationType.SHOW_FROM_RIGHT,
        result,
        single: true);

    public override void OnMessage(IMessage message)
    {
        if (message.Body is BattleEndCommand result)
        {
            ShowResult(this, result);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
        InitPageManager();
        BattleService.eGameplayMode mode = BattleManager.Service?.GameplayMode ?? default;
        Template? display = HUDAssetMapper.Find(display => display.GameplayMode == mode)?.Asset
            ?? Engine.Assets.Load<Template>(mode == BattleService.eGameplayMode.RAID ? RaidHud : DuelHud);
        display?.Copy(SceneObject);
    }

    /// <summary>A battle that breaks off has no result. Whoever then looks at an empty scene goes home.</summary>
    protected override void OnUpdate()
    {
        if (BattleManager is { InBattle: true, Service.VirtualMode: not BattleService.eVirtualMode.AUTO_TEST })
        {
            (isOpen, idle) = (true, 0);
        }
        else if (isOpen && PageManager?.IsAnyPageShowed() == false && !SceneSwitchManager.IsSwitching)
        {
            idle += Engine.Time.RealFrameTime;
            if (idle > SecondsWithoutResult)
            {
                isOpen = false;
                BattleResultUIBackBehavior.SwitchTo(this, SceneType.VILLAGE);
            }
        }
    }
}
