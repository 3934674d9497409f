/*
 * Keeps two sharks in view by moving a holder to the point midway between them and sliding the
 * camera along the holder's z axis. Battle messages set the state: a round start picks the pair
 * and frames it at once, a fight start shifts the view, a fight end freezes it. In between,
 * ManageUpdate repeats the Focus step while the sharks approach or fight. A round start must come
 * before a fight start, since Focus reads both entries of the pair.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A plain camera for duels: it keeps both sharks in the picture, and comes nearer as they do.</summary>
public sealed class BattleCameraController : View
{
    private readonly List<Transform> pair = [];
    private Vector3 offset;
    /// <summary>
    /// Distance between the sharks at the round's first Focus; 0 means it is not measured yet.
    /// </summary>
    private float journey;
    private float zoom;
    private float focusDelay;

    public enum eState
    {
        IDLE = 0,

        /// <summary>The sharks swim at each other.</summary>
        OPPOSITE = 1,
        FIGHTING = 2,

        /// <summary>The fight is over: the camera holds still.</summary>
        LEAVING = 3,
    }

    public eState State { get; private set; }

    public Transform CamHolder { get; set; } = null!;

    /// <summary>Below the holder; it zooms along its z axis.</summary>
    public Camera BattleCamera { get; set; } = null!;

    public BattleStageController StageController { get; set; } = null!;

    public float ZOOM_FULL { get; set; } = -14;

    public float ZOOM_FEATURE { get; set; } = -8;

    /// <summary>
    /// Handed to Focus as its smoothing time, so a larger value makes the camera trail further
    /// behind.
    /// </summary>
    public float FIGHTING_FOLLOW_SPD { get; set; } = 1;

    public float LEAVING_FOCUS_DELAY { get; set; } = 1;

    /// <summary>0 when the sharks set out, 1 when they meet.</summary>
    public float ZoomRate => (zoom - ZOOM_FULL) / (ZOOM_FEATURE - ZOOM_FULL);

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case BattleRoundStartCommand start:
                State = eState.OPPOSITE;
                offset = Vector3.Zero;
                zoom = ZOOM_FULL;
                journey = 0;
                focusDelay = 0;
                pair.Clear();
                pair.Add(StageController.GetSharkTransformById(start.Members.PlayerInfo.StaticData.Id));
                pair.Add(StageController.GetSharkTransformById(start.Members.OpponentInfo.StaticData.Id));
                Focus(moveTime: 0, zoomTime: 0);
                break;
            // A repeated command during a fight is ignored, so the random offset does not jump
            // midway.
            case BattleFightStartCommand when State != eState.FIGHTING:
                State = eState.FIGHTING;
                offset = new Vector3(Engine.Random.Range(3, 5), Engine.Random.Range(-5, -3), 0);
                break;
            case BattleFightEndCommand:
                State = eState.LEAVING;
                // Felt when another fight starts without a new round: following resumes once the
                // rest has run out.
                focusDelay = LEAVING_FOCUS_DELAY;
                break;
        }
    }

    public override void ManageUpdate()
    {
        focusDelay -= Engine.Time.FrameTime;
        if (State is eState.OPPOSITE or eState.FIGHTING && focusDelay <= 0 && pair.TrueForAll(static shark => !shark.SceneObject.IsDead))
        {
            Focus(State == eState.FIGHTING ? FIGHTING_FOLLOW_SPD : 0.02f, zoomTime: 0.1f);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }

    protected override void OnStart() => RegisterUpdateScript();

    /// <summary>Takes a step towards the middle of both. Nearer than half their first distance, the camera comes closer too.</summary>
    private void Focus(float moveTime, float zoomTime)
    {
        float distance = Vector3.Distance(pair[0].Position, pair[1].Position);
        journey = journey == 0 ? distance : journey;
        float progress = journey == 0 ? 0 : 1 - (distance / journey);
        // With a first distance of 20 and 5 left, progress is 0.75 and zoom goes halfway, from -14
        // to -11. At half or less, zoom keeps its last value.
        zoom = progress > 0.5f ? float.Lerp(ZOOM_FULL, ZOOM_FEATURE, (2 * progress) - 1) : zoom;

        Vector3 focus = (pair[0].Position + pair[1].Position) / 2, velocity = default;
        CamHolder.Position = SmoothDamp.Step(CamHolder.Position, focus + offset, ref velocity, moveTime, Engine.Time.FrameTime);
        // Aims at the middle itself, without the offset, so a shifted holder sees the fight at a
        // slant.
        BattleCamera.Transform.LookAt(focus);
        BattleCamera.Transform.LocalPosition = SmoothDamp.Step(
            BattleCamera.Transform.LocalPosition, new Vector3(0, 0, zoom), ref velocity, zoomTime, Engine.Time.FrameTime);
    }
}
