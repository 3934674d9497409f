/*
 * Puts a mark over the player's shark for a short time in each round. The start command sets off a
 * routine that waits for the stage, copies the mark and ties it to the shark.
 */
using Vantor;

namespace ZOLT;

/// <summary>Shows the player at the beginning of a round which shark is theirs.</summary>
public sealed class BattleStageMarkHolder : View
{
    public Template PlayerMarkPrefab { get; set; } = null!;

    public float MarkLifeTime { get; set; } = 2.5f;

    public override void OnMessage(IMessage message)
    {
        if (message.Body is BattleRoundStartCommand start)
        {
            StartRoutine(RoundStart(start.Members.PlayerInfo));
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }

    private IEnumerator<Wait?> RoundStart(IBattleSharkDataInfo shark)
    {
        // A round can start before its scene is ready, and the mark needs the shark on the stage.
        yield return Wait.Until(() => BattleManager.VisualBridge.StageController is { IsSceneInit: true });
        SceneObject mark = PlayerMarkPrefab.Copy(SceneObject);
        mark.AddScript<BattleStageMarkVisual>(visual => visual.Shark = shark);
        // The time runs from here, so waiting for the scene does not shorten it.
        mark.Destroy(MarkLifeTime);
    }
}
