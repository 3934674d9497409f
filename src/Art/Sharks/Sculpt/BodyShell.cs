/*
 * Builds the outer skin as rings of points around the body, one ring per station from nose to
 * rear. The constructor fixes the stations, and MouthBegins and MouthEnds index the rings at the
 * two ends of the mouth. Build then makes a right and a left half, each from an upper and a lower
 * grid that part along the lips and share points behind them. MouthParts reads MouthStations, so
 * that the cavity's arches line up with the lip rings.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>The skin of head and trunk, slit open along the lips.</summary>
internal sealed class BodyShell
{
    private readonly SharkClay clay;
    private readonly MouthForm mouth;
    private readonly float[] stations;

    public BodyShell(SharkClay clay)
    {
        this.clay = clay;
        mouth = clay.Recipe.Mouth;
        SharkDetail detail = clay.Detail;
        bool winged = clay.Recipe.Body.Wing > 0;
        // A winged head gets twice the rings, and a mouth that starts almost at the nose needs
        // just three before it.
        int nose = winged ? detail.Nose * 2 : mouth.From < 0.02f ? 3 : detail.Nose;
        List<float> all = [];
        for (int i = 0; i < nose; i++)
        {
            float way = i / (float)nose;
            // The way stops short of 1, because the next loop adds mouth.From itself; a doubled
            // station would make faces without area. The power crowds rings at the nose: four
            // steps lie at 0, 0.06, 0.25 and 0.56 of the distance.
            all.Add(mouth.From * MathF.Pow(way, winged ? 1.4f : 2));
        }

        MouthBegins = all.Count;
        for (int i = 0; i < detail.Mouth; i++)
        {
            float way = i / (float)detail.Mouth;
            // Runs from 0 to 1 but slowly at first: halfway through the steps it has covered 0.25
            // * 1.3 = 0.325 of the mouth, so the curved front gets more rings.
            all.Add(float.Lerp(mouth.From, mouth.To, way * way * (1.6f - (0.6f * way))));
        }

        MouthEnds = all.Count;
        for (int i = 0; i <= detail.Trunk; i++)
        {
            all.Add(float.Lerp(mouth.To, BodySurface.End, MathF.Pow(i / (float)detail.Trunk, 1.12f)));
        }

        stations = [.. all];
    }

    /// <summary>The rings at which the lips part and meet again.</summary>
    public int MouthBegins { get; }

    public int MouthEnds { get; }

    /// <summary>
    /// The extra one takes in the ring at MouthEnds, whose station is exactly mouth.To.
    /// </summary>
    public ReadOnlySpan<float> MouthStations => stations.AsSpan(MouthBegins, MouthEnds - MouthBegins + 1);

    /// <summary>How much the snout lifts with the upper jaw.</summary>
    public static float SnoutShare(MouthForm mouth, float station) => Blend.Step(mouth.To + 0.05f, mouth.To * 0.55f, station);

    public void Build()
    {
        foreach (int side in SharkClay.Sides)
        {
            AddSide(side);
        }
    }

    private void AddSide(int side)
    {
        (int upperCount, int lowerCount) = (clay.Detail.Upper, clay.Detail.Lower);
        int[,] upper = new int[stations.Length, upperCount + 1];
        int[,] lower = new int[stations.Length, lowerCount + 1];
        for (int i = 0; i < stations.Length; i++)
        {
            float station = stations[i];
            float seam = clay.Surface.LipAngle(station);
            if (i > MouthEnds)
            {
                // Behind the mouth the rings even out.
                float even = MathF.PI * upperCount / (upperCount + lowerCount);
                // With 6 upper and 4 lower columns, even is 0.6 pi, and each column then spans 18
                // degrees.
                seam = float.Lerp(seam, even, Blend.Step(mouth.To, mouth.To + 0.25f, station));
            }

            for (int j = 0; j <= upperCount; j++)
            {
                upper[i, j] = Add(side, station, seam * j / upperCount, isJaw: false);
            }

            for (int j = 0; j <= lowerCount; j++)
            {
                // From the corner of the mouth rearwards the lower grid reuses the upper edge
                // point, which closes the skin. Further forward it gets a point of its own at the
                // same place, so the lips can part.
                lower[i, j] = i >= MouthEnds && j == 0
                    ? upper[i, upperCount]
                    : Add(side, station, float.Lerp(seam, MathF.PI, j / (float)lowerCount), isJaw: i >= MouthBegins && i <= MouthEnds);
            }
        }

        Join(upper, 0, upperCount);
        // In front of the mouth the upper grid alone makes faces. The lower rows there are filled
        // all the same, which keeps row i at station i.
        Join(lower, MouthBegins, lowerCount);
    }

    private void Join(int[,] grid, int from, int columns)
    {
        for (int i = from; i < stations.Length - 1; i++)
        {
            for (int j = 0; j < columns; j++)
            {
                clay.Quad(grid[i, j], grid[i, j + 1], grid[i + 1, j + 1], grid[i + 1, j]);
            }
        }
    }

    private int Add(int side, float station, float angle, bool isJaw)
    {
        Vector3 mirror = new(side, 1, 1);
        // Snout goes in before Jaw, and jaw points get none of it, so the lower lip does not rise
        // with the upper.
        JointWeights joints = SharkRig.With(clay.Rig.OnTrunk(station), SharkJoint.Snout, isJaw ? 0 : SnoutShare(mouth, station));
        joints = SharkRig.With(joints, SharkJoint.Jaw, JawShare(station, angle, isJaw));
        return clay.Add(
            clay.Surface.At(station, angle) * mirror, clay.Surface.NormalAt(station, angle) * mirror,
            SkinLayout.Body(station, angle), joints, Finish.Skin);
    }

    /// <summary>All of the jaw at the lip; fading over the throat, so that the skin stretches there.</summary>
    private float JawShare(float station, float angle, bool isJaw)
    {
        if (clay.Recipe.Arms is not null)
        {
            // On a squid the Jaw joint is the tip of an arm, so the skin must not hang on it.
            return 0;
        }

        float lip = clay.Surface.LipAngle(MathF.Min(station, mouth.To));
        float throat = Blend.Step(mouth.To + 0.14f, mouth.To - 0.07f, station);
        float below = Blend.Step(lip, lip + 0.4f, angle);
        // At the lower lip below is 0 and the jaw has full hold; deeper down its share sinks to
        // throat. Behind the mouth it starts from 0 at the seam, and the upper side inside the
        // mouth gets nothing.
        return isJaw ? float.Lerp(1, throat, below) : station > mouth.To ? throat * below : 0;
    }
}
