/*
 * Gives tests the moves of a player in the village: raise a building, pay to finish it, tap it,
 * and look up what stands in the scene. What changes the game goes through Do, which posts it to
 * the engine's work and runs the game until it has happened. What the game does in its own time is
 * awaited with Run.RunUntil. Building views exist only once the village has filled, so
 * AwaitVillage belongs before the steps that need them.
 */
using System.Numerics;
using Dorvane.BaseGame;
using Vantor;

namespace ZOLT.Client.Tests.Support;

/// <summary>A game whose player builds in the village.</summary>
public abstract class VillageGame : ServedGame
{
    protected PutBuilding Placement => Run.Facade.GetManager<PutBuilding>(ManagerName.PutBuilding)!;

    protected IGameplayInfo Situation => Run.Facade.GetManager<GameplayBusManager>(ManagerName.GameplayBusManager)!.GameplayInfo;

    /// <summary>
    /// Both the confirmation and the count are asserted, so the place must be one the game accepts
    /// and the player must not already own a building of this config.
    /// </summary>
    protected BuildingData Build(string configId, GridPos place)
    {
        Do(() => Placement.StartBuild(DataManager.Buildings!.NewBuildingIllusion(configId, 1)));
        Do(() => Placement.MoveBuildingToGrid(place));
        Assert.True(Do(Placement.ConfirmBuild));
        return Assert.Single(DataManager.Buildings!.GetWithConfigId(configId));
    }

    protected void FinishEarly(BuildingData building, PageEnum page)
    {
        Do(() => Pages.PopUpPage(page, arg: new SimpleObject<string?>(building.Id)));
        // While the panel is missing, the null-conditional yields null as well, so one condition
        // waits for the panel and for its cost.
        Run.RunUntil(() => Run.Find<UpgradeSkipPanel>()?.costButtonController.Cost is not null);
        Do(Run.Find<UpgradeSkipPanel>()!.costButtonController.Trigger);
        // Waiting for the panel to go as well keeps a later call from finding this one.
        Run.RunUntil(() => building.IsWorking() && Run.Find<UpgradeSkipPanel>() is null);
    }

    /// <summary>Does what a tap does, wherever the camera looks, if a finger on the building's largest part would meet it.</summary>
    protected void Tap(BuildingData building)
    {
        BuildingBase view = Views().Find(view => view.BuildingUID == building.Id)!;
        // Largest means width times height of the mesh's bounds; depth does not count.
        MeshRenderer largest = view.SceneObject.FindChild("Core/Body")!.GetScriptsInTree<MeshRenderer>()
            .MaxBy(static part => part.Mesh!.Bounds.Size.X * part.Mesh.Bounds.Size.Y)!;
        // The ray starts 100 units before the middle of that part and runs straight along Z, so
        // the camera has no say. The building need only be among the hits, not the first of them.
        Vector3 aim = largest.Transform.PointToWorld(largest.Mesh!.Bounds.Center);
        Assert.Contains(
            Run.Engine.Part<ColliderWorld>().Meet(new Ray(aim with { Z = aim.Z - 100 }, Vector3.UnitZ)), hit => hit.SceneObject == view.SceneObject);
        Do(() => Run.Facade.SendMessageCommand(NotiConst.BUILDING_SELECTED, building.Id));
    }

    protected List<BuildingBase> Views() =>
        [.. Run.Engine.Objects.Roots.SelectMany(static root => root.GetScriptsInTree<BuildingBase>()).Where(static view => !view.Dying)];

    /// <summary>Does something as a script of the game would, within a frame.</summary>
    protected void Do(Action action) => Do(() =>
    {
        action();
        return true;
    });

    /// <summary>
    /// A flag of its own marks the end, because null or default may be a proper result. The value
    /// is read only after the flag is set.
    /// </summary>
    protected T Do<T>(Func<T> action)
    {
        T? result = default;
        bool isDone = false;
        Run.Engine.Work.Post(() =>
        {
            result = action();
            isDone = true;
        });
        Run.RunUntil(() => isDone);
        return result!;
    }

    protected void AwaitVillage() => Run.RunUntil(() => Run.Engine.Part<VillageMemory>().IntroFinish && Views().Count > 0);
}
