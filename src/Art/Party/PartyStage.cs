using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The dance floor with its shell, its drums and its mirror ball, all moving in the time of the music.</summary>
public sealed class PartyStage : Script
{
    /// <summary>Seconds from one beat of the party's music to the next.</summary>
    public const float Beat = 60f / 124;

    private static readonly Lazy<PartyScenery> Scenery = new(PartyStageSketch.Make);

    private List<(BuildingModel.Part Part, MeshRenderer Renderer)> parts = [];
    private float time;

    /// <summary>Draws the stage ahead, which takes about a second.</summary>
    public static Task Prepare(GameEngine engine) => engine.Work.Run(null, static () => Scenery.Value, static _ => { });

    /// <remarks>The stage stands in the scene's first frame; who has not prepared it waits here.</remarks>
    protected override void OnCreated() => parts = [.. Scenery.Value.Parts.Zip(Scenery.Value.ShowUnder(SceneObject))];

    protected override void OnUpdate()
    {
        time += Engine.Time.FrameTime;
        float beats = time / Beat;
        float thump = MathF.Exp(-5 * (beats % 1));
        foreach ((BuildingModel.Part part, MeshRenderer renderer) in parts)
        {
            switch (part.Motion)
            {
                case PartMotion.Spin:
                    renderer.Transform.LocalAngles = new Vector3(0, time * 40 % 360, 0);
                    break;
                case PartMotion.Breathe:
                    renderer.Transform.LocalScale = new Vector3(1 + (0.16f * thump));
                    break;
                default:
                    // The tiles of one colour light up on their beat of the bar and fade over the others.
                    float light = 0.4f + MathF.Exp(-1.1f * ((beats + part.Phase) % PartyStageSketch.TileColors));
                    renderer.Overrides.SetVector("tint", new Vector4(light, light, light, 1));
                    break;
            }
        }
    }
}
