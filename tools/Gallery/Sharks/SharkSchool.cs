/*
 * Lets twenty species swim at once, each on a closed path of its own. Open loads the models and
 * gives each shark a RoundTrip whose round is computed from its number, so the picture is the same
 * at each start. RoundTrip then sets place and direction from the engine's time alone and keeps no
 * state between frames.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Gallery.Sharks;

/// <summary>Many species in the quality of the village, each on its own round: shows how they lean into turns.</summary>
public sealed class SharkSchool : GalleryEntry
{
    private const int Count = 20;

    public override string Name => "shark-school";

    public override string Summary => "Twenty species swim their rounds, as in the village.";

    public override void Open(GameEngine engine)
    {
        engine.Part<DrawingWorld>().Light = LightSetting.Day;
        engine.Assets.AddSource(ContentFolder.OfGame());
        SharkModels models = new(engine);
        SceneObject eye = new("Camera");
        eye.Transform.Position = new Vector3(0, 0, -33);
        eye.AddScript<Camera>(camera => camera.FieldOfView = 40);
        for (int i = 0; i < Count; i++)
        {
            // Takes every fourth species, from 0 to 76, so the list must hold at least 77.
            SharkRecipe recipe = models.Species[i * 4];
            SceneObject shark = engine.Assets.Load<Template>(new SharkVisual(recipe.Name, SharkQuality.Mid).Path)!.Copy();
            // Neighbours swim in opposite directions, at 0.3, 0.35 or 0.4 radians per second.
            float speed = (i % 2 == 0 ? 1 : -1) * (0.3f + (0.05f * (i % 3)));
            // The remainders scatter the centres without chance, while the height falls evenly
            // from 10 to -10. Shark 1 gets the centre (0.7, 8.95, 0.3), radius 5 and phase 1.7.
            shark.AddScript<RoundTrip>(trip => trip.Round = new SwimRound(
                new Vector3(((i * 37) % 60 / 10f) - 3, 10 - (i * 20f / (Count - 1)), ((i * 23) % 50 / 10f) - 2), 4 + (i % 3), i * 1.7f, speed));
        }
    }
}

/// <summary>Leads its object round and round.</summary>
internal sealed class RoundTrip : Script
{
    public SwimRound Round { get; set; }

    protected override void OnUpdate()
    {
        float angle = Round.Phase + ((float)Engine.Time.Now * Round.Speed);
        Transform.Position = PlaceAt(angle);
        // Looks at a point slightly ahead on the path. The sign of the speed keeps "ahead" right
        // for those that swim the other way round.
        Transform.LookAt(PlaceAt(angle + (0.02f * MathF.Sign(Round.Speed))));
    }

    /// <summary>
    /// The path is an ellipse half as deep as it is wide, and it rises and sinks twice in a round:
    /// with radius 4 by 0.28.
    /// </summary>
    private Vector3 PlaceAt(float angle) => Round.Center + new Vector3(
        MathF.Cos(angle) * Round.Radius, MathF.Sin(2 * angle) * Round.Radius * 0.07f, -MathF.Sin(angle) * Round.Radius * 0.5f);
}
