/*
 * Fills a team's cards and then counts its total power up or down to the value it has in battle.
 * Init must run first with at least one shark, since it reads the leader from team[0] and sets the
 * starting power. PlayPowerAnimation only raises a flag, and OnUpdate does the counting.
 */
using Vantor;

namespace ZOLT;

/// <summary>A team at the beginning of a battle: its sharks, its power, and the skill of its leader.</summary>
public sealed class BattleEnterLeaderView : Base
{
    private const float CountSeconds = 0.5f;

    private IReadOnlyList<IBattleSharkDataInfo> sharkDatas = [];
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
            // Cards beyond the team's size are hidden. Sharks beyond the number of cards get none,
            // yet still count in the sum below.
            sharks[i].SceneObject.Active = i < team.Count;
            if (i < team.Count)
            {
                sharks[i].Init(BattleClassLook.RecordOf(team[i].StaticData));
                sharks[i].SceneObject.GetScript<SharkCardFace>()!.ShowsPower = true;
            }
        }

        staticTeamPower = team.Sum(static shark => shark.StaticData.MatchmakingPower);
        UpdatePower(staticTeamPower);
        BattleSharkSkillData? leaderSkill = team[0].LeaderSkill?.SO;
        skillImage.SceneObject.Active = leaderSkill is not null;
        skillImage.Icon = leaderSkill is null ? "" : "skill-" + leaderSkill.Icon;
        skillBuffText.SetRawText(leaderSkill?.TipLoc() ?? "");
    }

    /// <summary>Counts from the sharks' own power to what they have in the battle.</summary>
    public void PlayPowerAnimation()
    {
        // A second call does not restart the total's count, because powerAnimTime is never set
        // back.
        shouldPlayPowerAnim = true;
        // Zip stops at the shorter list, so hidden spare cards are skipped.
        foreach ((SharkCardController card, IBattleSharkDataInfo shark) in sharks.Zip(sharkDatas))
        {
            card.SceneObject.GetScriptInTree<SharkCardPowerController>()?.RefreshWithAnimation(BattlePowerHelper.PowerOf([shark]), CountSeconds);
        }
    }

    protected override void OnUpdate()
    {
        if (shouldPlayPowerAnim)
        {
            powerAnimTime = MathF.Min(1, powerAnimTime + (Engine.Time.FrameTime / CountSeconds));
            // From 1000 to 1200, a quarter of a second gives a share of 0.5 and shows 1100. The
            // goal is read anew in each update, so the text follows later changes of power too.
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
