using System.Numerics;
using Vantor;

namespace ZOLT;

/// <param name="info">What the bubble says, in the player's language.</param>
/// <param name="position">Pixels of the screen from the lower left.</param>
public sealed record BasicInfoPanelParam(string info, Vector2 position);

/// <summary>A bubble with a few words at a place of the screen.</summary>
public sealed class BasicInfoPanel : PopUpHintPanel
{
    private Vector2 place;

    public InfoBubble content { get; set; } = null!;

    public ITextWidget info { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        var param = Need<BasicInfoPanelParam>(argObj);
        place = param.position;
        info.SetRawText(param.info);
    }

    protected override void OnStart()
    {
        base.OnStart();
        content.PointAt(place);
    }
}
