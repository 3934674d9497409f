/*
 * Turns a frame of the engine into pixels: Render groups the due cameras by target, draws each
 * group, lays the canvas over the window and serves the wanted copies, and Present then shows the
 * outcome. In a group, the cameras up to the last one with effects go through a SceneBuffer, and
 * later ones straight to the target. While copies are wanted, windowToCopy takes the window's
 * place, so whatever aims at the window has to go through UseWindow. Render also makes the painter
 * and the layers, so it must have run before DrawOver is called.
 */
using System.Numerics;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>Draws the scenes of an engine into the window and into the pictures that its cameras aim at.</summary>
public sealed class DesktopRenderer : IRenderer, IDisposable
{
    /// <summary>
    /// Counted in calls of Render: a buffer last used in picture 10 is dropped in picture 101, when
    /// the difference first exceeds 90.
    /// </summary>
    private const int PicturesToKeepBuffers = 90;

    /// <summary>So many pixels away smooth outlines look for their neighbours.</summary>
    private const int OutlineReach = 4;

    /// <summary>
    /// Painted once and shared by all renderers; Lazy lets Prepare run on another thread, as a
    /// second caller waits for the first.
    /// </summary>
    private static readonly Lazy<PictureTexture> Grain =
        new(static () => new PictureTexture(GrainPainter.Paint(), TextureWrap.Repeat, smallerCopies: true));

    private readonly DesktopPlatform platform;
    private readonly CanvasOverlay canvas = new();
    private readonly Dictionary<(int Width, int Height), SceneBuffer> buffers = [];
    private WorldPainter? painter;
    /// <summary>
    /// Goes up with each Render; buffers compare it with their LastUse to tell how long they have
    /// been idle.
    /// </summary>
    private int pictures;
    /// <summary>
    /// Kept from Render, because Present is given no engine to ask.
    /// </summary>
    private bool isWithheld;

    /// <summary>What stands in for the window in pictures of which somebody wants a copy. Made ahead: a page that opens has enough to do.</summary>
    private GpuTarget? readableWindow;

    /// <summary>The same while it is in use.</summary>
    private GpuTarget? windowToCopy;

    /// <summary>Where models within pages are drawn, made ahead too.</summary>
    private GpuTarget? modelLayer;

    public DesktopRenderer(DesktopPlatform platform)
    {
        // Sending the grain needs the card, so the platform must have opened its window by now.
        // The static field keeps the picture alive, and with it the number on the card.
        this.platform = platform;
        GrainId = Store.Get(Grain.Value);
    }

    internal GpuStore Store { get; } = new();

    internal ShaderLibrary Shaders { get; } = new();

    internal ScreenPass Screen { get; } = new();

    internal uint GrainId { get; }

    /// <summary>Paints what every renderer needs. It takes a moment and no window.</summary>
    public static void Prepare() => _ = Grain.Value;

    public void Render(GameEngine engine)
    {
        // Finalizers only queue what they find; the card's memory is freed here, on the thread
        // that draws.
        GpuResource.FreeForgotten();
        pictures++;
        DrawingWorld world = engine.Part<DrawingWorld>();
        isWithheld = world.IsWithheld;
        // Waits for the first Render, since it needs a world.
        painter ??= new WorldPainter(Store, Shaders, Screen, GrainId, world);
        PrepareLayer(ref modelLayer);
        PrepareLayer(ref readableWindow);
        List<ScreenCopy> copies = world.TakeGrabs();
        // Decided before anything is drawn, so that each UseWindow of this picture leads to the
        // same place.
        if (copies.Count > 0)
        {
            // The window itself cannot be read by shaders: everything goes into a picture first.
            windowToCopy = readableWindow;
        }

        List<Camera> due = world.TakeCameras();
        // Without a camera for the window no group below touches it, and the canvas would be laid
        // over an old picture.
        if (!due.Exists(camera => camera.Target is null))
        {
            UseWindow();
            ClearAll();
        }

        // GroupBy keeps the order in which targets first appear, and the order of cameras within
        // each. Cameras aiming at A, the window and A give A with two cameras, then the window.
        foreach (IGrouping<RenderTexture?, Camera> cameras in due.GroupBy(camera => camera.Target))
        {
            DrawAll([.. cameras], cameras.Key, world);
        }

        // The last group may have left a texture as the target.
        UseWindow();
        engine.Guard.Run(canvas, () => canvas.Draw(engine, this));
        // Comes after the canvas, so that copies show it too.
        FinishCopies(copies);
        DropUnusedBuffers();
    }

    /// <summary>Draws some renderers over what the window shows, as models within pages need it.</summary>
    /// <param name="part">Nothing beside it changes.</param>
    internal void DrawOver(Camera camera, IReadOnlyList<Renderer> renderers, PixelArea part, DrawingQuality quality)
    {
        (int width, int height) = (platform.Window.Width, platform.Window.Height);
        Rlgl.EnableScissorTest();
        if (!quality.SmoothEdges)
        {
            CutTo(0);
            painter!.Draw(camera, width, height, alphaIsCoverage: true, renderers);
            return;
        }

        // Smooth outlines need the models alone in a picture first, with clear pixels around them.
        GpuTarget layer = modelLayer!;
        layer.Use();
        // The clearing reaches 4 pixels further than the drawing, because the outline pass reads
        // that far and would pick up remains of earlier models. A part 50 wide at X 100 is cleared
        // from 96 to 154.
        CutTo(OutlineReach);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        CutTo(0);
        painter!.Draw(camera, width, height, alphaIsCoverage: true, renderers);

        UseWindow();
        Rlgl.EnableScissorTest();
        // The layer's colours count as already multiplied by their alpha: they are added whole,
        // and an alpha of 0.25 leaves 75% of the window. The factors come first because setting
        // the custom mode applies them.
        Rlgl.SetBlendFactors(Rlgl.ONE, Rlgl.ONE_MINUS_SRC_ALPHA, Rlgl.FUNC_ADD);
        Rlgl.SetBlendMode(BlendMode.Custom);
        GpuProgram over = Shaders.Get("screen", "layer");
        over.Use();
        over.SetTexture("scene", layer.Texture, TextureSlots.Picture);
        over.Set("pixel", new Vector2(1f / width, 1f / height));
        Screen.Draw(over);
        Rlgl.DisableScissorTest();

        // Areas count from the top, the scissor from the bottom. In a window 1280 high, a part at
        // Y 100 with height 200 starts at 980, or at 976 and 208 high with a margin of 4.
        void CutTo(int margin) => Rlgl.Scissor(
            part.X - margin, height - part.Y - part.Height - margin, part.Width + (2 * margin), part.Height + (2 * margin));
    }

    public void Present()
    {
        // Polls even when the picture is withheld, so that clicks between two frames are still
        // noticed; only the swap is left out, and the window goes on showing the last picture.
        platform.Poll();
        if (!isWithheld)
        {
            Raylib.SwapScreenBuffer();
        }
    }

    /// <summary>Makes the window the target of what is drawn next.</summary>
    public void UseWindow()
    {
        if (windowToCopy is not null)
        {
            windowToCopy.Use();
            return;
        }

        // Targets set the viewport to their own size, so it has to be set back along with the
        // framebuffer.
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, platform.Window.Width, platform.Window.Height);
    }

    public unsafe Picture Read(RenderTexture? source)
    {
        if (source is not null)
        {
            return ReadUpright(Store.Get(source));
        }

        UseWindow();
        Picture picture = new(platform.Window.Width, platform.Window.Height);
        // Raylib turns these rows top first by itself, so unlike in ReadUpright they are copied as
        // they come. The memory is raylib's and has to go back through MemFree.
        byte* pixels = Rlgl.ReadScreenPixels(picture.Width, picture.Height);
        new ReadOnlySpan<Color32>(pixels, picture.Pixels.Length).CopyTo(picture.Pixels);
        Raylib.MemFree(pixels);
        return picture;
    }

    public void Dispose()
    {
        canvas.Dispose();
        painter?.Dispose();
        modelLayer?.Dispose();
        readableWindow?.Dispose();
        foreach (SceneBuffer buffer in buffers.Values)
        {
            buffer.Dispose();
        }

        Screen.Dispose();
        Shaders.Dispose();
        // What the store has sent is not disposed above: it goes when its owner is collected, and
        // this frees what is queued by now.
        GpuResource.FreeForgotten();
    }

    private void PrepareLayer(ref GpuTarget? layer)
    {
        (int width, int height) = (platform.Window.Width, platform.Window.Height);
        // A missing layer gives a null width, which differs from any number, so the right side is
        // only reached with a layer. After a change of the window's size the old layer is freed
        // before the new one is made.
        if (layer?.Width != width || layer.Height != height)
        {
            layer?.Dispose();
            layer = new GpuTarget(width, height, withDepth: true);
        }
    }

    private void FinishCopies(List<ScreenCopy> copies)
    {
        if (windowToCopy is not { } window)
        {
            return;
        }

        // From here on UseWindow means the real window again, which the last Show relies on.
        windowToCopy = null;
        GpuProgram copy = Shaders.Get("screen", "copy");
        // Pixels are to replace what is there, alpha included, and no depth left from the scene
        // may hold them back.
        Rlgl.DisableColorBlend();
        Rlgl.DisableDepthTest();
        foreach (ScreenCopy wanted in copies)
        {
            using BlurBuffers picture = new(wanted.Into.Width, wanted.Into.Height, Shaders, Screen);
            // The first pass also scales the window's picture to the wanted size; the blur steps
            // then work on that smaller or larger picture.
            picture.Pass(copy, window.Texture);
            foreach (float reach in wanted.BlurSteps)
            {
                picture.Spread(reach);
            }

            Show(picture.Result, Store.Get(wanted.Into).Use);
        }

        Show(window, UseWindow);
        Rlgl.EnableColorBlend();

        void Show(GpuTarget source, Action useTarget)
        {
            // Both are set each time: blurring leaves its own program and target in use.
            useTarget();
            copy.Use();
            copy.SetTexture("scene", source.Texture, TextureSlots.Picture);
            Screen.Draw(copy);
        }
    }

    /// <summary>The card keeps the lowest row first.</summary>
    private static unsafe Picture ReadUpright(GpuTarget target)
    {
        Picture picture = new(target.Width, target.Height);
        void* pixels = Rlgl.ReadTexturePixels(target.Texture, target.Width, target.Height, PixelFormat.UncompressedR8G8B8A8);
        ReadOnlySpan<Color32> rows = new(pixels, picture.Pixels.Length);
        for (int y = 0; y < target.Height; y++)
        {
            // With 3 rows, row 0 of the picture comes from row 2 of the card.
            rows.Slice((target.Height - 1 - y) * target.Width, target.Width).CopyTo(picture.Pixels.AsSpan(y * target.Width));
        }

        Raylib.MemFree(pixels);
        return picture;
    }

    /// <summary>
    /// Draws cameras that share a target. Those up to the last one with effects meet in a buffer, get them together, and the
    /// others are drawn over the result.
    /// </summary>
    private void DrawAll(List<Camera> cameras, RenderTexture? target, DrawingWorld world)
    {
        int width = target?.Width ?? platform.Window.Width;
        int height = target?.Height ?? platform.Window.Height;
        // FindLastIndex gives -1 when no camera has effects, which makes 0. If only the second of
        // three has them, this is 2: the first two share the buffer and the third is drawn over
        // the result.
        int withEffects = cameras.FindLastIndex(camera => camera.Effects) + 1;
        if (withEffects > 0)
        {
            // Only the window is drawn at reduced quality: 720 pixels at a scale of 0.75 become
            // 540. Textures keep their size, and Max keeps tiny ones from shrinking to nothing.
            float scale = target is null ? world.Quality.Scale : 1;
            SceneBuffer buffer = BufferFor(Math.Max(1, (int)(width * scale)), Math.Max(1, (int)(height * scale)));
            // Only a texture can stay transparent, and only if its first camera clears to a colour
            // that is not opaque.
            bool seeThrough = target is not null && cameras[0] is { Clear: CameraClear.Color, Background.A: < 255 };
            List<Camera> scene = cameras[..withEffects];
            // The buffer still holds this scene if the same cameras in the same order drew it last
            // and all are still. The effects below run in either case.
            if (!scene.TrueForAll(static camera => camera.IsStill) || !scene.SequenceEqual(buffer.Cameras))
            {
                DrawScene(scene, buffer, seeThrough, world);
            }

            LightSetting light = cameras[withEffects - 1].Light ?? world.Light;
            List<CameraEffect> added = [.. scene.SelectMany(camera => camera.EffectScripts)];
            buffer.Effects.Apply(light, world.Quality, world.Time, added, seeThrough, UseTarget);
        }

        // After effects a clearing would wipe out the scene just put there.
        if (withEffects == 0)
        {
            ClearAround(cameras[0], UseTarget);
        }

        foreach (Camera camera in cameras[withEffects..])
        {
            UseTarget();
            painter!.Draw(camera, width, height, alphaIsCoverage: true);
        }

        void UseTarget()
        {
            if (target is null)
            {
                UseWindow();
            }
            else
            {
                Store.Get(target).Use();
            }
        }
    }

    private void DrawScene(List<Camera> cameras, SceneBuffer buffer, bool seeThrough, DrawingWorld world)
    {
        // Remembered so that DrawAll can tell next time whose picture the buffer holds.
        buffer.Cameras = cameras;
        foreach (Camera camera in cameras)
        {
            if (camera.EffectScripts.OfType<BackdropEffect>().LastOrDefault() is { } backdrop)
            {
                DrawBackdrop(camera, backdrop, buffer.Target, world);
                continue;
            }

            // Only the first camera clears, or later ones would erase what was drawn before them.
            if (camera == cameras[0])
            {
                ClearAround(camera, buffer.Target.Use);
            }

            buffer.Target.Use();
            painter!.Draw(camera, buffer.Target.Width, buffer.Target.Height, alphaIsCoverage: seeThrough);
        }
    }

    private void DrawBackdrop(Camera camera, BackdropEffect backdrop, GpuTarget into, DrawingWorld world)
    {
        SceneBuffer small = BufferFor(Math.Max(1, into.Width / 2), Math.Max(1, into.Height / 2));
        // Small buffers come from the same dictionary as scene buffers. Forgetting the cameras
        // keeps a scene of the same size from taking this picture for its own.
        small.Cameras = [];
        ClearAround(camera, small.Target.Use);
        small.Target.Use();
        painter!.Draw(camera, small.Target.Width, small.Target.Height, alphaIsCoverage: false);
        small.Effects.ApplyBackdrop(backdrop, camera.Light ?? world.Light, into.Use);
    }

    /// <summary>What lies beside the first camera's part would show what was there before.</summary>
    private static void ClearAround(Camera first, Action useTarget)
    {
        if (first.Viewport != Viewport.Full)
        {
            useTarget();
            ClearAll();
        }
    }

    private static void ClearAll()
    {
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
    }

    private SceneBuffer BufferFor(int width, int height)
    {
        if (!buffers.TryGetValue((width, height), out SceneBuffer? buffer))
        {
            buffer = new SceneBuffer(width, height, Shaders, Screen, GrainId);
            buffers.Add((width, height), buffer);
        }

        // In picture 10 a buffer used in picture 9 keeps its cameras, one last used in picture 8
        // loses them and is drawn anew.
        if (buffer.LastUse < pictures - 1)
        {
            // Nobody wants to see again what was there long ago.
            buffer.Cameras = [];
        }

        buffer.LastUse = pictures;
        return buffer;
    }

    private void DropUnusedBuffers()
    {
        // ToList finishes the search before entries are removed from the dictionary.
        foreach (((int, int) size, SceneBuffer buffer) in buffers.Where(entry => pictures - entry.Value.LastUse > PicturesToKeepBuffers).ToList())
        {
            buffers.Remove(size);
            buffer.Dispose();
        }
    }
}
