using Vantor;
using static ZOLT.BattleUIHintActionData;

namespace ZOLT;

/// <summary>Shows the hints of a fight with a boss: news in the middle, numbers on the places of whom they concern.</summary>
public sealed class RaidScreenHintController : View
{
    public BattleDamageNumberHolder battleDamagerNumberHolder { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        if (message.Body is not BattleHintActionCommand { Hint: { UIModel: not (eUIModel.NULL or eUIModel.HUD_SHARK_BUFF_PANEL) } hint } command
            || BattleManager?.Service is not { } battle
            || !hint.BattleTypes.Contains(BattleScreenHintController.TypeOf(battle))
            || Engine.Assets.Load<Template>(hint.UIAsset) is not { } template)
        {
            return;
        }

        if (hint.ShakeCamera)
        {
            BattleManager.SendMVCCommand(new BattleShakeCameraCommand());
        }

        if (hint.UIModel == eUIModel.SCREEN_CENTER)
        {
            BattleScreenHintController.CreateUIHint(command, template, SceneObject);
        }
        else if (command.InputSharkList is [{ } attacker, { } target, ..])
        {
            // A number on the boss stands above the shark that bit it.
            int place = target.Group == Battle.BattleGroup.OPPONENT ? attacker.Index : target.Index;
            BattleScreenHintController.CreateUIHint(command, template, battleDamagerNumberHolder.GetHolder(target.Group, place));
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }
}
