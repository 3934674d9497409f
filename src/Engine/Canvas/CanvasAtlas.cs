namespace Vantor;

/// <summary>Where a picture lies in the atlas, and its size in pixels.</summary>
public readonly record struct AtlasPlace(int Page, float U0, float V0, float U1, float V1, int Width, int Height);

/// <summary>
/// Packs letters and icons into few large textures, so that nearly everything on a canvas is drawn from one.
/// </summary>
public sealed class CanvasAtlas
{
    public const int Side = 2048;

    private const int Gap = 2;
    private const int PagesBeforeRenewal = 3;

    /// <summary>Wipes a page strip by strip: a whole empty page would lie in memory for good.</summary>
    private static readonly Picture EmptyStrip = new(Side, 16);

    private readonly List<Upload> uploads = [];
    private int page;
    private int x = Gap;
    private int y = Gap;
    private int rowHeight;

    /// <summary>A picture that the graphics card has not got yet.</summary>
    public readonly record struct Upload(int Page, int X, int Y, Picture Picture);

    /// <summary>Grows each time everything is packed anew; places taken before are then void.</summary>
    public int Generation { get; private set; }

    public int PageCount => page + 1;

    public AtlasPlace Add(Picture picture)
    {
        if (picture.Width + (2 * Gap) > Side || picture.Height + (2 * Gap) > Side)
        {
            throw new ArgumentException($"A picture of {picture.Width} x {picture.Height} does not fit the atlas.", nameof(picture));
        }

        if (x + picture.Width + Gap > Side)
        {
            x = Gap;
            y += rowHeight + Gap;
            rowHeight = 0;
        }

        if (y + picture.Height + Gap > Side)
        {
            page++;
            x = Gap;
            y = Gap;
            rowHeight = 0;
        }

        if (x == Gap && y == Gap)
        {
            // Smoothing reads the gaps as well: bits of former icons there would show as lines along the edges of new ones.
            for (int row = 0; row < Side; row += EmptyStrip.Height)
            {
                uploads.Add(new Upload(page, 0, row, EmptyStrip));
            }
        }

        uploads.Add(new Upload(page, x, y, picture));
        const float unit = 1f / Side;
        var place = new AtlasPlace(
            page, x * unit, y * unit, (x + picture.Width) * unit, (y + picture.Height) * unit, picture.Width, picture.Height);
        x += picture.Width + Gap;
        rowHeight = Math.Max(rowHeight, picture.Height);
        return place;
    }

    /// <summary>Hands over what is new since the last call.</summary>
    public void TakeUploads(List<Upload> into)
    {
        into.AddRange(uploads);
        uploads.Clear();
    }

    /// <summary>
    /// Starts over when resized windows and closed pages have left too much behind. Only between frames.
    /// </summary>
    public void RenewIfFull()
    {
        if (page >= PagesBeforeRenewal)
        {
            Renew();
        }
    }

    public void Renew()
    {
        page = 0;
        x = Gap;
        y = Gap;
        rowHeight = 0;
        uploads.Clear();
        Generation++;
    }
}
