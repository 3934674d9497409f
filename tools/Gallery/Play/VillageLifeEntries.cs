/*
 * Shows a well-stocked village in several situations, one for each entry. VillageLife supplies
 * sharks and goods as commands, opens areas and puts up the notice board; the entries change the
 * number of sharks, add to Prepare, or use Show to set something going in the village. An override
 * of Prepare must call the base method if it wants the areas and the board. YoungVillageEntry
 * leaves that call out and replaces the commands too.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>The village of somebody who has played for some weeks.</summary>
public abstract class VillageLife : PlayedGame
{
    private const string NoticeBoard = "4201";

    protected override bool StartsAgain => true;

    /// <summary>Sharks that live there.</summary>
    protected virtual int Sharks => 25;

    /// <summary>
    /// The last number of shark.add runs from 10 to 99. As 7 and 90 share no factor, it repeats
    /// only after 90 sharks: the first three get 10, 17 and 24, and the fourteenth, past the wrap,
    /// gets 11.
    /// </summary>
    protected override IEnumerable<string> Preparations =>
    [
        .. Client.DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(static _ => true).Take(Sharks)
            .Select(static (breed, i) => $"shark.add {breed.BreedId} {(i * 7 % 90) + 10}"),
        "item.add 103001 60000",
        "item.add 102001 9000000",
        "item.add 101001 5000",
    ];

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        OpenAreas(actions, 6);

        actions.TryRunAction(new GameAction.BuyBuilding { buildingConfigId = NoticeBoard, position = new BuildingPosition(new GridPos(3, -10)) });
        // The pattern takes the last board in the list and fails on an empty one, so without a
        // board there is no building time to skip.
        if (Client.DataManager.Buildings!.GetWithConfigId(NoticeBoard) is [.., { } board])
        {
            actions.TryRunAction(new GameAction.SkipBuildingTime { buildingId = board.Id });
        }
    }
}

public sealed class BusyVillageEntry : VillageLife
{
    public override string Name => "play-crowd";

    public override string Summary => "an old player's village with 25 sharks";
}

public sealed class HuntEntry : VillageLife
{
    public override string Name => "play-hunt";

    public override string Summary => "submarines and divers in the village";

    protected override int Sharks => 4;

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        base.Prepare(facade, actions);
        PreyTable prey = FrogmanAndSharkManager.Instance!.Prey!;
        // The kinds belong to the manager's own table and are changed in place, so the new
        // interval holds for whatever reads that table later.
        foreach (PreyKind kind in (PreyKind[])[prey.Frogmen, prey.SmallSubmarines, prey.BigSubmarines])
        {
            kind.Interval = new Spread(6, 9);
        }
    }
}

public sealed class StormEntry : VillageLife
{
    public override string Name => "play-storm";

    public override string Summary => "a storm over the village, soon after the beginning";

    protected override int Sharks => 8;

    protected override void Show(AppFacade facade)
    {
        WeatherSystem weather = GameEngine.Current.Objects.FindScript<WeatherSystem>()!;
        weather.m_timeStep = 0;
        // The step stays at 0 until the delay of 0.01 has run out and only then becomes 600. The
        // routine belongs to the weather script, so the change comes after Show has returned.
        weather.StartRoutine(Base.DelayFunc(0.01f, () => weather.m_timeStep = 600));
    }
}

public sealed class SeaAnimalEntry : VillageLife
{
    public override string Name => "play-sea-animals";

    public override string Summary => "sea animals that have brought something";

    protected override int Sharks => 4;

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        base.Prepare(facade, actions);
        foreach (string item in (string[])["304001", "304011", "304022", "304041"])
        {
            // The first argument repeats the command's name; the item and its count come after it.
            actions.RunAction(new Dorvane.BaseGame.Essential.Accounts.Cheat { command = "item.add", args = ["item.add", item, "1"] });
        }
    }
}

public sealed class NewFarmEntry : VillageLife
{
    private const string Lobsters = "1002";

    public override string Name => "play-new-farm";

    public override string Summary => "the player may build a new kind of fish farm";

    protected override int Sharks => 2;

    protected override void Show(AppFacade facade) => facade.SendMessageCommand(PlayerDataUpdateEventConst.FOOD_FACTORY_UNLOCKED, Lobsters);
}

public sealed class HudMarksEntry : VillageLife
{
    public override string Name => "play-marks";

    public override string Summary => "the village's menu with everything marked as new";

    protected override int Sharks => 4;

    /// <summary>
    /// Marks the buttons that exist at this moment; one created later stays as it is.
    /// </summary>
    protected override void Show(AppFacade facade) =>
        GameEngine.Current.Objects.FindScripts<HudButtonBase>().ForEach(static button => button.SetIsNewOnAction(true));
}

public sealed class LandscapeEntry : VillageLife
{
    public override string Name => "play-landscape";

    public override string Summary => "the village for a screen held sideways (--size 1280x720); it saves a picture of the upright one first";

    /// <summary>
    /// The order matters: the picture is asked for while the screen is still upright, and the turn
    /// to landscape follows after a delay of 1, run by the camera manager.
    /// </summary>
    protected override void Show(AppFacade facade) => ShowAfterDive(facade, () =>
    {
        facade.SendMessageCommand(NotiConst.SHOT_VILLAGE, 0);
        facade.GetManager<CameraManager>(ManagerName.CameraManager)!.StartRoutine(
            Base.DelayFunc(1, () => facade.SendMessageCommand(NotiConst.ORIENTATION_CHANGED, DeviceOrientation.LandscapeRight)));
    });
}

public sealed class YoungVillageEntry : VillageLife
{
    public override string Name => "play-young";

    public override string Summary => "a new player's village, with food for the next terraces";

    /// <summary>
    /// Replaces the list of the base class instead of adding to it, so Sharks has no effect here
    /// and this one shark is the only one added.
    /// </summary>
    protected override IEnumerable<string> Preparations => ["shark.add 300001 10", "food.add 5000"];

    /// <summary>
    /// Empty on purpose of the entry: without the base call no areas are opened and no notice board
    /// is bought.
    /// </summary>
    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
    }
}
