/*
 * Shows the battle stages one after another in an endless loop. Open registers the game's assets
 * and managers, then makes a fixed camera that carries the GroundTour script. For each level of
 * the table its routine adds the stage's scene, takes over the stage's light, waits five real
 * seconds and destroys the roots that came with it.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Gallery;

/// <summary>The places where duels are fought, one after the other.</summary>
public sealed class BattleGroundEntry : GalleryEntry
{
    public override string Name => "battle-grounds";

    public override string Summary => "the stages of all areas, each for five seconds";

    public override void Open(GameEngine engine)
    {
        engine.Assets.AddSource(ContentFolder.OfGame());
        engine.Assets.Types.Add(typeof(AppFacade).Assembly);
        GameManagers.Add();
        _ = new SharkModels(engine);
        SceneObject camera = new("Camera");
        (camera.Transform.Position, camera.Transform.WorldAngles) = (new Vector3(0, 1, -15), new Vector3(5, 0, 0));
        camera.AddScript<Camera>(static script => (script.FieldOfView, script.Far) = (50, 200));
        camera.AddScript<GroundTour>();
    }

    private sealed class GroundTour : Script
    {
        protected override void OnStart() => StartRoutine(Run());

        private IEnumerator<Wait?> Run()
        {
            while (true)
            {
                foreach (BattleSceneLevelMapperItem level in Engine.Assets.Load<BattleLevelAssetConfigData>("battle/stages/Levels")!.BattleLevelAssetMapper)
                {
                    SceneObject before = new("Stage");
                    // The roots are noted before the load, because the stage's own objects are
                    // found afterwards as those missing from this set. The camera is in the set,
                    // so it outlives each stage.
                    HashSet<SceneObject> known = [.. Engine.Objects.Roots];
                    yield return Engine.Scenes.Load($"battle/stages/{level.Patch}.vantor", add: true);
                    Engine.Part<DrawingWorld>().Light = Engine.Assets.Load<BattleSceneRenderSettingData>($"battle/stages/{level.Patch}_Light")!.Light;
                    yield return Wait.RealSeconds(5);
                    // ToList ends the query before the first Destroy, so Roots isn't enumerated
                    // while roots are being taken away.
                    foreach (SceneObject root in Engine.Objects.Roots.Where(root => !known.Contains(root)).ToList())
                    {
                        root.Destroy();
                    }

                    before.Destroy();
                }
            }
        }
    }
}
