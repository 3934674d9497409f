using Vantor;
using static ZOLT.BattleUIHintActionData;

namespace ZOLT;

/// <summary>Shows the hints of a fight with a boss: news in the middle, numbers on the places of whom they concern.</summary>
public sealed class RaidScreenHintController : View
{
    public BattleDamageNumberHolder battleDamagerNumberHolder { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        if (message.Body is not BattleHintActionCommand { Hint: { UIModel: eUIModel.SCREEN_CENTER or eUIModel.TARGET_STAMINA_UI } look } command
            || Engine.Assets.Load<Template>(look.UIAsset) is not { } template)
        {
            return;
        }

        SceneObject hint = BattleScreenHintController.CreateUIHint(command, template, SceneObject);
        if (look.UIModel == eUIModel.TARGET_STAMINA_UI && command.InputSharkList is [{ } attacker, { } target, ..])
        {
            // A number on the boss stands above the shark that bit it.
            battleDamagerNumberHolder.AddGameUI(target.Group, target.Group == Battle.BattleGroup.OPPONENT ? attacker.Index : target.Index, hint);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }
}
