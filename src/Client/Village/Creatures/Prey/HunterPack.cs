using System.Numerics;

namespace ZOLT;

/// <summary>The sharks that hunt a prey together, because the player has pointed them to it.</summary>
internal sealed class HunterPack(BalanceBaseClass prey)
{
    private const int Most = 3;

    private readonly List<SharkInScene> hunters = [];

    /// <summary>The middle of the pack; without one, the prey's own place.</summary>
    public Vector3 Center
    {
        get
        {
            hunters.RemoveAll(static hunter => !hunter.Alive());
            return hunters.Count == 0
                ? prey.Transform.Position
                : hunters.Aggregate(Vector3.Zero, static (sum, hunter) => sum + hunter.Transform.Position) / hunters.Count;
        }
    }

    /// <summary>Calls free sharks, each nearer than the one before.</summary>
    /// <returns>False when none was free.</returns>
    public bool Call(IEnumerable<SharkInScene> sharks)
    {
        float nearest = float.PositiveInfinity;
        foreach (SharkInScene shark in sharks.Where(static shark => shark.Alive() && shark.BalanceForMe is null).ToArray())
        {
            float distance = Vector3.Distance(shark.Transform.Position, prey.Transform.Position);
            if (distance < nearest && hunters.Count < Most)
            {
                nearest = distance;
                if (shark.SetBalanceForMe(prey))
                {
                    hunters.Add(shark);
                }
            }
        }

        return hunters.Count > 0;
    }

    /// <summary>Lets each hunter know that swims into one which began before it.</summary>
    public void KeepApart()
    {
        if (hunters.Count < 2)
        {
            return;
        }

        Vector3 center = Center;
        for (int i = 1; i < hunters.Count; i++)
        {
            hunters[i].m_tempGroupCenter = center;
            hunters[i].m_groupOverlap = IsTooNear(i);
        }
    }

    public void Release() => hunters.FindAll(static hunter => hunter.Alive()).ForEach(static hunter => hunter.m_groupOverlap = false);

    private bool IsTooNear(int hunter)
    {
        Vector3 place = hunters[hunter].Transform.Position;
        for (int i = 0; i < hunter; i++)
        {
            if (Vector3.Distance(hunters[i].Transform.Position, place) < FrogmanAndSharkManager.SharkOverlapDistance)
            {
                return true;
            }
        }

        return false;
    }
}
