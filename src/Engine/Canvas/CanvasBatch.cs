using System.Numerics;

namespace Vantor;

/// <summary>Which program draws a run.</summary>
public enum CanvasProgram
{
    Panel,
    Water,
    Sprite,
    Plain,

    /// <summary>Models that stand in a page; drawn by the renderer of the world.</summary>
    Models,
}

/// <summary>A window in whole pixels, from the upper left.</summary>
public readonly record struct PixelArea(int X, int Y, int Width, int Height)
{
    public PixelArea Overlap(PixelArea other)
    {
        int x = Math.Max(X, other.X);
        int y = Math.Max(Y, other.Y);
        int right = Math.Min(X + Width, other.X + other.Width);
        int bottom = Math.Min(Y + Height, other.Y + other.Height);
        return new(x, y, Math.Max(0, right - x), Math.Max(0, bottom - y));
    }
}

/// <summary>A rounded box in pixels outside of which (or, inverted, inside of which) nothing is drawn.</summary>
public readonly record struct ShapeMask(Vector2 Centre, Vector2 Half, float Radius, float Softness, bool Inverse);

/// <summary>What a run is cut by.</summary>
public sealed record CanvasClip(PixelArea? Window, ShapeMask? Outer, ShapeMask? Inner)
{
    public static readonly CanvasClip None = new(null, null, null);
}

/// <summary>Neighbouring quads that one draw call can draw.</summary>
/// <param name="Page">The page of the atlas that they show, unless there is a texture of their own.</param>
public readonly record struct CanvasRun(
    CanvasProgram Program, int Page, Texture? Texture, CanvasClip Clip, int FirstQuad, int QuadCount, List<Renderer>? Models = null);

/// <summary>Everything that a canvas shows in one frame, in order, ready to be sent to the graphics card.</summary>
public sealed class CanvasBatch
{
    private readonly List<CanvasRun> runs = [];
    private ShapeVertex[] shapes = new ShapeVertex[4 * 256];
    private SpriteVertex[] sprites = new SpriteVertex[4 * 1024];
    private int shapeQuads;
    private int spriteQuads;

    public IReadOnlyList<CanvasRun> Runs => runs;

    /// <summary>Four vertices a quad.</summary>
    public ReadOnlySpan<ShapeVertex> Shapes => shapes.AsSpan(0, 4 * shapeQuads);

    public ReadOnlySpan<SpriteVertex> Sprites => sprites.AsSpan(0, 4 * spriteQuads);

    public void Clear()
    {
        runs.Clear();
        shapeQuads = 0;
        spriteQuads = 0;
    }

    /// <summary>Room for one quad; the corners run round the shape.</summary>
    public Span<ShapeVertex> AddShape(CanvasProgram program, CanvasClip clip)
    {
        Extend(program, 0, null, clip, shapeQuads);
        if (4 * (shapeQuads + 1) > shapes.Length)
        {
            Array.Resize(ref shapes, 2 * shapes.Length);
        }

        return shapes.AsSpan(4 * shapeQuads++, 4);
    }

    public Span<SpriteVertex> AddSprite(CanvasProgram program, int page, CanvasClip clip, Texture? texture = null)
    {
        Extend(program, page, texture, clip, spriteQuads);
        if (4 * (spriteQuads + 1) > sprites.Length)
        {
            Array.Resize(ref sprites, 2 * sprites.Length);
        }

        return sprites.AsSpan(4 * spriteQuads++, 4);
    }

    /// <summary>Shows a model here. Neighbours are drawn together, and the nearer one hides the other.</summary>
    public void AddModel(Renderer model, CanvasClip clip)
    {
        if (runs.Count > 0 && runs[^1] is { Program: CanvasProgram.Models } last && ReferenceEquals(last.Clip, clip))
        {
            last.Models!.Add(model);
            return;
        }

        runs.Add(new CanvasRun(CanvasProgram.Models, 0, null, clip, 0, 0, [model]));
    }

    private void Extend(CanvasProgram program, int page, Texture? texture, CanvasClip clip, int quad)
    {
        if (runs.Count > 0)
        {
            CanvasRun last = runs[^1];
            if (last.Program == program && last.Page == page && last.Texture == texture && ReferenceEquals(last.Clip, clip))
            {
                runs[^1] = last with { QuadCount = last.QuadCount + 1 };
                return;
            }
        }

        runs.Add(new CanvasRun(program, page, texture, clip, quad, 1));
    }
}
