using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets a chain of joints trail behind what it hangs from, as fins, barbels and ropes do in water.</summary>
/// <remarks>
/// It follows the pose that the animator has set in this frame and only turns joints, so their distances stay. The tip keeps
/// its own turn.
/// </remarks>
public sealed class DampingBlend : Script
{
    private const float SmoothingTime = 0.15f;

    /// <summary>The chain follows at twice the pace of real time.</summary>
    private const float Pace = 2;

    /// <summary>Who moves farther in one frame, in lengths of its chain, was put somewhere else.</summary>
    private const float Jump = 10;

    private Joint[] chain = [];

    /// <summary>Of the chain in the world; 0 until the first frame, so that whoever places a new object makes nothing swing.</summary>
    private float length;

    /// <summary>What the chain hangs from.</summary>
    public SceneObject? ParentTransform { get; set; }

    /// <summary>From the joint nearest to the parent to the tip; each is the child of the one before.</summary>
    public List<SceneObject> joints { get; } = [];

    /// <summary>Degrees that no joint quite reaches on its way out of its pose, so that a fast swimmer's chain stays outside its body.</summary>
    public float WidestBend { get; set; } = float.PositiveInfinity;

    /// <summary>Moves the object while nothing else does.</summary>
    public AnimationClip? IdleAnim { get; set; }

    protected override void OnEnabled()
    {
        if (joints.Count < 2)
        {
            chain = [];
            Engine.Log.Error("Job Error : The Damping Array Length is not enough!");
            return;
        }

        chain = [.. joints.Select(static joint => new Joint(joint.Transform))];
        length = 0;
        if (IdleAnim is not null && SceneObject.GetScript<Animator>() is { } animator)
        {
            animator.Clip = IdleAnim;
        }
    }

    protected override void OnLateUpdate()
    {
        if (chain.Length > 0 && ParentTransform.Alive())
        {
            Follow(ParentTransform.Transform, Engine.Time.RealFrameTime * Pace);
            Turn(ParentTransform.Transform.Rotation);
        }
    }

    /// <summary>Finds where each joint has got to on its way after the posed chain.</summary>
    private void Follow(Transform root, float seconds)
    {
        Vector3 place = root.Position;
        Quaternion turn = root.Rotation;
        float reach = 0;
        bool jumped = false;
        for (int i = 0; i < chain.Length; i++)
        {
            Joint joint = chain[i];
            joint.ReadPose();
            joint.Offset = joint.Transform.LocalPosition * (joint.Transform.SceneObject.Parent?.Transform.WorldScale ?? Vector3.One);
            Vector3 target = place + Vector3.Transform(joint.Offset, turn);
            if (i == 0)
            {
                jumped = Vector3.Distance(joint.Place, target) > length * Jump;
                joint.Place = target;
            }
            else
            {
                if (jumped)
                {
                    (joint.Place, joint.Velocity) = (target, Vector3.Zero);
                }

                Vector3 damped = SmoothDamp.Step(joint.Place, target, ref joint.Velocity, SmoothingTime, seconds);
                joint.Place = place + Bend(target - place, damped - place);
                reach += joint.Offset.Length();
            }

            place = joint.Place;
            turn *= joint.Posed;
        }

        length = reach;
    }

    /// <summary>Turns the way to a resting joint towards where it has got to: the farther, the less willingly.</summary>
    private Vector3 Bend(Vector3 rest, Vector3 damped)
    {
        Quaternion turn = Angles.FromTo(rest, damped);
        float degrees = 2 * MathF.Acos(Math.Clamp(turn.W, -1, 1)) * 180 / MathF.PI;
        return Vector3.Transform(rest, Quaternion.Slerp(Quaternion.Identity, turn, 1 / (1 + (degrees / WidestBend))));
    }

    /// <summary>Turns each joint towards the place of the next.</summary>
    private void Turn(Quaternion parent)
    {
        for (int i = 0; i < chain.Length - 1; i++)
        {
            Quaternion posed = parent * chain[i].Posed;
            Vector3 rest = Vector3.Transform(chain[i + 1].Offset, posed);
            Quaternion turned = Quaternion.Normalize(Angles.FromTo(rest, chain[i + 1].Place - chain[i].Place) * posed);
            chain[i].Write(Quaternion.Conjugate(parent) * turned);
            parent = turned;
        }
    }

    private sealed class Joint(Transform transform)
    {
        public Vector3 Velocity;
        private Quaternion written = transform.LocalRotation;

        public Transform Transform { get; } = transform;

        public Vector3 Place { get; set; } = transform.Position;

        /// <summary>The way from the joint before, as long as in the world.</summary>
        public Vector3 Offset { get; set; }

        /// <summary>The turn that the animator gave, without what this script has added.</summary>
        public Quaternion Posed { get; private set; } = transform.LocalRotation;

        /// <summary>A joint that no clip moves still bears the turn of the last frame.</summary>
        public void ReadPose()
        {
            if (Transform.LocalRotation != written)
            {
                Posed = Transform.LocalRotation;
            }
        }

        public void Write(Quaternion rotation)
        {
            Transform.LocalRotation = rotation;
            written = rotation;
        }
    }
}
