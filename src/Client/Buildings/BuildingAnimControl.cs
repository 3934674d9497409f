using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>How a building answers touches: it gives way like jelly, and colours tell whether it fits where it is held.</summary>
public sealed class BuildingAnimControl : Base
{
    private const string Bubble = "ZOLTUIBuildingBubble";
    private const float Lifted = 1.05f;
    private const float Calm = 1.2f;
    private const float HopSeconds = 2.6f;

    private static readonly Vector4 Green = new(0.35f, 1, 0.45f, 0.16f);

    private BuildingTint tint;
    private double started = double.NegativeInfinity;
    private float strength;
    private bool isUp;
    private Mood mood;

    private enum Mood
    {
        Idle,
        Producing,
        Full,
    }

    public void Tap()
    {
        Wobble(0.07f);
        AudioManager?.Play(Bubble);
    }

    public void Swallow() => Wobble(0.05f);

    public void ResetAll() => Wobble(0.13f);

    public void ToIdle() => mood = Mood.Idle;

    /// <summary>It breathes with its work.</summary>
    public void ToProduce() => mood = Mood.Producing;

    /// <summary>It is full to bursting, and hops now and then.</summary>
    public void ToClaim() => mood = Mood.Full;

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
        Vector4 veil = value switch
        {
            BuildingTint.Blocked => EditModeColorSettings.Instance.m_BuildingEditColor,
            BuildingTint.Fitting => Green,
            _ => Vector4.Zero
        };
        foreach (MeshRenderer renderer in SceneObject.GetScriptsInTree<MeshRenderer>(includeInactive: true))
        {
            renderer.Overrides.SetVector("veil", veil);
        }
    }

    protected override void OnUpdate()
    {
        float age = (float)(Engine.Time.RealNow - started);
        float wave = age > Calm ? Restless() : strength * MathF.Sin(age * 20) * MathF.Exp(-age * 5);
        float size = isUp ? Lifted : 1;
        Vector3 scale = new(size - (wave * 0.6f), size + wave, size - (wave * 0.6f));
        if (Transform.LocalScale != scale)
        {
            Transform.LocalScale = scale;
        }
    }

    /// <summary>Neighbours do not move as one: the place shifts the beat.</summary>
    private float Restless()
    {
        double time = Engine.Time.Now + Math.Abs(Transform.Position.X + Transform.Position.Y);
        float sinceHop = (float)(time % HopSeconds);
        return mood switch
        {
            Mood.Producing => 0.008f * (float)Math.Sin(time * 2.4),
            Mood.Full => 0.04f * MathF.Sin(sinceHop * 14) * MathF.Exp(-sinceHop * 4),
            _ => 0,
        };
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
