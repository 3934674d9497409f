using System.Numerics;

namespace ZOLT;

/// <summary>A tab for one type of clans. It is larger while it is chosen.</summary>
public sealed class ToggleClanTypeButton : ToggleButton
{
    private const float HighlightScale = 1.2f;

    public override void updateStatus()
    {
        base.updateStatus();
        Transform.LocalScale = new Vector3(isSelected ? HighlightScale : 1);
    }
}
