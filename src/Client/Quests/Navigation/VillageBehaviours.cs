/*
 * Holds the ways that end at a page, or at a building, nest, boat or terrace. DescribeObstacle is
 * asked before the player sets out, while DoGo runs after Go has brought him to a fitting scene
 * and he is free there. Things can change in between, so a DoGo that needs a target looks it up
 * again instead of relying on the earlier answer. The quest pages close only once such a target is
 * found, so a failed way leaves them open.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>To the player's sharks, or to the book of species.</summary>
public sealed class GoToPediaBehaviour(Base call, List<SceneType> scenes, bool forShark) : Behaviour(call, scenes)
{
    protected override void DoGo()
    {
        SharksPanelCustomizer tab = forShark ? new SharksPanelCustomizer().Shark() : new SharksPanelCustomizer().Pedia();
        FeaturePages.PopUp(PageEnum.SHARK_LIST, PageAnimationType.SHOW_WITHOUT_ANIM, tab);
        RemoveQuestPage();
    }
}

public sealed class GoToBuildingBehaviour(Base call, List<SceneType> scenes, BuildingType buildingType) : Behaviour(call, scenes)
{
    /// <summary>
    /// The order matters: a player whose clan feature is locked reads which level opens it, not
    /// that a building is missing. Only then is ownership checked, and the type needs a row in the
    /// table of buildings.
    /// </summary>
    public override string? DescribeObstacle() =>
        buildingType == BuildingType.CLAN_BUILDING && !DataManager.IsOpen(eFeature.Clan)
            ? LumentaLocalization.TryGet(
                "HUD_LOCKED", ("LEVEL", FeatureUnlockSpecification.GetUnlockLevel(DataManager.GameConfigCollection, eFeature.Clan)))
        : DataManager.Buildings!.GetWithType(buildingType).Count == 0 ? DescribeMissing(DataManager.ConfigBuilding.GetWithType(buildingType)!)
        : null;

    protected override void DoGo()
    {
        // Runs both checks of DescribeObstacle again. It also guards the [0] below, as it is true
        // only when the list has an entry.
        if (IsPossible)
        {
            GoToBuilding(DataManager.Buildings!.GetWithType(buildingType)[0]);
        }
        else
        {
            ShowCannotGoHint();
        }
    }
}

/// <summary>To a nest, a free one if there is any.</summary>
public sealed class GoToBreedingHouseBehaviour(Base call, List<SceneType> scenes) : Behaviour(call, scenes)
{
    /// <summary>
    /// Queried anew on each read. A nest that is not working counts as none, even for the obstacle.
    /// </summary>
    private static List<BuildingData> Nests => BreedingHelper.GetNormalBreedingRoomsWithCondition(static room => room.IsWorking());

    public override string? DescribeObstacle() => Nests.Count > 0 ? null : LumentaLocalization.TryGet("BREEDING_ROOM_NOT_BUILT");

    protected override void DoGo()
    {
        // If the second and third of three nests are free, the second is taken; if none is free,
        // the first; without nests the result is null.
        BuildingData? nest = Nests.Find(static room => BreedingHelper.GetState(room.Id!) == BreedingState.NULL) ?? Nests.FirstOrDefault();
        if (nest is null)
        {
            ShowCannotGoHint();
        }
        else
        {
            GoToBuilding(nest);
        }
    }
}

/// <summary>To the nest that borrows sharks of others.</summary>
public sealed class GoToSocialBreedingBehaviour(Base call, List<SceneType> scenes) : Behaviour(call, scenes)
{
    public override string? DescribeObstacle() => BreedingHelper.GetSocialBreedingRooms().Count > 0
        ? null
        : DescribeMissing(DataManager.ConfigBuilding.Get(BuildingConfig.SocialBreedingRoom)!);

    protected override void DoGo()
    {
        if (BreedingHelper.GetSocialBreedingRooms() is [{ } first, ..])
        {
            GoToBuilding(first);
        }
        else
        {
            ShowCannotGoHint();
        }
    }
}

/// <summary>To the party boat.</summary>
public sealed class GoToPartyBehaviour(Base call, List<SceneType> scenes) : Behaviour(call, scenes)
{
    protected override void DoGo()
    {
        // The boat is sought in the scene, not among the player's buildings, so its absence shows
        // only on arrival and no obstacle is told beforehand.
        if (Call.Engine.Objects.Find(PartyManager.Boat) is not { } boat)
        {
            ShowCannotGoHint();
            return;
        }

        RemoveQuestPage();
        Focus(boat);
        GoPlan.ScheduleGoToBuilding(BuildingType.REEF_PARTY, null);
    }
}

/// <summary>To the terrace that can be opened next.</summary>
public sealed class GoToNextUnlockAreaBehaviour(Base call, List<SceneType> scenes) : Behaviour(call, scenes)
{
    /// <summary>
    /// Without a manager nothing is known about the terraces, so the way counts as open. DoGo is
    /// stricter: there a missing manager and a missing terrace both end in the hint.
    /// </summary>
    public override string? DescribeObstacle() => Call.LogicTerrainManager is not { } terraces || terraces.GetNextUnlockLogicTerrain() is not null
        ? null
        : LumentaLocalization.TryGet("QUEST_ALL_TERRACES_OPEN");

    protected override void DoGo()
    {
        if (Call.LogicTerrainManager?.GetNextUnlockLogicTerrain() is not { } terrain)
        {
            ShowCannotGoHint();
            return;
        }

        RemoveQuestPage();
        Focus(terrain.LockViewAnchor);
        Call.facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.MOUNTAIN_AREA_UNLOCK_HINT, isOn: true);
    }
}

/// <summary>To the breeding of a species, or to the nest in which one is on its way.</summary>
public sealed class GoBreedingBehaviour(Base call, List<SceneType> scenes, string breedID) : Behaviour(call, scenes)
{
    public override string? DescribeObstacle() =>
        GoBreedingHelper.InBreeding(breedID) ? null : GoBreedingHelper.CreateStrategy(breedID).DescribeObstacle();

    protected override void DoGo()
    {
        if (GoBreedingHelper.GetBreedingRoomID(breedID) is { } room)
        {
            // First throws when nothing matches, so the room's id must belong to a building of
            // type BREEDING_ROOM.
            GoToBuilding(DataManager.Buildings!.GetWithType(BuildingType.BREEDING_ROOM).First(building => building.Id == room));
            return;
        }

        // Decides only whether the quest pages close; OpenUI is called either way.
        if (GoBreedingHelper.CanOpenUI(breedID))
        {
            RemoveQuestPage();
        }

        GoBreedingHelper.OpenUI(breedID, "quest");
    }
}

/// <summary>To the player's shark of a species that can still grow.</summary>
public sealed class OpenSharkInfoUIBehaviour(Base call, List<SceneType> scenes, string breedID) : Behaviour(call, scenes)
{
    /// <summary>
    /// Tells two cases apart: with two sharks of the breed, both at the highest level, the text
    /// says so; with none, it asks for one.
    /// </summary>
    public override string? DescribeObstacle() => FindShark() is not null
        ? null
        : LumentaLocalization.TryGet(
            DataManager.Fishes!.OwnsBreed(breedID) ? "FEEDING_LEVEL_MAXED" : "QUEST_NEEDS_SHARK",
            ("BREEDNAME", SharkNames.Of(DataManager.Breeds.Get<Breed>(breedID))));

    protected override void DoGo()
    {
        if (FindShark() is not { } shark)
        {
            ShowCannotGoHint();
            return;
        }

        RemoveQuestPage();
        SharkInfo.Open(Call.PageManager!, shark);
    }

    /// <summary>
    /// Shared by the obstacle and DoGo, so both judge by the same rule. Fully grown sharks are
    /// passed over, and the first other one wins.
    /// </summary>
    private FishData? FindShark() => DataManager.Fishes!.GetAll().Find(fish => fish.BreedId == breedID && !fish.IsMaxLevel);
}

/// <summary>To the list of what prosperity brings.</summary>
public sealed class OpenProsperityUIBehaviour(Base call, List<SceneType> scenes) : Behaviour(call, scenes)
{
    protected override void DoGo()
    {
        RemoveQuestPage();
        FeaturePages.PopUp(PageEnum.PROSPERITY_LIST, PageAnimationType.SHOW_WITHOUT_ANIM);
    }
}

public sealed class GoToQuestDailyBehaviour(Base call, List<SceneType> scenes) : Behaviour(call, scenes)
{
    protected override void DoGo()
    {
        // RemoveQuestPage would also close the quest panel that the next line looks for, so only
        // the objective's page goes. An open panel just changes its tab.
        Call.PageManager!.RemovePopupPage(PageEnum.QUEST_OBJECTIVE);
        if (Call.PageManager.GetPageObject(PageEnum.QUEST)?.GetScriptInTree<QuestPanel>() is { } open)
        {
            open.SwitchTo(QuestPanel.State.DAILY);
        }
        else
        {
            Call.PageManager.PopUpPage(PageEnum.QUEST, PageAnimationType.SHOW_WITHOUT_ANIM, QuestPanel.State.DAILY, single: true);
        }
    }
}
