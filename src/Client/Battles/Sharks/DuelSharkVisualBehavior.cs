using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using static ZOLT.DuelSharkVisualBehaviorType;

namespace ZOLT;

/// <summary>One thing that a shark of a duel does.</summary>
public abstract class DuelSharkVisualBehavior(DuelSharkVisual shark, eType type) : BattleSharkBehavior
{
    private const float BiteDepth = 1.2f;

    public eType Type => type;

    protected DuelSharkVisual Shark => shark;

    protected Transform Transform => shark.Transform;

    protected IBattleSceneVisualAnchorController Stage => shark.Stage;

    protected override BattleUIData_SHARK Record => shark.SharkUISO;

    protected BattleUIData_ROUND Round => shark.Display.RoundSO_Current;

    protected bool IsInField => Record.InstanceId == shark.Display.SharkSO_PlayerInBattle?.InstanceId
        || Record.InstanceId == shark.Display.SharkSO_OpponentInBattle?.InstanceId;

    /// <summary>The shark that fights on the other side.</summary>
    protected BattleUIData_SHARK? Foe => Record.Group == Battle.BattleGroup.PLAYER
        ? shark.Display.SharkSO_OpponentInBattle
        : shark.Display.SharkSO_PlayerInBattle;

    protected float FrameTime => shark.Engine.Time.FrameTime;

    protected override bool EndsWithLife => true;

    /// <summary>Space between the middle of the fight and the shark's nose, so that each bite just closes on the foe's snout.</summary>
    protected float RestingGap => ((DuelMoves.Lunge * shark.ModelScale) - BiteDepth) / 2;

    /// <summary>The point around which the shark's movements of a fight are made.</summary>
    protected (Vector3 Position, Quaternion Rotation) FightPose =>
        (FightingPlace(RestingGap) - (Axis * (DuelMoves.Distance * shark.ModelScale)), AxisRotation);

    /// <summary>Both heads turn a little to the viewer.</summary>
    private Quaternion AxisRotation => Stage.SharkFightAnchor.Rotation * Angles.ToRotation(0, -shark.Side * shark.Look.BattleFightOpening, 0);

    /// <summary>Leads from the middle to the shark. The player's is always on the left.</summary>
    private Vector3 Axis => Vector3.Transform(new Vector3(shark.Side, 0, 0), AxisRotation);

    /// <summary>The place from which the shark's nose is so far from the middle.</summary>
    protected Vector3 FightingPlace(float gap) => Stage.SharkFightAnchor.Position + (Axis * (shark.MeshNoseToBodyCenterDist + gap));

    /// <summary>Turns the shark's back up as the fight lies, so that it needn't roll when the fight begins.</summary>
    protected void LookAt(Vector3 place) => Transform.LookAt(place, Stage.SharkFightAnchor.Up);

    /// <summary>Moves a part of the way to a place: quickly at first, softly at the end.</summary>
    protected void Approach(Vector3 place, float time)
    {
        Vector3 velocity = default;
        Transform.Position = SmoothDamp.Step(Transform.Position, place, ref velocity, MathF.Max(time, 0), FrameTime);
    }

    /// <summary>Sharks that only watch would stand in the picture.</summary>
    protected void Hide()
    {
        Transform.LocalScale = Vector3.Zero;
        SetDrawn(false);
    }

    protected void Show()
    {
        Transform.LocalScale = shark.HomePose.Scale;
        SetDrawn(true);
    }

    /// <summary>What has no size would still be sent to the graphics card.</summary>
    private void SetDrawn(bool isDrawn)
    {
        foreach (SkinnedMeshRenderer skin in shark.SceneObject.GetScriptsInTree<SkinnedMeshRenderer>(includeInactive: true))
        {
            skin.Enabled = isDrawn;
        }
    }
}
