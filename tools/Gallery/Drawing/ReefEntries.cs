/*
 * Opens the same small reef with six sharks under two different lights. The base class does the
 * work in Open and asks the subclass for its light, so another hour takes just one more subclass
 * with its own name, summary and light.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Gallery.Drawing;

/// <summary>A simple village on its reef, under the light of some hour.</summary>
public abstract class ReefEntry : GalleryEntry
{
    protected abstract LightSetting Light { get; }

    public override void Open(GameEngine engine) => ReefScene.Build(engine, Light, cell: 0.32f, sharks: 6);
}

public sealed class ReefLight : ReefEntry
{
    public override string Name => "reef-light";

    public override string Summary => "Terraces, houses, coral, fish: the light of the day.";

    protected override LightSetting Light => LightSetting.Day;
}

public sealed class ReefNight : ReefEntry
{
    public override string Name => "reef-night";

    public override string Summary => "The same reef at night: lamps, windows, glowing coral.";

    protected override LightSetting Light => LightSetting.Night;
}
