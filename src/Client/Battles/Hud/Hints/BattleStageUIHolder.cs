using Vantor;

namespace ZOLT;

/// <summary>A piece that appears when the battle tells of something.</summary>
[Authored]
public sealed class BattleStageUI
{
    public BattleCommand.eType On { get; set; }

    public Template Piece { get; set; } = null!;

    public float LifeTime { get; set; } = 1.5f;

    /// <summary>Later rounds follow too fast for it.</summary>
    public bool OnlyInFirstRound { get; set; }
}

/// <summary>Announces the stages of a battle: bubbles to tap, the fight, the next round.</summary>
public sealed class BattleStageUIHolder : View
{
    /// <summary>FIGHT_START comes once for each of the two sharks.</summary>
    private int shownFrame = -1;

    public List<BattleStageUI> UIPrefabList { get; } = [];

    public override void OnMessage(IMessage message)
    {
        if (message.Body is BattleCommand command && UIPrefabList.Find(entry => entry.On == command.Type) is { } wanted
            && BattleManager.Service is { } battle && battle.Frame != shownFrame
            && !(wanted.OnlyInFirstRound && battle.CurrentRound()?.Index > 0))
        {
            shownFrame = battle.Frame;
            SceneObject piece = wanted.Piece.Copy(SceneObject);
            piece.GetScript<BattleHintMotion>()?.LifeTime = wanted.LifeTime;
            piece.Destroy(wanted.LifeTime);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }
}
