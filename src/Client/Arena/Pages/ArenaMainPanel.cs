using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The arena as one enters it: a battle, the player's tier, and the way to the globe.</summary>
public sealed class ArenaMainPanel : UIPanel
{
    private const string TierUpProfile = "ArenaLevelUp";

    private ArenaBattleEntrance entrance = null!;

    public PressWidget battleBtn { get; set; } = null!;

    public PressWidget bTierList { get; set; } = null!;

    public PressWidget globe { get; set; } = null!;

    /// <summary>Marks the way back to an adventure whose battle has just ended.</summary>
    public SceneObject adventure { get; set; } = null!;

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
        adventure.Active = ArenaManager.BufferedFocusData is { type: ArenaWorldFocusData.Type.Event };
        arenaTitle.Init(DataManager.Arena!.CurrentExploration);
        StartRoutine(CatchUp());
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

    /// <summary>Brings what the player's last duel has left to him.</summary>
    private IEnumerator<Wait?> CatchUp()
    {
        yield return null;

        // The game ended before the duel's card was turned. A lesson, which may lead through this page, is left alone.
        if (DataManager.ArenaGacha!.CanClaim() && TutorialManager.CurrentTutorialScript is null)
        {
            Action stay = static () => { };
            PageManager!.PopUpPage(PageEnum.ARENA_GACHA, PageAnimationType.SHOW_WITHOUT_ANIM, stay, single: true);
            yield return Wait.Until(() => PageManager?.GetPopUpPageInfo(PageEnum.ARENA_GACHA) is null);
        }

        if (adventure.Active && !HasNewTier)
        {
            facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
            yield break;
        }

        CheckTierUp();
    }

    private void CheckTierUp()
    {
        if (HasNewTier)
        {
            ArenaManager arena = ArenaManager;
            facade.AskBus(TierUpProfile, "Check arena level up", () => arena.StartRoutine(EnterTiers(arena)));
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
