/*
 * Opens the lit box and adds four small tools as scripts on one object. Three of them draw their
 * buttons in Show and act as soon as a button reports a click: one copies the box, one sets the
 * shaders' detail, one switches parts of the light. The latter two change the engine's shared
 * DrawingWorld, through Quality and SwitchedOff. The fourth script waits for the back key and
 * loads the empty scene.
 */
using System.Numerics;
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Gallery.Drawing;

namespace ZOLT.Gallery;

/// <summary>A box to multiply, and the shaders' detail to try on it.</summary>
public sealed class SmallToolsEntry : GalleryEntry
{
    public override string Name => "developer-shaders";

    public override string Summary => "scatters copies of a box and tries the shaders' detail and the parts of the light; Escape empties the scene";

    public override void Open(GameEngine engine)
    {
        new LitBox().Open(engine);
        engine.Assets.AddSource(ContentFolder.OfGame());
        SceneObject tools = new("Tools");
        // Takes the world's first renderer as the box, so LitBox must be opened before this.
        tools.AddScript<TestDemo>(demo => demo.Original = engine.Part<DrawingWorld>().Renderers[0].SceneObject);
        tools.AddScript<ShaderLODDebugRuntime>();
        tools.AddScript<DebugPanel>();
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
        private string lodContent = "";

        protected override void Show(DeveloperControls controls)
        {
            controls.Label(new(10, 140, 240, 40), "LOD Level:", 24);
            lodContent = controls.Field(new(10, 185, 240, 60), lodContent, 24);
            // The button stands first in the condition so that it is drawn while the field is
            // still empty; the other way round, it would be missing until something is typed.
            if (controls.Button(new(10, 255, 240, 60), "Change LOD Level", 21) && lodContent.Length > 0)
            {
                DrawingWorld world = Engine.Part<DrawingWorld>();
                // Text that is no whole number counts as 0: "2" gives detail 2, "high" gives 0.
                world.Quality = world.Quality.WithDetail(int.TryParse(lodContent, out int level) ? level : 0);
            }
        }
    }

    /// <summary>Tries the three ways in which a thing gets its depth against each other: where one goes, another comes.</summary>
    private sealed class DebugPanel : DeveloperView
    {
        private bool isOpen;

        protected override void Show(DeveloperControls controls)
        {
            // Closed, the panel is a single button where the first of the three will be. A click
            // opens it for the next call, and a click on one of the three closes it again.
            if (!isOpen)
            {
                isOpen = controls.Button(new(10, 330, 240, 60), "Light", 24);
                return;
            }

            Offer(controls, 330, "Projecter", LightParts.Caustics, instead: LightParts.Lights | LightParts.Shadows);
            Offer(controls, 400, "Shadow", LightParts.Shadows, instead: LightParts.Caustics | LightParts.Lamps);
            Offer(controls, 470, "Lighting", LightParts.Lights, instead: LightParts.Caustics);
        }

        /// <summary>
        /// Turning a part off brings the parts in instead back; turning it on leaves the others
        /// alone. With just Lights and Shadows off, "Disable Projecter" leaves Caustics as the one
        /// part off, and "Active Projecter" then leaves none off.
        /// </summary>
        private void Offer(DeveloperControls controls, float top, string name, LightParts part, LightParts instead)
        {
            DrawingWorld world = Engine.Part<DrawingWorld>();
            bool isOff = world.SwitchedOff.HasFlag(part);
            if (controls.Button(new(10, top, 240, 60), (isOff ? "Active " : "Disable ") + name, 21))
            {
                world.SwitchedOff = isOff ? world.SwitchedOff & ~part : (world.SwitchedOff | part) & ~instead;
                isOpen = false;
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
