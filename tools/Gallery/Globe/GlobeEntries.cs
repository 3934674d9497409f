/*
 * Builds two scenes out of the same globe parts: a flat chart of single islands, and a whole globe
 * whose areas are open or clouded. The chart walks the values of IslandSight and sets each in a
 * grid before a flat camera. The globe loads its colours and its plan, then hangs one object per
 * area on the turning parent and fills it according to a fixed list of looks. Both scenes share
 * the light that GlobeEntry defines.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT.Gallery.Globe;

/// <summary>The islands of both globes.</summary>
public sealed class LandmarkSheet : GalleryEntry
{
    private const int Columns = 4;
    private const float Tilt = 38;

    public override string Name => "land-marks";

    public override string Summary => "The islands of the arena and of the trials with their sights.";

    public override void Open(GameEngine engine)
    {
        engine.Part<DrawingWorld>().Light = GlobeEntry.Light;
        foreach (IslandSight sight in Enum.GetValues<IslandSight>())
        {
            SceneObject island = new($"{sight}");
            // The value of the sight picks the cell, four to a row, and 1.5 is the middle of
            // columns 0 to 3. Sight 5 has column 1 and row 1, so it stands at x = -3.2 and y = 2 *
            // 6.3 - 0.8 = 11.8.
            island.Transform.Position = new Vector3((((int)sight % Columns) - 1.5f) * 6.4f, ((3 - ((int)sight / Columns)) * 6.3f) - 0.8f, 0);
            island.Transform.Rotation = Angles.ToRotation(-Tilt, 0, 0) * Angles.LookRotation(Vector3.UnitY, -Vector3.UnitZ);
            island.AddScript<GlobeIsland>(model => (model.Sight, model.Part) = (sight, IslandPart.Alone));
        }

        SceneObject eye = new("Camera");
        eye.Transform.Position = new Vector3(0, 0, -80);
        eye.AddScript<Camera>(static camera => camera.FlatHalfHeight = 23);
    }
}

/// <summary>The arena's globe without a player: every look of an area, and clouds over the others.</summary>
public sealed class GlobeEntry : GalleryEntry
{
    public override string Name => "globe";

    public override string Summary => "A globe with its islands in all their seas, and clouds over those that are closed.";

    internal static LightSetting Light => VillageLight.Day with { Fog = FogSetting.None, Scale = 1, Caustics = 0.12f, Bloom = 0.25f, Shafts = 0.16f };

    public override void Open(GameEngine engine)
    {
        // Types and source are registered before the first Load below, which has to find both
        // assets: a null result would throw at its first use.
        engine.Assets.Types.Add(typeof(ArenaGlobePlan).Assembly);
        engine.Assets.Types.Add(typeof(GlobeBall).Assembly);
        engine.Assets.AddSource(ContentFolder.OfGame());
        engine.Part<DrawingWorld>().Light = Light;
        ArenaAreaColorSetting colors = engine.Assets.Load<ArenaAreaColorSetting>(ArenaAreaColorSetting.Path)!;
        // The index is the area's number in the plan. Numbers 2 and 4 are null on purpose, and
        // numbers from 6 on lie past the end, so they all get clouds.
        GlobeAreaLook?[] looks = [colors.LeftBehind, colors.Battle, null, colors.Unlocked, null, colors.Lock];
        new SceneObject("Air").AddScript<GlobeAir>();
        SceneObject earth = new("Earth");
        earth.AddScript<GlobeBall>();
        earth.Transform.Rotation = Angles.ToRotation(-13, 0, 0) * Angles.ToRotation(0, 41, 0);
        foreach ((int number, ArenaGlobePlace place) in engine.Assets.Load<ArenaGlobePlan>("arena/Globe")!.Areas.Index())
        {
            // As a child of the earth the area is placed in the globe's own space, so its position
            // and stance follow the earth's rotation.
            SceneObject area = new("Area", earth);
            (area.Transform.LocalPosition, area.Transform.LocalRotation) = (place.Way * GlobeShape.Radius, GlobeShape.Standing(place.Way));
            if (looks.ElementAtOrDefault(number) is { } look)
            {
                new SceneObject("Sea", area).AddScript<GlobeSea>(sea => sea.Sight = place.Sight).Look = look;
                new SceneObject("Island", area).AddScript<GlobeIsland>(island => island.Sight = place.Sight);
                new SceneObject("Border", area).AddScript<SeaBorder>(border => border.Sight = place.Sight);
            }
            else
            {
                // The number serves as the seed, so each clouded area hands its bank a different
                // one.
                area.AddScript<CloudBank>(clouds => clouds.Seed = number);
            }
        }

        SceneObject eye = new("Camera") { Tag = "MainCamera" };
        eye.Transform.Position = new Vector3(0, 2, -36);
        eye.AddScript<Camera>(static camera => camera.FieldOfView = 40);
    }
}
