using Vantor;

namespace ZOLT;

/// <summary>The skill that a team's first shark gives to all of them: grey until it works.</summary>
public sealed class BattleLeaderSkillWatcher : View
{
    private static readonly Rgba Working = Rgba.Hex(0xFFF0B0);
    private static readonly Rgba Resting = Rgba.Hex(0xB9CCDD);

    private BattleSharkSkillData? skill;
    private HashSet<BattleBuffData> buffs = [];

    public Battle.BattleGroup Group { get; set; }

    public SceneObject LeaderSkillActiveGroup { get; set; } = null!;

    public IconView SkillIcon { get; set; } = null!;

    /// <summary>What the skill does.</summary>
    public Label SkillDesc { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        if (message.Body is BattleRoundStartCommand && skill is null)
        {
            skill = BattleManager!.Service!.Data.GetLeaderInfo(Group).LeaderSkill?.SO;
            buffs = [.. skill?.ActionDataList.OfType<BattleAttachBuffActionData>().SelectMany(static action => action.BuffList) ?? []];
            SkillIcon.SceneObject.Active = skill is not null;
            SkillIcon.Icon = skill is null ? "" : "skill-" + skill.Icon;
            SkillDesc.SetRawText(skill?.TipLoc() ?? "");
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
        SkillIcon.SceneObject.Active = LeaderSkillActiveGroup.Active = false;
    }

    protected override void OnUpdate()
    {
        if (skill is not null && BattleManager?.Service is { } battle)
        {
            bool works = battle.Data.GetSharks(Group).Any(shark => !shark.IsDead && shark.BuffsInfo.Any(buff => buffs.Contains(buff.SO)));
            LeaderSkillActiveGroup.Active = works;
            SkillIcon.Grey = works ? 0 : 1;
            SkillDesc.Color = works ? Working : Resting;
        }
    }
}
