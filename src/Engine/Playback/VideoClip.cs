namespace Vantor;

/// <summary>A film as a strip of pictures, with its sound.</summary>
public sealed class VideoClip(IReadOnlyList<Picture> pictures, float rate = 15, SoundClip? sound = null) : Asset
{
    public IReadOnlyList<Picture> Pictures { get; } = pictures;

    /// <summary>Pictures a second.</summary>
    public float Rate { get; } = rate;

    public SoundClip? Sound { get; } = sound;
}
