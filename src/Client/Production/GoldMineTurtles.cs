using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>A turtle of the gold mine: it circles before the mine, swims out while there is work, and returns laden.</summary>
public sealed class GoldMineTurtles : VillageDirectedMotion
{
    private const float RestingSpeed = 1;
    private const float WorkingSpeed = 2;

    /// <summary>From the turtle's middle to where its load stands. A load begins half a cell below its own place.</summary>
    private static readonly Vector3 OnShell = new(0, 2.9f, 0);

    private Vector3 homeOffset;
    private Vector3 goldOffset;
    private Transform goldTrans = null!;

    public enum eState
    {
        IDLE,
        COLLECTING,
        RETURN,
    }

    public eState State { get; private set; }

    /// <summary>A turtle that is on its way out turns back when the work ends; one that returns goes on.</summary>
    [NotAuthored]
    public bool IsWorking
    {
        get;
        set
        {
            field = value;
            if (State == (value ? eState.IDLE : eState.COLLECTING))
            {
                Enter(value ? eState.COLLECTING : eState.RETURN);
            }
        }
    }

    public SceneObject GoldVisual { get; private set; } = null!;

    protected override float ArriveOffset => State == eState.IDLE ? 3 : 10;

    protected override float RotateSpeed => State == eState.IDLE ? 0.5f : 3;

    /// <param name="mine">Its home.</param>
    /// <param name="home">From there to where it rests.</param>
    /// <param name="camera">The village's.</param>
    /// <param name="gold">From there to where it finds gold.</param>
    public void InitTargetTrans(SceneObject mine, Vector3 home, Transform camera, Vector3 gold)
    {
        homeOffset = home;
        goldTrans = camera;
        goldOffset = gold;
        GoldVisual = BuildingViews.CreateLook(BuildingCatalog.GoldLoad, SceneObject)!;
        GoldVisual.Transform.LocalScale /= Transform.LocalScale.X;
        SetTarget(mine);
        Enter(eState.IDLE);
    }

    /// <summary>The load is drawn for the player's eyes only, and must not turn with the turtle.</summary>
    public override void ManageUpdate()
    {
        base.ManageUpdate();
        (GoldVisual.Transform.Position, GoldVisual.Transform.Rotation) = (Transform.Position + OnShell, LogicTerrainManager.GetRotation());
    }

    protected override float GetSpeed() => State == eState.IDLE ? RestingSpeed : WorkingSpeed;

    protected override Vector3 GetTargetPosition() => State switch
    {
        eState.COLLECTING => goldTrans.Position + goldOffset,
        eState.RETURN => Target!.Transform.Position,
        _ => Target!.Transform.Position + homeOffset,
    };

    protected override void OnArriveTarget() => Enter(State switch
    {
        eState.COLLECTING => eState.RETURN,
        eState.RETURN when IsWorking => eState.COLLECTING,
        _ => eState.IDLE,
    });

    private void Enter(eState state)
    {
        // It may be near its new target already, and has to arrive there all the same.
        IsArrived &= state == State;
        State = state;
        Speed = GetSpeed();
        GoldVisual.Active = state == eState.RETURN;
    }
}
