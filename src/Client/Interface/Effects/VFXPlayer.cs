using Vantor;

namespace ZOLT;

/// <summary>A switch that clips can turn, for the particles of its object and of all below.</summary>
public sealed class VFXPlayer : Script
{
    private bool lastIsPlaying;

    public bool isPlaying { get; set; }

    protected override void OnUpdate()
    {
        if (isPlaying == lastIsPlaying || SceneObject.GetScript<ParticleSystem>() is not { } particle)
        {
            return;
        }

        lastIsPlaying = isPlaying;
        if (!isPlaying)
        {
            particle.StopEmitting();
        }
        else if (!particle.IsEmitting)
        {
            particle.Play();
        }
    }
}
