using System.Numerics;

namespace Vantor;

/// <summary>Finds letters, icons and pictures in the atlas, and paints what is not there yet.</summary>
/// <remarks>
/// Icons are painted by worker threads and show a frame or two after they were first asked for; the game does not wait
/// for them. Whoever takes pictures of a page sets <see cref="Waits"/>.
/// </remarks>
public sealed class PictureCache(CanvasAtlas atlas, GameLog log)
{
    /// <summary>Larger icons are stretched. With their margins, four of this size fit a page of the atlas.</summary>
    private const int MostPixels = 800;

    /// <summary>How much of a page <see cref="MakeRoom"/> leaves to icons that were on the screen lately.</summary>
    private const int KeptArea = CanvasAtlas.Side * CanvasAtlas.Side / 3;

    private readonly Dictionary<(string Name, int Pixels), PaintedIcon> icons = [];
    private readonly Dictionary<string, PaintedIcon> newest = new(StringComparer.Ordinal);
    private readonly Dictionary<(string Name, int Pixels), IconQueue.Order> painting = [];
    private readonly IconQueue queue = new();
    private readonly Dictionary<(TypeFace Face, int Glyph), LetterPicture> letters = [];
    private readonly Dictionary<Picture, AtlasPlace> pictures = new(ReferenceEqualityComparer.Instance);
    private readonly HashSet<string> missing = new(StringComparer.Ordinal);
    private int generation = atlas.Generation;
    private int frame;
    private bool makesRoom;

    public readonly record struct LetterPicture(AtlasPlace? Place, Vector2 Corner, Vector2 Size);

    public bool Waits { get; set; }

    /// <summary>Set while the window is being resized: icons are then stretched, not painted anew for every size in between.</summary>
    public bool IsResizing { get; set; }

    /// <summary>The icon in the atlas, or the same at another size until this one is ready.</summary>
    /// <param name="stretch">How much larger the picture has to be drawn than it is.</param>
    public AtlasPlace? Icon(string name, int pixels, float units, out float stretch)
    {
        int wanted = pixels;
        pixels = Math.Min(pixels, MostPixels);
        stretch = 1;
        if (icons.TryGetValue((name, pixels), out PaintedIcon? icon))
        {
            return Show(icon, wanted, out stretch);
        }

        if (!IconLibrary.Has(name))
        {
            if (name.Length > 0 && missing.Add(name))
            {
                log.Warning($"There is no icon \"{name}\".");
            }

            return null;
        }

        if (pixels < 1)
        {
            return null;
        }

        newest.TryGetValue(name, out PaintedIcon? other);
        icon = IsResizing && other is not null ? other : Painted(name, pixels, units) ?? other;
        return icon is null ? null : Show(icon, wanted, out stretch);
    }

    public LetterPicture Letter(TypeFace face, int glyph)
    {
        if (!letters.TryGetValue((face, glyph), out LetterPicture letter))
        {
            TypeFace.Field field = face.Draw(glyph);
            letter = new(field.Picture is null ? null : atlas.Add(field.Picture), field.Corner, field.Size);
            letters.Add((face, glyph), letter);
        }

        return letter;
    }

    public AtlasPlace Place(Picture picture)
    {
        if (!pictures.TryGetValue(picture, out AtlasPlace place))
        {
            place = atlas.Add(picture);
            pictures.Add(picture, place);
        }

        return place;
    }

    /// <summary>
    /// Has the next frame forget the icons that were not on the screen for long. It takes longer than others, so this is for
    /// moments in which nothing moves: behind a loading page, or at the start of a video.
    /// </summary>
    public void MakeRoom() => makesRoom = true;

    /// <summary>Between frames: forgets what the atlas has thrown away, all but the icons that are on the screen.</summary>
    public void Tidy()
    {
        int spare = 0;
        if (makesRoom && atlas.PageCount > 1)
        {
            atlas.Renew();
            spare = KeptArea;
        }

        if (makesRoom)
        {
            // Pages that were left before their icons were ready never came for them.
            painting.Where(order => order.Value.Picture.IsCompleted && order.Value.LastFrame < frame).Select(static order => order.Key).ToList()
                .ForEach(key => painting.Remove(key));
        }

        makesRoom = false;
        atlas.RenewIfFull();
        if (generation != atlas.Generation)
        {
            generation = atlas.Generation;
            letters.Clear();
            pictures.Clear();
            newest.Clear();
            foreach (((string Name, int Pixels) key, PaintedIcon icon) in icons.OrderByDescending(static entry => entry.Value.LastFrame))
            {
                spare -= icon.Picture.Width * icon.Picture.Height;
                if (icon.LastFrame < frame && spare < 0)
                {
                    icons.Remove(key);
                    continue;
                }

                newest.TryAdd(key.Name, icon);
            }

            // Rows of equal height leave the least between them.
            foreach (PaintedIcon icon in icons.Values.OrderByDescending(static icon => icon.Picture.Height))
            {
                icon.Place = atlas.Add(icon.Picture);
            }
        }

        frame++;
    }

    private AtlasPlace Show(PaintedIcon icon, int pixels, out float stretch)
    {
        icon.LastFrame = frame;
        stretch = pixels / (float)icon.Pixels;
        return icon.Place;
    }

    private PaintedIcon? Painted(string name, int pixels, float units)
    {
        if (!painting.TryGetValue((name, pixels), out IconQueue.Order? order))
        {
            painting.Add((name, pixels), order = queue.Add(name, pixels, units, frame));
        }

        order.LastFrame = frame;
        if (!Waits && !order.Picture.IsCompleted)
        {
            return null;
        }

        Picture picture = order.Picture.GetAwaiter().GetResult();
        if (order.Failure is { } failure)
        {
            log.Failure(failure, $"The icon {name}");
        }

        painting.Remove((name, pixels));
        return icons[(name, pixels)] = newest[name] = new PaintedIcon(pixels, picture) { Place = atlas.Add(picture) };
    }

    private sealed class PaintedIcon(int pixels, Picture picture)
    {
        public int Pixels => pixels;

        /// <summary>Kept, because painting it again would take up to a second.</summary>
        public Picture Picture => picture;

        public AtlasPlace Place { get; set; }

        public int LastFrame { get; set; }
    }
}
