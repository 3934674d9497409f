using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Gives its object one size after the other.</summary>
public sealed class InvokeVisualScaler : Script
{
    private int next;
    private float passed;

    public List<InvokeVisualScaleConfig> Configs { get; } = [];

    protected override void OnCreated() => Step(0);

    protected override void OnUpdate() => Step(Engine.Time.FrameTime);

    private void Step(float seconds)
    {
        if (next >= Configs.Count)
        {
            Enabled = false;
            return;
        }

        passed += seconds;
        if (passed >= Configs[next].Time)
        {
            Transform.LocalScale = Configs[next++].Scale;
        }
    }
}

/// <summary>A size, and the seconds after which it comes.</summary>
[Authored]
public sealed class InvokeVisualScaleConfig
{
    public float Time { get; set; }

    public Vector3 Scale { get; set; } = Vector3.One;
}
