using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The arena as one enters it: a battle, the player's tier, and the way to the globe.</summary>
public sealed class ArenaMainPanel : UIPanel
{
    private ArenaBattleEntrance entrance = null!;

    public PressWidget battleBtn { get; set; } = null!;

    public PressWidget bTierList { get; set; } = null!;

    public PressWidget globe { get; set; } = null!;

    /// <summary>The sea in which the player fights now.</summary>
    public ArenaLevelTitle arenaTitle { get; set; } = null!;

    /// <summary>Covers the page while an opponent is looked for.</summary>
    public SceneObject searching { get; set; } = null!;

    private static bool HasNewTier => DataManager.Arena!.EnteredTier < DataManager.Arena.Tier;

    /// <remarks>Who has been promised an opponent must meet him: leaving meanwhile would count as a lost duel.</remarks>
    public override void Back()
    {
        if (!IsValid || searching.Active)
        {
            return;
        }

        ArenaManager.CreateSnapshot();
        if (SceneSwitchManager.GetCurrentScene() == SceneType.BATTLE)
        {
            ArenaWays.GoToVillage(this);
            return;
        }

        facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
        base.Back();
    }

    protected override void OnStart()
    {
        base.OnStart();
        entrance = new ArenaBattleEntrance(this, searching);
        battleBtn.AddButtonClickEvent(GoBattle);
        bTierList.AddButtonClickEvent(() => PageManager?.PopUpPage(PageEnum.ARENA_TIER_LIST_PANEL, PageAnimationType.SHOW_WITHOUT_ANIM, single: true));
        globe.AddButtonClickEvent(() => facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE));
        arenaTitle.Init(DataManager.Arena!.CurrentExploration);
        StartRoutine(DelayFunc(0, CheckTierUp));
    }

    private void GoBattle()
    {
        if (HasNewTier)
        {
            Engine.Log.Info("wait for arena tier up");
            return;
        }

        entrance.Press();
    }

    private void CheckTierUp()
    {
        if (HasNewTier)
        {
            ArenaManager arena = ArenaManager;
            facade.AskBus(GamePlayBusId.ArenaLevelUp, "Check arena level up", () => arena.StartRoutine(EnterTiers(arena)));
        }
    }

    /// <summary>Leads through every tier that was reached and not entered. It outlives the page, but not the scene.</summary>
    private static IEnumerator<Wait?> EnterTiers(ArenaManager arena)
    {
        PageManager? pages = arena.PageManager;
        while (HasNewTier && pages.Alive())
        {
            int entered = DataManager.Arena!.EnteredTier;
            pages.PopUpPage(PageEnum.ARENA_TIERUP_PANEL, PageAnimationType.SHOW_WITHOUT_ANIM, entered + 1, single: true);
            yield return Wait.Until(() => !pages.Alive() || pages.GetPopUpPageInfo(PageEnum.ARENA_TIERUP_PANEL) is null);
            if (DataManager.Arena?.EnteredTier == entered)
            {
                yield break;
            }
        }
    }
}
