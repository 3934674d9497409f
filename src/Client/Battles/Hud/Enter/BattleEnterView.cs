using Vantor;

namespace ZOLT;

/// <summary>The first seconds of a battle: both teams slide in with their power, and what their leaders add to it.</summary>
public sealed class BattleEnterView : View
{
    private const float TimeBeforeEnter = 0.3f;
    private const float TimeBeforePower = 1.3f;

    /// <summary>By then the sharks begin to move.</summary>
    private const float TimeOfExit = 3.4f;

    public BattleEnterLeaderView Player { get; set; } = null!;

    public BattleEnterLeaderView Opponent { get; set; } = null!;

    public SceneObject Versus { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        if (message.Body is BattleStartCommand && BattleManager?.Service is { } battle)
        {
            Player.Init(battle.Data.Members.PlayersInfo);
            Opponent.Init(battle.Data.Members.OpponentsInfo);
            StartRoutine(Play());
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
        Versus.Active = false;
    }

    private IEnumerator<Wait?> Play()
    {
        yield return Wait.Seconds(TimeBeforeEnter);
        AudioManager?.Play("ZOLTUIBattleGetReadyOs");
        Player.IsIn = Opponent.IsIn = true;
        Versus.Active = true;
        yield return Wait.Seconds(TimeBeforePower);
        Player.PlayPowerAnimation();
        Opponent.PlayPowerAnimation();
        yield return Wait.Seconds(TimeOfExit - TimeBeforePower - TimeBeforeEnter);
        Player.IsIn = Opponent.IsIn = false;
        Versus.Active = false;
        yield return Wait.Seconds(0.5f);
        SceneObject.Destroy();
    }
}
