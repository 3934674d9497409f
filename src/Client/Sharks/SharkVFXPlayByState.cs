using Vantor;
using ZOLT.Art.Sharks;
using static ZOLT.BattleSharkVisualHelper;

namespace ZOLT;

/// <summary>Lets particles out of a shark while a state of its animator plays. They fade after it.</summary>
/// <remarks>Effects are made for a shark of one unit; others get them as much larger as they are.</remarks>
public sealed class SharkVFXPlayByState : StateScript
{
    private SceneObject? effect;

    public Template? m_ParticlePrefab { get; set; }

    /// <summary>Other effects for other values of the animator's parameters; the first that fits counts.</summary>
    public List<SharkVFXPlayerByStateConfig> ExtraParticleConfigs { get; } = [];

    /// <summary>Seconds for which particles still come out after the state.</summary>
    public float m_emitDelay { get; set; } = 0.3f;

    /// <summary>Seconds that the last ones have to fade.</summary>
    public float m_DelayToKill { get; set; } = 1;

    /// <summary>False takes <see cref="m_emitJointName"/> in the place of <see cref="sharkJointEnum"/>.</summary>
    public bool usingJointEnum { get; set; }

    public eJoint sharkJointEnum { get; set; } = eJoint.BODY;

    /// <summary>The path to the joint from the animator's object. Without such a joint the effect sits on that object.</summary>
    public string m_emitJointName { get; set; } = "";

    public override void OnEnter(Animator animator, int layer)
    {
        Template? chosen = ExtraParticleConfigs.Find(extra => animator.GetInt(extra.InterParam) == extra.InterValue)?.ParticlePrefab ?? m_ParticlePrefab;
        if (chosen is null || animator.GetLayerWeight(layer) == 0)
        {
            return;
        }

        effect.OrNull()?.Destroy();
        effect = chosen.Copy(FindJoint(animator.SceneObject));
        effect.Transform.LocalScale *= animator.SceneObject.GetScript<SharkMotion>()?.Recipe?.Length ?? 1;
        BasicFunc.ChangeLayersRecursively(effect, animator.SceneObject.Layer);
    }

    public override void OnExit(Animator animator, int layer)
    {
        if (effect.OrNull() is { } fading && animator.IsRunning)
        {
            animator.StartRoutine(Fade(fading));
        }
    }

    private SceneObject FindJoint(SceneObject shark) =>
        usingJointEnum ? GetJoint(shark, sharkJointEnum).SceneObject : (m_emitJointName.Length > 0 ? shark.FindChild(m_emitJointName) : null) ?? shark;

    private IEnumerator<Wait?> Fade(SceneObject fading)
    {
        yield return Wait.Seconds(m_emitDelay);
        if (fading.Alive())
        {
            fading.GetScript<ParticleSystem>()?.StopEmitting();
            fading.Destroy(m_DelayToKill);
        }
    }
}

/// <summary>An effect for one value of a parameter.</summary>
[Authored]
public sealed class SharkVFXPlayerByStateConfig
{
    public Template? ParticlePrefab { get; set; }

    public string InterParam { get; set; } = "";

    public int InterValue { get; set; }
}
