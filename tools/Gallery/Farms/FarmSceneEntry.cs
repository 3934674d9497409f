/*
 * Shows the farms' wander scene by itself, with buttons to change it. Show adds five sharks to the
 * scene's config and starts the Viewer, which copies the scene from its template. The buttons
 * write to that config's CurrentWanderData, and the scene is then rebuilt by Open or refreshed in
 * place.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>The living scene of the farms by itself: click through lands, depths and what sharks do.</summary>
public sealed class FarmSceneEntry : PlayedGame
{
    public override string Name => "farm-scene";

    public override string Summary => "sharks on their land: they eat, fight, hunt and dive; every land and depth";

    protected override IEnumerable<string> Preparations => [];

    protected override void Show(AppFacade facade)
    {
        GameEngine.Current.Assets.Load<TrialFarmSharkWanderSceneConfig>(TrialFarmSharkWanderSceneConfig.Path)!.CurrentWanderData.Sharks.AddRange(
            new[] { "300001", "100001", "100003", "300002", "200001" }.Select(static breed => new TrialFarmWanderSceneSharkData(breed)));
        facade.SendMessageCommand(NotiConst.SHARK_STAGE_IN);
        new SceneObject("Viewer").AddScript<Viewer>();
    }

    private sealed class Viewer : DeveloperView
    {
        private static readonly TrialFarmSharkWanderView.eState[] Orders =
        [
            TrialFarmSharkWanderView.eState.FEEDING, TrialFarmSharkWanderView.eState.BATTLE, TrialFarmSharkWanderView.eState.DIVING,
            TrialFarmSharkWanderView.eState.BOOST_FULL_FLOCK,
        ];

        private TrialFarmSharkWanderView? scene;
        /// <summary>
        /// Only counts up; Open wraps it to the number of sections.
        /// </summary>
        private int land;

        private TrialFarmSharkWanderSceneConfig Config =>
            Engine.Assets.Load<TrialFarmSharkWanderSceneConfig>(TrialFarmSharkWanderSceneConfig.Path)!;

        protected override void OnStart() => Open();

        protected override void Show(DeveloperControls controls)
        {
            for (int i = 0; i < Orders.Length; i++)
            {
                // The label is the part before the first underscore, so BOOST_FULL_FLOCK reads
                // BOOST.
                if (controls.Button(new Area(10 + (i * 130), 64, 124, 44), Orders[i].ToString().Split('_')[0], 18))
                {
                    scene!.LaunchBehaivor(Orders[i], force: true);
                }
            }

            if (controls.Button(new Area(10, 10, 254, 48), $"Land: {Config.CurrentWanderData.SectionId}", 20))
            {
                land++;
                Open();
            }

            if (controls.Button(new Area(10, 114, 124, 44), "Any sharks", 18))
            {
                Config.GenerateRandomWanderData(Engine.Random);
                Open();
            }

            if (controls.Button(new Area(270, 10, 254, 48), $"Depth: {Config.CurrentWanderData.Level}", 20))
            {
                // Goes round from 1 to 8: 7 gives 8, and 8 gives 8 % 8 + 1 = 1. A new depth
                // refreshes the present scene, while a new land or new sharks rebuild it.
                Config.CurrentWanderData.Level = (Config.CurrentWanderData.Level % 8) + 1;
                scene!.RefreshWanderData();
            }
        }

        private void Open()
        {
            // The section is written before the copy is made, so the new scene can start with it.
            // On the first call there is no older scene to destroy.
            Config.CurrentWanderData.SectionId = Config.Sections[land % Config.Sections.Count].SectionId;
            scene?.SceneObject.Destroy();

            SceneObject made = Engine.Assets.Load<Template>("farms/Wander")!.Copy();
            made.Transform.Position = new System.Numerics.Vector3(-2000, 0, 0);
            scene = made.GetScript<TrialFarmSharkWanderView>();
            scene!.SpaceTransformation.WanderSpaceCamera.Depth = 100;
        }
    }
}
