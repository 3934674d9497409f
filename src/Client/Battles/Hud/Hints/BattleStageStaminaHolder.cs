/*
 * Keeps the life bars of both sharks hidden except between the start and the end of a fight.
 * Creation subscribes to the battle's events and hides the pair; from then on only the two fight
 * commands switch them, always together.
 */
using Vantor;

namespace ZOLT;

/// <summary>The large life bars of the two sharks that fight. They are seen while they bite.</summary>
public sealed class BattleStageStaminaHolder : View
{
    public BattleSceneStamina PlayerSharkStaminaUI { get; set; } = null!;

    public BattleSceneStamina OpponentSharkStaminaUI { get; set; } = null!;

    /// <summary>
    /// A group other than PLAYER yields the opponent's bar, so there is no failing case for an
    /// unexpected value.
    /// </summary>
    public Placement GetStaminaTransformByGroup(Battle.BattleGroup group) =>
        (group == Battle.BattleGroup.PLAYER ? PlayerSharkStaminaUI : OpponentSharkStaminaUI).SceneObject.GetScript<Placement>()!;

    public override void OnMessage(IMessage message)
    {
        if (message.Body is BattleFightStartCommand or BattleFightEndCommand)
        {
            Show(message.Body is BattleFightStartCommand);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
        Show(false);
    }

    private void Show(bool isFight)
    {
        PlayerSharkStaminaUI.SceneObject.Active = isFight;
        OpponentSharkStaminaUI.SceneObject.Active = isFight;
    }
}
