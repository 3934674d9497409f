namespace Vantor;

/// <summary>What a camera does with the picture before it draws.</summary>
public enum CameraClear
{
    /// <summary>Fills it with the open water of the light setting.</summary>
    Water,

    /// <summary>Fills it with <see cref="Camera.Background"/>.</summary>
    Color,

    /// <summary>Keeps the picture of the cameras before and draws in front of it.</summary>
    Depth,

    /// <summary>Keeps everything: new things may stand behind old ones.</summary>
    Nothing,
}
