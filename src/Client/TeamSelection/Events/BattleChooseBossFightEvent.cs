using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.MapEvent.BossFightEvent;

namespace ZOLT;

/// <summary>Three sharks fight a boss. Fights beyond the day's cost something.</summary>
public sealed class BattleChooseBossFightEvent : BattleChooseEventPage<MapEventInstanceBossFightEvent>
{
    private const float RefreshSeconds = 10;

    /// <summary>Buys more fights for today; takes the place of the other button when there are none left.</summary>
    public CostButtonController _bMoreChance { get; set; } = null!;

    /// <summary>Fights left today.</summary>
    public ITextWidget _tFightCountToday { get; set; } = null!;

    public BossStatusView _bossStatusView { get; set; } = null!;

    protected override PageEnum Rules => PageEnum.BOSSFIGHT_INFO;

    /// <summary>Some species are not let in.</summary>
    public static bool IsValidFish(FishData? fish) => fish is not null && !DataManager.ConfigBossTournament.IsBanned(fish.BreedId);

    protected override void Begin()
    {
        _bMoreChance.OnButtonClick = GetMoreBattleChances;
        _bMoreChance.SetData(DataManager.ItemGenerator.SpawnItem(e.Config.addional_fight_cost[0]));
        _bossStatusView.Refresh(e.CurrentBossConfig.breed, e.CurrentBossConfig.level, e.Data.bossHp);
        List<string> last = e.Data.lastPlayerTeam ?? [];
        chooseBasePanel.Init(
            [[.. SortedAdults().Where(IsValidFish).OrderBy(static fish => IsRecommended(fish) ? 0 : 1)]],
            [.. last.Take(ArenaProxy.GroutMemberCount).Select(DataManager.Fishes!.Get).Select(static fish => IsValidFish(fish) ? fish : null)],
            ArenaProxy.GroutMemberCount,
            e);
        StartTimer(nameof(RefreshBattleCount), RefreshSeconds, RefreshBattleCount, RefreshSeconds);
    }

    protected override void UpdateChooseData(IReadOnlyList<FishData?> players)
    {
        base.UpdateChooseData(players);
        RefreshBattleCount();
    }

    protected override void OnConfirm()
    {
        if (Arena.StartBossFightEvent(e, ChosenSharks))
        {
            Arena.BufferedFocusData = new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, e.Point!.AreaId, e.Point.Slot);
        }

        RefreshBattleCount();
    }

    private static bool IsRecommended(FishData fish) => DataManager.ConfigBossTournament.GetBonus(fish.BreedId) is not null;

    private void RefreshBattleCount()
    {
        long now = TimeUtil.ServerTime;
        int all = e.Config.daily_fight_count;
        _tFightCountToday.SetRawText(LumentaLocalization.TryGet(
            "BOSSFIGHT_FIGHTS_LEFT", ("NUMBER", Math.Max(0, all - e.GetFightCountToday(now))), ("ALL", all)));
        bool mustBuy = IsFull(Team) && !e.CanStartBattle(now);
        (finishChoose.SceneObject.Active, _bMoreChance.SceneObject.Active) = (!mustBuy, mustBuy);
    }

    private void GetMoreBattleChances()
    {
        if (!GameAction.MapEventActionHelper.CheckEventExist(e.InstanceId))
        {
            return;
        }

        // A new day may have brought new fights since the price was shown.
        if (!e.CanStartBattle(TimeUtil.ServerTime))
        {
            GameActionManager.TryRunAction(new GetAdditionalFightCount { eventInstanceId = e.InstanceId });
        }

        RefreshBattleCount();
    }
}

/// <summary>Tells on a card whether its species is strong against the boss.</summary>
public sealed class BossFightEventRecommendSharkView : BattleChooseExtra
{
    /// <summary>What the species gains; cards of long lists have no room for it.</summary>
    public Label? bonusText { get; set; }

    public override void Show(FishData fish, object? customData) => SetIsRecommend(fish.BreedId);

    public void SetIsRecommend(string breedId)
    {
        string? bonus = DataManager.ConfigBossTournament.GetBonus(breedId);
        SceneObject.GetScript<SharkCardFace>()!.Tag = bonus is null ? "" : LumentaLocalization.TryGet("BOSSFIGHT_RECOMMENDED");
        bonusText?.SetRawText(bonus is null ? "" : SkillDescHelper.GetSkillDescription(bonus));
    }
}
