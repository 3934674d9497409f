using System.Numerics;
using Vantor;
using ZOLT.Client;
using ZOLT.Gallery.Drawing;

namespace ZOLT;

/// <summary>A reef with simple houses and the player's sharks, in place of the village's own models.</summary>
public sealed class FirstReef : Script
{
    private const float Cell = 0.32f;
    private const int MostSharks = 8;

    private static readonly Lazy<(MeshData Mesh, List<BakedLamp> Lamps)> Ground =
        new(static () => SimpleVillage.Build(Cell, LightSetting.Day.TowardsSun, new Vector3(0, -0.19f, 0.98f)));

    /// <summary>Builds the ground ahead of time; any thread may do so.</summary>
    public static void Prepare() => _ = Ground.Value;

    protected override void OnCreated() => ReefScene.Build(
        Engine, LightSetting.Day, Cell, sharks: Math.Clamp(DataManager.Fishes?.GetAll().Count ?? 0, 1, MostSharks), ground: Ground.Value);
}
