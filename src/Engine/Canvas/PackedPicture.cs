using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Vantor;

/// <summary>A picture that is kept for later. Once packed, it takes a fraction of its room.</summary>
public sealed class PackedPicture(Picture picture)
{
    private readonly int width = picture.Width;
    private readonly int height = picture.Height;
    private volatile Picture? plain = picture;
    private byte[] packed = [];

    /// <summary>Any thread may do it, while others open the picture.</summary>
    public void Pack()
    {
        using MemoryStream bytes = new();
        using (ZLibStream target = new(bytes, CompressionLevel.Fastest))
        {
            target.Write(MemoryMarshal.AsBytes(plain!.Pixels.AsSpan()));
        }

        packed = bytes.ToArray();
        plain = null;
    }

    public Picture Open()
    {
        if (plain is { } whole)
        {
            return whole;
        }

        Picture opened = new(width, height);
        using ZLibStream source = new(new MemoryStream(packed), CompressionMode.Decompress);
        source.ReadExactly(MemoryMarshal.AsBytes(opened.Pixels.AsSpan()));
        return opened;
    }
}
