using System.Numerics;

namespace Vantor;

/// <summary>The pose of a scene object, relative to its parent and in the world.</summary>
/// <remarks>
/// World matrices are computed when read. An object whose matrix is stale has only stale descendants, so a change stops
/// spreading as soon as it meets one.
/// </remarks>
public sealed class Transform
{
    private readonly SceneObject owner;
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 localToWorld;
    private Quaternion rotation;
    private bool stale = true;
    private uint version;
    private uint clearedVersion;

    internal Transform(SceneObject owner) => this.owner = owner;

    public SceneObject SceneObject => owner;

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            owner.Check();
            localPosition = value;
            Invalidate();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            owner.Check();
            localRotation = value;
            Invalidate();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            owner.Check();
            localScale = value;
            Invalidate();
        }
    }

    /// <summary>Degrees, turned about z, then x, then y; read back as 0 to 360.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.FromRotation(localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = ParentTransform?.PointToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get
        {
            Refresh();
            return rotation;
        }

        set => LocalRotation = ParentTransform is { } parent ? Quaternion.Conjugate(parent.Rotation) * value : value;
    }

    public Vector3 WorldAngles
    {
        get => Angles.FromRotation(Rotation);
        set => Rotation = Angles.ToRotation(value);
    }

    /// <summary>Scale in the world along the object's own axes; exact unless a turned child stands in an uneven parent.</summary>
    public Vector3 WorldScale => ParentTransform is { } parent ? parent.WorldScale * localScale : localScale;

    public TransformPose LocalPose
    {
        get => new(localPosition, localRotation, localScale);
        set
        {
            owner.Check();
            localPosition = value.Position;
            localRotation = value.Rotation;
            localScale = value.Scale;
            Invalidate();
        }
    }

    public TransformPose WorldPose
    {
        get => new(Position, Rotation, WorldScale);
        set
        {
            Transform? parent = ParentTransform;
            LocalPose = parent is null
                ? value
                : new TransformPose(
                    parent.PointToLocal(value.Position),
                    Quaternion.Conjugate(parent.Rotation) * value.Rotation,
                    Divide(value.Scale, parent.WorldScale));
        }
    }

    public ref readonly Matrix4x4 LocalToWorld
    {
        get
        {
            Refresh();
            return ref localToWorld;
        }
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>Set by every move of the object or a parent, until <see cref="ClearMoved"/>.</summary>
    public bool Moved
    {
        get
        {
            Refresh();
            return version != clearedVersion;
        }
    }

    /// <summary>Changes whenever the world pose does: lets others keep what they computed from it.</summary>
    public uint Version
    {
        get
        {
            Refresh();
            return version;
        }
    }

    private Transform? ParentTransform => owner.Parent?.Transform;

    public void ClearMoved()
    {
        Refresh();
        clearedVersion = version;
    }

    public Vector3 PointToWorld(Vector3 point) => Vector3.Transform(point, LocalToWorld);

    /// <summary>The point in this object's own space. Axes without size read as 0, so the result is always finite.</summary>
    public Vector3 PointToLocal(Vector3 point)
    {
        Vector3 inParent = ParentTransform?.PointToLocal(point) ?? point;
        Vector3 turned = Vector3.Transform(inParent - localPosition, Quaternion.Conjugate(localRotation));
        return Divide(turned, localScale);
    }

    public Vector3 DirectionToWorld(Vector3 direction) => Vector3.Transform(direction, Rotation);

    public Vector3 DirectionToLocal(Vector3 direction) => Vector3.Transform(direction, Quaternion.Conjugate(Rotation));

    public void LookAt(Vector3 target) => LookAt(target, Vector3.UnitY);

    public void LookAt(Vector3 target, Vector3 up)
    {
        Vector3 way = target - Position;
        if (way.LengthSquared() > 0)
        {
            Rotation = Angles.LookRotation(way, up);
        }
    }

    internal void Invalidate()
    {
        if (stale)
        {
            return;
        }

        stale = true;
        IReadOnlyList<SceneObject> children = owner.Children;
        for (int i = 0; i < children.Count; i++)
        {
            children[i].Transform.Invalidate();
        }
    }

    private static Vector3 Divide(Vector3 value, Vector3 by) => new(
        by.X == 0 ? 0 : value.X / by.X,
        by.Y == 0 ? 0 : value.Y / by.Y,
        by.Z == 0 ? 0 : value.Z / by.Z);

    private void Refresh()
    {
        if (!stale)
        {
            return;
        }

        Matrix4x4 local = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        local.Translation = localPosition;
        if (ParentTransform is { } parent)
        {
            parent.Refresh();
            localToWorld = local * parent.localToWorld;
            rotation = parent.rotation * localRotation;
        }
        else
        {
            localToWorld = local;
            rotation = localRotation;
        }

        stale = false;
        version++;
    }
}
