/*
 * Runs a clock up each frame, blends the renderer's tint from the first colour to the ending one
 * by it, and destroys the object once the clock passes the fade time.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Fades the after-image on its object, each by its own clock, and takes it away.</summary>
public sealed class GhostTrailer : Script
{
    private Renderer image = null!;
    private float time;

    public float m_fadeOutTime { get; set; } = 1;

    /// <summary>
    /// Scales the clock, not the limit: with 2 and a fade time of 1, the image lasts about half a
    /// second.
    /// </summary>
    public float m_fadeOutSpeed { get; set; } = 1;

    public Color32 m_initColor { get; set; } = Color32.White;

    public Color32 m_endingColor { get; set; } = new(0, 0, 0, 0);

    /// <summary>Begins again at full strength.</summary>
    public void FadeOutIt()
    {
        time = 0;
        Show();
    }

    protected override void OnCreated()
    {
        image = SceneObject.GetScript<Renderer>()!;
        FadeOutIt();
    }

    protected override void OnUpdate()
    {
        time += Engine.Time.FrameTime * m_fadeOutSpeed;
        Show();
        if (time > m_fadeOutTime)
        {
            SceneObject.Destroy();
        }
    }

    /// <summary>
    /// Written to this renderer's overrides, since the ghosts of one emitter share a material and
    /// must fade apart.
    /// </summary>
    private void Show() =>
        image.Overrides.SetVector("tint", Vector4.Lerp(m_initColor.ToVector4(), m_endingColor.ToVector4(), Blend.Part(0, m_fadeOutTime, time)));
}
