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

    /// <summary>The stage on which skills have scenes of their own.</summary>
    public Transform CutsceneTransform { get; set; } = null!;

    public BattleLens Lens { get; set; } = null!;

    public string SceneAssetId => level?.SceneAssetId ?? "";

    public bool IsSceneInit => level is { IsReady: true };

    public bool IsPrepareSharksInit { get; private set; }

    bool ISceneContent.IsReady => IsSceneInit;

    /// <summary>Null when the shark is not on the stage, or no more.</summary>
    public SceneObject? FindShark(string id) => sharks?.Find(id);

    public override void OnMessage(IMessage message)
    {
        if (BattleManager.Service is not { } battle)
        {
            return;
        }

        switch (message.Body)
        {
            case BattleRoundPrepareCommand when !IsPrepareSharksInit:
                BuildSharks(battle.Data.Members);
                break;
            case BattleRoundEndCommand:
                sharks!.RemoveDead(battle.Data.Members);
                break;
        }
    }

    protected override void OnCreated()
    {
        (sharks, level) = (new BattleStageSharks(this, Lens), new BattleLevel(this, isRaid: true));
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }

    protected override void OnStart() => StartRoutine(level!.Load(BattleManager.TakeLevelId(), OnLevelChosen));

    private void OnLevelChosen()
    {
        CutsceneTransform.LocalPosition = level!.Row.RaidCutscenePosition;
        CutsceneTransform.WorldAngles = level.Row.RaidCutsceneRotation;
    }

    private void BuildSharks(Members members)
    {
        IsPrepareSharksInit = true;
        RaidBossPhaseVisualSet places = BattleSharkVisualData.Of(Engine, members.Opponents[0].StaticData.VisualId).RaidBossPhaseVisualSets[0];
        foreach (BattleSharkData shark in members.All)
        {
            bool isBoss = shark.Group == ZOLT.Battle.BattleGroup.OPPONENT;
            Transform holder = (isBoss ? PrepareSharkHolder_OPPONENT : PrepareSharkHolder_PLAYER)[shark.Index];
            float growth = isBoss ? BattleVisualConfigData.Of(Engine).BossGrowth : 1;
            sharks!.Build(shark, holder, growth).AddScript<RaidSharkVisual>().Initialize(shark, places, this);
        }
    }
}
