using Vantor;

namespace ZOLT;

/// <summary>Shows effects only near the camera, and on weak machines not at all.</summary>
public sealed class QToggleParticle : Script
{
    public List<SceneObject> fxs { get; } = [];

    /// <summary>Knows where the camera is; that of the model to which the effects belong, unless it is set.</summary>
    public QLODBaseHandler? lodhandler { get; set; }

    protected override void OnCreated()
    {
        lodhandler ??= SceneObject.GetScriptInParents<QLODBaseHandler>();
        lodhandler?.Changed += Show;
    }

    protected override void OnStart() => Show();

    protected override void OnDestroyed() => lodhandler?.Changed -= Show;

    private void Show()
    {
        bool isShown = lodhandler is not { IsNear: false } && QualityManager.Instance.ParticleOn;
        foreach (SceneObject effect in fxs.Where(static f => f.Alive()))
        {
            effect.Active = isShown;
        }
    }
}
