using System.Numerics;

namespace ZOLT;

/// <summary>Explains the stars in a bubble that points at them.</summary>
public sealed class SharkStarDescPanel : PopUpHintPanel
{
    public InfoBubble Bubble { get; set; } = null!;

    /// <param name="argObj">Their place on the screen.</param>
    public override void SetArg(object? argObj)
    {
        if (argObj is SimpleObject<Vector2> place)
        {
            Bubble.PointAt(place.val);
        }
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            AudioManager.Play("ZOLTUIPediaSwitchOs");
            base.CloseSelf(animType);
        }
    }
}
