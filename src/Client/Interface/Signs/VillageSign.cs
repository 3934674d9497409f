using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>
/// A sign that floats over something in the village. It is drawn on the interface, so that it always stays readable. A touch on it is a touch
/// on what it belongs to.
/// </summary>
public abstract class VillageSign : Script
{
    /// <summary>Of the board that takes its touches, in world units.</summary>
    private const float Thickness = 0.1f;

    private BoxCollider? handle;

    /// <summary>It goes on as ever, but is not drawn.</summary>
    [NotAuthored]
    public bool IsMuted { get; set; }

    /// <summary>The room that it takes around its middle. One without a height keeps its own, whatever lies there.</summary>
    public virtual Area Extent => Area.Around(Vector2.Zero, 126, 0);

    /// <summary>It makes way by so much; where that is not enough, it shrinks away.</summary>
    public virtual float LongestPush => 170;

    /// <summary>How far it has made way.</summary>
    internal Vector2 Push { get; private set; }

    /// <summary>Share of its full size.</summary>
    internal float Size { get; private set; }

    /// <summary>What it covers of the interface.</summary>
    /// <param name="middle">Where its thing is seen.</param>
    public Area PlaceAround(Vector2 middle, float zoom)
    {
        Vector2 corner = middle + Push + (new Vector2(Extent.Left, Extent.Top) * zoom);
        return new(corner.X, corner.Y, Extent.Width * zoom, Extent.Height * zoom);
    }

    /// <summary>Draws the sign around a point, in units of the interface.</summary>
    public abstract void Paint(Painter painter, Vector2 middle);

    /// <summary>Hears where in the scene the sign is seen, now that it has made way for the menu.</summary>
    /// <param name="size">Of the board that it covers; nothing when it isn't drawn.</param>
    /// <param name="facing">As the camera looks.</param>
    internal void OnShownAt(Vector3 place, Vector2 size, Quaternion facing)
    {
        if (handle.OrNull() is { } board)
        {
            board.SceneObject.Active = size is { X: > 0, Y: > 0 };
            (board.Transform.Position, board.Transform.Rotation, board.Size) = (place, facing, new Vector3(size, Thickness));
        }
    }

    /// <summary>Goes a share of the way to its room, or of shrinking when it has none.</summary>
    internal void Glide(Vector2? room, float share)
    {
        Push = room is not { } push ? Push : Size <= 0 ? push : Blend.Lerp(Push, push, share);
        Size = Blend.Towards(Size, room is null ? 0 : 1, share / 2);
    }

    protected override void OnEnabled()
    {
        Engine.Part<VillageSignList>().Add(this);
        SceneObject place = new("Handle", SceneObject) { Active = false };
        place.AddScript<TouchHandle>();
        handle = place.AddScript<BoxCollider>();
    }

    protected override void OnDisabled()
    {
        Engine.Part<VillageSignList>().Signs.Remove(this);
        handle.OrNull()?.SceneObject.Destroy();
    }
}

/// <summary>The signs that are shown now, and how the village's camera sees them.</summary>
public sealed class VillageSignList(GameEngine engine)
{
    /// <summary>The height in world units that the camera usually sees.</summary>
    private const float UsualHeight = 115;

    /// <summary>Signs are no larger than the menu's buttons, or the eye finds them before the sharks.</summary>
    private const float UsualSize = 0.84f;

    /// <summary>In the order in which they choose their places: those that can't go far come first.</summary>
    public List<VillageSign> Signs { get; } = [];

    public Camera? Camera => Cameras?.VillageCamera.OrNull();

    /// <summary>Signs grow with the buildings when the player comes nearer, but less.</summary>
    public float Zoom => Cameras?.VillageFreeController is FollowModelCamera free && free.UnitsPerPixel * free.camera.PixelSize.Y is > 0 and var height
        ? Math.Clamp(UsualSize * MathF.Sqrt(UsualHeight / height), 0.7f, 1.2f)
        : UsualSize;

    internal void Add(VillageSign sign) => Signs.Insert(Signs.FindLastIndex(other => other.LongestPush <= sign.LongestPush) + 1, sign);

    private CameraManager? Cameras => engine.Part<AppFacade>().GetManager<CameraManager>(ManagerName.CameraManager);
}
