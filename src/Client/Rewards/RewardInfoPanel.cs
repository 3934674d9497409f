/*
 * Fills a hint bubble from the screen point and two localization keys that RewardController sends
 * when a reward is tapped.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Explains a reward in a bubble that points at it.</summary>
public sealed class RewardInfoPanel : PopUpHintPanel
{
    public InfoBubble Bubble { get; set; } = null!;

    public Label Title { get; set; } = null!;

    public Label Content { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        // An argument of another type is ignored, leaving labels and bubble as they were.
        if (argObj is SimpleObject<Vector2, string, string> param)
        {
            Title.SetLocalization(param.val1);
            Content.SetLocalization(param.val2);
            Bubble.PointAt(param.val0);
        }
    }
}
