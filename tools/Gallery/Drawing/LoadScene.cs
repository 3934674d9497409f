using Vantor;

namespace ZOLT.Gallery.Drawing;

/// <summary>As much as a busy village ever shows: what the speed of drawing is measured with.</summary>
public sealed class LoadScene : GalleryEntry
{
    public override string Name => "load";

    public override string Summary => "25 swimming sharks, 200 small fish, 60,000 triangles of reef: for measuring.";

    public override void Open(GameEngine engine) => ReefScene.Build(engine, LightSetting.Day, cell: 0.275f, sharks: 25, shoalSize: 22);
}
