using Vantor;
using ZOLT.Client;
using ZOLT.Gallery.Drawing;

namespace ZOLT;

/// <summary>A reef with simple houses and the player's sharks, in place of the village's own models.</summary>
public sealed class FirstReef : Script
{
    private const int MostSharks = 8;

    protected override void OnCreated() => ReefScene.Build(
        Engine, LightSetting.Day, cell: 0.32f, sharks: Math.Clamp(DataManager.Fishes?.GetAll().Count ?? 0, 1, MostSharks));
}
