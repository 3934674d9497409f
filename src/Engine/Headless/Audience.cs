namespace Vantor;

/// <summary>Whether anybody sees or hears what this process makes.</summary>
public static class Audience
{
    /// <summary>
    /// True in programs that only play, which set the switch "Vantor.NoAudience" in their project. Models keep their shapes, joints
    /// and colliders there, but light is not baked, skins are not painted, and sounds are silence.
    /// </summary>
    public static bool IsAbsent { get; } = AppContext.TryGetSwitch("Vantor.NoAudience", out bool isSet) && isSet;
}
