using Vantor;

namespace ZOLT;

/// <summary>A team at the beginning of a battle: its sharks, its power, and the skill of its leader.</summary>
public sealed class BattleEnterLeaderView : Base
{
    private const float CountSeconds = 0.5f;

    private IReadOnlyList<IBattleSharkDataInfo> sharkDatas = [];
    private List<int> ownPowers = [];
    private int staticTeamPower;
    private int currentPower;
    private float powerAnimTime;
    private bool shouldPlayPowerAnim;

    public List<SharkCardController> sharks { get; } = [];

    public Label powerText { get; set; } = null!;

    public IconView skillImage { get; set; } = null!;

    public Label skillBuffText { get; set; } = null!;

    public void Init(IReadOnlyList<IBattleSharkDataInfo> team)
    {
        sharkDatas = team;
        for (int i = 0; i < sharks.Count; i++)
        {
            sharks[i].SceneObject.Active = i < team.Count;
            if (i < team.Count)
            {
                sharks[i].Init(BattleClassLook.RecordOf(team[i].StaticData));
                sharks[i].SceneObject.GetScript<SharkCardFace>()!.ShowsPower = true;
            }
        }

        // No buff is at work yet.
        staticTeamPower = BattlePowerHelper.PowerOf(team);
        ownPowers = [.. team.Select(static shark => BattlePowerHelper.PowerOf([shark]))];
        UpdatePower(staticTeamPower);
        BattleSharkSkillData? leaderSkill = team[0].LeaderSkill?.SO;
        skillImage.SceneObject.Active = leaderSkill is not null;
        skillImage.Icon = leaderSkill is null ? "" : "skill-" + leaderSkill.Icon;
        skillBuffText.SetRawText(leaderSkill?.TipLoc() ?? "");
    }

    /// <summary>Counts from the sharks' own power to the one that their leader gives them.</summary>
    /// <remarks>
    /// Cards take a shark's power from the table of its species, which is a little off the battle's reckoning between two of its rows. So
    /// only what the leader adds is counted: a shark that gains nothing keeps the number that its card has everywhere.
    /// </remarks>
    public void PlayPowerAnimation()
    {
        shouldPlayPowerAnim = true;
        foreach ((SharkCardController card, IBattleSharkDataInfo shark, int own) in sharks.Zip(sharkDatas, ownPowers))
        {
            int power = shark.StaticData.MatchmakingPower + BattlePowerHelper.PowerOf([shark]) - own;
            card.SceneObject.GetScriptInTree<SharkCardPowerController>()?.RefreshWithAnimation(power, CountSeconds);
        }
    }

    protected override void OnUpdate()
    {
        if (shouldPlayPowerAnim)
        {
            powerAnimTime = MathF.Min(1, powerAnimTime + (Engine.Time.FrameTime / CountSeconds));
            int power = (int)float.Lerp(staticTeamPower, BattlePowerHelper.PowerOf(sharkDatas), powerAnimTime);
            if (power != currentPower)
            {
                UpdatePower(power);
            }
        }
    }

    /// <summary>In all digits, so that the count is seen.</summary>
    private void UpdatePower(int power) => (currentPower, powerText.Text) = (power, Amounts.Write(power));
}
