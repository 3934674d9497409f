/*
 * Steps through a list of pictures on a timer and writes the current one, with the colour, speeds
 * and scales that go with it, into the global values of the drawing world. A second projector
 * would write under the same names, so the last one to tick wins.
 */
using Vantor;

namespace ZOLT;

/// <summary>Throws moving light on a whole scene: materials find its pictures, one after another, among the values that all share.</summary>
public sealed class AnimationProjector : Base
{
    private int frameIndex;

    public float m_fps { get; set; } = 30;

    [NotAuthored]
    public List<Texture> m_Frames { get; } = [];

    [NotAuthored]
    public Texture? m_CausticNoiseTex { get; set; }

    public Color32 m_CausticColor { get; set; } = Color32.White;

    public float m_speedX { get; set; } = 1;

    public float m_speedY { get; set; } = 1;

    public float m_brightSpeed { get; set; } = 1;

    public float m_brightIntensity { get; set; } = 1;

    public float m_CausticScale_X { get; set; }

    public float m_CausticScale_Y { get; set; }

    public float m_CausticNoiseMiti { get; set; } = 19.06f;

    /// <summary>
    /// The interval is worked out once, so a later change of m_fps does not alter the running
    /// timer.
    /// </summary>
    protected override void OnStart() => StartTimer(nameof(NextFrame), 0, NextFrame, 1 / m_fps);

    private void NextFrame()
    {
        NamedValues values = Engine.Part<DrawingWorld>().Globals;
        values.SetTexture("_CausticNoiseTex", m_CausticNoiseTex);
        values.SetColor("_CausticColor", m_CausticColor);
        values.SetFloat("_CuasticSpeed_X", m_speedX);
        values.SetFloat("_CuasticSpeed_Y", m_speedY);
        values.SetFloat("_CuasticBrightSpeed", m_brightSpeed);
        values.SetFloat("_CuasticBrightIntensity", m_brightIntensity);
        values.SetFloat("_CausticScale_X", m_CausticScale_X);
        values.SetFloat("_CausticScale_Y", m_CausticScale_Y);
        values.SetFloat("_CausticNoiseMiti", m_CausticNoiseMiti);
        // Needs at least one picture by the first tick. With three, the index runs 0, 1, 2, 0.
        values.SetTexture("_CausticTex", m_Frames[frameIndex]);
        frameIndex = (frameIndex + 1) % m_Frames.Count;
    }
}
