/*
 * Takes the leader's skill of one group once, at the start, and destroys its own scene object if
 * there is none. After that, each frame with a running battle asks whether a living shark of the
 * group carries a buff that counts as the skill's. The answer sets the mark, the icon's grey, the
 * text's colour and the state.
 */
using Vantor;

namespace ZOLT;

/// <summary>The skill that a team's first shark gives to all of them: grey until it works.</summary>
public sealed class BattleLeaderSkillWatcher : Base
{
    private static readonly Rgba Working = Rgba.Hex(0xFFF0B0);
    private static readonly Rgba Resting = Rgba.Hex(0xB9CCDD);

    private BattleSharkSkillData? skill;
    /// <summary>
    /// Filled once from the skill's attach-buff actions. If it has none, the set stays empty and
    /// only the tag counts.
    /// </summary>
    private HashSet<BattleBuffData> buffs = [];

    public enum eState
    {
        NO_TRIGGERED = 0,
        TRIGGERED_ACTIVE = 1,
        TRIGGERED_DEACTIVE = 2,
    }

    public eState State { get; private set; }

    public Battle.BattleGroup Group { get; set; }

    public SceneObject LeaderSkillActiveGroup { get; set; } = null!;

    public IconView SkillIcon { get; set; } = null!;

    /// <summary>What the skill does.</summary>
    public Label SkillDesc { get; set; } = null!;

    protected override void OnStart()
    {
        skill = BattleManager.Service?.Data.GetLeaderInfo(Group).LeaderSkill?.SO;
        if (skill is null)
        {
            SceneObject.Destroy();
            return;
        }

        buffs = [.. skill.ActionDataList.OfType<BattleAttachBuffActionData>().SelectMany(static action => action.BuffList)];
        SkillIcon.Icon = "skill-" + skill.Icon;
        SkillDesc.SetRawText(skill.TipLoc());
    }

    protected override void OnUpdate()
    {
        if (skill is not null && BattleManager.Service is { } battle)
        {
            bool works = IsAtWork(battle.Data.GetSharks(Group));
            // NO_TRIGGERED holds until the skill first works. From then on the state only swaps
            // between the other two.
            State = works ? eState.TRIGGERED_ACTIVE : State == eState.NO_TRIGGERED ? State : eState.TRIGGERED_DEACTIVE;
            LeaderSkillActiveGroup.Active = works;
            SkillIcon.Grey = works ? 0 : 1;
            SkillDesc.Color = works ? Working : Resting;
        }
    }

    private bool IsAtWork(IReadOnlyList<BattleSharkData> team)
    {
        for (int place = 0; place < team.Count; place++)
        {
            // The life check stands in the loop's condition, so a dead shark's buffs are passed
            // over and the search goes on with the next shark.
            for (int i = 0; !team[place].IsDead && i < team[place].BuffsInfo.Count; i++)
            {
                BattleBuffData buff = team[place].BuffsInfo[i].SO;
                if (buff.Tags.Contains(BattleBuffTag.eTag.LEADER_SKILL_BUFF) || buffs.Contains(buff))
                {
                    return true;
                }
            }
        }

        return false;
    }
}
