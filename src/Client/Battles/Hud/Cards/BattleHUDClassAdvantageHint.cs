using Vantor;

namespace ZOLT;

/// <summary>Tells in words how the player's shark stands to its foe. It is away while a skill is shown.</summary>
public sealed class BattleHUDClassAdvantageHint : Base
{
    private const float SlideSeconds = 0.2f;

    private float away = 1;

    public Panel Ground { get; set; } = null!;

    public Label Words { get; set; } = null!;

    /// <summary>How far to the left it is gone.</summary>
    public float Reach { get; set; } = 700;

    protected override void OnUpdate()
    {
        bool isShown = BattleManager is { Service: { } battle, Display: { SharkSO_PlayerInBattle: { } ally, SharkSO_OpponentInBattle: { } foe } display }
            && display.RoundSO_Current.State == BattleRoundState.eState.FIGHT
            && ally is { Life: > 0, ActiveSkillState: not BattleSharkSkill.eSkillState.Triggering }
            && Say(battle.Settings.GetSharkClassDamageFactor(ally.Shark, foe.Shark), foe.SharkClass);
        float step = Engine.Time.FrameTime / SlideSeconds;
        away = Math.Clamp(away + (isShown ? -step : step), 0, 1);
        SceneObject.GetScript<Placement>()!.Left = -Reach * away * away;
    }

    /// <returns>False when neither class is stronger: there is nothing to tell then.</returns>
    private bool Say(float factor, BattleSharkData.eSharkClass foe)
    {
        if (factor == 1)
        {
            return false;
        }

        Ground.Skin = (factor > 1 ? Skin.Kelp : Skin.Coral) with { LipHeight = 0, Radius = 24 };
        Words.SetRawText(LumentaLocalization.TryGet(factor > 1 ? "BATTLE_STRONG" : "BATTLE_WEAK", ("CLASS", BattleClassLook.Name(foe))));
        return true;
    }
}
