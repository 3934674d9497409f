using Vantor;

namespace ZOLT;

/// <summary>Builds the stage of a boss fight: its level, the player's whole team and the boss, and takes the dead away.</summary>
public sealed class RaidStageController : View, ISceneContent
{
    private BattleStageSharks? sharks;
    private BattleLevel? level;

    /// <summary>Where the player's sharks wait before they swim in.</summary>
    public List<Transform> PrepareSharkHolder_PLAYER { get; } = [];

    public List<Transform> PrepareSharkHolder_OPPONENT { get; } = [];

    /// <summary>Where all stand during the fight.</summary>
    public RaidBossPhaseVisualSet Places { get; set; } = null!;

    /// <summary>So many times as large as a shark is the boss shown.</summary>
    public float BossGrowth { get; set; } = 2.6f;

    public string SceneAssetId => level?.SceneAssetId ?? "";

    public bool IsSceneInit => level is { IsReady: true };

    public bool IsPrepareSharksInit { get; private set; }

    bool ISceneContent.IsReady => IsSceneInit;

    /// <summary>Null when the shark is not on the stage, or no more.</summary>
    public SceneObject? FindShark(string id) => sharks?.Find(id);

    public override void OnMessage(IMessage message)
    {
        if (BattleManager?.Service is not { } battle)
        {
            return;
        }

        switch (message.Body)
        {
            case BattleRoundPrepareCommand when !IsPrepareSharksInit:
                IsPrepareSharksInit = true;
                foreach (BattleSharkData shark in battle.Data.Members.All)
                {
                    bool isBoss = shark.Group == ZOLT.Battle.BattleGroup.OPPONENT;
                    Transform holder = (isBoss ? PrepareSharkHolder_OPPONENT : PrepareSharkHolder_PLAYER)[shark.Index];
                    sharks!.Build(shark, holder, isBoss ? BossGrowth : 1).AddScript<RaidSharkVisual>().Initialize(shark, Places);
                }

                break;
            case BattleRoundEndCommand:
                sharks!.RemoveDead(battle.Data.Members);
                break;
        }
    }

    protected override void OnCreated()
    {
        (sharks, level) = (new BattleStageSharks(this), new BattleLevel(this, isRaid: true));
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }

    protected override void OnStart() => StartRoutine(level!.Load(BattleManager?.LevelId ?? 0, static () => { }));
}
