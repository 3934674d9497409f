using Vantor;

namespace ZOLT;

/// <summary>Shows an effect on a model shortly after its animator has entered a state. Entering again starts over.</summary>
public sealed class CommonVFXPlayByState : StateScript
{
    private SceneObject? particleClone;
    private Routine? tempCoroutine;

    public Template? m_ParticlePrefab { get; set; }

    /// <summary>Seconds until the effect shows.</summary>
    public float m_emitDelay { get; set; } = 0.3f;

    /// <summary>Seconds that it lasts.</summary>
    public float m_DelayToKill { get; set; } = 1;

    /// <summary>Path from the animator's object to the joint that carries the effect.</summary>
    public string m_emitJointName { get; set; } = "";

    public override void OnEnter(Animator animator, int layer)
    {
        if (m_ParticlePrefab is null)
        {
            animator.Engine.Log.Warning("_warning : There is no particle refab !");
            return;
        }

        tempCoroutine?.Stop();
        particleClone.OrNull()?.Destroy();
        tempCoroutine = animator.StartRoutine(Base.DelayFunc(m_emitDelay, () => Emit(m_ParticlePrefab, animator.SceneObject)));
    }

    private void Emit(Template effect, SceneObject model)
    {
        particleClone = effect.Copy(m_emitJointName.Length > 0 ? model.FindChild(m_emitJointName) ?? model : model);
        foreach (Renderer part in particleClone.GetScriptsInTree<Renderer>(includeInactive: true))
        {
            part.SceneObject.Layer = model.Layer;
        }

        particleClone.Destroy(m_DelayToKill);
    }
}
