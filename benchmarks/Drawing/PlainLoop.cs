/*
 * Freezes a scene into two lists of draw calls and replays them, as the lower bound that the
 * engine's frame time is compared with. The constructor does the work that depends on the scene:
 * it fills the draw list once, finds the programs, hands them their inputs and captures places,
 * poses and sparkles. Frame then only sets the graphics state, runs the solid draws, the water and
 * the shining draws, applies the effects and presents. Build it when the scene is complete,
 * because what appears or moves later is not seen.
 */
using System.Numerics;
using Raylib_cs;
using Vantor.Desktop;

namespace Vantor.Benchmarks;

/// <summary>
/// Draws a scene as it stood at one moment, with the same buffers and shaders as the engine and with nothing else: no
/// scripts, no choosing, no sorting, no values that did not change.
/// </summary>
internal sealed class PlainLoop
{
    private readonly DesktopRenderer renderer;
    private readonly DrawingWorld world;
    private readonly PictureInputs inputs;
    private readonly SceneBuffer buffer;
    private readonly List<Action> solid = [];
    private readonly List<Action> shining = [];
    private readonly GpuProgram water;

    public PlainLoop(GameEngine engine, DesktopRenderer renderer)
    {
        this.renderer = renderer;
        world = engine.Part<DrawingWorld>();
        (int width, int height) = (engine.Platform.Window.Width, engine.Platform.Window.Height);
        buffer = new SceneBuffer(width, height, renderer.Shaders, renderer.Screen, renderer.GrainId);
        inputs = new PictureInputs(renderer.GrainId);
        // The scene needs at least one camera; the first one counts for the whole life of this
        // loop.
        Camera camera = world.Cameras[0];
        inputs.Begin(camera, world.Light, new Vector2(width, height), world.Time, false);
        water = renderer.Shaders.Get("screen", "water");
        Prepare(water);

        // The order of this list becomes the order of drawing within each of the two lists for all
        // frames.
        DrawList list = new();
        list.Fill(camera, world.Renderers);
        MaterialPrograms programs = new(renderer.Shaders, renderer.Store, world.Globals);
        foreach (DrawItem item in list.Items)
        {
            GpuProgram program = programs.Find(item.Material, item.Renderer, item.Renderer is not SkinnedMeshRenderer, " GRAIN");
            Prepare(program);
            programs.Tell(program, item.Material, item.Renderer);
            Add(item.Renderer, program, camera);
        }
    }

    public void Frame()
    {
        buffer.Target.Use();
        Rlgl.EnableDepthTest();
        // Clearing obeys the write masks: depth must be writable here, while the closed colour
        // mask below keeps the colours and lets only depth be cleared.
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.SetCullFace(0);
        solid.ForEach(draw => draw());
        renderer.Screen.Draw(water);
        Rlgl.EnableColorBlend();
        // Adds light: the colour grows by source times its alpha, and the alpha of the target
        // stays. A source of 0.4 at alpha 0.5 over 0.3 gives 0.5. The factors take effect when the
        // mode is set on the next line, so this order matters.
        Rlgl.SetBlendFactorsSeparate(Rlgl.SRC_ALPHA, Rlgl.ONE, Rlgl.ZERO, Rlgl.ONE, Rlgl.FUNC_ADD, Rlgl.FUNC_ADD);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
        // Sparkles are still tested against the depth of solid things but write none, so they do
        // not hide one another. Both switches are turned back after the list.
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        shining.ForEach(draw => draw());
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
        buffer.Effects.Apply(world.Light, world.Quality, world.Time, [], seeThrough: false, renderer.UseWindow);
        renderer.Present();
    }

    private void Prepare(GpuProgram program)
    {
        // Uniforms go to the program in use, and they stay in it; that is why Frame need not send
        // these inputs again.
        program.Use();
        inputs.Tell(program);
    }

    /// <summary>
    /// Turns one renderer into a draw call that holds its data. A renderer of another kind, or one
    /// without a mesh, adds nothing.
    /// </summary>
    private void Add(Renderer shown, GpuProgram program, Camera camera)
    {
        switch (shown)
        {
            case MeshRenderer { Mesh: { } mesh }:
                Matrix4x4 place = shown.Transform.LocalToWorld;
                GpuMesh triangles = renderer.Store.Get(mesh);
                solid.Add(() =>
                {
                    program.Use();
                    program.Set("meshToWorld", place);
                    triangles.Draw();
                });
                break;
            case SkinnedMeshRenderer { Mesh: { } mesh } skinned:
                // Three rows for each joint, so 20 joints take 60 vectors. They are read once
                // here, and every frame sends the same pose.
                Vector4[] rows = new Vector4[skinned.Joints.Count * 3];
                PoseRows.Read(skinned, rows);
                GpuMesh skin = renderer.Store.GetSkin(mesh);
                solid.Add(() =>
                {
                    program.Use();
                    program.Set("joints", rows);
                    skin.Draw();
                });
                break;
            case SparkleRenderer sparkling:
                List<Sparkle> sparkles = [];
                sparkling.Collect(sparkles, world.Time);
                SparkleBatch batch = new();
                PictureTexture shapes = new(SparklePainter.Paint());
                shining.Add(() =>
                {
                    program.Use();
                    program.SetTexture("picture", renderer.Store.Get(shapes), TextureSlots.Picture);
                    batch.Draw(sparkles, camera, 4, 1);
                });
                break;
        }
    }
}
