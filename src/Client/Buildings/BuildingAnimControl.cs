using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>How a building answers touches: it gives way like jelly, and colours tell whether it fits where it is held.</summary>
public sealed class BuildingAnimControl : Base
{
    private const string Bubble = "ZOLTUIBuildingBubble";
    private const float Lifted = 1.05f;
    private const float Calm = 1.2f;

    private static readonly Vector4 Green = new(0.35f, 1, 0.45f, 0.16f);
    private static readonly Vector4 Red = new(1, 0.15f, 0.2f, 0.42f);

    private BuildingTint tint;
    private double started = double.NegativeInfinity;
    private float strength;
    private bool isUp;

    public void Tap()
    {
        Wobble(0.07f);
        AudioManager?.Play(Bubble);
    }

    public void Swallow() => Wobble(0.05f);

    public void ResetAll() => Wobble(0.13f);

    public void PullUp()
    {
        isUp = true;
        Wobble(0.09f);
    }

    public void PutDown()
    {
        isUp = false;
        Wobble(-0.12f);
        AudioManager?.Play(Bubble);
    }

    public void Tint(BuildingTint value)
    {
        if (tint == value)
        {
            return;
        }

        tint = value;
        Vector4 veil = value switch { BuildingTint.Blocked => Red, BuildingTint.Fitting => Green, _ => Vector4.Zero };
        foreach (MeshRenderer renderer in SceneObject.GetScriptsInTree<MeshRenderer>(includeInactive: true))
        {
            renderer.Overrides.SetVector("veil", veil);
        }
    }

    protected override void OnUpdate()
    {
        float age = (float)(Engine.Time.RealNow - started);
        if (age > Calm + 0.1f)
        {
            return;
        }

        float wave = age > Calm ? 0 : strength * MathF.Sin(age * 20) * MathF.Exp(-age * 5);
        float size = isUp ? Lifted : 1;
        Transform.LocalScale = new Vector3(size - (wave * 0.6f), size + wave, size - (wave * 0.6f));
    }

    private void Wobble(float by) => (started, strength) = (Engine.Time.RealNow, by);
}

/// <summary>What a building's colour says while it is put somewhere.</summary>
public enum BuildingTint
{
    None,
    Fitting,
    Blocked,
}
