/*
 * Builds the cards of a boss fight when the battle starts. The player's team goes through the same
 * MakeCards as in BattleHUDController, while the boss gets a card of its own that keeps itself up
 * to date after Init.
 */
using Vantor;

namespace ZOLT;

/// <summary>The heads-up display of a fight with a boss: the player's team below, the boss above.</summary>
public sealed class RaidHUDController : View
{
    public List<SceneObject> SharkInstanceHolder_PLAYER { get; } = [];

    public SceneObject SharkInstanceHolder_OPPONENT { get; set; } = null!;

    public Template SharkInstancePrefab_PLAYER { get; set; } = null!;

    public Template SharkInstancePrefab_OPPONENT { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        // If the battle has no members yet, no cards are made, and only another start command
        // would try again.
        if (message.Body is BattleStartCommand && BattleManager.Service?.Data.Members is { } members)
        {
            BattleHUDController.MakeCards(members.PlayersInfo, SharkInstanceHolder_PLAYER, SharkInstancePrefab_PLAYER);
            // Only the first opponent gets a card, so the list must not be empty.
            SharkInstancePrefab_OPPONENT.Copy(SharkInstanceHolder_OPPONENT).GetScript<BattleHUDBossInstance>()!.Init(members.OpponentsInfo[0]);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }
}
