using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A bubble over a point of the globe, which stays touchable and takes the bubble away when it turns.</summary>
/// <remarks>Bubbles have no page numbers: whoever wants one copies its layout under the pop-ups' canvas and calls <see cref="SetArg"/>.</remarks>
public class MapEventPopUpUI : GlobePopUp
{
    private const int SettlingFrames = 3;

    private Vector3 position;

    public InfoBubble content { get; set; } = null!;

    /// <summary>The bubble stands at its place.</summary>
    [NotAuthored]
    public bool inited { get; private set; }

    [NotAuthored]
    protected object? data { get; private set; }

    /// <param name="argObj">What the bubble is about, and its point in the world.</param>
    public override void SetArg(object? argObj)
    {
        var about = Need<SimpleObject<object?, Vector3>>(argObj);
        (data, position) = (about.val0, about.val1);
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL) => SceneObject.Destroy();

    public void SetPosition(Vector3 worldPosition) =>
        content.PointAt(Engine.Part<DrawingWorld>().Cameras[0].WorldToScreen(worldPosition).AsVector2());

    protected override void OnStart()
    {
        base.OnStart();
        StartRoutine(Place());
    }

    protected virtual void OnInited() => inited = true;

    /// <summary>Nobody sees the bubble before its layout has settled.</summary>
    private IEnumerator<Wait?> Place()
    {
        Transform.LocalScale = Vector3.Zero;
        for (int frame = 0; frame < SettlingFrames; frame++)
        {
            yield return null;
        }

        Transform.LocalScale = Vector3.One;
        SetPosition(position);
        OnInited();
    }
}

/// <summary>The bubble of a chest that lies on the globe for free.</summary>
public sealed class MapEventFreeChestPopUpUI : MapEventPopUpUI
{
    public CooldownTimeBar timeTxt { get; set; } = null!;

    /// <remarks>Its data are the seconds until the chest is there.</remarks>
    protected override void OnInited()
    {
        base.OnInited();
        timeTxt.UpdateCooldownView(data as int? ?? 0);
    }
}
