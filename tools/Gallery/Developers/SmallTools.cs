using System.Globalization;
using System.Numerics;
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Gallery.Drawing;

namespace ZOLT.Gallery;

/// <summary>A box to multiply, and the shaders' detail to try on it.</summary>
public sealed class SmallToolsEntry : GalleryEntry
{
    public override string Name => "developer-shaders";

    public override string Summary => "scatters copies of a box and sets the shaders' level of detail; Escape empties the scene";

    public override void Open(GameEngine engine)
    {
        new LitBox().Open(engine);
        engine.Assets.AddSource(ContentFolder.OfGame());
        SceneObject tools = new("Tools");
        tools.AddScript<TestDemo>(demo => demo.Original = engine.Part<DrawingWorld>().Renderers[0].SceneObject);
        tools.AddScript<ShaderLODDebugRuntime>();
        tools.AddScript<QuitDemo>(static quit => quit.menuSceneName = SceneSwitchManager.EmptyScene);
    }

    private sealed class TestDemo : DeveloperView
    {
        private const float Reach = 3;

        [NotAuthored]
        public SceneObject Original { get; set; } = null!;

        protected override void Show(DeveloperControls controls)
        {
            if (controls.Button(new(10, 10, 240, 120), "One more"))
            {
                Original.Copy().Transform.Position = new Vector3(Anywhere(), Anywhere(), Anywhere());
            }
        }

        private float Anywhere() => Engine.Random.Range(-Reach, Reach);
    }

    private sealed class ShaderLODDebugRuntime : DeveloperView
    {
        private string m_LODContent = "";

        protected override void Show(DeveloperControls controls)
        {
            controls.Label(new(10, 140, 240, 40), "LOD Level:", 24);
            m_LODContent = controls.Field(new(10, 185, 240, 60), m_LODContent, 24);
            if (controls.Button(new(10, 255, 240, 60), "Change LOD Level", 21) && m_LODContent.Length > 0)
            {
                DrawingWorld world = Engine.Part<DrawingWorld>();
                world.Quality = world.Quality.WithDetail(int.TryParse(m_LODContent, CultureInfo.InvariantCulture, out int level) ? level : 0);
            }
        }
    }

    private sealed class QuitDemo : Script
    {
        public string menuSceneName { get; set; } = "";

        protected override void OnUpdate()
        {
            if (Engine.Input.BackPressed)
            {
                Engine.Scenes.Load(menuSceneName);
            }
        }
    }
}
