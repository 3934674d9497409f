/*
 * Shows the rank and rewards carried by one message and lets the player claim them. SetArg must
 * run before OnStart, which reads the stored message and closes the page if PlayerMessageManager
 * no longer has it. Otherwise the button leads to Claim, which runs the message's action,
 * announces what was gained and closes the page.
 */
using Dorvane.BaseGame.Essential.Messages;
using Vantor;

namespace ZOLT;

/// <param name="Message">Brings the reward and names the player's place.</param>
public sealed record TournamentEndingUIParam(PlayerMessage Message);

/// <summary>A tournament is over: the player's place, and what it pays.</summary>
public sealed class TournamentEndingPanel : PopupUIPanel
{
    private TournamentEndingUIParam param = null!;

    public PressWidget _bClaim { get; set; } = null!;

    public ITextWidget Place { get; set; } = null!;

    public UIList Rewards { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        param = Need<TournamentEndingUIParam>(argObj);
        // Missing properties or a missing "rank" leave the place blank.
        string? rank = param.Message.properties?.GetValueOrDefault("rank");
        Place.SetRawText(rank is null ? "" : LumentaLocalization.TryGet("TOURNAMENT_PLACE", ("NUM", TextMarkup.Plain(rank))));
        Rewards.Fill(Gifts.Of((param.Message.attachedItems ?? []).Select(MailItems.Of)));
    }

    protected override void OnStart()
    {
        base.OnStart();

        // The page may have waited for longer than its message.
        if (PlayerMessageManager.GetById(param.Message.msgId) is null)
        {
            CloseSelf();
            return;
        }

        AudioManager.Play("ZOLTUILevelUpOs");
        _bClaim.AddButtonClickEvent(Claim);
    }

    private void Claim()
    {
        // Without prizes nothing is announced, but the page still closes.
        if (IsValid && PlayerMessageManager.RunMessageActionAndDelete(param.Message.msgId) is { } prizes)
        {
            facade.SendMessageCommand(
                NotiConst.COLLECT_CURRENCY, new CurrencyGainData([.. prizes.SelectMany(static prize => prize.Given)], _bClaim.Placement.ScreenMiddle));
        }

        CloseSelf();
    }
}
