using Vantor;

namespace ZOLT;

/// <summary>An effect on a model's joint that ends by itself.</summary>
internal static class TimedEffect
{
    private const float Emitting = 0.8f;

    /// <param name="layer">That of the model, so that the same camera sees both.</param>
    /// <param name="inWorld">The effect stays where it began while the model moves on.</param>
    public static SceneObject Place(Template effect, Transform target, int layer, bool inWorld)
    {
        SceneObject copy = inWorld ? effect.Copy(null, target.Position, target.Rotation) : effect.Copy(target.SceneObject);
        BasicFunc.ChangeLayersRecursively(copy, layer);
        return copy;
    }

    /// <summary>The last fifth of its life is there to fade out.</summary>
    /// <param name="living">Holds the effect meanwhile, so that its owner can end it early.</param>
    public static IEnumerator<Wait?> Live(SceneObject effect, float lifeTime, List<SceneObject> living)
    {
        living.Add(effect);
        yield return Wait.Seconds(lifeTime * Emitting);
        effect.OrNull()?.GetScriptInTree<ParticleSystem>()?.StopEmitting();
        yield return Wait.Seconds(lifeTime * (1 - Emitting));
        effect.OrNull()?.Destroy();
        living.Remove(effect);
    }
}
