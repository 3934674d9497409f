using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Utils;

namespace ZOLT;

/// <summary>One boss after the other is worn down, in a few fights a day. Days end at midnight UTC.</summary>
public sealed class MapEventInstanceBossFightEvent(
    MapEventDataBossFightEvent data, GameConfigCollection gameConfigCollection)
    : MapEventInstance<MapEventDataBossFightEvent, MapEventConfigBossFightEvent>(data, gameConfigCollection)
{
    private const int LifeOfOnePoint = 100;

    public BossConfigElement CurrentBossConfig => GetBossConfig(Data.sessionId);

    public override int ProcessValue => CurrentBossConfig.level;

    private BossTournamentConfig Tournament => GameConfigCollection.GetBossTournamentConfig();

    public override bool IsCompleted(long time) => true;

    public override bool CanClaim(long actionTime) => Data.bossHp == 0;

    public override bool CanJoin(long time) => GetState(time) != eState.COOL_DOWN;

    public override List<ItemDesc> UnclaimedRewards() =>
        Data.bossHp == 0 ? [.. GetProgressionReward(Data.sessionId)] : [];

    /// <param name="fightNumber">Counted from 0.</param>
    public BossConfigElement GetBossConfig(int fightNumber) => Tournament.GetBoss(fightNumber);

    public List<ItemDesc> GetProgressionReward(int progressionRewardIndex) =>
        Tournament.GetProgressionReward(progressionRewardIndex).rewards;

    public bool CanStartBattle(long now) => GetFightCountToday(now) < Config.daily_fight_count;

    public int GetFightCountToday(long now) => IsSameRefreshDay(now) ? Data.fightCountToday : 0;

    public void AddFightCountToday(long now)
    {
        ClearLastDayData(now);
        Data.fightCountToday++;
        Data.fightCountRefreshTime = now;
    }

    /// <summary>Forgets the fights of an earlier day.</summary>
    public void ClearLastDayData(long now) => Data.fightCountToday = GetFightCountToday(now);

    public void ClearFightCountToday() => Data.fightCountToday = 0;

    public bool IsSameRefreshDay(long now) => !TimeUtil.HasNewDayBegun(now, Data.fightCountRefreshTime);

    public void UpdateBossHp(int bossHp) => Data.bossHp = Math.Max(0, bossHp);

    /// <summary>The present boss is beaten and paid: the next one comes, unhurt, with a day's fights of its own.</summary>
    public void CallNextBoss()
    {
        Data.sessionId++;
        Data.bossHp = -1;
        ClearFightCountToday();
    }

    public void SetLastPlayerTeam(List<string> fishIds) => Data.lastPlayerTeam = fishIds;

    /// <summary>Points for all the life that the player has taken from the bosses.</summary>
    public int GetEventScore()
    {
        long taken = Data.bossHp < 0 ? 0 : LifeOf(CurrentBossConfig) - Data.bossHp;
        for (int i = 0; i < Data.sessionId; i++)
        {
            taken += LifeOf(GetBossConfig(i));
        }

        return (int)(taken / LifeOfOnePoint);
    }

    private long LifeOf(BossConfigElement boss) =>
        GameConfigCollection.GetBreedRepository().Get<IBreedFightable>(boss.breed).ComputeLife(boss.level);
}
