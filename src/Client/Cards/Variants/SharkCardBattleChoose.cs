using Vantor;

namespace ZOLT;

/// <summary>A shark that can be chosen for a team, or that is in one. Its button tells more about the shark.</summary>
public class SharkCardBattleChoose : SharkCardListItemController
{
    private FishData? fish;

    public PressWidget infoButton { get; set; } = null!;

    /// <summary>Answers the button. Without it, the page that shows the card does.</summary>
    [NotAuthored]
    public Action<FishData>? InfoButtonCallback { get; set; }

    public override void Init(FishData fishData)
    {
        base.Init(fishData);
        fish = fishData;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        infoButton.AddButtonClickEvent(() =>
        {
            if (InfoButtonCallback is { } answer)
            {
                answer(fish!);
            }
            else
            {
                facade.SendMessageCommand(NotiConst.ON_SHARK_INFO_BUTTON_CLICKED, fish);
            }
        });
    }
}

/// <summary>An opponent of an endless event, with the life that is left to it.</summary>
public sealed class SharkCardBattleChooseEndlessEventOpponent : SharkCardBattleChoose
{
    public EndlessEventHpView hpView { get; set; } = null!;

    public void Init(FishData fishData, int hp)
    {
        Init(fishData);
        hpView.SetHp(hp, fishData);
        Face.IsPale = hp == 0;
    }
}
