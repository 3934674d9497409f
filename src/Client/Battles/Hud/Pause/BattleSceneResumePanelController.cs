/*
 * Ties the pause page to the state of the battle by asking for it in every update, so whoever
 * pauses the battle need not know the page. Show acts only when the answer changes. The end of the
 * battle closes the page and leaves the display hidden.
 */
using Vantor;

namespace ZOLT;

/// <summary>Opens the pause page while the battle stands still, and puts the display away meanwhile.</summary>
public sealed class BattleSceneResumePanelController : View
{
    private bool isPaused;

    /// <summary>What is away while the page is open.</summary>
    public CanvasGroup BattleHUDGO { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        if (message.Body is BattleEndCommand)
        {
            // Must come before the lines that hide the display: if the page was open, Show(false)
            // sets the alpha back to 1 and lets touches through again.
            Show(false);
            Enabled = false;
            BattleHUDGO.Alpha = 0;
            BattleHUDGO.TakesTouches = false;
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }

    /// <summary>
    /// A tutorial that holds the battle also leaves it paused, but must not bring up the page.
    /// </summary>
    protected override void OnUpdate() => Show(BattleManager is { InBattle: true, Timer.IsBattlePaused: true } && !TutorialBattleSettings.Of(this).HoldsBattle);

    private void Show(bool paused)
    {
        // Without this check each update would ask for the page again.
        if (paused == isPaused)
        {
            return;
        }

        isPaused = paused;
        BattleHUDGO.Alpha = paused ? 0 : 1;
        BattleHUDGO.TakesTouches = !paused;
        if (paused)
        {
            PageManager?.PopUpPage(PageEnum.BATTLE_RESUME, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
        }
        else
        {
            PageManager?.RemovePopupPage(PageEnum.BATTLE_RESUME);
        }
    }
}
