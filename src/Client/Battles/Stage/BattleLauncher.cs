using Vantor;

namespace ZOLT;

/// <summary>Begins the battle when its scene is there, and takes the scene's things away when the battle asks for it.</summary>
public sealed class BattleLauncher : View, ISceneContent
{
    /// <summary>Seconds that a battle waits for its sharks to be painted.</summary>
    private const double LongestWait = 6;

    /// <summary>What makes the picture: it begins switched off, so that it needn't begin at all.</summary>
    public List<SceneObject> GameVisualComponents { get; } = [];

    /// <summary>Shown instead by battles without a picture.</summary>
    public SceneObject? VirtualVisualComponents { get; set; }

    public List<SceneObject> BattleEndDestoryObjects { get; } = [];

    public bool IsReady { get; private set; }

    public override void OnMessage(IMessage message)
    {
        if (message.Body is BattleCommand { Type: BattleCommand.eType.CLEAR_BATTLE_SCENE })
        {
            BattleEndDestoryObjects.ForEach(static thing => thing.OrNull()?.Destroy());
            SceneObject.Destroy();
        }
    }

    protected override void OnCreated()
    {
        Engine.Part<GameArt>();
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
        if (BattleManager is { Service.VirtualMode: not BattleService.eVirtualMode.NULL, VirtualMatch.MuteVisual: true })
        {
            GameVisualComponents.ForEach(static thing => thing.Destroy());
            VirtualVisualComponents?.Active = true;
        }
        else
        {
            GameVisualComponents.ForEach(static thing => thing.Active = true);
        }
    }

    protected override void OnStart() => StartRoutine(Launch());

    /// <remarks>Models are built by worker threads. A battle that began without them would show its first seconds to nobody.</remarks>
    private IEnumerator<Wait?> Launch()
    {
        if (BattleManager.Service is { IsOver: false } battle)
        {
            foreach (BattleSharkData shark in battle.Data.Members.All)
            {
                BattleStageSharks.ModelOf(shark.StaticData);
            }

            double patience = Engine.Time.RealNow + LongestWait;
            yield return null;
            yield return Wait.Until(() => Engine.Time.RealNow > patience
                || (!Engine.Work.IsBusy && BattleManager.VisualBridge.StageController is null or { IsSceneInit: true }));
            BattleManager.StartBattle();
        }

        IsReady = true;
    }
}
