/*
 * Maps each kind of battle record to its path and loads it through IBattleAssets. Most getters go
 * through Need, which turns a missing record into an exception, so their callers need no null
 * check; GetEnergyPackData hands the null on. BattleContent implements the same interface and uses
 * some of these paths and getters itself.
 */
using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>Where the records of battles lie in the content folder.</summary>
public static class BattleAssetPaths
{
    public const string GlobalConfig = "battle/Settings";
    public const string Rhythms = "battle/Rhythms";

    public const string RhythmRules = "battle/RhythmRules";

    /// <summary>
    /// Takes the id without its level: for "X_LV3" BattleContent cuts off the mark and asks for
    /// "battle/skills/X".
    /// </summary>
    public static string SkillFamily(string baseId) => $"battle/skills/{baseId}";

    public static string SkillList(string visualId) => $"battle/bosses/{visualId}";

    /// <summary>The settings of all battles; a battle takes a copy.</summary>
    public static BattleGlobalConfigData GetGlobalConfig(this IBattleAssets assets) => assets.Need<BattleGlobalConfigData>(GlobalConfig);

    public static BattleSharkFightAnimationCollection GetRhythms(this IBattleAssets assets) =>
        assets.Need<BattleSharkFightAnimationCollection>(Rhythms);

    /// <summary>
    /// Boss "B7" gives "battle/bosses/Rhythms_B7", in the same folder as the skill lists.
    /// </summary>
    public static RaidBossFightAnimationCollection GetRaidRhythms(this IBattleAssets assets, string bossBreedId) =>
        assets.Need<RaidBossFightAnimationCollection>($"battle/bosses/Rhythms_{bossBreedId}");

    public static BattleRhythmRules GetRhythmRules(this IBattleAssets assets) => assets.Need<BattleRhythmRules>(RhythmRules);

    /// <summary>
    /// With BattleContent behind the interface, a species without a file gets a new
    /// BattleSharkFightData with its default values instead of an exception.
    /// </summary>
    public static BattleSharkFightData GetFightData(this IBattleAssets assets, string visualId) =>
        assets.Need<BattleSharkFightData>($"battle/fights/{visualId}");

    /// <summary>One level of a skill.</summary>
    public static BattleSharkSkillData GetSkillData(this IBattleAssets assets, string skillId) =>
        assets.Need<BattleSharkSkillData>($"battle/skills/{skillId}");

    public static BattleSharkSkillDataList GetSkillDataList(this IBattleAssets assets, string visualId) =>
        assets.Need<BattleSharkSkillDataList>(SkillList(visualId));

    /// <summary>Null for a name that only the design table knows.</summary>
    public static BattleEnergyPackData? GetEnergyPackData(this IBattleAssets assets, string bubbleName) =>
        assets.Load<BattleEnergyPackData>($"battle/bubbles/{bubbleName}");

    public static BattleSharkPatchData GetPatch(this IBattleAssets assets, string patchId) =>
        assets.Need<BattleSharkPatchData>($"battle/patches/{patchId}");

    /// <summary>
    /// The message carries type and path: a missing patch "P1" is reported as BattleSharkPatchData
    /// "battle/patches/P1".
    /// </summary>
    private static T Need<T>(this IBattleAssets assets, string path)
        where T : DataAsset => assets.Load<T>(path) ?? throw new KeyNotFoundException($"There is no {typeof(T).Name} \"{path}\".");
}
