using Vantor;

namespace ZOLT;

/// <summary>Shows effects only near the camera, and on weak machines not at all.</summary>
public sealed class QToggleParticle : Script
{
    private bool isNear = true;

    public List<SceneObject> fxs { get; } = [];

    public QLODBaseHandler? lodhandler { get; set; }

    protected override void OnCreated()
    {
        lodhandler ??= SceneObject.GetScript<QLODBaseHandler>();
        if (lodhandler is not null)
        {
            lodhandler.Changed += change => Show(lodhandler.IsVisible && change.Band == 0);
        }
    }

    protected override void OnStart() => Show(isNear);

    private void Show(bool near)
    {
        isNear = near;
        foreach (SceneObject effect in fxs.Where(static f => f.Alive()))
        {
            effect.Active = near && QualityManager.Instance.ParticleOn;
        }
    }
}
