using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The part of one shark when a skill is shown.</summary>
[Authored]
public sealed record BattleCutsceneSharkConfig
{
    public enum eCutsceneSharkRole
    {
        /// <summary>Whose skill it is.</summary>
        TRIGGER = 0,
        TRIGGER_ALLY = 1,
        TRIGGER_OPPONENT = 2,
        TRIGGER_OPPONENT_ALLY = 3,
    }

    public eCutsceneSharkRole SharkRole { get; init; }

    public Vector3 Position { get; init; }

    /// <summary>Degrees.</summary>
    public Vector3 Roatation { get; init; }

    /// <summary>Multiplies the size that the shark has on the stage.</summary>
    public Vector3 Scale { get; init; } = Vector3.One;

    /// <summary>What it does, after so many seconds.</summary>
    public string AniTrigger { get; init; } = "";

    public float TriggerDelay { get; init; }

    /// <summary>Without one, the skill's effect for this role.</summary>
    public Template? VFX { get; init; }

    public float VFXLifeTime { get; init; } = 1.6f;

    /// <summary>Seconds until the effect of a skill without a scene. In scenes the movement says when.</summary>
    public float VFXDelay { get; init; }

    public eJoint VFXJointName { get; init; } = eJoint.BODY;
}
