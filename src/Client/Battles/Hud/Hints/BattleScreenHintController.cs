/*
 * Turns a battle's hint commands into widgets. OnMessage drops commands that do not suit this
 * battle or have no template, and Show decides where the rest go: the middle of the screen, an
 * anchor that follows a shark, or a fixed point with a step aside. CreateUIHint builds the widget
 * in all three cases.
 */
using System.Numerics;
using Vantor;
using static ZOLT.BattleUIHintActionData;

namespace ZOLT;

/// <summary>Shows the hints that a battle asks for: numbers, fired skills, rounds won.</summary>
public sealed class BattleScreenHintController : View
{
    /// <summary>
    /// Counts the hints put at fixed points; centred and following ones do not use up an offset.
    /// </summary>
    private int turn;

    /// <summary>Where the bars of the fighting sharks are.</summary>
    public BattleStageStaminaHolder StaminaController { get; set; } = null!;

    /// <summary>Steps down from the player's shark, and up from a foe. Taken in turn, they keep numbers apart that come one after the other.</summary>
    public List<Vector2> Offsets { get; } = [];

    public override void OnMessage(IMessage message)
    {
        if (message.Body is BattleHintActionCommand command && IsShown(command) && Engine.Assets.Load<Template>(command.Hint.UIAsset) is { } template)
        {
            Show(command, template);
        }
    }

    /// <summary>
    /// Cheat play is tested first, so a raid played that way counts as Trial and not as BossFight.
    /// Without a battle nothing matches.
    /// </summary>
    public bool DoesBattleTypeMatch(BattleType[] types) => BattleManager.Service is { } battle && types.Contains(
        battle.VirtualMode == BattleService.eVirtualMode.CHEAT_PLAY ? BattleType.Trial
        : battle.GameplayMode == BattleService.eGameplayMode.RAID ? BattleType.BossFight
        : BattleType.Arena);

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }

    /// <summary>Makes a hint with the battle's words and colours.</summary>
    internal static SceneObject CreateUIHint(BattleHintActionCommand command, Template template, SceneObject parent)
    {
        SceneObject hint = template.Copy(parent);
        hint.Destroy(command.Hint.UILifeTime);
        hint.GetScript<BattleHintMotion>()?.LifeTime = command.Hint.UILifeTime;
        if (hint.GetScript<BattleStageHintAnimation>() is { } words && command.InputStringList is [string text, ..])
        {
            words.SetData(text, null);
            if (command.Hint is BattleTextHintActionData look)
            {
                words.SetTextScale(look.TextScale);
                words.SetTextColor(BattleClassLook.ColorOf(look.TextColor));
                words.SetTextOutlineColor(BattleClassLook.ColorOf(look.TextOutLineColor));
            }
        }

        // Comes after the general look, so that a hint's own layout has the last word: a number
        // hint replaces the text colours set above.
        hint.GetScript<BattleHintUI>()?.Init(command);
        return hint;
    }

    /// <summary>Null for hints that stand at a life bar.</summary>
    private static eJoint? JointOf(eUIModel model) => model switch
    {
        eUIModel.TRIGGER_STAMINA_UI or eUIModel.TARGET_STAMINA_UI => null,
        eUIModel.TRIGGER_SHARK_HEAD or eUIModel.TARGET_SHARK_HEAD => eJoint.BUFF_HEAD,
        _ => eJoint.BODY,
    };

    /// <summary>
    /// With the player status setting off, damage hints whose first shark is an opponent's are
    /// dropped; other kinds still pass.
    /// </summary>
    private bool IsShown(BattleHintActionCommand command) =>
        command.Hint.UIModel != eUIModel.NULL
        && DoesBattleTypeMatch(command.Hint.BattleTypes)
        && (BattleManager.Service!.Settings.DisplayPlayerStatusUIHint
            || command.SpecialType != BattleActionHintContext.eSpecialHintType.DAMAGE
            || command.InputSharkList is not [{ Group: Battle.BattleGroup.OPPONENT }, ..]);

    private void Show(BattleHintActionCommand command, Template template)
    {
        if (command.Hint.ShakeCamera)
        {
            BattleManager.SendMVCCommand(new BattleShakeCameraCommand());
        }

        // Handled before any shark is looked up, so a centred hint works with an empty shark list.
        if (command.Hint.UIModel == eUIModel.SCREEN_CENTER)
        {
            CreateUIHint(command, template, SceneObject);
            return;
        }

        // The command lists the trigger at index 0 and the target at index 1.
        bool isTarget = command.Hint.UIModel is eUIModel.TARGET_SHARK_BODY or eUIModel.TARGET_SHARK_HEAD or eUIModel.TARGET_STAMINA_UI;
        // Life bar hints go on only if the second shark is an opponent's, even when the hint
        // stands at the trigger's bar. A missing shark ends it here as well.
        if (command.Hint.UIModel == eUIModel.HUD_SHARK_BUFF_PANEL
            || (JointOf(command.Hint.UIModel) is null && command.InputSharkList is not [_, { Group: Battle.BattleGroup.OPPONENT }, ..])
            || command.InputSharkList.ElementAtOrDefault(isTarget ? 1 : 0) is not { } shark)
        {
            return;
        }

        // A life bar has no joint, so its hints take the fixed point even when they ask to follow.
        if (command.Hint.FollowSceneAnchor && JointOf(command.Hint.UIModel) is { } joint)
        {
            CreateUIHint(command, template, Follow(shark, joint, command.Hint.UILifeTime));
        }
        else if (PointOf(shark, command.Hint.UIModel) is { } point)
        {
            SceneObject hint = CreateUIHint(command, template, SceneObject);
            // With three offsets the turns go 0, 1, 2, 0. The list must not be empty, as the
            // remainder would divide by zero.
            Vector2 aside = Offsets[turn++ % Offsets.Count];
            // The same step is mirrored for a foe: (20, -40) becomes (-20, 40).
            BattleScreenPoints.Put(hint, point, shark.Group == Battle.BattleGroup.PLAYER ? aside : -aside);
        }
    }

    /// <summary>A point that stays on a shark for a while. Hints below it keep their own motion.</summary>
    private SceneObject Follow(IBattleSharkDataInfo shark, eJoint joint, float seconds)
    {
        SceneObject anchor = new("Anchor", SceneObject);
        // Without a size of its own, the anchor's middle is exactly the shark's point.
        anchor.AddScript<Placement>(static place => (place.Width, place.Height) = (0, 0));
        anchor.AddScript<BattleStageMarkVisual>(mark => (mark.Shark, mark.Joint) = (shark, joint));
        // The anchor gets the same lifetime as its hint, so no empty anchors pile up.
        anchor.Destroy(seconds);
        return anchor;
    }

    /// <summary>
    /// Null when the shark or the camera cannot be found, and then Show makes no hint.
    /// </summary>
    private Vector2? PointOf(IBattleSharkDataInfo shark, eUIModel model) => JointOf(model) is { } joint
        ? BattleScreenPoints.Of(this, shark, joint)
        : StaminaController.GetStaminaTransformByGroup(shark.Group).ScreenMiddle;
}
