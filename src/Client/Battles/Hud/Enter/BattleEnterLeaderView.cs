using Vantor;

namespace ZOLT;

/// <summary>A team at the beginning of a battle: its sharks, its power, and the skill of its leader.</summary>
public sealed class BattleEnterLeaderView : Base
{
    private const int PowerUnit = 10;
    private const float SlideSeconds = 0.3f;
    private const float CountSeconds = 0.5f;

    private IReadOnlyList<IBattleSharkDataInfo> team = [];
    private float basePower;
    private float counted;
    private bool isCounting;
    private float away = 1;

    public List<IconView> sharks { get; } = [];

    public List<Label> levels { get; } = [];

    public Label powerText { get; set; } = null!;

    public IconView skillImage { get; set; } = null!;

    public Label skillBuffText { get; set; } = null!;

    /// <summary>How far it is gone when it is away; negative to the left.</summary>
    public float Reach { get; set; } = -1200;

    [NotAuthored]
    public bool IsIn { get; set; }

    public void Init(IReadOnlyList<IBattleSharkDataInfo> members)
    {
        team = members;
        for (int i = 0; i < sharks.Count; i++)
        {
            sharks[i].SceneObject.Parent!.Active = i < members.Count;
            if (i < members.Count)
            {
                sharks[i].Icon = BattleClassLook.Face(members[i].StaticData);
                levels[i].SetRawText(LumentaLocalization.TryGet("BATTLE_LEVEL", ("NUM", members[i].StaticData.Level)));
            }
        }

        basePower = members.Sum(static shark => shark.Power + shark.SkillPower);
        BattleSharkSkillData? leaderSkill = members[0].LeaderSkill?.SO;
        skillImage.SceneObject.Parent!.Active = leaderSkill is not null;
        if (leaderSkill is not null)
        {
            skillImage.Icon = "skill-" + leaderSkill.Icon;
            skillBuffText.SetRawText(leaderSkill.TipLoc());
        }
    }

    /// <summary>Counts from the team's own power to the one that its leader gives it.</summary>
    public void PlayPowerAnimation() => isCounting = true;

    protected override void OnUpdate()
    {
        away = Math.Clamp(away + ((IsIn ? -1 : 1) * Engine.Time.FrameTime / SlideSeconds), 0, 1);
        SceneObject.GetScript<Placement>()!.CentreX = Reach * away * away;
        counted = isCounting ? MathF.Min(1, counted + (Engine.Time.FrameTime / CountSeconds)) : 0;
        float now = team.Sum(static shark => shark.Power + shark.SkillPower);
        powerText.Text = BattlePowerHelper.FormatPower((int)MathF.Round(float.Lerp(basePower, now, counted) / PowerUnit));
    }
}
