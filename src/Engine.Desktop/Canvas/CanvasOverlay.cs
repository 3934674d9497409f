/*
 * Turns the batch of the CanvasSystem into draw calls. Draw first brings the atlas pages and both
 * quad buffers to the graphics card, then walks the runs in their order, because later ones cover
 * earlier ones. It remembers the program and clip in use and changes them only when a run needs
 * others. Runs with models go through the DesktopRenderer, after which that memory is void and the
 * state is set up again. Canvas clips count from the top of the window, models, scissors and
 * shader boxes from the bottom, hence the flips by the height.
 */
using System.Numerics;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>Draws all canvases of a game over its scenes.</summary>
internal sealed class CanvasOverlay : IDisposable
{
    private const int AtlasSlot = 0;

    private static readonly VertexAttribute Color = new(4, AreBytes: true);

    private readonly ShaderLibrary shaders = new();
    private readonly List<uint> pages = [];
    private readonly List<CanvasAtlas.Upload> uploads = [];
    /// <summary>
    /// The attributes have to match the layout of ShapeVertex in order and size; the same goes for
    /// SpriteVertex below.
    /// </summary>
    private readonly QuadBuffer<ShapeVertex> shapes = new(
        new(4), new(4), new(4), new(4), Color, Color, Color, Color, Color, Color);

    private readonly QuadBuffer<SpriteVertex> sprites = new(new(4), Color, new(4));

    public CanvasOverlay() => TypeFace.Prepare();

    public void Draw(GameEngine engine, DesktopRenderer renderer)
    {
        CanvasSystem canvases = engine.Part<CanvasSystem>();
        CanvasBatch batch = canvases.Draw();
        // Has to come before the loop, which finds textures by their index in pages.
        SendPictures(canvases.Atlas);
        shapes.Send(batch.Shapes);
        sprites.Send(batch.Sprites);

        var size = new Vector2(engine.Platform.Window.Width, engine.Platform.Window.Height);
        Prepare();
        CanvasProgram? program = null;
        CanvasClip? clip = null;
        GpuProgram? shader = null;
        foreach (CanvasRun run in batch.Runs)
        {
            if (run.Models is not null)
            {
                PixelArea part = PartOf(run, size);
                if (part.Width == 0 || part.Height == 0)
                {
                    // Outside of the window, or not made yet.
                    continue;
                }

                Rlgl.DisableVertexArray();
                renderer.DrawOver(canvases.ModelCamera, run.Models, part, engine.Part<DrawingWorld>().Quality);
                Prepare();
                // DrawOver binds its own shader and buffers. Forgetting program and clip makes the
                // next run choose both again, so shader is set whenever it is used below.
                program = null;
                clip = null;
                continue;
            }

            bool cuts = run.Clip.Outer is not null;
            // The right side reads as cuts != (clip?.Outer is not null): a run also needs another
            // shader when it goes from no outer mask to one, or back.
            if (run.Program != program || cuts != clip?.Outer is not null)
            {
                program = run.Program;
                // The masks are values of the shader, so a newly chosen one must be given them
                // even if the clip stays the same.
                clip = null;
                shader = Use(run.Program, cuts ? "CUT" : "", size, (float)engine.Time.RealNow);
            }

            if (!ReferenceEquals(run.Clip, clip))
            {
                clip = run.Clip;
                Cut(shader!, clip, size.Y);
            }

            if (run.Program is CanvasProgram.Panel or CanvasProgram.Water)
            {
                shapes.Draw(run.FirstQuad, run.QuadCount);
            }
            else
            {
                if (run.Program == CanvasProgram.Sprite)
                {
                    // Set for each sprite run, since neighbours with the same program may use
                    // different pages or textures.
                    shader!.SetTexture("atlas", run.Texture is null ? pages[run.Page] : renderer.Store.Get(run.Texture), AtlasSlot);
                }

                sprites.Draw(run.FirstQuad, run.QuadCount);
            }
        }

        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableScissorTest();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public void Dispose()
    {
        shaders.Dispose();
        shapes.Dispose();
        sprites.Dispose();
        pages.ForEach(Rlgl.UnloadTexture);
        pages.Clear();
    }

    private static void Prepare()
    {
        // Raylib gathers its own drawing; what is still waiting must go out before the state
        // changes under it.
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        // Colours arrive multiplied by their alpha, so the source counts in full. The factors must
        // be set before the mode, which is what applies them.
        Rlgl.SetBlendFactors(Rlgl.ONE, Rlgl.ONE_MINUS_SRC_ALPHA, Rlgl.FUNC_ADD);
        Rlgl.SetBlendMode(BlendMode.Custom);
    }

    /// <summary>Where models can show. They stand in pixels, from the lower left.</summary>
    private static PixelArea PartOf(in CanvasRun run, Vector2 size)
    {
        PixelArea window = new(0, 0, (int)size.X, (int)size.Y);
        Bounds box = run.Models!.Aggregate(Bounds.Empty, static (all, model) => all.Union(model.WorldBounds)).Grown(2);
        Vector2 from = Vector2.Clamp(new(box.Min.X, size.Y - box.Max.Y), Vector2.Zero, size);
        Vector2 to = Vector2.Clamp(new(box.Max.X, size.Y - box.Min.Y), Vector2.Zero, size);
        // Cutting from down to whole pixels can lose part of one at the far side, so one is added:
        // 10.7 to 20.2 becomes start 10, width 10 + 1 = 11, and ends at 21.
        PixelArea covered = new((int)from.X, (int)from.Y, (int)MathF.Ceiling(to.X - from.X) + 1, (int)MathF.Ceiling(to.Y - from.Y) + 1);
        return covered.Overlap(run.Clip.Window ?? window).Overlap(window);
    }

    private static void SetWindow(CanvasClip clip, float height)
    {
        if (clip.Window is { } window)
        {
            Rlgl.EnableScissorTest();
            // Scissors count from the lower edge: in a window 1280 high, a clip at 100 from the
            // top and 200 high starts at 1280 - 100 - 200 = 980.
            Rlgl.Scissor(window.X, (int)height - window.Y - window.Height, window.Width, window.Height);
        }
        else
        {
            Rlgl.DisableScissorTest();
        }
    }

    /// <summary>Scissors where a window will do, and tells the shader about rounded and soft edges.</summary>
    private static void Cut(GpuProgram shader, CanvasClip clip, float height)
    {
        SetWindow(clip, height);
        Tell("outerBox", "outerEdge", clip.Outer);
        Tell("innerBox", "innerEdge", clip.Inner);

        void Tell(string box, string edge, ShapeMask? mask)
        {
            if (mask is not { } m)
            {
                // Only the edge is cleared and the box keeps its old value; the last number, 0
                // here and 1 below, tells whether there is a mask.
                shader.Set(edge, Vector4.Zero);
                return;
            }

            shader.Set(box, new Vector4(m.Centre.X, height - m.Centre.Y, m.Half.X, m.Half.Y));
            shader.Set(edge, new Vector4(m.Radius, m.Softness, m.Inverse ? 1 : 0, 1));
        }
    }

    /// <summary>
    /// Also binds the vertex array that the following Draw calls read, so shapes and sprites can't
    /// be drawn without passing through here when the kind changes. The caller still has to send
    /// the clip.
    /// </summary>
    private GpuProgram Use(CanvasProgram program, string switches, Vector2 size, float time)
    {
        GpuProgram shader = program switch
        {
            CanvasProgram.Panel => shaders.Get("canvas-shape", "canvas-panel", switches),
            CanvasProgram.Water => shaders.Get("canvas-shape", "canvas-water", switches),
            CanvasProgram.Sprite => shaders.Get("canvas-sprite", "canvas-sprite", switches),
            _ => shaders.Get("canvas-sprite", "canvas-plain", switches),
        };
        shader.Use();
        shader.Set("pictureSize", size);
        shader.Set("time", time);
        if (program is CanvasProgram.Panel or CanvasProgram.Water)
        {
            shapes.Use();
        }
        else
        {
            sprites.Use();
        }

        return shader;
    }

    private unsafe void SendPictures(CanvasAtlas atlas)
    {
        // Goes from the end, so the remaining pages keep their indices.
        for (; pages.Count > atlas.PageCount; pages.RemoveAt(pages.Count - 1))
        {
            Rlgl.UnloadTexture(pages[^1]);
        }

        while (pages.Count < atlas.PageCount)
        {
            // Starts without pixels; the uploads below fill it. Pages have to exist before that,
            // because each upload names its page by index.
            uint page = Rlgl.LoadTexture(null, CanvasAtlas.Side, CanvasAtlas.Side, PixelFormat.UncompressedR8G8B8A8, 1);
            Rlgl.TextureParameters(page, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            Rlgl.TextureParameters(page, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            pages.Add(page);
        }

        uploads.Clear();
        atlas.TakeUploads(uploads);
        foreach (CanvasAtlas.Upload upload in uploads)
        {
            // Pinned, so that the garbage collector can't move the pixels while they are copied to
            // the texture.
            fixed (Color32* pixels = upload.Picture.Pixels)
            {
                Rlgl.UpdateTexture(
                    pages[upload.Page], upload.X, upload.Y, upload.Picture.Width, upload.Picture.Height, PixelFormat.UncompressedR8G8B8A8, pixels);
            }
        }
    }
}
