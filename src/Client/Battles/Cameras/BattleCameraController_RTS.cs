using System.Numerics;
using Vantor;
using static ZOLT.BattleSharkVisualHelper;

namespace ZOLT;

/// <summary>
/// Leads the camera of a duel: along a path while the first two sharks swim at each other, on both of them while they bite,
/// towards a newcomer, and close when a skill is shown.
/// </summary>
/// <remarks>The rig is three objects, one in the other: the holder, the offset, and the cameras.</remarks>
public sealed class BattleCameraController_RTS : View
{
    /// <summary>Place on the path from which all fights are seen. The path takes just so long from the first round's begin.</summary>
    private const float FightPlace = 0.55f;

    private Playback? path;
    private TransformPose restPose = TransformPose.Identity;
    private Routine? following;
    private Routine? skill;
    private Routine? switching;
    private float blurLeft;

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

    private BattleVisualConfigData Config => BattleVisualConfigData.Of(Engine);

    private IBattleRound? Round => BattleManager?.Service?.CurrentRound();

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case BattleRoundPrepareCommand { Round.Index: 0 }:
                CameraPathList.ForEach(static one => one.Stop());
                SetEnvironmentCamera();
                break;
            case BattleRoundStartCommand { Round.Index: 0 } start:
                string place = StageController.GetSharkTransformById(start.Members.PlayerInfo.StaticData.Id).SceneObject.Parent?.Name ?? "";
                path = CameraPathList.Find(one => one.SceneObject.Name == place) ?? CameraPathList.FirstOrDefault();
                path?.Seek(0);
                path?.Play();
                State = eState.OPPOSITE;
                Follow();
                break;
            case BattleRoundEndCommand:
                State = eState.IDLE;
                break;
            case BattleMoveCommand when State != eState.OPPOSITE:
                State = eState.OPPOSITE;
                Follow();
                break;
            case BattleFightStartCommand when State != eState.FIGHTING:
                State = eState.FIGHTING;
                path?.Pause();
                path?.Seek(FightPlace);
                restPose = CameraPathAnchor.LocalPose;
                ApplyFightOffset();
                Follow();
                break;
            case BattleSkillCommand { Content: { Type: BattleSkillCommandContent.eSkillCmdType.Trigger, Shark: { } shark, Skill: { } fired } content }:
                EndSkill();
                skill = StartRoutine(OnSkillTriggered(shark, fired.SO, content.IsSwitch));
                break;
            case BattleSwitchSharkCommand change:
                switching?.Stop();
                switching = StartRoutine(SwitchShark(change.JoinShark));
                break;
            case BattleShakeCameraCommand:
                BattleCamera.SceneObject.GetScript<BattleCameraShake>()?.StartShake(Config.BattleCameraShakeConfig);
                blurLeft = Config.BattleCameraShakeConfig.CAMSHAKE_DURATION;
                break;
        }
    }

    public override void ManageUpdate()
    {
        blurLeft -= Engine.Time.FrameTime;
        if (BattleCamera.SceneObject.GetScript<MotionBlurEffect>() is { } blur)
        {
            // Switched off it costs nothing.
            (blur.Amount, blur.Enabled) = (0.6f, blurLeft > 0);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }

    protected override void OnStart() => RegisterUpdateScript();

    private void SetEnvironmentCamera()
    {
        EnvironmentCamera.FieldOfView = StageController.EnvironmentCameraFOV;
        StageController.EnvironmentCameraDeco?.Copy(EnvironmentCamera.SceneObject);
        BattleCamera.Light = OnSharks(Engine.Part<DrawingWorld>().Light);
    }

    /// <summary>Sharks stand out from their background: brighter, clear of fog, with warm light on the foe's side.</summary>
    internal static LightSetting OnSharks(LightSetting light) => light with
    {
        Sun = (light.Sun * 1.1f) + new Vector3(0.35f),
        Sky = (light.Sky * 1.2f) + new Vector3(0.05f, 0.07f, 0.1f),
        Rim = light.Rim * 1.3f,
        SkinFill = 0.5f,
        Fog = FogSetting.None,
        BackLight = new Vector3(1.7f, 0.8f, 0.3f),
        BackLightPosition = new Vector3(2.6f, -1.6f, 2.4f),
        BackLightReach = 3.4f,
    };

    private void ApplyFightOffset()
    {
        Vector3 turn = Config.BattleCameraFightOffsetRotation;
        BattleCamera.Transform.LocalPosition = Config.BattleCameraFightOffsetPosition;
        BattleCamera.Transform.LocalRotation = Angles.ToRotation(0, turn.X, 0) * Angles.ToRotation(turn.Y, 0, 0) * Angles.ToRotation(0, 0, turn.Z);
    }

    private void Follow()
    {
        following?.Stop();
        following = StartRoutine(PushCamera());
    }

    private IEnumerator<Wait?> PushCamera()
    {
        while (State is eState.OPPOSITE or eState.FIGHTING)
        {
            if (State == eState.OPPOSITE && Round is { Index: 0 })
            {
                CamOffsetHolder.LocalPose = CameraPathAnchor.LocalPose;
            }
            else if (skill is null or { HasEnded: true })
            {
                // Near the pose of all fights, and a little towards where the bites fall. A winner has the picture for itself.
                (Vector3 focus, float speed, float share) = Focus();
                CamOffsetHolder.LocalPosition = Blend.Lerp(CamOffsetHolder.LocalPosition, restPose.Position, speed);
                Quaternion towards = Angles.LookRotation(focus - CamOffsetHolder.Position);
                CamOffsetHolder.Rotation = Blend.Lerp(CamOffsetHolder.Rotation, Blend.Lerp(CamTransHolder.Rotation * restPose.Rotation, towards, share), speed);
            }

            yield return Wait.FixedStep;
        }
    }

    /// <summary>What the camera looks at, how fast it follows, and how far it turns there.</summary>
    private (Vector3 Place, float Speed, float Share) Focus()
    {
        if (Round is not { MembersInfo: { PlayerInfo: { } player, OpponentInfo: { } opponent } } round)
        {
            return (StageController.SharkFightAnchor.Position, 0.02f, 0);
        }

        BattleCameraFightingFocuseConfig follow =
            Config.BattleCameraFightingFocuseConfig.FindLast(row => row.SharkClass == player.SharkClass) ?? new BattleCameraFightingFocuseConfig();
        float speed = follow.Speed - (Engine.Random.Range(0, 2) * follow.Range);
        return round.State is BattleRoundState.eState.PASS or BattleRoundState.eState.SUMMARY or BattleRoundState.eState.END
            ? (BodyOf(player.IsDead ? opponent : player), MathF.Min(speed, 0.05f), 0.85f)
            : (Vector3.Lerp(BodyOf(player), BodyOf(opponent), 0.5f), speed, 0.5f);
    }

    /// <summary>A body that is hidden or gone counts as standing where all fight.</summary>
    private Vector3 BodyOf(IBattleSharkDataInfo shark) =>
        StageController.FindShark(shark.StaticData.Id) is { } model && model.Transform.LocalScale != Vector3.Zero
            ? GetJoint(model, eJoint.BODY).Position
            : StageController.SharkFightAnchor.Position;

    /// <summary>Goes close to both sharks while a skill is shown on their own stage.</summary>
    private IEnumerator<Wait?> OnSkillTriggered(IBattleSharkDataInfo shark, BattleSharkSkillData data, bool isSwitch)
    {
        float display = data.CutsceneConfig.DisplayDuration;
        if (display <= 0)
        {
            yield break;
        }

        yield return Wait.Seconds(isSwitch ? data.BattleSwitchDelay : data.BattleSkillCutsceneDelay);
        if (!data.CutsceneConfig.IsLaunchCutsceneCamera && Config.NoCutsceneSkillCameraConfigs.Count > 0)
        {
            // The shark whose skill it is stands nearer to the middle of the picture.
            float distance = Config.NoCutsceneSkillCameraConfigs[Engine.Random.Range(0, Config.NoCutsceneSkillCameraConfigs.Count)].NoCutsceneSkillCameraDist;
            Vector3 middle = Vector3.Lerp(StageController.SharkFightAnchor.Position, BodyOf(shark), 0.35f);
            CamOffsetHolder.Position = middle - (CamTransHolder.Forward * distance);
            CamOffsetHolder.Rotation = CamTransHolder.Rotation;
            EnvironmentCamera.Light = Dimmed(Engine.Part<DrawingWorld>().Light);
        }

        yield return Wait.Seconds(display);
        Restore();
    }

    /// <summary>The background steps back behind a skill.</summary>
    private static LightSetting Dimmed(LightSetting light) => LightSetting.Blend(
        light, light with
        {
            Sun = light.Sun * 0.15f,
            Sky = light.Sky * 0.2f,
            Ground = light.Ground * 0.3f,
            Lamps = light.Lamps * 0.4f,
            WaterTop = light.WaterTop * 0.4f,
            WaterMiddle = light.WaterMiddle * 0.4f
        }, 0.8f);

    private void EndSkill()
    {
        if (skill is { HasEnded: false })
        {
            skill.Stop();
            Restore();
        }
    }

    private void Restore()
    {
        CamOffsetHolder.LocalPose = restPose;
        EnvironmentCamera.Light = null;
    }

    /// <summary>Turns to the shark that comes, and back to the fight when its skill is over.</summary>
    private IEnumerator<Wait?> SwitchShark(IBattleSharkDataInfo joins)
    {
        State = eState.SWITCHING;
        following?.Stop();
        BattleSharkSkillData? fired = joins.PositiveSkill?.SO;
        float turn = fired is null ? 0 : fired.BattleSwitchDelay - fired.BattleSwitchVFXDuration;
        for (float passed = 0; passed < turn; passed += Engine.Time.FrameTime)
        {
            Vector3 aim = Vector3.Lerp(StageController.SharkFightAnchor.Position, BodyOf(joins), 0.4f);
            CamOffsetHolder.Rotation = Blend.Lerp(CamOffsetHolder.Rotation, Angles.LookRotation(aim - CamOffsetHolder.Position), 0.12f);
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
}
