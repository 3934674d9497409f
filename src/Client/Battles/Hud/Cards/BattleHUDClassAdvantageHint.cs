using System.Globalization;
using Vantor;
using static ZOLT.BattleUIData_CLASS_ADVANTAGE_HINT;

namespace ZOLT;

/// <summary>Shows the player's shark in the field, and how its class stands to its foe's. It is away while the shark uses its skill.</summary>
public sealed class BattleHUDClassAdvantageHint : Base
{
    private (BattleUIData_SHARK? Ally, BattleSharkData.eSharkClass Foe) shown;

    [NotAuthored]
    public BattleUIData_CLASS_ADVANTAGE_HINT SO { get; } = new();

    public Animator Animator { get; set; } = null!;

    public Panel Ground { get; set; } = null!;

    public IconView SharkBreedImage { get; set; } = null!;

    public IconView SharkClassImage { get; set; } = null!;

    public Label SharkLevel { get; set; } = null!;

    /// <summary>The verdict; there is none against a beaten foe.</summary>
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

        if (SO.State == eState.DISPLAY)
        {
            AdvantageImage.SceneObject.Active = Ground.Enabled = foe.Life != 0;
            if (foe.Life != 0 && shown != (ally, foe.SharkClass))
            {
                shown = (ally, foe.SharkClass);
                Refresh(ally, foe.SharkClass, battle.Settings.GetSharkClassDamageFactor(ally.Shark, foe.Shark));
            }
        }
    }

    private void Refresh(BattleUIData_SHARK ally, BattleSharkData.eSharkClass foe, float factor)
    {
        (Skin ground, string words) = factor switch
        {
            > 1 => (Skin.Kelp, "BATTLE_STRONG"),
            < 1 => (Skin.Coral, "BATTLE_WEAK"),
            _ => (Skin.Capsule, "BATTLE_EVEN"),
        };
        Ground.Skin = ground with { LipHeight = 0, Radius = 36, Gloss = 0 };
        AdvantageImage.SetRawText(LumentaLocalization.TryGet(words, ("CLASS", BattleClassLook.Name(foe))));
        SharkBreedImage.Icon = BattleClassLook.Face(ally.Shark.StaticData);
        SharkClassImage.Icon = BattleClassLook.Icon(ally.SharkClass);
        SharkLevel.Text = ally.Level.ToString(CultureInfo.InvariantCulture);
    }
}
