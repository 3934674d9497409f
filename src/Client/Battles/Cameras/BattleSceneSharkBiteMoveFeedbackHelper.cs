using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Keeps the background of a fight alive: the camera that sees it drifts along a path, rests, and drifts on.</summary>
/// <remarks>It stands still while nobody bites: before the first fight, during skills, and after the last bite.</remarks>
public sealed class BattleSceneSharkBiteMoveFeedbackHelper : View
{
    /// <summary>So near a resting place, as a share of the way, counts as there.</summary>
    private const float Near = 0.005f;

    private const string CurrentSound = "ZOLTAMBSeaCurrent_Os";

    private PathMover? path;
    private SoundSource? rushing;
    private SceneObject? current;
    private Quaternion motionVFXLaunchRotation = Quaternion.Identity;
    private int node;
    private float rest;
    private bool isLocked = true;

    public enum eState
    {
        DISABLE = 0,
        WAITING_IN_NODE = 1,
        FINDING_NODE = 2,
    }

    /// <summary>The way of the camera; without one it stands still.</summary>
    public Template? SceneCameraPathAsset { get; set; }

    public List<BattleSceneEnvironmentCamPathNode> SceneCameraPathNodes { get; set; } = [];

    public List<BattleSceneEnvironmentCamPathRotationNode> SceneCameraPathRotationNodes { get; set; } = [];

    public Camera EnvironmentCamera { get; set; } = null!;

    public eState State { get; private set; }

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case BattleFightStartCommand or BattleSkillTriggeredCommand:
                isLocked = false;
                if (State == eState.FINDING_NODE && current is null)
                {
                    GenerateMotionVFX(resume: true);
                }

                break;
            case BattleSkillCommand { Content.Type: BattleSkillCommandContent.eSkillCmdType.Trigger } or BattleFightEndCommand or BattleEndCommand:
                isLocked = true;
                MuteMotionVFX();
                break;
        }
    }

    public override void ManageFixedUpdate()
    {
        if (isLocked || SceneCameraPathNodes.Count == 0 || SceneCameraPathAsset is not { } template)
        {
            return;
        }

        path ??= Place(template);
        switch (State)
        {
            case eState.DISABLE:
                Rest();
                break;
            case eState.WAITING_IN_NODE when (rest -= Engine.Time.FrameTime) <= 0:
                State = eState.FINDING_NODE;
                node = (node + 1) % SceneCameraPathNodes.Count;
                GenerateMotionVFX(resume: false);
                break;
            case eState.FINDING_NODE:
                // Never past the resting place, however fast.
                float way = DistanceTo(SceneCameraPathNodes[node].Percentage);
                path.Seek((path.Fraction + MathF.Min(SceneCameraPathNodes[node].Speed, way)) % 1);
                if (way <= MathF.Max(Near, SceneCameraPathNodes[node].Speed))
                {
                    MuteMotionVFX();
                    Rest();
                }

                break;
        }

        EnvironmentCamera.Transform.LocalPosition = path.Transform.LocalPosition;
        EnvironmentCamera.Transform.LocalRotation = RotationAt(path.Fraction);
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }

    protected override void OnStart() => RegisterFixedUpdateScript();

    private static PathMover Place(Template template)
    {
        PathMover mover = template.Copy<PathMover>();
        mover.Stop();
        return mover;
    }

    private void Rest()
    {
        State = eState.WAITING_IN_NODE;
        rest = Engine.Random.Range(SceneCameraPathNodes[node].DurationRange.X, SceneCameraPathNodes[node].DurationRange.Y);
    }

    /// <summary>Forwards along the closed way.</summary>
    private float DistanceTo(float place) => place >= path!.Fraction ? place - path.Fraction : 1 - path.Fraction + place;

    private Quaternion RotationAt(float place)
    {
        List<BattleSceneEnvironmentCamPathRotationNode> turns = SceneCameraPathRotationNodes;
        if (turns.Count == 0)
        {
            return Quaternion.Identity;
        }

        // The way is closed: behind the last one comes the first.
        int next = turns.FindIndex(turn => turn.Percentage > place);
        BattleSceneEnvironmentCamPathRotationNode to = turns[Math.Max(next, 0)], from = next <= 0 ? turns[^1] : turns[next - 1];
        float length = to.Percentage - from.Percentage + (next <= 0 ? 1 : 0);
        float passed = place - from.Percentage + (place < from.Percentage ? 1 : 0);
        return Blend.Lerp(Angles.ToRotation(from.Rotation), Angles.ToRotation(to.Rotation), length > 0 ? passed / length : 0);
    }

    /// <param name="resume">The drift was held up: its current flows on the way it did when the drift began.</param>
    private void GenerateMotionVFX(bool resume)
    {
        if (!resume)
        {
            motionVFXLaunchRotation = path!.Transform.LocalRotation;
        }

        current = SceneCameraPathNodes[node].MotionVFX?.Copy(EnvironmentCamera.SceneObject);
        current?.Transform.LocalRotation = motionVFXLaunchRotation;
        rushing = current is null ? null : AudioManager.PlayWhile(current, CurrentSound);
    }

    /// <summary>Lets the current and its sound die away.</summary>
    private void MuteMotionVFX()
    {
        if (rushing.OrNull() is { } sound)
        {
            AudioManager.FadeOut(0, sound, 0.3f);
        }

        current.OrNull()?.GetScriptInTree<ParticleSystem>()?.StopEmitting();
        current.OrNull()?.Destroy(2);
        (current, rushing) = (null, null);
    }
}
