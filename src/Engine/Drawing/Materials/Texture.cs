using System.Runtime.CompilerServices;

namespace Vantor;

/// <summary>What a material can show as a picture.</summary>
public abstract class Texture : Asset
{
    private static readonly ConditionalWeakTable<Texture, object?> Made = [];

    protected Texture() => Made.Add(this, null);

    /// <summary>Every texture in memory, shown or not.</summary>
    public static IEnumerable<Texture> All => Made.Select(static entry => entry.Key).Where(static texture => !texture.IsDead);

    public abstract int Width { get; }

    public abstract int Height { get; }
}

/// <summary>How a picture goes on beyond its edges.</summary>
public enum TextureWrap
{
    Repeat,
    Clamp,
}

/// <summary>A picture that was drawn or loaded before.</summary>
public sealed class PictureTexture(Picture picture, TextureWrap wrap = TextureWrap.Clamp, bool smallerCopies = false) : Texture
{
    private Picture? picture = picture;
    private int width = picture.Width;
    private int height = picture.Height;
    private Action? whenSent;

    /// <summary>Fails when the graphics card alone still has it.</summary>
    public Picture Picture => picture ?? throw new InvalidOperationException("The pixels have gone to the graphics card.");

    /// <summary>Nobody reads the pixels but the graphics card: they leave the memory when it has them.</summary>
    public bool IsForCardOnly { get; init; }

    public TextureWrap Wrap { get; } = wrap;

    /// <summary>Keeps copies of half, a quarter … the size, so that it does not flicker where it is drawn small.</summary>
    public bool SmallerCopies { get; } = smallerCopies;

    public override int Width => width;

    public override int Height => height;

    /// <summary>Grows with every change, so that the drawing half knows when to send the picture again.</summary>
    public int Version { get; private set; }

    /// <summary>Shows another picture from now on, or the same one after it was painted on.</summary>
    public void Changed(Picture? changed = null)
    {
        picture = changed ?? Picture;
        (width, height) = (picture.Width, picture.Height);
        Version++;
    }

    /// <summary>Does something once when the graphics card gets the picture as it is now, which is when a camera first sees it.</summary>
    public void WhenSent(Action action) => whenSent = action;

    /// <summary>The graphics card has the picture now.</summary>
    public void Sent()
    {
        if (IsForCardOnly)
        {
            picture = null;
        }

        Action? due = whenSent;
        whenSent = null;
        due?.Invoke();
    }

    /// <summary>The picture goes, and whoever still shows it shows grey checks.</summary>
    protected override void OnUnloaded() => Changed(StandIns.Checks());
}

/// <summary>A picture that cameras draw into.</summary>
public sealed class RenderTexture(int width, int height) : Texture
{
    public override int Width { get; } = width;

    public override int Height { get; } = height;
}
