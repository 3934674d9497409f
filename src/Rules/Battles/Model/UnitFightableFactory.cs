using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

public static class UnitFightableFactory
{
    /// <param name="name">As the player's record stores it.</param>
    /// <exception cref="ArgumentException">There is no such species that fights.</exception>
    public static IUnitFightable Create(
        GameConfigCollection gameConfig, string breedId, string uid, string name, int level, List<int> skillLevel, int skin) =>
        gameConfig.GetBreedRepository().Find<IBreedFightable>(breedId) switch
        {
            BossBreed boss => new BossDataBattleWrapper(boss, uid, level, skillLevel),
            Breed breed => new FishDataBattleWrapper(new FishData(uid, name, breed, level, skillLevel, isNew: false, skin)),
            _ => throw new ArgumentException($"CreateBattleWrapper{breedId}"),
        };
}
