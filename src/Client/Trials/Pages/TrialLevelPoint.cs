/*
 * Keeps what one level has to show in a few fields that the painting reads anew each time.
 * TrialLevelEntryPanel calls SetData first, since state and Level are null until then, and
 * afterwards drives the point through SetProgress, ClaimReward and SetAsCurrentLevel. The
 * GlobalStateData is shared with that panel, so moving it on changes IsPassed here without a call.
 * Claims go through the reward view, which gets ClaimBreedRewardAction as a callback.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Trial;

namespace ZOLT;

/// <summary>A level in the row of its section, with the strip of water that leads to the next one and the species that it brings.</summary>
public sealed class TrialLevelPoint : PressWidget
{
    private const float Small = 39;
    private const float Large = 51;
    private const float RewardSize = 84;
    private const float TickSeconds = .45f;

    private GlobalStateData state = null!;
    private SceneObject prizeAnchor = null!;
    private SceneObject? rewardView;
    /// <summary>
    /// Empty when the level brings no species; then nothing is painted or offered for it.
    /// </summary>
    private string reward = "";
    private float progress;
    /// <summary>
    /// Scale of the tick on a claimed species: 1 from the start, so that one claimed earlier shows
    /// it whole, and run up from 0 in ClaimReward.
    /// </summary>
    private float tick = 1;

    /// <summary>The species, to look at or to take.</summary>
    public Template oRewardPrefab { get; set; } = null!;

    [NotAuthored]
    public TrialLevelItemData_Level Level { get; private set; } = null!;

    /// <summary>
    /// A negative next index counts every level as passed. Progress matters because the panel moves
    /// the state past the last level only after its prize: level 9 with next index 9 is passed once
    /// the water reaches 1.
    /// </summary>
    public bool IsPassed => state.NextLevelDataIndex < 0 || Level.DataIndex < state.NextLevelDataIndex || progress >= 1;

    /// <summary>The player has won the level and not taken its species yet.</summary>
    public bool HasRewardToClaim => reward.Length > 0
        && DataManager.Trial!.IsCompleted(Level.LevelNode.Section, Level.LevelNode.Level)
        && !DataManager.Trial.IsLevelClaimed(Level.LevelNode.Level);

    [NotAuthored]
    public bool IsCurrent { get; private set; }

    [NotAuthored]
    public bool IsLast { get; private set; }

    public void SetData(GlobalStateData globalState, TrialLevelItemData_Level level, bool isLast, SceneObject placeOfPrizes)
    {
        state = globalState;
        Level = level;
        IsLast = isLast;
        prizeAnchor = placeOfPrizes;
        // The first reward alone decides: if it is neither recipe nor shark, the text stays empty.
        reward = DataManager.Trial!.GetLevelBreedRewards(level.LevelNode.Section, level.LevelNode.Level)
            .Select(static item => DataManager.ItemGenerator.SpawnItem(item.id, 1) switch
            {
                BreedItem recipe => recipe.BreedId,
                FishItem shark => shark.BreedId,
                _ => "",
            }).FirstOrDefault("");
        SetProgress(IsPassed ? 1 : 0);
    }

    /// <summary>How far the water has come on the way to the next level.</summary>
    public void SetProgress(float p) => progress = p;

    public void SetAsCurrentLevel() => IsCurrent = true;

    /// <summary>Offers the species, waits until the player has taken it and seen it, and ticks it off.</summary>
    public IEnumerator<Wait?> ClaimReward()
    {
        // Set before the claim, or the tick would flash up whole as soon as the level counts as
        // claimed.
        tick = 0;
        ShowRewards(canClaim: true);
        PageManager? pages = AppFacade.Instance.GetManager<PageManager>(ManagerName.PageManager);
        // Without a page manager the second half holds by itself, and the wait ends with the
        // reward view.
        yield return Wait.Until(() => !rewardView.Alive() && pages?.GetPopUpPageInfo(PageEnum.BASIC_UNLOCK_RECIPE) is null);
        yield return Wait.Over(TickSeconds, Easing.BackOut, share => tick = share);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Clicked += () => ShowRewards(canClaim: HasRewardToClaim);
    }

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        // Large is used for small discs too, so the centres line up 60 above the bottom edge.
        Vector2 middle = new(area.Centre.X, area.Bottom - Large - 9);
        if (!IsLast)
        {
            // One width long from this centre, the strip ends at the next level's centre when
            // neighbours are equally wide and touch.
            Area strip = new(middle.X, middle.Y - 12, area.Width, 24);
            painter.Panel(strip, Skin.SandWell with { Radius = 12 });
            painter.Water(strip.Inset(3), 99, progress, WaterLook.Bar(24, Skin.Kelp.Top, Skin.Kelp.Bottom) with { Phase = area.Width });
        }
    }

    protected override void PaintAbove(Painter painter)
    {
        Area area = Bounds;
        Vector2 middle = new(area.Centre.X, area.Bottom - Large - 9);
        float radius = Level.IsBoss || IsCurrent ? Large : Small;
        float beat = IsCurrent ? 1 + (.05f * MathF.Sin((float)(painter.Now % 1000) * 5)) : 1;
        if (IsCurrent)
        {
            painter.Glow(middle, radius * 1.9f, Rgba.Hex(0xFFB92E, .75f));
        }

        Skin skin = IsCurrent ? Skin.Sun : IsPassed ? Skin.Kelp : Skin.Dune;
        painter.Disc(middle, radius * beat, skin with { LipHeight = 8 });
        if (IsPassed && !IsCurrent)
        {
            painter.Icon("sign-tick", middle - new Vector2(0, 4), radius * 1.15f);
        }
        else if (Level.IsBoss)
        {
            painter.Icon("crown", middle - new Vector2(0, 6), radius * 1.35f * beat, new IconTweak(1, IsCurrent ? 0 : .7f));
        }
        else
        {
            painter.Text((Level.LevelIndex + 1).ToString(), middle - new Vector2(0, 3), TextLook.Button(42, skin), .5f);
        }

        if (reward.Length > 0)
        {
            // 51 + 42 + 3 puts the centre 96 above the level's; the gap of 3 leaves room for the
            // beating disc, whose radius reaches 53.55 at most.
            PaintReward(painter, middle - new Vector2(0, Large + (RewardSize / 2) + 3));
        }
    }

    private void PaintReward(Painter painter, Vector2 middle)
    {
        bool isClaimed = DataManager.Trial!.IsLevelClaimed(Level.LevelNode.Level);
        bool isWaiting = HasRewardToClaim;
        float swing = isWaiting ? 7 * MathF.Sin((float)(painter.Now % 1000) * 7) : 0;
        painter.Disc(middle, RewardSize / 2, (isWaiting ? Skin.Sun : Skin.Pearl) with { LipHeight = 6 });
        painter.Icon(
            SharkPictures.Of(DataManager.Breeds.GetBreedIdentifiable(reward)), middle - new Vector2(0, 3), RewardSize * .9f,
            new IconTweak(1, isClaimed ? .6f : 0, swing));
        if (isClaimed)
        {
            painter.Icon("sign-tick", middle + new Vector2(27, 24), 45 * tick, new IconTweak(Tint: Skin.Kelp.Bottom));
        }
    }

    private void ShowRewards(bool canClaim)
    {
        if (reward.Length > 0 && !rewardView.Alive())
        {
            rewardView = oRewardPrefab.Copy(canClaim ? prizeAnchor : SceneObject);
            // A claim hangs on the shared anchor and takes 0; otherwise the first level gives 1
            // and the last -1, and a section's single level counts as first.
            int side = canClaim ? 0 : Level.LevelIndex == 0 ? 1 : IsLast ? -1 : 0;
            rewardView.GetScript<TrialLevelRewardView>()!.Init(canClaim, reward, ClaimBreedRewardAction, side);
        }
    }

    private bool ClaimBreedRewardAction() => AppFacade.Instance.GameActions.TryRunAction(
        new ClaimTrialLevelBreedReward { section = Level.LevelNode.Section, level = Level.LevelNode.Level });
}
