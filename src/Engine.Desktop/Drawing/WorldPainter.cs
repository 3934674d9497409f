/*
 * Draws the world for one camera: it sets the viewport, clears, fills the draw list and walks it
 * once, item by item. Along the way it draws the water before the first item of the water queue or
 * later, and switches from solid to blended drawing at the first transparent one. Each item
 * chooses its blending, finds its program, receives the shared and its own inputs, and is drawn
 * according to its kind of renderer. The card's state carries over from item to item, so the order
 * of these steps matters, and Draw puts the state back at its end.
 */
using System.Numerics;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>Draws what one camera sees into the target in use.</summary>
internal sealed class WorldPainter(GpuStore store, ShaderLibrary shaders, ScreenPass screen, uint grain, DrawingWorld world) : IDisposable
{
    private const int CullFront = 0;
    private const int CullBack = 1;

    /// <summary>
    /// After so many triangles the card may begin. Without a graphics card, one thread places triangles while the others fill them.
    /// </summary>
    private const int TrianglesToBegin = 15_000;

    /// <summary>
    /// Painted once for all painters, and used by sparkle materials that bring no picture of their
    /// own.
    /// </summary>
    private static readonly PictureTexture SparkleShapes = new(SparklePainter.Paint());

    /// <summary>That picture has its shapes side by side.</summary>
    private static readonly Vector4 SparkleCells = new(Enum.GetValues<SparkleShape>().Length, 1, 0, 0);

    private readonly DrawList list = new();
    private readonly PictureInputs inputs = new(grain);
    private readonly MaterialPrograms programs = new(shaders, store, world.Globals);
    private readonly SparkleBatch sparkleBatch = new();
    private readonly List<Sparkle> sparkles = [];
    /// <summary>
    /// Three rows for each joint. The array is reused by all skinned items, so its rows must reach
    /// the program before the next pose is read.
    /// </summary>
    private readonly Vector4[] poseRows = new Vector4[SkinnedMeshRenderer.MaxJoints * 3];

    /// <param name="width">Pixels of the whole picture, of which the camera may fill a part.</param>
    /// <param name="height">See <paramref name="width"/>.</param>
    /// <param name="alphaIsCoverage">Otherwise alpha tells the effects how clear the water before a surface is.</param>
    /// <param name="renderers">What there is to see; null for everything.</param>
    public void Draw(Camera camera, int width, int height, bool alphaIsCoverage, IReadOnlyList<Renderer>? renderers = null)
    {
        // The viewport comes before clearing, because its scissor is what keeps the clearing
        // inside the camera's part.
        UseViewport(camera.Viewport, width, height);
        ClearFor(camera);
        LightSetting light = world.LightOf(camera);
        inputs.Begin(camera, light, new Vector2(width, height), world.Time, alphaIsCoverage);
        // Settled once per call, since light and grain are the same for all items. Grain is left
        // out whenever the caller hands in its own renderers.
        string conditions = ConditionsOf(light, hasGrain: world.Quality.Grain && renderers is null);
        list.Fill(camera, renderers ?? world.Renderers);

        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        bool waterDue = camera.Clear == CameraClear.Water;
        bool shinesThrough = false;
        int waiting = 0;
        // The switches to water and to blending go one way only, so the items have to come in
        // rising order of their queues.
        foreach (DrawItem item in list.Items)
        {
            if (waiting > TrianglesToBegin)
            {
                GraphicsDriver.Flush();
                waiting = 0;
            }

            // This stands before the switch to blending, so that water due at the first
            // transparent item is still drawn without blending.
            if (waterDue && item.Material.Queue >= DrawingQueue.Water)
            {
                DrawWater();
                waterDue = false;
            }

            if (!shinesThrough && item.Material.Queue >= DrawingQueue.Transparent)
            {
                shinesThrough = true;
                Rlgl.EnableColorBlend();
                // Transparent things are still tested against the depth of solid ones but write
                // none, so they do not hide each other.
                Rlgl.DisableDepthMask();
            }

            try
            {
                waiting += DrawItem(item, camera, conditions);
            }
            catch (Exception failure)
            {
                // One failing item is handed its failure and the loop goes on, so the rest of the
                // picture is still drawn.
                item.Renderer.LeaveOut(failure);
            }
        }

        // No item reached the water queue, so the water has not been drawn yet.
        if (waterDue)
        {
            DrawWater();
        }

        // These settings outlive the call. Whatever draws next finds depth testing and the scissor
        // off and plain alpha blending on.
        Rlgl.SetCullFace(CullBack);
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableColorBlend();
        Rlgl.DisableScissorTest();
    }

    public void Dispose() => sparkleBatch.Dispose();

    private static void UseViewport(Viewport part, int width, int height)
    {
        // Edges are rounded, not sizes, so that neighbouring parts meet without gap or overlap.
        // Two halves of 101 pixels both round the shared edge to 50 and become 50 and 51 wide.
        int left = (int)MathF.Round(part.X * width);
        int bottom = (int)MathF.Round(part.Y * height);
        int right = (int)MathF.Round((part.X + part.Width) * width);
        int top = (int)MathF.Round((part.Y + part.Height) * height);
        Rlgl.Viewport(left, bottom, right - left, top - bottom);
        // The viewport alone does not limit clearing; the scissor does.
        if (part != Viewport.Full)
        {
            Rlgl.EnableScissorTest();
            Rlgl.Scissor(left, bottom, right - left, top - bottom);
        }
    }

    private static void ClearFor(Camera camera)
    {
        if (camera.Clear == CameraClear.Nothing)
        {
            return;
        }

        bool colorToo = camera.Clear == CameraClear.Color;
        Color32 color = camera.Background;
        // Clearing obeys the depth mask, so depth would keep its old values if writing were off.
        Rlgl.EnableDepthMask();
        Rlgl.ClearColor(color.R, color.G, color.B, color.A);
        // With colour masked out, the same call clears depth alone. That is the case for each kind
        // of clearing but Color, water included. The mask is opened again right after, or nothing
        // drawn later would show.
        Rlgl.ColorMask(colorToo, colorToo, colorToo, colorToo);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    /// <param name="hasGrain">It is painted in units of the world, which mean nothing in pages.</param>
    private static string ConditionsOf(LightSetting light, bool hasGrain) => (light.Fog.Curve, hasGrain) switch
    {
        (FogCurve.Linear, true) => " GRAIN FOG_LINEAR",
        (FogCurve.Linear, false) => " FOG_LINEAR",
        (FogCurve.Exponential, true) => " GRAIN FOG_EXPONENTIAL",
        (FogCurve.Exponential, false) => " FOG_EXPONENTIAL",
        (_, true) => " GRAIN",
        _ => "",
    };

    private void DrawWater()
    {
        GpuProgram water = shaders.Get("screen", "water");
        water.Use();
        inputs.Tell(water);
        screen.Draw(water);
    }

    /// <returns>The number of triangles.</returns>
    private int DrawItem(in DrawItem item, Camera camera, string conditions)
    {
        Renderer renderer = item.Renderer;
        UseBlending(item.Material);
        GpuProgram program = programs.Find(item.Material, renderer, renderer is not SkinnedMeshRenderer, conditions);
        program.Use();
        inputs.Tell(program);
        programs.Tell(program, item.Material, renderer);
        switch (renderer)
        {
            case MeshRenderer { Mesh: { } mesh }:
                // The count returned here adds to the triangles waiting for the next flush.
                return DrawRigid(program, mesh, renderer.Transform.LocalToWorld, camera.Frustum);
            case SkinnedMeshRenderer { Mesh: { } mesh } skinned:
                // Read fills the shared rows and returns how many it used, so that only those are
                // sent.
                program.Set("joints", poseRows.AsSpan(0, PoseRows.Read(skinned, poseRows)));
                TellFronts(renderer.Transform.LocalToWorld);
                store.GetSkin(mesh).Draw();
                return mesh.TriangleCount;
            case SparkleRenderer sparkling:
                DrawSparkles(program, sparkling, item.Material, camera);
                break;
        }

        // Sparkles, and renderers without a mesh, count as no triangles.
        return 0;
    }

    private int DrawRigid(GpuProgram program, Mesh mesh, in Matrix4x4 meshToWorld, in Frustum seen)
    {
        program.Set("meshToWorld", meshToWorld);
        TellFronts(meshToWorld);
        return store.Get(mesh).Draw(seen, meshToWorld);
    }

    /// <summary>Fronts run clockwise, which the card takes for backs; mirrored things are the other way round.</summary>
    private static void TellFronts(in Matrix4x4 meshToWorld) =>
        Rlgl.SetCullFace(meshToWorld.GetDeterminant() < 0 ? CullBack : CullFront);

    private void DrawSparkles(GpuProgram program, SparkleRenderer renderer, Material material, Camera camera)
    {
        // The list is reused between renderers, so it is emptied before this one adds its sparkles
        // for the current time.
        sparkles.Clear();
        renderer.Collect(sparkles, world.Time);
        Vector4 cells = SparkleCells;
        if (material.Values.GetTexture("picture") is null)
        {
            program.SetTexture("picture", store.Get(SparkleShapes), TextureSlots.Picture);
        }
        else if (!material.Values.TryGetVector("cells", out cells))
        {
            // A picture without a "cells" value is one single cell. The failed lookup has
            // overwritten the default, so it must be set anew.
            cells = Vector4.One;
        }

        // Draw switches culling on just once for all items, so it has to be back on for the next
        // one.
        Rlgl.DisableBackfaceCulling();
        sparkleBatch.Draw(sparkles, camera, (int)cells.X, (int)cells.Y);
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>What adds light leaves the target's alpha as it is; what covers adds to it.</summary>
    /// <remarks>To be called before a program is chosen: the library lets go of the program when the blending changes.</remarks>
    private static void UseBlending(Material material)
    {
        // Solid items are drawn with blending off and need no factors.
        if (material.Queue < DrawingQueue.Transparent)
        {
            return;
        }

        bool sparkles = material.Shader == Shaders.Sparkle;
        // Sparkle colours are multiplied by their alpha here; other materials have to deliver
        // colours that already are.
        int source = sparkles ? Rlgl.SRC_ALPHA : Rlgl.ONE;
        if (sparkles && !material.IsOn("COVERS"))
        {
            Rlgl.SetBlendFactorsSeparate(source, Rlgl.ONE, Rlgl.ZERO, Rlgl.ONE, Rlgl.FUNC_ADD, Rlgl.FUNC_ADD);
        }
        else
        {
            // Alpha builds up as coverage: 0.5 drawn over 0.5 gives 0.5 + 0.5 * 0.5 = 0.75.
            Rlgl.SetBlendFactorsSeparate(source, Rlgl.ONE_MINUS_SRC_ALPHA, Rlgl.ONE, Rlgl.ONE_MINUS_SRC_ALPHA, Rlgl.FUNC_ADD, Rlgl.FUNC_ADD);
        }

        // This call puts the factors into force, so it must follow them.
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
    }
}
