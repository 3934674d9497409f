/*
 * Celebrates the area the player has just conquered, then leads back to the globe to choose
 * another. OnStart shows the score and the rewards and notes whether there are any to take.
 * CloseSelf does the lasting work: it sets the globe to selecting, opens the arena page and claims
 * the rewards. Without rewards the page hides its stage and closes itself, taking the same path.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>The player has conquered an area and goes on to choose the next one.</summary>
public sealed class ArenaLevelUp : PopupUIPanel
{
    private const float UnseenTime = 0.5f;

    private ExplorationGroup explorationGroup = null!;
    /// <summary>
    /// Set in OnStart and read in CloseSelf, so the claim depends on what was available when the
    /// page started.
    /// </summary>
    private bool hasRewards;

    public SceneObject stage { get; set; } = null!;

    public UIList rewardList { get; set; } = null!;

    public ITextWidget conquardDesc { get; set; } = null!;

    public IconView conquardIcon { get; set; } = null!;

    public override void SetArg(object? argObj) => explorationGroup = Need<ExplorationGroup>(argObj);

    /// <summary>Whichever way the page ends, the player goes on to the next area.</summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // The move to the next area and the claim belong together under this test: a page that is
        // no longer valid does neither.
        if (IsValid)
        {
            GotoNextStage();
            if (hasRewards)
            {
                GameActionManager.TryRunAction(new OccupyArenaTier());
            }
        }

        base.CloseSelf(animType);
    }

    protected override void OnStart()
    {
        base.OnStart();
        ArenaProxy arena = DataManager.Arena!;
        ClientTracker.Send(new ClientTracker_BATTLE_AREA_CONQUERED { battle_score = arena.CurrentScore });
        AudioManager.Play("ZOLT_Arena_AreaConquered");
        facade.SendMessageCommand(NotiConst.ARENA_FOCUS_CAMERA, new ArenaWorldFocusData(ArenaWorldFocusData.Type.ArenaLevel, arena.CurrentExploration));
        ExplorationConfigItem area = DataManager.ConfigExploration.Get(arena.CurrentExploration)!;
        conquardDesc.SetRawText(LumentaLocalization.TryGet(area.story_outro_loc));
        conquardIcon.Icon = ArenaLevelTitle.IconOf(area.areaId);
        hasRewards = OccupyArenaTierHelper.CanGetOccupyRewards(DataManager.PlayerData!);
        // The score comes first, then one line for each unpacked gift, its amount written with a
        // plus sign.
        rewardList.Fill<Outcome>(
        [
            new("trophy", "current score:", Amounts.Write(arena.CurrentScore)),
            .. Gifts.Of(OccupyArenaTierHelper.GetUnpackedRewards(DataManager.PlayerData!)).Select(static gift => new Outcome(gift.Icon, "", $"+{gift.Text}")),
        ]);
        // Nothing to take means nothing to confirm, so the page closes after half a second. It
        // goes through CloseSelf because that is what leads on to the next area.
        if (!hasRewards)
        {
            stage.Active = false;
            StartTimer(nameof(CloseSelf), UnseenTime, () => CloseSelf());
        }
    }

    private void GotoNextStage()
    {
        explorationGroup.ChangeSelectState(ExplorationSelectState.SELECTING);
        PageManager?.transferToNewPage(PageEnum.ARENA, PageAnimationType.SHOW_FROM_RIGHT, explorationGroup);
        // The conquered area is the point from which distances are measured, so the camera moves
        // to the closest area that can be opened next.
        Vector3 here = explorationGroup.levels[DataManager.Arena!.CurrentExploration].Transform.Position;
        // MinBy gives null when no area is in ToUnlockNext; the pattern then fails and the camera
        // gets no new target.
        if (explorationGroup.levels.Where(static area => area.State == ArenaProxy.AreaState.ToUnlockNext)
            .MinBy(area => Vector3.Distance(area.Transform.Position, here)) is { } nearest)
        {
            facade.SendMessageCommand(NotiConst.ARENA_FOCUS_CAMERA, new ArenaWorldFocusData(ArenaWorldFocusData.Type.ArenaLevel, nearest.AreaId));
        }
    }
}
