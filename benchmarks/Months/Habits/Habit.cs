using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Benchmarks;

/// <summary>Something that a player does again and again during a visit.</summary>
internal abstract class Habit(PlayedGame game)
{
    protected PlayedGame Game => game;

    protected PlayerData Player => game.Player;

    protected GameConfigCollection Tables => Player.GameConfigCollection;

    /// <summary>For rules that ask what the player can pay.</summary>
    protected ItemActionContext Purse => new() { ProfileId = Player.ProfileId!, Reason = null, PlayerData = Player, GameConfigCollection = Tables };

    protected IEnumerable<BuildingData> WorkingBuildings => Player.GetBuildings().GetAll().Where(static one => one.IsWorking());

    protected long Food => Player.GetStorage().GetFoodHoldingCount();

    /// <summary>Does what there is to do now.</summary>
    public abstract void Follow();

    protected bool IsOpen(FeatureUnlockConfigItem.eFeature feature) => FeatureUnlockSpecification.SatisfyBy(Tables, Player, feature);

    protected bool Has(string building) => WorkingBuildings.Any(one => one.ConfigId == building);
}
