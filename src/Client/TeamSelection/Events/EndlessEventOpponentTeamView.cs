using Vantor;

namespace ZOLT;

/// <summary>The next opponents of an endless event, with the life that is left to them. Their cards follow the page's switch of level and power.</summary>
public sealed class EndlessEventOpponentTeamView : View
{
    public SceneObject cardRoot { get; set; } = null!;

    public Template cardPrefab { get; set; } = null!;

    /// <summary>Of those who can still fight.</summary>
    public Label power { get; set; } = null!;

    public void Init(IReadOnlyList<FishData> team, Func<string, int> lifeOf)
    {
        foreach (FishData fish in team)
        {
            cardPrefab.Copy<SharkCardBattleChooseEndlessEventOpponent>(cardRoot).Init(fish, lifeOf(fish.Id));
        }

        int strength = BattlePowerHelper.Approximate(
            BattleChooseEndlessEvent.Living(team, lifeOf).Team.Sum(FishDataHelper.ComputeMatchmakingPower));
        power.SetRawText($"[energy]{BattlePowerHelper.FormatPower(strength)}+");
    }

    public override void OnMessage(IMessage message) =>
        cardRoot.GetScriptsInTree<SharkCardFace>().ForEach(face => face.ShowsPower = message.Body is false);

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.SWITCH_SHARK_CARD_POWER_OR_LEVEL);
        base.OnCreated();
    }
}
