using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>What battles read and never change. Battles that run side by side share it.</summary>
/// <param name="Configs">The design tables.</param>
/// <param name="Assets">Authored records.</param>
/// <param name="Settings">Each battle takes a copy.</param>
public sealed record BattleServiceConfigSourceCollection(
    GameConfigCollection Configs, IBattleAssets Assets, BattleGlobalConfigData Settings);
