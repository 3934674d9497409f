using System.Numerics;

namespace ZOLT;

/// <summary>Shows a hint over the battle. The views build it; the battle only says what and where.</summary>
public class BattleUIHintActionData : BattleActionData
{
    /// <summary>The kinds of battles that show it.</summary>
    public BattleType[] BattleTypes = [BattleType.Arena, BattleType.BossFight, BattleType.Trial];
    public bool FollowSceneAnchor;
    public eUIModel UIModel;

    /// <summary>The template's path.</summary>
    public string UIAsset = "";
    public float UILifeTime;
    public bool ShakeCamera;

    /// <summary>Names of pictures.</summary>
    public List<string> SpriteList = [];

    public enum BattleType
    {
        Arena = 0,
        BossFight = 1,
        Trial = 2,
    }

    /// <summary>Where the hint stands.</summary>
    public enum eUIModel
    {
        SCREEN_CENTER = 0,
        TRIGGER_SHARK_BODY = 1,
        TRIGGER_SHARK_HEAD = 2,
        TARGET_SHARK_BODY = 3,
        TARGET_SHARK_HEAD = 4,
        TRIGGER_STAMINA_UI = 5,
        TARGET_STAMINA_UI = 6,
        HUD_SHARK_BUFF_PANEL = 7,

        /// <summary>Nowhere: a line for the battle's diary.</summary>
        NULL = 8,
    }

    public override string Type => "HINT";

    protected override void OnInitSO(BattleAction context)
    {
        BattleActionHintContext hint = context.Context as BattleActionHintContext ?? new BattleActionHintContext
        {
            InputSharkList = context.Trigger is IBattleSharkDataInfo trigger ? [trigger] : [],
            LogSource = "HINT",
            LogContent = Name,
        };
        context.SendMVCCommand(new BattleHintActionCommand(
            this, hint.InputStringList ?? [], hint.InputSharkList ?? [], hint.SpecialHintType, hint.LogSource, hint.LogContent));
    }
}

/// <summary>A number or a word that rises from a shark.</summary>
public sealed class BattleTextHintActionData : BattleUIHintActionData
{
    public float TextScale = 1;

    /// <summary>Red, green, blue and opacity, 0 to 1.</summary>
    public Vector4 TextColor = Vector4.One;

    /// <inheritdoc cref="TextColor"/>
    public Vector4 TextOutLineColor = Vector4.UnitW;
}
