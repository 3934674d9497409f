/*
 * Polls the battle in each frame and does nothing until both sides have a shark in the field. SO
 * turns the round into slides in and out, and while its state is DISPLAY the panel is redrawn
 * whenever the player's shark or the foe's class differs from what was last drawn.
 */
using Vantor;
using static ZOLT.BattleUIData_CLASS_ADVANTAGE_HINT;

namespace ZOLT;

/// <summary>Shows the player's shark in the field, and how its class stands to its foe's. It is away while the shark uses its skill.</summary>
public sealed class BattleHUDClassAdvantageHint : Base
{
    /// <summary>
    /// What was last drawn; a null Foe stands for a beaten one. Ally starts as null, so the first
    /// display always draws.
    /// </summary>
    private (BattleUIData_SHARK? Ally, BattleSharkData.eSharkClass? Foe) shown;

    [NotAuthored]
    public BattleUIData_CLASS_ADVANTAGE_HINT SO { get; } = new();

    public Animator Animator { get; set; } = null!;

    public Panel Ground { get; set; } = null!;

    public IconView SharkBreedImage { get; set; } = null!;

    public IconView SharkClassImage { get; set; } = null!;

    public Label SharkLevel { get; set; } = null!;

    /// <summary>The verdict. Against a beaten foe there is none, and the winner's name stands there.</summary>
    public Label AdvantageImage { get; set; } = null!;

    protected override void OnUpdate()
    {
        if (BattleManager is not { Service: { } battle, Display: { SharkSO_PlayerInBattle: { } ally, SharkSO_OpponentInBattle: { } foe } display })
        {
            return;
        }

        if (SO.Update(display.RoundSO_Current, ally) is not eUIEvent.NULL and var slide)
        {
            Animator.SetTrigger(slide == eUIEvent.SLIDE_IN ? "SlideIn" : "SlideOut");
        }

        BattleSharkData.eSharkClass? against = foe.Life == 0 ? null : foe.SharkClass;
        // A change while the hint is away is not recorded, so it is still drawn once the state is
        // DISPLAY again.
        if (SO.State == eState.DISPLAY && shown != (ally, against))
        {
            shown = (ally, against);
            Refresh(ally, against, against is null ? 1 : battle.Settings.GetSharkClassDamageFactor(ally.Shark, foe.Shark));
        }
    }

    /// <summary>
    /// A factor above 1 gives the strong look, below 1 the weak one. A beaten foe comes with factor
    /// 1, which picks the neutral ground, and BATTLE_EVEN goes unused because foe is null.
    /// </summary>
    private void Refresh(BattleUIData_SHARK ally, BattleSharkData.eSharkClass? foe, float factor)
    {
        (Skin ground, string words) = factor switch
        {
            > 1 => (Skin.Kelp, "BATTLE_STRONG"),
            < 1 => (Skin.Coral, "BATTLE_WEAK"),
            _ => (Skin.Capsule, "BATTLE_EVEN"),
        };
        Ground.Skin = ground with { LipHeight = 0, Radius = 36, Gloss = 0 };
        AdvantageImage.SetRawText(foe is { } other
            ? LumentaLocalization.TryGet(words, ("CLASS", BattleClassLook.Name(other)))
            : BattleClassLook.NameOf(ally.Shark.StaticData));
        SharkBreedImage.Icon = BattleClassLook.Head(ally.Shark.StaticData);
        SharkClassImage.Icon = BattleClassLook.Icon(ally.SharkClass);
        SharkLevel.Text = ally.Level.ToString();
    }
}
