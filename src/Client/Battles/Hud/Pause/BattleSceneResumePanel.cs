/*
 * Runs the pause page: OnStart wires the buttons to the battle as it stands, and the player leaves
 * through Resume or Retreat. Both first check that the battle is still paused, then close the
 * page. Giving up takes two steps, since the retreat button only swaps the pause window for a
 * confirmation.
 */
using Vantor;

namespace ZOLT;

/// <summary>The page of a battle that stands still: go on, faster, with skills that fire by themselves, or give up.</summary>
public sealed class BattleSceneResumePanel : PopupUIPanel
{
    /// <summary>
    /// Speeds closer than this count as equal, because floats are compared.
    /// </summary>
    private const float SameSpeed = 0.01f;

    /// <summary>One button for each of the slots.</summary>
    public List<Button> ResumeSpeedFactorButtons { get; } = [];

    /// <summary>
    /// Matched to ResumeSpeedFactorButtons by index, so it needs at least as many entries as there
    /// are buttons; a shorter array makes OnStart throw.
    /// </summary>
    public float[] SpeedFactorSlots { get; set; } = [1, 2, 5];

    public Toggle AutoPlayButton { get; set; } = null!;

    public Button ResumeButton { get; set; } = null!;

    public Button RetreatButton { get; set; } = null!;

    /// <summary>Takes the place of the first window while the player thinks again.</summary>
    public SceneObject RetreatGroup { get; set; } = null!;

    public SceneObject PauseGroup { get; set; } = null!;

    public Button RetreatConfirmButton { get; set; } = null!;

    public Button RetreatCancelButton { get; set; } = null!;

    /// <summary>Says that this battle cannot be left.</summary>
    public SceneObject EndlessModeRetreatBlockHint { get; set; } = null!;

    /// <summary>
    /// Asked afresh at each press, since the battle may have ended or gone on while the page was
    /// open.
    /// </summary>
    private bool IsPaused => IsValid && BattleManager is { InBattle: true, Timer.IsBattlePaused: true };

    protected override void OnStart()
    {
        base.OnStart();
        BattleManager battles = BattleManager;
        BattlePauseTracking.Pause(battles);
        for (int i = 0; i < ResumeSpeedFactorButtons.Count; i++)
        {
            // The local gives each click handler its own speed. Capturing i instead would make
            // them all read its value after the loop.
            float speed = SpeedFactorSlots[i];
            ResumeSpeedFactorButtons[i].Chosen = MathF.Abs(battles.Timer.BattleTimeScale - speed) < SameSpeed;
            ResumeSpeedFactorButtons[i].AddButtonClickEvent(() => Resume(speed));
        }

        // Without a battle the mode is null, which matches neither blocked mode, so retreat stays
        // offered.
        bool canRetreat = battles.Service?.Log.Model is not (BattleGame.BattleMode.ENDLESS_BATTLE_EVENT or BattleGame.BattleMode.BOSS_FIGHT);
        RetreatButton.SceneObject.Active = canRetreat;
        EndlessModeRetreatBlockHint.Active = !canRetreat;
        RetreatButton.AddButtonClickEvent(() => AskForRetreat(true));
        RetreatCancelButton.AddButtonClickEvent(() => AskForRetreat(false));
        RetreatConfirmButton.AddButtonClickEvent(Retreat);
        ResumeButton.AddButtonClickEvent(() => Resume(null));
        // Set before the handler is attached, so that showing the present state is not tracked as
        // a choice of the player.
        AutoPlayButton.IsOn = battles.Timer.IsPlayerSkillInputAuto;
        AutoPlayButton.Changed += isOn =>
        {
            battles.Timer.IsPlayerSkillInputAuto = isOn;
            BattlePauseTracking.Auto(battles);
        };
    }

    private void Resume(float? speed)
    {
        // PauseAndPlay both stops and continues a battle, so a second press after resuming must
        // not reach it.
        if (!IsPaused)
        {
            return;
        }

        if (speed is { } wanted)
        {
            // Compared before SetTimeScale overwrites the old speed; choosing the speed already in
            // use is not tracked.
            if (MathF.Abs(BattleManager.Timer.BattleTimeScale - wanted) >= SameSpeed)
            {
                BattlePauseTracking.Speed(BattleManager, wanted);
            }

            BattleManager.SetTimeScale(wanted);
        }

        BattleManager.PauseAndPlay();
        CloseSelf();
    }

    private void AskForRetreat(bool isAsking)
    {
        RetreatGroup.Active = isAsking;
        PauseGroup.Active = !isAsking;
    }

    private void Retreat()
    {
        if (IsPaused)
        {
            // Tracked first, because session and time are read from the battle that Run then ends.
            BattlePauseTracking.Retreat(BattleManager);
            CloseSelf();
            BattleRetreat.Run(BattleManager);
        }
    }
}
