/*
 * Joins a skill's colours, effects and sound with one staging, then casts the staging's parts with
 * sharks of the battle. Of picks the staging by game mode and leaves the merging to
 * BattleSkillLook.In. GetCutsceneSharkConfigs later walks Sharks in list order, and that order
 * decides who gets the ally parts.
 */
using Vantor;
using static ZOLT.BattleCutsceneSharkConfig;

namespace ZOLT;

/// <summary>How a skill is shown in one kind of battle: a <see cref="BattleSkillLook"/> in one of its stagings.</summary>
public sealed record BattleCutsceneLook(
    AnimationClip? CameraAniTrigger,
    List<Template> CutsceneDecoList,
    List<Color32> Water,
    Template? CutsceneLaunchVFX,
    float CutsceneLaunchVFXLifeTime,
    string CutsceneSFX,
    List<BattleCutsceneSharkConfig> Sharks)
{
    /// <summary>The part of the shark whose skill it is.</summary>
    public BattleCutsceneSharkConfig? TriggerConfig => Sharks.Find(static shark => shark.SharkRole == eCutsceneSharkRole.TRIGGER);

    public BattleCutsceneSharkConfig? TriggerOpponentConfig => Sharks.Find(static shark => shark.SharkRole == eCutsceneSharkRole.TRIGGER_OPPONENT);

    /// <summary>
    /// Without a scene camera in this mode the skill gets LiteConfig, even in raids.
    /// </summary>
    public static BattleCutsceneLook Of(GameEngine engine, BattleSharkSkillData skill, BattleService.eGameplayMode mode)
    {
        BattleSkillLook look = BattleSkillLook.Of(engine, skill);
        return look.In(!skill.GetCutscene(mode).IsLaunchCutsceneCamera ? look.LiteConfig
            : mode == BattleService.eGameplayMode.RAID ? look.RaidCutsceneConfig ?? look.CutsceneConfig
            : look.CutsceneConfig);
    }

    /// <summary>Chooses who plays which part. Parts without a living shark are left out.</summary>
    public List<(BattleCutsceneSharkConfig Part, BattleSharkData Shark)> GetCutsceneSharkConfigs(
        Members members, IRoundMembers round, IBattleSharkDataInfo trigger)
    {
        // Holds the dead too, unlike cast, so a dead shark uses up its part. With A as trigger, B
        // dead and C alive, two ally parts after TRIGGER draw B, who is dropped, then C.
        List<BattleSharkData> chosen = [];
        List<(BattleCutsceneSharkConfig, BattleSharkData)> cast = [];
        foreach (BattleCutsceneSharkConfig part in Sharks)
        {
            // Named roles ignore chosen, so they must be listed before their allies, or one shark
            // could be cast twice.
            BattleSharkData? shark = part.SharkRole switch
            {
                eCutsceneSharkRole.TRIGGER => members.Get(trigger.StaticData.Id),
                eCutsceneSharkRole.TRIGGER_OPPONENT => members.Get(round.GetInfo(trigger.Group.Other()).StaticData.Id),
                eCutsceneSharkRole.TRIGGER_ALLY => members.Get(trigger.Group).FirstOrDefault(one => !chosen.Contains(one)),
                _ => members.Get(trigger.Group.Other()).FirstOrDefault(one => !chosen.Contains(one)),
            };
            // A team with fewer sharks than parts runs out here.
            if (shark is null)
            {
                continue;
            }

            chosen.Add(shark);
            if (!shark.IsDead)
            {
                cast.Add((part, shark));
            }
        }

        return cast;
    }
}
