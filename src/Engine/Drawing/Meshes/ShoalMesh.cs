using System.Numerics;

namespace Vantor;

/// <summary>One fish of a shoal.</summary>
/// <param name="Size">Scales the modelled fish.</param>
/// <param name="Tint">Multiplies its colours.</param>
public readonly record struct ShoalMember(SwimRound Round, float Size, Color32 Tint);

/// <summary>Makes one mesh of many small fish; <see cref="Shaders.Shoal"/> lets each swim, at no cost to scripts.</summary>
public static class ShoalMesh
{
    /// <param name="fish">Its nose points forward along z, its middle is the origin.</param>
    public static MeshData Build(MeshData fish, IEnumerable<ShoalMember> members)
    {
        MeshData shoal = new();
        List<Color32> colors = [];
        List<SwimRound> rounds = [];
        foreach (ShoalMember member in members)
        {
            shoal.Append(fish, Matrix4x4.CreateScale(member.Size));
            Vector3 tint = member.Tint.ToVector3();
            for (int i = 0; i < fish.Positions.Count; i++)
            {
                Vector3 color = fish.Colors.Count > 0 ? fish.Colors[i].ToVector3() : Vector3.One;
                colors.Add(Color32.FromVector(color * tint));
                rounds.Add(member.Round);
            }
        }

        shoal.Colors.Clear();
        shoal.Colors.AddRange(colors);
        shoal.Rounds.AddRange(rounds);
        return shoal;
    }
}
