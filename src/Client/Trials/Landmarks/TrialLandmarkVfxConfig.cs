using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Something that a land mark shows at times.</summary>
[Authored]
public sealed class TrialLandmarkVfxConfig
{
    public enum Type
    {
        /// <summary>While the globe has turned to the section.</summary>
        FocusHighlight = 0,

        /// <summary>While the section's land makes food.</summary>
        Farming = 1,

        /// <summary>While the player fights there.</summary>
        Battle = 2,

        /// <summary>Made with the others, but never shown.</summary>
        Upgrade = 3,

        /// <summary>For a moment when food has been made.</summary>
        Harvest = 4,
    }

    /// <summary>Carries a <see cref="TrialSectionLandMarkVfxView"/>.</summary>
    public Template? Effect { get; set; }

    public Type VisualType { get; set; }

    public float Scale_XY { get; set; } = 1;

    public float Scale_Z { get; set; } = 1;

    public Vector3 Offset { get; set; }

    /// <summary>Degrees about the effect's x axis.</summary>
    public float Yaw { get; set; }

    /// <summary>Degrees about its y axis.</summary>
    public float Pitch { get; set; }

    /// <summary>Degrees about its z axis.</summary>
    public float Roll { get; set; }
}
