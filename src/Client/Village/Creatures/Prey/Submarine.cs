namespace ZOLT;

/// <summary>A submarine: it takes several bites, and its divers flee when it sinks.</summary>
public abstract class Submarine : FrogmanAI
{
    public abstract int m_DriverCount { get; set; }

    /// <remarks>Boats rise and sink nearly level.</remarks>
    protected override float SteepestClimb => 0.16f;

    public override bool DeadMan()
    {
        int before = HP;
        bool sinks = base.DeadMan();
        if (HP < before)
        {
            AudioManager.Play(sinks ? "ZOLT_SFX_SubSink_Rnd" : "ZOLT_SFX_SubHit_Rnd");
        }

        if (!sinks)
        {
            return false;
        }

        Life.SubmarineSpawnFrogman(m_DriverCount, Transform.Position);
        GameActionManager.TryRunAction(new GameAction.DestroySubmarine());
        return true;
    }

    /// <remarks>Its engines are heard besides the cry of its divers.</remarks>
    protected override bool Panic()
    {
        bool begins = base.Panic();
        if (begins)
        {
            AudioManager.Play("ZOLT_SFX_SubEscape_Os");
        }

        return begins;
    }
}

public sealed class SubmarineAISmall : Submarine
{
    public override int m_DriverCount { get; set; } = 1;
}

public sealed class SubmarineAIBig : Submarine
{
    public override int m_DriverCount { get; set; } = 2;
}
