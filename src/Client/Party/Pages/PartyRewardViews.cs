using Vantor;
using ZOLT.Client;
using ZOLT.Feed;

namespace ZOLT.UI.Party;

/// <summary>The goods of one kind out of a party's bubbles, and the player's store as it rises by them.</summary>
public sealed class PartyDetaiRewardGenericView : View
{
    public GiftCard _reward { get; set; } = null!;

    public NumberChangeAnimation _totalAmount { get; set; } = null!;

    public IconView _iIcon { get; set; } = null!;

    public Label _tName { get; set; } = null!;

    public float _fFadeInAnimDuration { get; set; } = 0.2f;

    /// <summary>What players call an item, such as "Coins".</summary>
    public static string NameOf(Item item) =>
        LumentaLocalization.TryGet("CURRENCY_" + DataManager.ConfigItem.Get(item.ItemId)!.name.ToUpperInvariant());

    public void Init(Item reward)
    {
        _reward.SetData(Gifts.Of(reward));
        _iIcon.Icon = ItemIcons.Of(reward);
        _tName.SetRawText(NameOf(reward));
        AudioManager.Play("ZOLTSFXFXFlyingCoinClaimOs");

        // The player's store may be larger than a counter counts; what is added to it is not.
        long before = Math.Max(0, ItemService.Holding(reward.ItemId) - reward.Amount);
        _totalAmount.FormatNumber = added => ItemService.GetItemAmountString(reward.ItemId, before + added);
        _totalAmount.RunAnim(0, 0);
        StartRoutine(DelayFunc(_fFadeInAnimDuration, () => _totalAmount.RunAnim(0, (int)Math.Min(reward.Amount, int.MaxValue))));
    }
}

/// <summary>The guest that a party has raised climbs through all its new levels.</summary>
public sealed class PartyDetailRewardSharkLevelUpView : View
{
    public SharkCardController _sharkCard { get; set; } = null!;

    public PartyDancer _threeDShark { get; set; } = null!;

    public SharkFeedStateUILevel _levelView { get; set; } = null!;

    public ProgressBarWithText _expBarView { get; set; } = null!;

    public SceneObject _maxLevelBar { get; set; } = null!;

    /// <summary>Seconds for all levels together.</summary>
    public float _fAnimDuration { get; set; } = 3;

    public float _fOneLevelMaxDuration { get; set; } = 1;

    public float _fSharkTransformDuration { get; set; } = 1;

    public Template? _sharkCardTransformVFX { get; set; }

    public void Init(FishData before, FishData now)
    {
        _threeDShark.Show(before);
        _sharkCard.Init(before);
        _levelView.Init(before.Level);
        StartRoutine(DelayFunc(_fSharkTransformDuration, () =>
        {
            _threeDShark.Grow(now);
            _sharkCard.Init(now);
            _sharkCardTransformVFX?.Copy(_sharkCard.SceneObject);
        }));
        StartRoutine(ExpUpAnim(before.Level, now));
    }

    /// <summary>A level may take millions: they are written as everywhere, where the bar would run the digits together.</summary>
    private void ShowExp(float exp, long needed)
    {
        _expBarView.SetProgress(exp, needed);
        _expBarView.SceneObject.GetScript<ITextWidget>()!.SetRawText($"{Amounts.Fitting((long)exp)}/{Amounts.Fitting(needed)}");
    }

    private IEnumerator<Wait?> ExpUpAnim(int from, FishData now)
    {
        float perLevel = MathF.Min(_fOneLevelMaxDuration, _fAnimDuration / Math.Max(1, now.Level - from));
        int shown = from;
        for (float level = from; level < now.Level; level += Engine.Time.FrameTime / perLevel)
        {
            if ((int)level > shown)
            {
                _levelView.LevelUp(shown = (int)level);
            }

            long needed = now.Breed.GetMaxExpOflevel(shown);
            ShowExp(needed * (level - shown), needed);
            yield return null;
        }

        _levelView.LevelUp(now.Level);
        (_maxLevelBar.Active, _expBarView.SceneObject.Active) = (now.IsMaxLevel, !now.IsMaxLevel);
        if (!now.IsMaxLevel)
        {
            ShowExp(now.Exp, now.Breed.GetMaxExpOflevel(now.Level));
        }
    }
}
