using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT.Gallery.Globe;

/// <summary>All land marks as they stand on a globe.</summary>
public sealed class LandmarkSheet : GalleryEntry
{
    private const float Tilt = 35;

    public override string Name => "land-marks";

    public override string Summary => "The islands of the trials with their land marks.";

    public override void Open(GameEngine engine)
    {
        engine.Part<DrawingWorld>().Light = VillageLight.Day with { Fog = FogSetting.None, Scale = 1 };
        GlobeArtMaker maker = new();
        int place = 0;
        foreach (string name in GlobeArtMaker.LandmarkNames)
        {
            var template = (Template)maker.Make(GlobeArtMaker.Landmarks + name, typeof(Template), engine.Assets)!;
            template.Copy(null, new Vector3(((place % 3) - 1) * 4f, (1.5f - (place / 3)) * 3.9f - 0.8f, 0), Angles.LookRotation(Vector3.UnitY, -Vector3.UnitZ));
            place++;
        }

        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(Tilt));
        SceneObject eye = new("Camera");
        eye.Transform.Position = new Vector3(0, sin, -cos) * 80;
        eye.Transform.LookAt(Vector3.Zero);
        eye.AddScript<Camera>(static camera => camera.FieldOfView = 14.5f);
    }
}

/// <summary>A globe as it hangs in the sea: islands, shallows, and clouds over what nobody has seen.</summary>
public sealed class GlobeEntry : GalleryEntry
{
    private const float Radius = 10;

    public override string Name => "globe";

    public override string Summary => "The globe with islands, shallows and clouds.";

    public override void Open(GameEngine engine)
    {
        engine.Part<DrawingWorld>().Light = VillageLight.Day with { Fog = FogSetting.None, Scale = 1 };
        SceneObject earth = new("Earth");
        earth.AddScript<GlobeBall>();
        GlobeArtMaker maker = new();
        int number = 0;
        foreach (string name in GlobeArtMaker.LandmarkNames)
        {
            float longitude = float.DegreesToRadians((number - 2) * 30);
            float latitude = float.DegreesToRadians(number % 2 == 0 ? 52 : 30);
            Vector3 way = new(MathF.Cos(latitude) * MathF.Sin(longitude), MathF.Sin(latitude), -MathF.Cos(latitude) * MathF.Cos(longitude));
            Quaternion turn = Angles.LookRotation(way, -Vector3.UnitY);
            SceneObject sea = new("Sea", earth);
            (sea.Transform.LocalPosition, sea.Transform.LocalRotation) = (way * Radius, turn);
            if (number < 4)
            {
                sea.AddScript<ShallowRings>()
                    .Paint(new GlobeAreaLook { Water = new(0.12f, 0.5f, 0.75f), Shallow = new(0.2f, 0.7f, 0.8f), Shore = new(0.55f, 0.93f, 0.87f) });
                ((Template)maker.Make(GlobeArtMaker.Landmarks + name, typeof(Template), engine.Assets)!).Copy(earth, way * (Radius + 0.1f), turn);
            }
            else
            {
                sea.AddScript<MistBank>();
            }

            number++;
        }

        SceneObject eye = new("Camera");
        eye.Transform.Position = new Vector3(0, 2.5f, -43);
        eye.AddScript<Camera>(static camera => camera.FieldOfView = 40);
    }
}
