/*
 * Shows a tier's number, name, icon and background. Refresh may be called repeatedly, as the score
 * view does after its animation; the tier must exist in ConfigArena.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The badge of a tier. Players count tiers from 1.</summary>
public sealed class ArenaTierView : Base
{
    private SceneObject? background;

    public ITextWidget? tTier { get; set; }

    public ITextWidget? tName { get; set; }

    public IconView iTier { get; set; } = null!;

    /// <summary>Gets the tier's background.</summary>
    public SceneObject? bgAnchor { get; set; }

    public void Refresh(int tier)
    {
        tTier?.SetRawText((tier + 1).ToString());
        tName?.SetRawText(LumentaLocalization.TryGet(DataManager.ConfigArena.Get(tier)!.locKey));
        ArenaTierVisualConfig? look = Engine.Assets.Load<ArenaVisualConfig>(ArenaVisualConfig.Path)!.GetTier(tier);
        iTier.Icon = look?.Icon ?? "";
        // The old copy goes first, so backgrounds don't pile up; without an anchor or a configured
        // background none remains.
        background?.Destroy();
        background = bgAnchor is null ? null : look?.Background?.Copy(bgAnchor);
    }
}
