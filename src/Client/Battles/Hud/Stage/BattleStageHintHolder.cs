/*
 * Turns the hint command of a collected bubble into a coloured text with the bubble's picture,
 * printed where the bubble was. OnMessage builds the text, and Print makes the hint, places it and
 * sets its end.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Prints short texts with a picture over the stage, such as what a bubble has done.</summary>
public sealed class BattleStageHintHolder : View
{
    public Template EnergyPackHintPrefab { get; set; } = null!;

    public float EnergyPackHintLifeTime { get; set; } = 1;

    public override void OnMessage(IMessage message)
    {
        // Pickups by the opponent send the same command but print nothing.
        if (message.Body is BattleEnergyCommand
            { EnergyCmdType: BattleEnergyCommand.eCmdType.PACK_HINT_TRIGGER, Shark.Group: Battle.BattleGroup.PLAYER, Pack.SO: { } bubble } command)
        {
            Color32 color = BattleClassLook.ColorOf(bubble.DescColor).Straight();
            string words = BattleSkillTexts.PatchLocWithParams(bubble.DescLocalization, bubble.DescParams);
            // X2 writes each channel as two hex digits, so 255, 128, 0 becomes #FF8000; a single
            // digit would break the colour tag.
            Print(command.Position, $"<color=#{color.R:X2}{color.G:X2}{color.B:X2}>{words}</color> ", bubble.PackIcon);
        }
    }

    /// <param name="point">Pixels of the screen from the lower left.</param>
    public void Print(Vector2 point, string text, string? picture)
    {
        SceneObject hint = EnergyPackHintPrefab.Copy(SceneObject);
        hint.GetScript<BattleStageHintAnimation>()!.SetData(text, picture);
        // The motion, where the prefab has one, gets the same time after which the hint is
        // destroyed, so the two end together.
        hint.GetScript<BattleHintMotion>()?.LifeTime = EnergyPackHintLifeTime;
        BattleScreenPoints.Put(hint, point);
        hint.Destroy(EnergyPackHintLifeTime);
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }
}
