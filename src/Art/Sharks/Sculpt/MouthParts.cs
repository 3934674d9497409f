/*
 * Fills the inside of the mouth behind the slit that BodyShell leaves. Build always adds the
 * cavity, a palate and a floor that a throat closes at the rear; tongue and gums come with fine
 * detail, and teeth when the detail has them. Parts above the lips follow trunk and snout, those
 * below follow the jaw, so they open with the skin. Points go into the shared mesh in a strict
 * order, since sheets and throat find them by index.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>What one sees when the jaws open: palate, throat, tongue, gums.</summary>
internal sealed class MouthParts(SharkClay clay, BodyShell shell)
{
    private readonly MouthForm mouth = clay.Recipe.Mouth;

    public void Build()
    {
        AddCavity();
        if (clay.Detail.IsFine)
        {
            if (mouth.Tongue > 0)
            {
                AddTongue();
            }

            // Teeth this short get no gums, whose thickness is taken from the tooth's length.
            if (mouth.ToothLength > 0.004f)
            {
                AddGums();
            }
        }

        if (clay.Detail.Tooth > 0)
        {
            new Teeth(clay).Build();
        }
    }

    /// <summary>
    /// The same snout share as the skin's, so that the palate does not come away from the upper
    /// lip.
    /// </summary>
    private JointWeights Upper(float station) =>
        SharkRig.With(clay.Rig.OnTrunk(station), SharkJoint.Snout, BodyShell.SnoutShare(mouth, station));

    private static JointWeights Lower { get; } = JointWeights.Single((int)SharkJoint.Jaw);

    /// <summary>
    /// The lip on the right side, with x positive; users mirror it for the left.
    /// </summary>
    private Vector3 LipAt(float station) => clay.Surface.At(station, clay.Surface.LipAngle(station));

    private void AddCavity()
    {
        // An even number, so that one column runs down the middle, where the arch is highest.
        int columns = clay.Detail.IsFine ? 8 : 2;
        ReadOnlySpan<float> stations = shell.MouthStations;
        int roof = clay.Mesh.Positions.Count;
        foreach (float station in stations)
        {
            AddArch(station, columns, isRoof: true);
        }

        // Roof rows must be complete before the floor begins, as this index ends the one and
        // starts the other.
        int floor = clay.Mesh.Positions.Count;
        foreach (float station in stations)
        {
            AddArch(station, columns, isRoof: false);
        }

        clay.Sheet(roof, stations.Length - 1, columns);
        clay.Sheet(floor, stations.Length - 1, columns);
        // Both arguments are the first point of a last row, at mouth.To. A row has columns + 1
        // points: with 8 columns and 5 stations the roof takes 45, and its last row starts 9
        // before the floor.
        AddThroat(floor - columns - 1, clay.Mesh.Positions.Count - columns - 1, columns);
    }

    /// <summary>One arch across the mouth, from lip to lip.</summary>
    private void AddArch(float station, int columns, bool isRoof)
    {
        Vector3 lip = LipAt(station);
        // The roof rises 55 percent of the way to the back, the floor sinks as far towards the
        // belly, but both are held to a share of the lip's half width. A narrow mouth thus stays
        // shallow.
        float height = isRoof
            ? MathF.Min((clay.Surface.Top(station) - lip.Y) * 0.55f, lip.X * 0.8f)
            : -MathF.Min((lip.Y - clay.Surface.Belly(station)) * 0.55f, lip.X * 0.5f);
        float way = (station - mouth.From) / (mouth.To - mouth.From);
        for (int i = 0; i <= columns; i++)
        {
            float across = (i * 2f / columns) - 1;
            float arch = 1 - (across * across);
            // Grows from the lips inward and from front to rear: at the front lip it is 0, in the
            // middle of the rearmost arch 1. It picks the flesh colour, from 0.1 to 0.9.
            float depth = (Math.Clamp((1 - MathF.Abs(across)) * 1.6f, 0, 1) * 0.75f) + (0.25f * way);
            // Slightly narrower than the lips and 0.003 behind them, so that the lining does not
            // lie in the skin.
            clay.Add(
                new Vector3(lip.X * across * 0.985f, lip.Y + (height * MathF.Pow(arch, 0.6f)), lip.Z - 0.003f),
                new Vector3(-across * 0.8f, isRoof ? -1 : 1, 0.2f),
                SkinLayout.Flesh(0.1f + (0.8f * depth)), isRoof ? Upper(station) : Lower, Finish.Wet);
        }
    }

    private void AddThroat(int roof, int floor, int columns)
    {
        Vector3 corner = LipAt(mouth.To);
        // A single point 0.13 behind the corners of the mouth, to which both last rows run as
        // fans. It takes a 0.3 share of the jaw, between the still roof and the moving floor.
        int end = clay.Add(
            new Vector3(0, corner.Y, corner.Z - 0.13f), Vector3.UnitZ, SkinLayout.Flesh(1),
            SharkRig.With(clay.Rig.OnTrunk(mouth.To + 0.13f), SharkJoint.Jaw, 0.3f), Finish.Wet with { Openness = 0.3f });
        for (int i = 0; i < columns; i++)
        {
            clay.Triangle(end, Facing(roof + i, -0.5f), Facing(roof + i + 1, -0.5f));
            // The floor runs in the opposite order to the roof, because it faces the other way.
            clay.Triangle(end, Facing(floor + i + 1, 0.5f), Facing(floor + i, 0.5f));
        }

        // Copies a point of the arch with a normal that looks out of the mouth and with less
        // light. Place, colour and weights stay the same, so the throat moves with the arch and no
        // crack opens.
        int Facing(int vertex, float up) => clay.Add(
            clay.Mesh.Positions[vertex], new Vector3(0, up, 1), clay.Mesh.Uvs[vertex], clay.Mesh.Joints[vertex], Finish.Wet with { Openness = 0.6f });
    }

    private void AddTongue()
    {
        const int Rings = 6;
        const int Sides = 10;
        float station = float.Lerp(mouth.From, mouth.To, 0.62f);
        Vector3 lip = LipAt(station);
        float room = lip.Y - clay.Surface.Belly(station);
        Vector3 middle = new(0, lip.Y - (room * 0.3f), lip.Z);
        // Half sizes of an ellipsoid, scaled by Tongue. At a Tongue of 1 it fills the space from
        // 10 to 50 percent of the way from lip to belly, as its middle lies at 30.
        Vector3 size = new Vector3(lip.X * 0.45f, room * 0.2f, (mouth.To - mouth.From) * 0.3f) * mouth.Tongue;
        int first = clay.Mesh.Positions.Count;
        for (int ring = 0; ring <= Rings; ring++)
        {
            (float sinRing, float cosRing) = MathF.SinCos(MathF.PI * ring / Rings);
            for (int side = 0; side <= Sides; side++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.Tau * side / Sides);
                Vector3 normal = new(sinRing * cos, sinRing * sin, cosRing);
                clay.Add(middle + (normal * size), normal, SkinLayout.Flesh(0.16f), JointWeights.Single((int)SharkJoint.Tongue), Finish.Wet);
            }
        }

        clay.Sheet(first, Rings, Sides);
    }

    private void AddGums()
    {
        const int Steps = 12;
        const int Sides = 4;
        foreach (int side in SharkClay.Sides)
        {
            foreach (bool isRoof in (ReadOnlySpan<bool>)[true, false])
            {
                int first = clay.Mesh.Positions.Count;
                for (int step = 0; step <= Steps; step++)
                {
                    float way = step / (float)Steps;
                    // The square crowds steps at the front, where the jaw curves: halfway along
                    // the steps the gum is 0.24 of the way back. It ends just short of the corner.
                    float station = mouth.From + ((mouth.To - mouth.From) * way * way * 0.97f);
                    Vector3 outward = Teeth.OutOfMouth(way, side);
                    float radius = mouth.ToothLength * 0.36f * float.Lerp(1, 0.5f, way);
                    // Moved inward by more than its radius, so the tube stays 0.2 radii and 0.003
                    // inside the lip.
                    Vector3 middle = (LipAt(station) * new Vector3(side, 1, 1)) - (outward * ((radius * 1.2f) + 0.003f))
                        + new Vector3(0, radius * (isRoof ? 0.15f : 0.5f), 0);
                    for (int i = 0; i <= Sides; i++)
                    {
                        (float sin, float cos) = MathF.SinCos(MathF.Tau * i / Sides);
                        Vector3 normal = (outward * cos) + (Vector3.UnitY * sin);
                        clay.Add(middle + (normal * radius), normal, SkinLayout.Flesh(0), isRoof ? Upper(station) : Lower, Finish.Wet);
                    }
                }

                // Four tubes in all, upper and lower on both sides, each joined as a sheet of its
                // own.
                clay.Sheet(first, Steps, Sides);
            }
        }
    }
}
