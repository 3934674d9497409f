using System.Numerics;

namespace Vantor;

/// <summary>
/// Looks along the forward axis of its object and draws what it sees. Screen points are pixels from the lower left; their
/// third part is the distance in front of the camera.
/// </summary>
public sealed class Camera : Script
{
    private Matrix4x4? givenProjection;

    /// <summary>Cameras of higher depth draw later, over the others.</summary>
    public float Depth { get; set; }

    /// <summary>One bit a layer; objects of other layers stay unseen.</summary>
    public int LayerMask { get; set; } = -1;

    public CameraClear Clear { get; set; } = CameraClear.Water;

    public Color32 Background { get; set; } = new(0, 0, 0);

    public Viewport Viewport { get; set; } = Viewport.Full;

    /// <summary>Null draws into the window.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>Degrees from the lower to the upper edge.</summary>
    public float FieldOfView { get; set; } = 60;

    public float Near { get; set; } = 0.3f;

    public float Far { get; set; } = 1000;

    /// <summary>Half the height that a flat projection shows; 0 keeps the perspective.</summary>
    public float FlatHalfHeight { get; set; }

    /// <summary>Halos, light shafts, vignette and colour grading after the scene. Off for pictures that are put into pages.</summary>
    public bool Effects { get; set; } = true;

    /// <summary>Effects that are switched on at this camera.</summary>
    public IReadOnlyList<CameraEffect> EffectScripts => AddedEffects;

    internal List<CameraEffect> AddedEffects { get; } = [];

    /// <summary>
    /// Set while something opaque hides the whole picture: the camera is not drawn, its scripts run on.
    /// </summary>
    public bool Covered { get; set; }

    /// <summary>
    /// Set for a moment in which something else needs the graphics card: a camera with <see cref="Effects"/> shows its last picture again. Its scripts run on.
    /// </summary>
    public bool IsStill { get; set; }

    /// <summary>Sees the models of pages and nothing else.</summary>
    internal bool IsForPages { get; set; }

    /// <summary>Its own light; null takes the world's.</summary>
    public LightSetting? Light { get; set; }

    /// <summary>Width by height of the part of the picture that the camera draws.</summary>
    public float Aspect => PixelSize.X / PixelSize.Y;

    /// <summary>Width and height of the camera's part of the picture in pixels.</summary>
    public Vector2 PixelSize => Vector2.Max(PictureSize * Viewport.Size, Vector2.One);

    /// <summary>
    /// From view to picture, see <see cref="Projections"/>. A matrix set by hand holds for drawing, rays and conversions
    /// alike, until <see cref="ResetProjection"/>.
    /// </summary>
    public Matrix4x4 Projection
    {
        get => givenProjection ?? OwnProjection;
        set => givenProjection = value;
    }

    /// <summary>From world to view: x to the right, y up, z forward. Scale has no effect on it.</summary>
    public Matrix4x4 View
    {
        get
        {
            Matrix4x4 turn = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.Rotation));
            return Matrix4x4.CreateTranslation(-Transform.Position) * turn;
        }
    }

    public Frustum Frustum => new(View * Projection);

    private Matrix4x4 OwnProjection => FlatHalfHeight > 0
        ? Projections.Orthographic(-FlatHalfHeight * Aspect, FlatHalfHeight * Aspect, -FlatHalfHeight, FlatHalfHeight, Near, Far)
        : Projections.Perspective(FieldOfView, Aspect, Near, Far);

    private Vector2 PictureSize => Target is { } target
        ? new Vector2(target.Width, target.Height)
        : new Vector2(Engine.Platform.Window.Width, Engine.Platform.Window.Height);

    public void ResetProjection() => givenProjection = null;

    /// <summary>Draws once with the next picture, also while the script is disabled.</summary>
    public void DrawOnce() => Engine.Part<DrawingWorld>().Request(this);

    public bool Sees(SceneObject thing) => (LayerMask & (1 << thing.Layer)) != 0;

    /// <summary>From a world point to a share of the camera's picture: 0, 0 is its lower left, 1, 1 its upper right.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        Vector3 view = Vector3.Transform(point, View);
        Vector4 picture = Vector4.Transform(new Vector4(view, 1), Projection);
        float w = MathF.Abs(picture.W) > 1e-9f ? picture.W : 1e-9f;
        return new Vector3((picture.X / w * 0.5f) + 0.5f, (picture.Y / w * 0.5f) + 0.5f, view.Z);
    }

    public Vector3 WorldToScreen(Vector3 point)
    {
        Vector3 share = WorldToViewport(point);
        return new Vector3(((new Vector2(share.X, share.Y) * Viewport.Size) + Viewport.Corner) * PictureSize, share.Z);
    }

    /// <summary>The world point at a share of the picture and a distance in front of the camera.</summary>
    public Vector3 ViewportToWorld(Vector3 share)
    {
        (Vector3 near, Vector3 far) = ViewLine(new Vector2(share.X, share.Y));
        float part = (share.Z - near.Z) / (far.Z - near.Z);
        return FromView(Vector3.Lerp(near, far, part));
    }

    public Vector3 ScreenToWorld(Vector3 point) =>
        ViewportToWorld(new Vector3(ScreenToViewport(new Vector2(point.X, point.Y)), point.Z));

    /// <summary>Starts on the near plane.</summary>
    public Ray ViewportRay(Vector2 share)
    {
        (Vector3 near, Vector3 far) = ViewLine(share);
        Vector3 origin = FromView(near);
        return new Ray(origin, Vector3.Normalize(FromView(far) - origin));
    }

    /// <inheritdoc cref="ViewportRay"/>
    public Ray ScreenRay(Vector2 point) => ViewportRay(ScreenToViewport(point));

    protected override void OnEnabled() => Engine.Part<DrawingWorld>().Add(this);

    protected override void OnDisabled() => Engine.Part<DrawingWorld>().Remove(this);

    private Vector2 ScreenToViewport(Vector2 point) => ((point / PictureSize) - Viewport.Corner) / Viewport.Size;

    private Vector3 FromView(Vector3 point) => Transform.Position + Vector3.Transform(point, Transform.Rotation);

    /// <summary>Where the line behind a point of the picture meets the near and the far plane, in view space.</summary>
    private (Vector3 Near, Vector3 Far) ViewLine(Vector2 share)
    {
        if (!Matrix4x4.Invert(Projection, out Matrix4x4 back))
        {
            throw new InvalidOperationException($"{this}: this projection cannot be reversed.");
        }

        Vector2 place = (share * 2) - Vector2.One;
        return (Back(-1), Back(1));

        Vector3 Back(float depth)
        {
            Vector4 point = Vector4.Transform(new Vector4(place, depth, 1), back);
            return new Vector3(point.X, point.Y, point.Z) / point.W;
        }
    }
}
