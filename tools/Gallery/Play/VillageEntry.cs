using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT.Gallery;

/// <summary>A village in its second week.</summary>
public abstract class GrownVillage : PlayedGame
{
    private const int Areas = 9;

    protected override IEnumerable<string> Preparations =>
    [
        "exp.add 13000", "item.add 102001 90000", "item.add 101001 900", "item.add 104001 900", "food.add 90000000",
        "shark.add 200003 12", "shark.add 300013 12", "shark.add 200001 12", "shark.add 300001 5",
    ];

    protected override bool StartsAgain => true;

    /// <summary>Kinds of buildings with their column and terrace.</summary>
    protected virtual (string Building, int X, int Row)[] Buildings =>
        [("4001", 2, 0), ("1001", -3, 0), ("4201", 3, 2), ("4301", 2, 3), ("1002", -4, 4)];

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        FinishLessons(actions);
        Settle(facade, actions);
    }

    /// <summary>Opens terraces and builds on them.</summary>
    protected virtual void Settle(AppFacade facade, GameActionManager actions)
    {
        OpenAreas(actions, Areas);

        foreach ((string building, int x, int row) in Buildings)
        {
            if (actions.TryRunAction(new BuyBuilding { buildingConfigId = building, position = new BuildingPosition(new GridPos(x, row * -5)) }))
            {
                actions.TryRunAction(new SkipBuildingTime { buildingId = DataManager.Buildings!.GetWithConfigId(building)[^1].Id });
            }
        }
    }

    protected sealed override void Show(AppFacade facade) => ShowPage();

    /// <summary>Opens what the entry is about, if that is a page.</summary>
    protected virtual void ShowPage()
    {
    }
}

/// <summary>Houses and farms to tap, move, upgrade and sell.</summary>
public sealed class GrownVillageEntry : GrownVillage
{
    public override string Name => "play-village";

    public override string Summary => "a village with fish farms, a storage and other buildings, and money for more";
}
