using System.Numerics;

namespace Vantor;

/// <summary>
/// What widgets draw with. All lengths are canvas units from the widget's upper left corner; what is drawn later lies above.
/// </summary>
public sealed class Painter
{
    /// <summary>The middle of a larger panel than this is drawn as a plain gradient, which costs a fraction.</summary>
    private const float PlainMiddle = 12000;

    private readonly CanvasBatch batch;
    private readonly PictureCache pictures;
    private readonly TextPainter textPainter;

    internal Painter(CanvasBatch batch, PictureCache pictures)
    {
        this.batch = batch;
        this.pictures = pictures;
        textPainter = new TextPainter(this);
    }

    /// <summary>Real time in seconds: all motion of the interface follows it.</summary>
    public double Now { get; internal set; }

    /// <summary>Pixels a canvas unit where nothing is scaled: icons are painted at this size.</summary>
    public float Scale { get; internal set; } = 1;

    public PaintPose Pose { get; internal set; }

    /// <summary>In pixels.</summary>
    public Vector2 WindowSize { get; internal set; }

    /// <summary>The share that groups leave of every colour.</summary>
    public float Alpha { get; internal set; } = 1;

    /// <summary>Share of grey that icons and pictures take on.</summary>
    public float Grey { get; internal set; }

    public CanvasClip Clip { get; set; } = CanvasClip.None;

    internal PictureCache Pictures => pictures;

    /// <summary>While there is one, texts and icons are listed there instead of being drawn.</summary>
    internal CanvasSurvey? Survey { get; set; }

    /// <summary>Draws with another pose until the result is disposed.</summary>
    public PoseScope With(PaintPose pose)
    {
        var scope = new PoseScope(this, Pose);
        Pose = pose;
        return scope;
    }

    public void Panel(Area area, PanelLook skin, float alpha = 1)
    {
        Survey?.Add(this, area, alpha * skin.Top.A, null);
        PaintPose pose = Pose;
        float sx = pose.ScaleX;
        float sy = pose.ScaleY;
        float s = MathF.Min(sx, sy);
        alpha *= Alpha;
        if (alpha <= 0 || area.Width <= 0 || area.Height <= 0)
        {
            return;
        }

        Vector2 half = Snap(ref pose, area);
        float lip = skin.LipHeight * s;
        float edge = MathF.Max((skin.OutlineWidth * s) + 1, skin.ShadowBlur * s);
        float below = MathF.Max(edge, (skin.ShadowBlur + skin.ShadowDrop) * s);
        float radius = MathF.Min(skin.Radius * s, MathF.Min(half.X, half.Y));
        var vertex = new ShapeVertex
        {
            Size = new(half.X, half.Y, radius, lip),
            Line = new(skin.OutlineWidth * s, skin.ShadowBlur * s, skin.ShadowDrop * s, skin.Gloss),
            Face = new(skin.RimWidth * s, skin.WellDepth * s, alpha, 0),
            Color0 = skin.Top.Straight(),
            Color1 = skin.Bottom.Straight(),
            Color2 = skin.Outline.Straight(),
            Color3 = skin.Lip.Straight(),
            Color4 = skin.Shadow.Straight(),
            Color5 = skin.Rim.Straight(),
        };

        var outer = new Vector4(-half.X - edge, -half.Y - edge, half.X + edge, half.Y + below);
        float margin = MathF.Ceiling((radius * .3f) + MathF.Max(skin.RimWidth * s, skin.WellDepth * s * 1.5f) + 2);
        var inner = new Vector4(
            margin - half.X, margin - half.Y, MathF.Floor(half.X - margin), MathF.Floor(half.Y - lip - margin));
        float width = inner.Z - inner.X;
        float height = inner.W - inner.Y;
        if (skin.Gloss != 0 || !pose.IsUpright || width <= 0 || height <= 0 || width * height < PlainMiddle)
        {
            AddShape(CanvasProgram.Panel, pose, outer, vertex);
            return;
        }

        AddShape(CanvasProgram.Panel, pose, outer with { W = inner.Y }, vertex);
        AddShape(CanvasProgram.Panel, pose, outer with { Y = inner.W }, vertex);
        AddShape(CanvasProgram.Panel, pose, new(outer.X, inner.Y, inner.X, inner.W), vertex);
        AddShape(CanvasProgram.Panel, pose, new(inner.Z, inner.Y, outer.Z, inner.W), vertex);
        Color32 At(float y) => InnerColor(
            skin, Rgba.Mix(skin.Top, skin.Bottom, Math.Clamp((y + half.Y) / ((2 * half.Y) - lip), 0, 1)), alpha);
        Color32 top = At(inner.Y);
        Color32 bottom = At(inner.W);
        Vector2 o = pose.Origin;
        Plain(
            new(o.X + inner.X, o.Y + inner.Y), new(o.X + inner.X, o.Y + inner.W), new(o.X + inner.Z, o.Y + inner.W), new(o.X + inner.Z, o.Y + inner.Y),
            top, bottom, bottom, top);
    }

    public void Disc(Vector2 centre, float radius, PanelLook skin, float alpha = 1) =>
        Panel(Area.Disc(centre, radius), skin with { Radius = radius }, alpha);

    /// <summary>Fills a rounded box up to a level from 0 to 1.</summary>
    public void Water(Area area, float radius, float level, WaterLook look)
    {
        PaintPose pose = Pose;
        float s = MathF.Min(pose.ScaleX, pose.ScaleY);
        Vector2 half = Snap(ref pose, area);
        if (level <= 0 || Alpha <= 0 || half.X <= 0 || half.Y <= 0)
        {
            return;
        }

        // A full shape has no edge of foam: the level goes past the end.
        float reach = MathF.Abs(look.Direction.X) > .5f ? half.X : half.Y;
        float past = level >= 1 ? (look.WaveHeight + look.FoamWidth + 2) * s / reach : 0;
        var vertex = new ShapeVertex
        {
            Size = new(half.X, half.Y, MathF.Min(radius * s, MathF.Min(half.X, half.Y)), MathF.Min(level, 1) + past),
            Line = new(look.Direction.X, look.Direction.Y, look.WaveHeight * s, look.WaveLength * s * (look.Stands ? -1 : 1)),
            Face = new(look.FoamWidth * s, look.Phase, 0, look.Gloss),
            Color0 = look.Shallow.Fade(Alpha).Straight(),
            Color1 = look.Deep.Fade(Alpha).Straight(),
            Color2 = look.Foam.Straight(),
        };
        AddShape(CanvasProgram.Water, pose, new(-half.X - 1, -half.Y - 1, half.X + 1, half.Y + 1), vertex);
    }

    /// <summary>A ring that fills clockwise from the top, with a foamy tip.</summary>
    public void Ring(Vector2 centre, float radius, float thickness, float level, WaterLook look)
    {
        if (level <= 0 || Alpha <= 0)
        {
            return;
        }

        PaintPose pose = Pose;
        float s = MathF.Min(pose.ScaleX, pose.ScaleY);
        Snap(ref pose, Area.Disc(centre, radius));
        float r = radius * s;
        var vertex = new ShapeVertex
        {
            Size = new(r, r, 0, MathF.Min(level, 1)),
            Line = new(0, 1, 0, 1),
            Face = new(3 * s, 0, thickness * s, .35f),
            Color0 = look.Shallow.Fade(Alpha).Straight(),
            Color1 = look.Deep.Fade(Alpha).Straight(),
            Color2 = Rgba.White.Straight(),
        };
        AddShape(CanvasProgram.Water, pose, new(-r - 1, -r - 1, r + 1, r + 1), vertex);
    }

    /// <summary>An icon by name; the size is that of its sheet, beyond which outline and shadow may reach.</summary>
    public void Icon(string name, Vector2 centre, float size, in IconTweak tweak)
    {
        if (Survey is { } survey)
        {
            survey.Icons.Add((survey.Widget, name));
            return;
        }

        int pixels = (int)MathF.Round(size * Scale);
        if (pictures.Icon(name, pixels, size, out float stretch) is { } place)
        {
            Sprite(place, centre, new Vector2(place.Width, place.Height) * (tweak.Zoom * stretch / Scale), tweak);
        }
    }

    public void Icon(string name, Vector2 centre, float size, float alpha = 1) => Icon(name, centre, size, new IconTweak(alpha));

    /// <summary>A picture made elsewhere, premultiplied, stretched to an area.</summary>
    public void Picture(Picture picture, Area area, in IconTweak tweak) =>
        Sprite(pictures.Place(picture), area.Centre, new(area.Width, area.Height), tweak);

    /// <summary>A texture of its own, premultiplied, stretched to an area.</summary>
    public void Texture(Texture texture, Area area, Rgba tint)
    {
        // What cameras draw has its first row at the bottom.
        var (top, bottom) = texture is RenderTexture ? (1, 0) : (0, 1);
        Color32 color = tint.Fade(Alpha).Premultiplied();
        Span<SpriteVertex> quad = batch.AddSprite(CanvasProgram.Sprite, 0, Clip, texture);
        for (int i = 0; i < 4; i++)
        {
            bool right = i is 2 or 3;
            bool low = i is 1 or 2;
            quad[i] = new SpriteVertex
            {
                Position = Pose.ToScreen(new(right ? area.Right : area.Left, low ? area.Bottom : area.Top)),
                Uv = new(right ? 1 : 0, low ? bottom : top),
                Color = color,
                Grey = Grey,
            };
        }
    }

    /// <summary>A texture stretched over the whole window, wherever the widget stands.</summary>
    public void Screen(Texture texture, Rgba tint)
    {
        using (With(new PaintPose(Vector2.Zero, Vector2.UnitX, Vector2.UnitY)))
        {
            Texture(texture, new(0, 0, WindowSize.X, WindowSize.Y), tint);
        }
    }

    /// <summary>Forgets everything drawn so far: something opaque is about to cover the window.</summary>
    public void DropAllBelow() => batch.Clear();

    /// <summary>Soft light without a texture: rings of triangles whose colour fades outwards.</summary>
    public void Glow(Vector2 centre, float radius, Rgba color, bool adds = false, float squash = 1)
    {
        ReadOnlySpan<float> reach = [0, .22f, .45f, .7f, 1];
        ReadOnlySpan<float> strength = [1, .86f, .5f, .15f, 0];
        float pixels = radius * Pose.ScaleX;
        int parts = pixels > 200 ? 40 : pixels > 60 ? 28 : 18;
        Span<Color32> colors = stackalloc Color32[5];
        for (int i = 0; i < 5; i++)
        {
            colors[i] = color.Fade(Alpha * strength[i]).Premultiplied(adds);
        }

        Vector2 before = new(radius, 0);
        for (int i = 1; i <= parts; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / parts);
            Vector2 after = new(cos * radius, sin * radius * squash);
            for (int ring = 0; ring < 4; ring++)
            {
                Plain(
                    Pose.ToScreen(centre + (before * reach[ring])), Pose.ToScreen(centre + (before * reach[ring + 1])),
                    Pose.ToScreen(centre + (after * reach[ring + 1])), Pose.ToScreen(centre + (after * reach[ring])),
                    colors[ring], colors[ring + 1], colors[ring + 1], colors[ring]);
            }

            before = after;
        }
    }

    /// <summary>Beams of light from a point.</summary>
    /// <param name="turn">Degrees, clockwise.</param>
    /// <param name="width">Of a beam, as a share of its place.</param>
    public void Rays(Vector2 centre, float radius, Rgba color, int count, float turn, float width = .5f)
    {
        // Rings that reach about twice as far as the last keep a beam's sides soft down to its root.
        ReadOnlySpan<float> reach = [0, .08f, .2f, .45f, 1];
        ReadOnlySpan<float> strength = [1, .93f, .78f, .45f, 0];
        float step = MathF.Tau / count;
        Vector2 At(float angle, float share) =>
            Pose.ToScreen(centre + (new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (radius * share)));
        for (int i = 0; i < count; i++)
        {
            float angle = float.DegreesToRadians(turn) + (i * step);
            float spread = step * width * (i % 2 == 0 ? .72f : .48f);
            for (int ring = 1; ring < reach.Length; ring++)
            {
                var (near, far) = (reach[ring - 1], reach[ring]);
                Color32 root = color.Fade(Alpha * strength[ring - 1]).Premultiplied(adds: true);
                Color32 tip = color.Fade(Alpha * strength[ring]).Premultiplied(adds: true);
                float left = angle - (spread * .4f);
                float right = angle + (spread * .4f);
                Plain(At(left, near), At(left, far), At(right, far), At(right, near), root, tip, tip, root);
                for (int side = -1; side <= 1; side += 2)
                {
                    float inside = side < 0 ? left : right;
                    float outside = angle + (side * spread);
                    Plain(At(inside, near), At(inside, far), At(outside, far), At(outside, near), root, tip, default, default);
                }
            }
        }
    }

    /// <summary>A plain gradient from top to bottom.</summary>
    public void Gradient(Area area, Rgba top, Rgba bottom)
    {
        Color32 a = top.Fade(Alpha).Premultiplied();
        Color32 b = bottom.Fade(Alpha).Premultiplied();
        Plain(
            Pose.ToScreen(new(area.Left, area.Top)), Pose.ToScreen(new(area.Left, area.Bottom)),
            Pose.ToScreen(new(area.Right, area.Bottom)), Pose.ToScreen(new(area.Right, area.Top)), a, b, b, a);
    }

    /// <summary>A text whose capitals stand around <paramref name="middle"/>; align 0 begins there, 0.5 centres, 1 ends there.</summary>
    public void Text(string text, Vector2 middle, TextLook look, float align = 0, float alpha = 1)
    {
        TextBlock block = textPainter.Block(text, look);
        Text(block, new(middle.X - (block.Width * align), middle.Y + (look.Size * TypeFace.CapitalHeight / 2)), alpha);
    }

    /// <summary>A text that has been laid out, with its first baseline at a point.</summary>
    public void Text(TextBlock block, Vector2 baseline, float alpha = 1)
    {
        if (Survey is null)
        {
            textPainter.Draw(block, baseline, alpha);
            return;
        }

        Survey.Add(this, block.Ink with { Left = baseline.X + block.Ink.Left, Top = baseline.Y + block.Ink.Top }, alpha, block);
        textPainter.Icons(block, baseline, alpha);
    }

    public float Width(string text, TextLook look) => textPainter.Block(text, look).Width;

    /// <summary>The look in which a text finds room: smaller letters when it is too long.</summary>
    public TextLook Fit(string text, TextLook look, float room)
    {
        room = MathF.Max(1, room);
        return look with { Size = look.Size * (room / MathF.Max(room, Width(text, look))) };
    }

    /// <summary>The pixels that an area covers.</summary>
    public PixelArea Pixels(Area area)
    {
        Vector2 a = Pose.ToScreen(new(area.Left, area.Top));
        Vector2 b = Pose.ToScreen(new(area.Right, area.Bottom));
        int x = (int)MathF.Round(MathF.Min(a.X, b.X));
        int y = (int)MathF.Round(MathF.Min(a.Y, b.Y));
        return new(x, y, (int)MathF.Round(MathF.Max(a.X, b.X)) - x, (int)MathF.Round(MathF.Max(a.Y, b.Y)) - y);
    }

    internal void EndFrame() => textPainter.EndFrame();

    internal Span<SpriteVertex> AddSprite(int page) => batch.AddSprite(CanvasProgram.Sprite, page, Clip);

    private void Sprite(AtlasPlace place, Vector2 centre, Vector2 size, in IconTweak tweak)
    {
        Rgba tint = tweak.Tint ?? Rgba.White;
        float alpha = tweak.Alpha * Alpha * tint.A;
        if (alpha <= 0 || tweak.Fill <= 0)
        {
            return;
        }

        Color32 color = (tint with { A = alpha }).Premultiplied(tweak.Adds);
        PaintPose pose = tweak.Turn == 0 ? Pose : Pose.Turn(centre, tweak.Turn);
        Vector2 corner = centre - (size / 2);
        if (tweak.Turn == 0 && tweak.Zoom == 1 && pose.IsUpright)
        {
            Vector2 at = pose.ToScreen(corner);
            pose = pose with { Origin = pose.Origin + new Vector2(MathF.Round(at.X) - at.X, MathF.Round(at.Y) - at.Y) };
        }

        Span<Vector2> corners = stackalloc Vector2[PictureFills.MostCorners];
        int count = PictureFills.Corners(tweak.FillKind, tweak.Fill, corners);
        float grey = MathF.Max(Grey, tweak.Grey);
        for (int first = 0; first + 3 < count; first += 4)
        {
            Span<SpriteVertex> quad = AddSprite(place.Page);
            for (int i = 0; i < 4; i++)
            {
                Vector2 share = corners[first + i];
                float u = tweak.Mirrored ? 1 - share.X : share.X;
                quad[i] = new SpriteVertex
                {
                    Position = pose.ToScreen(corner + (size * share)),
                    Uv = new(place.U0 + ((place.U1 - place.U0) * u), place.V0 + ((place.V1 - place.V0) * share.Y)),
                    Color = color,
                    Grey = grey,
                };
            }
        }
    }

    /// <summary>What shows far from all edges: the face, and below a clear one the layers that lie under it.</summary>
    private static Color32 InnerColor(PanelLook skin, Rgba face, float alpha)
    {
        Vector4 sum = Vector4.Zero;
        Over(skin.ShadowBlur > 0 ? skin.Shadow : default);
        Over(skin.OutlineWidth > 0 ? skin.Outline : default);
        Over(skin.LipHeight > 0 ? skin.Lip : default);
        Over(face);
        return Color32.FromVector(sum * alpha);

        void Over(Rgba layer)
        {
            sum = (new Vector4(layer.R, layer.G, layer.B, 1) * layer.A) + (sum * (1 - layer.A));
        }
    }

    /// <summary>Moves the pose's origin to the centre of an area, on whole pixels where it stands upright; answers half its size in pixels.</summary>
    private static Vector2 Snap(ref PaintPose pose, Area area)
    {
        var half = new Vector2(area.Width * pose.ScaleX, area.Height * pose.ScaleY) / 2;
        if (pose.IsUpright)
        {
            Vector2 corner = pose.ToScreen(new(area.Left, area.Top));
            corner = new(MathF.Round(corner.X), MathF.Round(corner.Y));
            half = new(MathF.Round(2 * half.X) / 2, MathF.Round(2 * half.Y) / 2);
            pose = pose with { Origin = corner + half };
        }
        else
        {
            pose = pose with { Origin = pose.ToScreen(area.Centre) };
        }

        return half;
    }

    /// <summary>Adds a part of a shape; the pose's origin is the centre of the shape, bounds are pixels from it.</summary>
    private void AddShape(CanvasProgram program, in PaintPose pose, Vector4 bounds, ShapeVertex vertex)
    {
        Vector2 across = pose.IsUpright ? Vector2.UnitX : Vector2.Normalize(pose.Across);
        Vector2 down = pose.IsUpright ? Vector2.UnitY : Vector2.Normalize(pose.Down);
        Span<ShapeVertex> quad = batch.AddShape(program, Clip);
        for (int i = 0; i < 4; i++)
        {
            vertex.Local = new(i is 0 or 1 ? bounds.X : bounds.Z, i is 0 or 3 ? bounds.Y : bounds.W);
            vertex.Position = pose.Origin + (across * vertex.Local.X) + (down * vertex.Local.Y);
            quad[i] = vertex;
        }
    }

    private void Plain(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Color32 colorA, Color32 colorB, Color32 colorC, Color32 colorD)
    {
        Span<SpriteVertex> quad = batch.AddSprite(CanvasProgram.Plain, 0, Clip);
        quad[0] = new SpriteVertex { Position = a, Color = colorA };
        quad[1] = new SpriteVertex { Position = b, Color = colorB };
        quad[2] = new SpriteVertex { Position = c, Color = colorC };
        quad[3] = new SpriteVertex { Position = d, Color = colorD };
    }

    /// <summary>Gives the painter its former pose back.</summary>
    public readonly struct PoseScope(Painter painter, PaintPose before) : IDisposable
    {
        public void Dispose() => painter.Pose = before;
    }
}
