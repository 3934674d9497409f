using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Village;

/// <summary>The village of the whole game, with a server of its own.</summary>
public sealed class VillageLifeTests : ServedGame
{
    [Fact]
    public void ASeaAnimalThatIsWonSwimsInWithoutAnotherVisit()
    {
        Enter("shark.add 300001 10");
        Restart();
        bool IsOwn(SeaAnimalClass animal) => animal.SeaAnimalId.Length > 0;
        Assert.DoesNotContain(Run.Game.Engine.Objects.FindScripts<SeaAnimalClass>(), IsOwn);
        Cheat("item.add 304001 1");
        Run.RunUntil(() => Run.Game.Engine.Objects.FindScripts<SeaAnimalClass>().Exists(IsOwn));
    }

    [Fact]
    public void TheVillageRestsBehindAStage()
    {
        Begin();
        Cheat("shark.add 300001 60");
        FrogmanAndSharkManager life = Run.Find<FrogmanAndSharkManager>()!;
        Run.RunUntil(() => life.m_SharkListinScene.Count == 1);
        SharkInScene shark = life.m_SharkListinScene[0];
        BuildingBase building = Run.Find<BuildingBase>()!;

        life.facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, shark.fishData.Id);
        Run.Game.Frames(2);
        Assert.False(shark.IsRunning || building.IsRunning || life.IsRunning);
        life.facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, false);
        Run.RunUntil(() => shark.IsRunning && building.IsRunning && life.IsRunning);
    }

    [Fact]
    public void ATapOnTheSignOfTheNextTerraceAsksForItWhereverTheSignHasMadeWayTo()
    {
        Enter("shark.add 300001 10");
        Restart();
        Run.RunUntil(static () => CameraManager.IntroFinish);
        AreaSign sign = Run.Find<LogicTerrainManager>()!.GetNextUnlockLogicTerrain()!.LockViewAnchor.GetScript<AreaSign>()!;
        sign.Transform.Position += new Vector3(42, -25, 0);
        Run.Game.Frames(3);
        Run.Game.Engine.Part<CanvasSystem>().Draw();
        Camera camera = Run.Find<VillageFreeCamera>()!.camera;
        Vector3 place = camera.WorldToScreen(sign.SceneObject.GetScriptInTree<SphereCollider>()!.Transform.Position);
        Assert.True(place.X < camera.WorldToScreen(sign.Transform.Position).X);

        Run.Game.Tap(new Vector2(place.X, place.Y));
        Await<UnlockNextFloorUIView>(frames: 30);
    }

    [Fact]
    public void TheRockIsAnObstacleButNoLaneTouchesIt()
    {
        Begin();
        ColliderWorld colliders = Run.Game.Engine.Part<ColliderWorld>();
        for (int lane = 0; lane < Art.ReefPlan.RowCount - 1; lane++)
        {
            RayHit wall = colliders.Meet(new Ray(SwimLanes.PointOn(lane, 0), Vector3.UnitZ))
                .Single(static hit => hit.SceneObject.Tag == VillageObstacle.Tag);
            Assert.InRange(wall.Distance, 14, 25);
        }
    }
}
