using Vantor;

namespace ZOLT;

/// <summary>One of the two teams that are about to meet.</summary>
public sealed class BattleSkipOpponentTeamView : Base
{
    public SharkCardController?[] cards { get; set; } = [];

    public ITextWidget power { get; set; } = null!;

    /// <summary>Opponents don't show their cards: their power is only about right.</summary>
    public bool approximatePower { get; set; }

    /// <summary>What the first shark does for all; it is away for sharks that don't lead.</summary>
    public SceneObject leaderSkillUIGroup { get; set; } = null!;

    public IconView leaderSkillIcon { get; set; } = null!;

    public ITextWidget leaderSkillDesc { get; set; } = null!;

    public void Init(IReadOnlyList<FishData> team)
    {
        for (int i = 0; i < cards.Length; i++)
        {
            cards[i]!.SceneObject.Active = i < team.Count;
            if (i < team.Count)
            {
                cards[i]!.Init(team[i]);
            }
        }

        BattleServiceConfigSourceCollection sources = BattleManager.Sources;
        int strength = approximatePower
            ? BattlePowerHelper.Approximate(team.Sum(FishDataHelper.ComputeMatchmakingPower))
            : BattlePowerHelper.TeamPower(team, sources);
        power.SetRawText($"[energy]{BattlePowerHelper.FormatPower(strength)}{(approximatePower ? "+" : "")}");
        BattleSharkSkillData? leading = team.Count == 0 ? null : SkillDescriptionService.GetBattleSkills(0, team[0], sources.Assets)
            .Select(static skill => skill.SO).FirstOrDefault(static skill => skill.IsLeaderSkill(checkCondition: true));
        leaderSkillUIGroup.Active = leading is not null;
        if (leading is not null)
        {
            leaderSkillIcon.Icon = "skill-" + leading.Icon;
            leaderSkillDesc.SetRawText(leading.TipLoc());
        }
    }
}
