namespace Vantor.Desktop;

/// <summary>Where the graphics card finds the pictures that shaders read.</summary>
internal static class TextureSlots
{
    public const int Picture = 0;
    public const int Grain = 1;
    public const int Second = 2;

    /// <summary>Other pictures of a material follow from here on.</summary>
    public const int FirstFree = 3;
}
