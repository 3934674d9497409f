/*
 * Turns another player's request message into a lend action and runs it when the reward button is
 * pressed. SetArg has to come first, since it stores both the message and the action that the
 * click handler later reads. The handler looks for an obstacle, shows a hint for it or else runs
 * the action, and closes the popup in either case.
 */
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Breeding;
using static ZOLT.BorrowSharkWorldWideMsgProps;

namespace ZOLT;

/// <summary>Another player asks for one of the player's sharks. Lending costs nothing and brings a bonus.</summary>
public sealed class SocialBreedLendShark : PopupUIPanel
{
    private PlayerMessage playerMessage = null!;
    private LentSharkWorldWide lentSharkAction = new();

    public ITextWidget descriptionText { get; set; } = null!;

    public SharkCardController sharkCardController { get; set; } = null!;

    public RewardButtonController rewardButton { get; set; } = null!;

    /// <summary>Takes the request.</summary>
    public override void SetArg(object? argObj)
    {
        playerMessage = Need<PlayerMessage>(argObj);
        Dictionary<string, string> request = playerMessage.properties!;
        // The lookup can come back empty. The popup opens all the same, with no reward on the
        // button and a null sharkId, which the click handler answers with a hint.
        FishData? shark = DataManager.Fishes!.GetWithBreedId(request[SHARK_BREED_ID]);
        sharkCardController.Init(request[SHARK_BREED_ID]);
        lentSharkAction = new()
        {
            beggarId = request.GetValueOrDefault(PROFILE_ID),
            sharkId = shark?.Id,
            sessionId = request.GetValueOrDefault(SESSION_ID),
            requestId = playerMessage.msgId,
        };
        descriptionText.SetRawText(
            LumentaLocalization.TryGet("SOCIAL_BREED_LEND_TEXT", ("PLAYERNAME", TextMarkup.Plain(request.GetValueOrDefault(ROLE_NAME) ?? ""))));
        rewardButton.SetData(shark is null ? [] : [.. ItemPackService.UnpackItems([LentSharkHelper.GetBonus(DataManager.GameConfigCollection, shark)])]);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        rewardButton.onButtonClicked = OnRewardButtonClicked;
    }

    private bool OnRewardButtonClicked()
    {
        if (!IsValid)
        {
            return false;
        }

        // The first obstacle found decides the hint: no such shark, then no lends left, then an
        // expired request. The result stays false as well when TryRunAction refuses, so true means
        // that the action has run.
        bool isLent = false;
        if (lentSharkAction.sharkId is null)
        {
            facade.ShowHint("BREEDING_SOCIAL_LEND_HINT");
        }
        else if (!BreedingActionHelper.IsLendSharkTimesAvailable(DataManager.GameConfigCollection, DataManager.PlayerData!, TimeUtil.ServerTime))
        {
            facade.ShowHint("BREEDING_SOCIAL_LEND_LIMIT");
        }
        else if (playerMessage.IsExpired(TimeUtil.ServerTime))
        {
            facade.ShowHint("BREEDING_SOCIAL_LEND_OVER");
        }
        else
        {
            isLent = GameActionManager.TryRunAction(lentSharkAction);
        }

        CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        return isLent;
    }
}
