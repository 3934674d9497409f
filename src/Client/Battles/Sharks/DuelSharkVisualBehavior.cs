using System.Numerics;
using Vantor;
using static ZOLT.DuelSharkVisualBehaviorType;

namespace ZOLT;

/// <summary>One thing that a shark of a duel does.</summary>
public abstract class DuelSharkVisualBehavior(DuelSharkVisual shark, eType type) : BattleSharkBehavior
{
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

    /// <summary>The figure of the shark that fights on the other side.</summary>
    protected FighterFigure? FoeFigure => Foe is { } foe ? Stage.FindShark(foe.InstanceId)?.GetScript<FighterFigure>() : null;

    /// <summary>Where the shark hovers between its bites. Long and short ones all have their noses at the mark of their side.</summary>
    protected (Vector3 Position, Quaternion Rotation) FightPose
    {
        get
        {
            Transform mark = Stage.GetSharkTweenAnchor(Record.Group).FIGHT_AT;
            return (mark.Position - (mark.Forward * shark.Figure.Front), mark.Rotation);
        }
    }

    /// <summary>Moves and turns a part of the way to the pose of fights.</summary>
    protected void TakeStand(float time)
    {
        Approach(FightPose.Position, time);
        Transform.Rotation = Blend.Lerp(Transform.Rotation, FightPose.Rotation, time > 0 ? FrameTime / time : 1);
    }

    /// <summary>Moves a part of the way to a place: quickly at first, softly at the end.</summary>
    protected void Approach(Vector3 place, float time) =>
        Transform.Position = SmoothDamp.FromRest(Transform.Position, place, MathF.Max(time, 0), FrameTime);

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
