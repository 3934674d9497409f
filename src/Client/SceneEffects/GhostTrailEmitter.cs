using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets a model that dashes leave fading after-images of itself in the water.</summary>
public sealed class GhostTrailEmitter : Script
{
    private readonly Material ghostMatRef = new(Shaders.Ghost, "Ghost");
    private float trailLeft;
    private Vector3 lastPlace;

    /// <summary>The first one at or below the object when not set.</summary>
    public SkinnedMeshRenderer? m_TargetSkinMesh { get; set; }

    public Color32 m_GhostColor { get; set; } = new(255, 235, 4);

    /// <summary>Seconds that a ghost lasts; with 0 there are none.</summary>
    public float m_fadeOutTime { get; set; } = 1;

    /// <summary>Way between two ghosts of a trail, as a share of the model's size.</summary>
    public float Spacing { get; set; } = 0.16f;

    /// <summary>Gives a model a trail for some seconds. Weak machines go without.</summary>
    public static void Trail(SceneObject model, Color32 color, float seconds, float fadeSeconds = 0.4f)
    {
        if (QualityManager.Instance.ParticleOn)
        {
            GhostTrailEmitter emitter = model.GetScript<GhostTrailEmitter>() ?? model.AddScript<GhostTrailEmitter>();
            (emitter.m_GhostColor, emitter.m_fadeOutTime) = (color, fadeSeconds);
            emitter.trailLeft = seconds;
        }
    }

    /// <summary>Leaves one ghost. Clips may call it.</summary>
    public void GenerateGhostInThisFrame()
    {
        if (m_fadeOutTime <= 0 || m_TargetSkinMesh.OrNull() is not { Mesh: not null, IsRunning: true } body)
        {
            return;
        }

        SceneObject ghost = new("Ghost Trails") { Layer = body.SceneObject.Layer };
        ghost.AddScript<SkinnedMeshRenderer>(renderer =>
        {
            renderer.SharedMaterial = ghostMatRef;
            renderer.Freeze(body);
        });
        ghost.AddScript<GhostTrailer>(fade => (fade.m_fadeOutTime, fade.m_initColor) = (m_fadeOutTime, m_GhostColor));
    }

    protected override void OnCreated() => m_TargetSkinMesh ??= SceneObject.GetScriptInTree<SkinnedMeshRenderer>();

    /// <remarks>Late, for movements carry the body away from its object. Who hovers leaves nothing, and neither does who is put elsewhere.</remarks>
    protected override void OnLateUpdate()
    {
        if (trailLeft <= 0 || m_TargetSkinMesh.OrNull() is not { IsRunning: true, WorldBounds: { IsEmpty: false } bounds })
        {
            return;
        }

        trailLeft -= Engine.Time.FrameTime;
        float way = Vector3.Distance(bounds.Center, lastPlace) / bounds.Size.Length();
        if (way > Spacing)
        {
            lastPlace = bounds.Center;
            if (way < 1)
            {
                GenerateGhostInThisFrame();
            }
        }
    }
}
