/*
 * Prepares a village as it stands at a chosen level and holds the sky at one hour. The commands in
 * Preparations give goods and sharks; Settle then climbs from level 1 to the wanted one, and at
 * each step opens areas and calls BuildAll before it climbs on. ShowPage gives the whole day the
 * same slot. The classes at the end only choose level, sharks and hour.
 */
using Dorvane.BaseGame.Essential.Accounts;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT.Gallery;

/// <summary>The standard view of a player who has opened and built all that his level allows.</summary>
public abstract class VillageAtLevel(int level, int sharks, DaySlot hour) : GrownVillage
{
    public override string Name => $"play-level-{level}{(hour == DaySlot.NIGHT ? "-night" : "")}";

    public override string Summary => $"all that level {level} allows and {sharks} sharks, by {(hour == DaySlot.NIGHT ? "night" : "day")}";

    /// <summary>
    /// The last number of shark.add lies between 4 and 3 * level + 3: at level 9 the first five
    /// sharks get 4, 11, 18, 25 and 5.
    /// </summary>
    protected override IEnumerable<string> Preparations =>
    [
        "item.add 102001 9000000", "item.add 101001 9000", "food.add 2000000000",
        .. DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(static _ => true).Take(sharks)
            .Select((breed, i) => $"shark.add {breed.BreedId} {4 + (i * 7 % (3 * level))}"),
    ];

    protected override void Settle(AppFacade facade, GameActionManager actions)
    {
        for (int reached = 1; reached <= level; reached++)
        {
            // Level is read anew after each command, so no table of thresholds is needed; for
            // level 3 a command adds 18.
            while (DataManager.PlayerStatus!.Level < reached)
            {
                actions.RunAction(new Cheat { command = "exp.add", args = ["exp.add", $"{2 * reached * reached}"] });
            }

            // The "is var" pattern matches any value and only names the action. The loop ends at
            // the first area that needs a higher level or is refused.
            while (new UnlockArea { areaId = DataManager.PlayerStatus.UnlockedProgress + 1 } is var next
                && UnlockAreaHelper.GetConfig(next, DataManager.GameConfigCollection).playerLevel <= reached && actions.TryRunAction(next))
            {
                facade.SendMessageCommand(NotiConst.CONFIRM_UNLOCK_NEXT_FLOOR);
            }

            BuildAll(facade, actions, reached);
        }
    }

    protected override void ShowPage()
    {
        DayAndNightManager sky = DayAndNightManager.Instance!;
        // Taken out before the loop, which overwrites this slot along with the others.
        DaySlotInfo wanted = sky.Day.m_DaySlotMap[(int)hour];
        for (int i = 0; i < sky.Day.m_DaySlotMap.Count; i++)
        {
            sky.Day.m_DaySlotMap[i] = wanted;
        }

        sky.OnMessage(new Message(NotiConst.EDIT_MODE_END));
    }

    private static void BuildAll(AppFacade facade, GameActionManager actions, int reached)
    {
        LogicTerrainManager terrain = facade.GetManager<LogicTerrainManager>(ManagerName.LogicTerrain)!;
        PutBuilding placement = facade.GetManager<PutBuilding>(ManagerName.PutBuilding)!;
        // The kinds owned least come first. The order is settled before the first building goes
        // up, and a row gets at most one building per call.
        foreach (BuildingConfigItem row in DataManager.ConfigBuilding.Elements.OrderBy(static row => BuildingListView.Rules.Owned(row.id)))
        {
            // The tests run from left to right, so a trial building is made only for a row that
            // may have more. If FindRoom yields no cell, the row is passed over; otherwise the
            // first cell is used.
            if (BuildingListView.Offer(row) is { state: not BuildingListView.eState.DECORATION } && BuildingListView.Rules.CanHaveMore(row)
                && DataManager.Buildings!.NewBuildingIllusion(row.id, 1) is var building && terrain.FindRoom(building).ToList() is [var cell, ..])
            {
                placement.StartBuild(building);
                placement.MoveBuildingToGrid(cell);
                placement.ConfirmBuild();
                actions.TryRunAction(new SkipBuildingTime { buildingId = DataManager.Buildings.GetWithConfigId(row.id).LastOrDefault()?.Id });
            }
        }
    }
}

public sealed class Level2DayEntry() : VillageAtLevel(2, sharks: 2, DaySlot.DAY);

public sealed class Level2NightEntry() : VillageAtLevel(2, sharks: 2, DaySlot.NIGHT);

public sealed class Level9DayEntry() : VillageAtLevel(9, sharks: 7, DaySlot.DAY);

public sealed class Level9NightEntry() : VillageAtLevel(9, sharks: 7, DaySlot.NIGHT);

public sealed class Level16DayEntry() : VillageAtLevel(16, sharks: 14, DaySlot.DAY);

public sealed class Level16NightEntry() : VillageAtLevel(16, sharks: 14, DaySlot.NIGHT);

public sealed class Level28DayEntry() : VillageAtLevel(28, sharks: 25, DaySlot.DAY);

public sealed class Level28NightEntry() : VillageAtLevel(28, sharks: 25, DaySlot.NIGHT);
