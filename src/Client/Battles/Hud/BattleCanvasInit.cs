using Vantor;

namespace ZOLT;

/// <summary>The heads-up display for one way of fighting.</summary>
[Authored]
public sealed class BattleHUDAssetMapperConfig
{
    public BattleService.eGameplayMode GameplayMode { get; set; }

    public required Template Asset { get; set; }
}

/// <summary>Gives a battle's scene its pages, the heads-up display that suits the battle, and the result when it is over.</summary>
public sealed class BattleCanvasInit : UIPageInit
{
    public List<BattleHUDAssetMapperConfig> HUDAssetMapper { get; } = [];

    /// <summary>Opens the result of a battle, once.</summary>
    public static void ShowResult(Base caller, BattleEndCommand result) => caller.PageManager?.PopUpPage(
        caller.BattleManager?.Service?.GameplayMode == BattleService.eGameplayMode.RAID ? PageEnum.BATTLE_RESULT_RAID : PageEnum.BATTLE_RESULT,
        PageAnimationType.SHOW_WITHOUT_ANIM,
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
        MessageList.Add(ZOLT.BattleManager.BattleEvent);
        base.OnCreated();
        InitPageManager();
        BattleService.eGameplayMode mode = BattleManager?.Service?.GameplayMode ?? default;
        HUDAssetMapper.Find(display => display.GameplayMode == mode)?.Asset.Copy(SceneObject);
    }
}
