using Dorvane.BaseGame.Core.Config;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Names and explains the skills of sharks, with the numbers of each level.</summary>
public sealed class SkillDescHelper(GameEngine engine)
{
    private GameConfigCollection? configs;
    private IBattleAssets? skills;

    /// <summary>Tables come anew with each login, and skills follow them.</summary>
    private IBattleAssets Skills
    {
        get
        {
            if (skills is null || configs != DataManager.GameConfigCollection)
            {
                configs = DataManager.GameConfigCollection;
                skills = BattleSources.Of(engine.Assets, configs).Assets;
            }

            return skills;
        }
    }

    public static string GetSkillName(string skillId) => DataOf(skillId).NameLoc();

    /// <summary>What it does, in a sentence or two.</summary>
    public static string GetSkillDescription(string skillId) => DataOf(skillId).DescLoc();

    /// <summary>Seconds from empty to full; 0 for skills that work by themselves.</summary>
    public static float GetSkillCooldownTime(string skillId) => DataOf(skillId) is { ShowCDInUI: true } skill ? skill.CoolDown : 0;

    private static BattleSharkSkillData DataOf(string skillId) => GameEngine.Current.Part<SkillDescHelper>().Skills.GetSkillData(skillId);
}
