using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Builds the stage of a duel: its level, the sharks of both teams on their places, and takes the dead away.</summary>
public sealed class BattleStageController : View, IBattleSceneVisualAnchorController, ISceneContent
{
    private BattleStageSharks? sharks;
    private BattleLevel? level;
    private TutorialBattleSharkVisualController? tutorialSharks;

    /// <summary>The waiting places of the player's team.</summary>
    public List<Transform> PrepareSharkHolder_PLAYER { get; } = [];

    public List<Transform> PrepareSharkHolder_OPPONENT { get; } = [];

    public Transform FightAnchor { get; set; } = null!;

    public Transform WinnerAnchor { get; set; } = null!;

    public BattleSharkTweenAnchorConfig SharkTweenAnchor_PLAYER { get; set; } = null!;

    public BattleSharkTweenAnchorConfig SharkTweenAnchor_OPPONENT { get; set; } = null!;

    /// <summary>The stage on which skills have scenes of their own.</summary>
    public Transform CutsceneTransform { get; set; } = null!;

    /// <summary>Moves the background along the level's way.</summary>
    public BattleSceneSharkBiteMoveFeedbackHelper BiteMoveFeedback { get; set; } = null!;

    public BattleLens Lens { get; set; } = null!;

    public Transform SharkFightAnchor => FightAnchor;

    public Transform SharkWinnerAnchor => WinnerAnchor;

    /// <summary>The level that is shown, such as "0001"; empty before.</summary>
    public string SceneAssetId => level?.SceneAssetId ?? "";

    /// <summary>The level can be seen.</summary>
    public bool IsSceneInit => level is { IsReady: true };

    public bool IsPrepareSharksInit { get; private set; }

    /// <summary>What is known of the level; the usual values before it is chosen.</summary>
    public BattleSceneLevelMapperItem Level => level?.Row ?? new BattleSceneLevelMapperItem();

    public float EnvironmentCameraFOV => Level.environmentCameraFOV;

    public Template? EnvironmentCameraDeco => Level.enviromentCameraDeco;

    bool ISceneContent.IsReady => IsSceneInit;

    private BattleService? Battle => BattleManager.Service;

    public IReadOnlyList<Transform> GetSharkGenerateAnchors(Battle.BattleGroup group) =>
        group == ZOLT.Battle.BattleGroup.PLAYER ? PrepareSharkHolder_PLAYER : PrepareSharkHolder_OPPONENT;

    public BattleSharkTweenAnchorConfig GetSharkTweenAnchor(Battle.BattleGroup group) =>
        group == ZOLT.Battle.BattleGroup.PLAYER ? SharkTweenAnchor_PLAYER : SharkTweenAnchor_OPPONENT;

    public Transform GetSharkTransformById(string id)
    {
        if (sharks?.Find(id) is { } shark)
        {
            return shark.Transform;
        }

        Engine.Log.Warning($"GetSharkTransformById :: Fail to get shark with id : {id}");
        return Transform;
    }

    public SceneObject? FindShark(string id) => sharks?.Find(id);

    /// <summary>Null, with a warning, when the shark is not on the stage.</summary>
    public BattleSharkVisualDisplayController? GetSharkVisualById(string id)
    {
        if (sharks?.Find(id) is { } shark)
        {
            return shark.GetScript<BattleSharkVisualDisplayController>();
        }

        Engine.Log.Warning($"GetSharkVisualById :: Fail to get shark with id : {id}");
        return null;
    }

    /// <summary>The room that a shark takes in the world; nothing when it is not on the stage.</summary>
    public Vector3 GetSharkSizeById(string id) => sharks?.Find(id)?.GetScriptInTree<SkinnedMeshRenderer>()?.WorldBounds.Size ?? Vector3.Zero;

    /// <summary>Null for an id that the battle does not know.</summary>
    public Battle.BattleGroup? GetSharkGroupById(string id) => Battle?.Data.Members.Get(id)?.Group;

    public override void OnMessage(IMessage message)
    {
        // Powers are compared by battles that nobody sees.
        if (Battle is not { VirtualMode: not BattleService.eVirtualMode.POWER_CHECK } battle)
        {
            return;
        }

        switch (message.Body)
        {
            case BattleRoundPrepareCommand:
                BuildSharks(battle.Data.Members);
                break;
            case BattleRoundEndCommand:
                tutorialSharks?.Clear();
                sharks!.RemoveDead(battle.Data.Members);
                break;
            case BattleTutorialFlashSharkCommand flash:
                tutorialSharks?.ExcuteTutorialFlashSharkOrder(flash);
                break;
        }
    }

    protected override void OnCreated()
    {
        (sharks, level) = (new BattleStageSharks(this, Lens), new BattleLevel(this, isRaid: false));
        BattleManager.VisualBridge.StageController = this;
        BattleTrackController.Instance.InitRTSAnchor(FightAnchor, WinnerAnchor);
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }

    /// <remarks>The battle begins when its place can be seen.</remarks>
    protected override void OnStart() => StartRoutine(level!.Load(BattleManager.TakeLevelId(), OnLevelChosen));

    private void OnLevelChosen()
    {
        CutsceneTransform.LocalPosition = Level.CutscenePosition;
        CutsceneTransform.WorldAngles = Level.CutsceneRotation;

        // Beginners fight before a background that holds still.
        if (DataManager.Arena is { } arena && !ArenaLocalMatchMaking.IsTierInLocalMatch(arena.Tier))
        {
            BiteMoveFeedback.SceneCameraPathAsset = Level.environmentCameraPathAsset;
            BiteMoveFeedback.SceneCameraPathNodes = Level.environmentCameraPathNodes;
            BiteMoveFeedback.SceneCameraPathRotationNodes = Level.environmentCameraPathRotationNodes;
        }
    }

    private void BuildSharks(Members members)
    {
        if (IsPrepareSharksInit)
        {
            return;
        }

        IsPrepareSharksInit = true;
        tutorialSharks = new TutorialBattleSharkVisualController(new[] { ZOLT.Battle.BattleGroup.PLAYER, ZOLT.Battle.BattleGroup.OPPONENT }
            .ToDictionary(static group => group, group => members.Get(group).Select(Build).ToList()));
    }

    private SceneObject Build(BattleSharkData shark)
    {
        SceneObject model = sharks!.Build(shark, GetSharkGenerateAnchors(shark.Group)[shark.Index]);
        model.AddScript<DuelSharkVisual>().Initialize(shark, BattleSharkVisualData.Of(Engine, shark.StaticData.VisualId), this);
        return model;
    }
}
