using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>What the sea's ground looks like on a land where sharks farm. Colours are as on a screen.</summary>
public sealed class FarmGround : DataAsset
{
    /// <summary>A ground takes four megabytes, and there are more than thirty. A diver comes back from the depth to the one before.</summary>
    private const int MostKept = 3;

    private static readonly List<(string Name, Lazy<IReadOnlyList<LitScenery>> Slices)> Known = [];

    public Vector3 Rock = Tone.Hex("4c4a98");
    public Vector3 PaleRock = Tone.Hex("6a56a4");
    public Vector3 Growth = Tone.Hex("2a9a98");
    public Vector3 Sand = Tone.Hex("dbb274");

    /// <summary>Two colours of coral: numbers of the nursery.</summary>
    public Vector2 Corals = new(0, 1);

    /// <summary>Plants for each slice; deserts have few.</summary>
    public int Clusters = 11;

    /// <summary>The land mark that the globe shows here, too; empty for none.</summary>
    public string Landmark = "";

    /// <summary>How high the rocks rise, as a share of the usual height.</summary>
    public float Height = 1;

    public int Seed = 1;

    /// <summary>Has the ground drawn ahead, so that it is there when it is shown.</summary>
    public void Prepare(Script owner)
    {
        if (!Audience.IsAbsent)
        {
            owner.Engine.Work.Run(owner, () => Slices, static _ => { });
        }
    }

    /// <summary>The land's pieces from left to right. The last one goes on where the first begins.</summary>
    /// <remarks>Drawn and lit when asked for, on any thread; it takes about a second. The last few grounds are kept.</remarks>
    internal IReadOnlyList<LitScenery> Slices
    {
        get
        {
            Lazy<IReadOnlyList<LitScenery>> slices;
            lock (Known)
            {
                int known = Known.FindIndex(ground => ground.Name == Name);
                slices = known < 0 ? new(() => new FarmGroundSketch(this).Draw()) : Known[known].Slices;
                if (known >= 0 || Known.Count == MostKept)
                {
                    Known.RemoveAt(Math.Max(known, 0));
                }

                Known.Add((Name, slices));
            }

            return slices.Value;
        }
    }
}
