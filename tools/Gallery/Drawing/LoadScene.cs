/*
 * Adds 25 sharks to the village, in a field laid out from the camera, so that the field goes along
 * when the camera is placed elsewhere. Places, phases and speeds come from the index alone, which
 * keeps one measurement comparable with the next.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;
using ZOLT.Art.Sharks;
using ZOLT.Gallery.Reef;
using ZOLT.Gallery.Sharks;

namespace ZOLT.Gallery.Drawing;

/// <summary>As much as a busy village ever shows: what the speed of drawing is measured with.</summary>
public sealed class LoadScene : VillageEntry
{
    private const int Sharks = 25;

    public override string Name => "load";

    public override string Summary => "The village with 25 swimming sharks: for measuring.";

    protected override LightSetting Light => VillageLight.Day;

    protected override void Equip(Camera camera)
    {
        GameEngine engine = camera.Engine;
        engine.Assets.AddSource(ContentFolder.OfGame());
        SharkModels models = new(engine);
        for (int i = 0; i < Sharks; i++)
        {
            // Takes every third species, so the list needs at least 73 entries: the last shark
            // uses index 72.
            SceneObject shark = engine.Assets.Load<Template>(new SharkVisual(models.Species[i * 3].Name, SharkQuality.Mid).Path)!.Copy();
            shark.Transform.LocalScale = new Vector3(ReefPlan.CellSize * 0.6f);
            // In cells, x is scattered within -2.5 to 2.4 and y falls evenly from 8 to -8: shark 1
            // gets 1.2 and 7.33.
            Vector3 middle = camera.Transform.PointToWorld(new Vector3((i * 37 % 50 / 10f) - 2.5f, 8 - (i * 16f / (Sharks - 1)), 24) * ReefPlan.CellSize);
            float speed = (i % 2 == 0 ? 1 : -1) * (0.14f + (0.02f * (i % 3)));
            shark.AddScript<RoundTrip>(trip => trip.Round = new SwimRound(middle, 3 * ReefPlan.CellSize, i * 1.7f, speed));
        }
    }
}
