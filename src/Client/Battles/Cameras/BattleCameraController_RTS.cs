using System.Numerics;
using Vantor;
using static ZOLT.BattleSharkVisualHelper;

namespace ZOLT;

/// <summary>
/// Leads the camera of a duel: along a path while the first two sharks swim at each other, onto the player's shark while they bite,
/// towards a newcomer, and across both when a skill is shown.
/// </summary>
/// <remarks>The rig is three objects, one in the other: the holder, the offset, and the cameras. A <see cref="BattleLens"/> crops its view.</remarks>
public sealed class BattleCameraController_RTS : View
{
    /// <summary>Place on the path from which all fights are seen. The path takes just so long from the sharks' first move.</summary>
    private const float FightPlace = 0.55f;

    private const float ShakeBlur = 0.8f;
    private const float UsualNear = 0.3f;
    private const float SkillNear = 15;

    private Playback? path;
    private TransformPose restPose = TransformPose.Identity;
    private Routine? following;
    private Routine? skill;
    private Routine? switching;
    private Routine? shaking;

    /// <summary>The background's camera as it was before a skill; null while none is shown.</summary>
    private (TransformPose Pose, float FieldOfView)? environmentBefore;

    public enum eState
    {
        IDLE = 0,

        /// <summary>The sharks swim at each other.</summary>
        OPPOSITE = 1,
        FIGHTING = 3,
        SWITCHING = 4,
        SWITCHED_SKILL_TRIGGERING = 5,
    }

    public eState State { get; private set; }

    public Transform CamTransHolder { get; set; } = null!;

    public Transform CamOffsetHolder { get; set; } = null!;

    public Camera BattleCamera { get; set; } = null!;

    public Camera EnvironmentCamera { get; set; } = null!;

    public BattleStageController StageController { get; set; } = null!;

    /// <summary>One for each place from which the player's first shark may start, with the name of that place.</summary>
    public List<Playback> CameraPathList { get; } = [];

    /// <summary>What the paths move.</summary>
    public Transform CameraPathAnchor { get; set; } = null!;

    /// <summary>Softens the background further while a skill is shown.</summary>
    public CameraEffect CameraOptimizedBlur { get; set; } = null!;

    public bool IsSkillTriggering => skill is { HasEnded: false };

    private BattleVisualConfigData Config => BattleVisualConfigData.Of(Engine);

    private IBattleRound? Round => BattleManager.Service?.CurrentRound();

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case BattleRoundPrepareCommand { Round.Index: 0 }:
                CameraPathList.ForEach(static one => one.Pause());
                SetEnvironmentCamera();
                break;
            case BattleRoundStartCommand { Round.Index: 0 } start:
                string? place = StageController.GetSharkTransformById(start.Members.PlayerInfo.StaticData.Id).SceneObject.Parent?.Name;
                path = CameraPathList.Find(one => one.SceneObject.Name == place) ?? path;
                path?.Seek(0);
                CamOffsetHolder.LocalPose = CameraPathAnchor.LocalPose;
                break;
            case BattleRoundEndCommand:
                State = eState.IDLE;
                break;
            case BattleMoveCommand when State != eState.OPPOSITE:
                State = eState.OPPOSITE;
                if (Round is { Index: 0 })
                {
                    path?.Play();
                }

                Follow();
                break;
            case BattleFightStartCommand when State != eState.FIGHTING:
                State = eState.FIGHTING;
                path?.Pause();
                path?.Seek(FightPlace);
                CamOffsetHolder.LocalPose = restPose = CameraPathAnchor.LocalPose;
                ApplyFightOffset();
                break;
            case BattleSkillCommand { Content: { Type: BattleSkillCommandContent.eSkillCmdType.Trigger, Skill: { } fired } content }:
                skill?.Stop();
                EndSkillCamera();
                skill = StartRoutine(OnSkillTriggered(fired.SO, content.IsSwitch));
                break;
            case BattleSwitchSharkCommand change:
                switching?.Stop();
                switching = StartRoutine(SwitchShark(change.JoinShark));
                break;
            case BattleShakeCameraCommand:
                shaking?.Stop();
                shaking = StartRoutine(ShakeCamera());
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
        CameraOptimizedBlur.Enabled = false;
    }

    private void SetEnvironmentCamera()
    {
        EnvironmentCamera.FieldOfView = StageController.EnvironmentCameraFOV;
        StageController.EnvironmentCameraDeco?.Copy(EnvironmentCamera.SceneObject);
        BattleCamera.Light = BattleLight.OnSharks(Engine.Part<DrawingWorld>().Light);
    }

    /// <summary>The offset looks at the player's shark; this turns the camera from there to the middle of both.</summary>
    private void ApplyFightOffset()
    {
        Vector3 turn = Config.BattleCameraFightOffsetRotation;
        BattleCamera.Transform.LocalPosition = Config.BattleCameraFightOffsetPosition;
        BattleCamera.Transform.LocalRotation = Angles.ToRotation(0, turn.X, 0) * Angles.ToRotation(turn.Y, 0, 0) * Angles.ToRotation(0, 0, turn.Z);
    }

    private void ResetCameraHolder() => (CamTransHolder.LocalPose, CamOffsetHolder.LocalPose) = (TransformPose.Identity, restPose);

    private void Follow()
    {
        following?.Stop();
        following = StartRoutine(PushCamera());
    }

    private IEnumerator<Wait?> PushCamera()
    {
        // A loop that begins in the middle of a fight turns all the way with its first step.
        float resumePatch = 1, approach = 0;
        while (State is eState.OPPOSITE or eState.FIGHTING)
        {
            if (State == eState.FIGHTING)
            {
                while (IsSkillTriggering)
                {
                    yield return Wait.EndOfFrame;
                }

                TurnToFocus(resumePatch);
            }
            else if (Round is { Index: 0 })
            {
                approach = MathF.Min(1, approach + (Engine.Time.FrameTime * 0.1f));
                CamOffsetHolder.Rotation = Blend.Lerp(CamOffsetHolder.Rotation, CameraPathAnchor.Rotation, approach);
                CamOffsetHolder.Position = Blend.Lerp(CamOffsetHolder.Position, CameraPathAnchor.Position, approach);
            }

            resumePatch = 0;
            yield return Wait.FixedStep;
        }
    }

    /// <summary>Turns a part of the way to the player's shark, or to the foe that has beaten it.</summary>
    private void TurnToFocus(float resumePatch)
    {
        if (Round is not { MembersInfo: { PlayerInfo: { } player, OpponentInfo: { } opponent } } round)
        {
            return;
        }

        bool isOver = round.State is BattleRoundState.eState.PASS or BattleRoundState.eState.SUMMARY or BattleRoundState.eState.END;
        IBattleSharkDataInfo focus = player.IsDead && isOver ? opponent : player;
        if (ModelOf(focus) is { } model)
        {
            BattleCameraFightingFocuseConfig follow = Config.FocusOf(focus.SharkClass);
            TurnTo(GetJoint(model.SceneObject, eJoint.BODY).Position, resumePatch + follow.Speed + (follow.Range * Engine.Random.Range(-1, 1)));
        }
    }

    private void TurnTo(Vector3 place, float share) =>
        CamOffsetHolder.Rotation = Blend.Lerp(CamOffsetHolder.Rotation, Angles.LookRotation(place - CamOffsetHolder.Position), share);

    private Transform? ModelOf(IBattleSharkDataInfo? shark) => shark is null ? null : StageController.FindShark(shark.StaticData.Id)?.Transform;

    /// <summary>Looks across both sharks from far away while a skill is shown, with the background near and out of focus.</summary>
    private IEnumerator<Wait?> OnSkillTriggered(BattleSharkSkillData data, bool isSwitch)
    {
        ResetCameraHolder();
        if (data.CutsceneConfig.DisplayDuration <= 0)
        {
            yield break;
        }

        environmentBefore = (EnvironmentCamera.Transform.LocalPose, EnvironmentCamera.FieldOfView);
        TransformPose environment = EnvironmentCamera.Transform.WorldPose;
        yield return Wait.Seconds(isSwitch ? data.BattleSwitchDelay : data.BattleSkillCutsceneDelay);

        // A scene of its own ends a moment before the skill does: this view would only flash up after it.
        if (!data.CutsceneConfig.IsLaunchCutsceneCamera
            && ModelOf(Round?.MembersInfo.PlayerInfo) is { } player && ModelOf(Round?.MembersInfo.OpponentInfo) is { } opponent)
        {
            FramePair(player.Position, opponent.Position);
            (BattleCamera.Near, CameraOptimizedBlur.Enabled) = (SkillNear, true);
            (EnvironmentCamera.Transform.Position, EnvironmentCamera.Transform.Rotation) = (environment.Position, environment.Rotation);
            EnvironmentCamera.FieldOfView *= 0.5f;
        }

        yield return Wait.Seconds(data.CutsceneConfig.DisplayDuration);
        EndSkillCamera();
    }

    private void FramePair(Vector3 player, Vector3 opponent)
    {
        Vector3 middle = (player + opponent) / 2, line = opponent - player;
        CamOffsetHolder.LocalPose = TransformPose.Identity;
        CamTransHolder.Position = middle;
        CamTransHolder.Rotation = Angles.LookRotation(line) * Angles.ToRotation(0, -90, 0);
        List<NoCutsceneSkillCameraConfig> seats = Config.NoCutsceneSkillCameraConfigs;
        CamOffsetHolder.LocalPosition = -Vector3.UnitZ * Engine.Random.Pick(seats).NoCutsceneSkillCameraDist;
        float elevation = float.RadiansToDegrees(MathF.Atan2(MathF.Abs(line.Y), (line with { Y = 0 }).Length()));
        if (elevation < Config.NoCutsceneSkillCameraBalanceAngle)
        {
            CamOffsetHolder.LookAt(middle);
        }
    }

    private void EndSkillCamera()
    {
        if (environmentBefore is { } before)
        {
            environmentBefore = null;
            ResetCameraHolder();
            (EnvironmentCamera.Transform.LocalPose, EnvironmentCamera.FieldOfView) = before;
            (BattleCamera.Near, CameraOptimizedBlur.Enabled) = (UsualNear, false);
        }
    }

    /// <summary>Turns to the shark that comes, and back to the fight when its skill is over.</summary>
    private IEnumerator<Wait?> SwitchShark(IBattleSharkDataInfo joins)
    {
        State = eState.SWITCHING;
        following?.Stop();
        ResetCameraHolder();
        BattleSharkSkillData? fired = joins.PositiveSkill?.SO;
        float way = fired is null ? 0 : fired.BattleSwitchDelay - fired.BattleSwitchVFXDuration;
        float passed = way * 0.35f;
        yield return Wait.Seconds(passed);
        for (; passed <= way; passed += Engine.Time.FixedStep)
        {
            if (ModelOf(joins) is { } newcomer && ModelOf(Round?.MembersInfo.GetInfo(joins.Group.Other())) is { } foe)
            {
                TurnTo(Vector3.Lerp(newcomer.Position, foe.Position, 0.2f), passed);
            }

            yield return Wait.FixedStep;
        }

        State = eState.SWITCHED_SKILL_TRIGGERING;
        yield return Wait.Seconds((fired?.BattleSwitchVFXDuration ?? 0) + (fired?.CutsceneConfig.DisplayDuration ?? 0));
        if (State == eState.SWITCHED_SKILL_TRIGGERING)
        {
            State = eState.FIGHTING;
            Follow();
        }
    }

    private IEnumerator<Wait?> ShakeCamera()
    {
        BattleCameraShake.Properties shake = new(Config.BattleCameraShakeConfig);
        BattleCamera.SceneObject.GetScript<BattleCameraShake>()?.StartShake(shake);
        SetMotionBlur(ShakeBlur);
        yield return Wait.Seconds(shake.duration);
        SetMotionBlur(0);
    }

    private void SetMotionBlur(float amount)
    {
        foreach (MotionBlurEffect blur in BattleCamera.SceneObject.GetScriptsInTree<MotionBlurEffect>())
        {
            blur.Amount = amount;
        }
    }
}
