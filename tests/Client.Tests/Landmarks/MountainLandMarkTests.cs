/*
 * Plays with the landmarks of the village in a served game: opening the reef area by area, waking
 * a landmark with a tap and reaching the feature that stands on it. OpenReefTo brings the reef to
 * the wanted area and LandMark finds the view by its ID. A last test needs no village and only
 * checks which way a generated square faces.
 */
using Vantor;
using ZOLT.GameAction;
using ZOLT.Party;
using static ZOLT.LandMarkCollectionProxy;

namespace ZOLT.Client.Tests.Landmarks;

public sealed class MountainLandMarkTests : ServedGame
{
    [Fact]
    public void ALandMarkWakesWithATapAndTellsItsStoryAgainWithTheNext()
    {
        // Plenty of experience and food, since OpenReefTo asserts that each unlock succeeds.
        Enter("exp.add 900000", "food.add 90000000");
        MountainLandMarkView lamp = LandMark(1), market = LandMark(2);
        OpenReefTo(7);
        // Area 7 is one too few for this landmark, so the tap must change no state and open no
        // page.
        lamp.OnClick();
        Assert.Equal((LandMarkUnlockState.ONLY_MAP_AREA_UNLOCKED, LandMarkUnlockState.ONLY_REEF_AREA_UNLOCKED), (lamp.state, market.state));
        Assert.Null(Pages.GetPopUpPageInfo(PageEnum.VILLAGE_LANDMARK_UNLOCK_FINISH));

        OpenReefTo(8);
        Assert.True(lamp.canUnlockView.Active);
        lamp.OnClick();

        Await<LandMarkUnlockFinish>();
        Assert.Equal(LandMarkUnlockState.UNLOCKED, lamp.state);
        Assert.NotEmpty(lamp.unlockedView.AllFish);

        ClosePopUps();
        // The first story must be gone before the next tap, or the second Await could be content
        // with the old page.
        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.VILLAGE_LANDMARK_UNLOCK_FINISH) is null, 60);
        lamp.OnClick();
        Await<LandMarkUnlockFinish>();
        AssertSessionLives();
    }

    [Fact]
    public void ALandMarksFeatureComesOnceAndGetsItsTaps()
    {
        Enter("exp.add 900000", "food.add 90000000");
        MountainLandMarkView lamp = LandMark(1);
        // The template has to be in place before the tap that unlocks the landmark.
        lamp.oUnlockedFeaturePrefab = Template.Make(Run.Engine, "Feature", static root => root.AddScript<Feature>());
        OpenReefTo(8);

        lamp.OnClick();
        // News of the same unlock comes a second time. If it made another feature, Single below
        // would throw. The first tap unlocks and only the second reaches the feature, hence one
        // tap.
        Run.Facade.SendMessageCommand(PlayerDataUpdateEventConst.LANDMARK_UNLOCK, 1);
        lamp.OnClick();

        Assert.Equal(1, lamp.SceneObject.GetScriptsInTree<Feature>().Single().Taps);
    }

    [Fact]
    public void TheMeasuringSquareFacesTheViewer()
    {
        Begin(NoVillage);
        MeshRenderer square = new SceneObject("Square").AddScript<MeshRenderer>();
        square.SceneObject.AddScript<CollisionMaker>(maker => maker.meshFilter = square);
        Run.Game.Frames(2);

        MeshData mesh = square.Mesh!.Data;
        // The indices are copied because the next call turns triangles in the mesh itself. If
        // nothing changes, the fronts already agreed with the normals.
        int[] corners = [.. mesh.Indices];
        MeshOrder.TurnFrontsToNormals(mesh);
        Assert.Equal(corners, mesh.Indices);
    }

    private MountainLandMarkView LandMark(int id) => Run.Engine.Objects.FindScripts<MountainLandMarkView>().Single(view => view.landmarkId == id);

    private void OpenReefTo(int last)
    {
        // Starts after the areas that are open already, so a second call, such as 8 after 7,
        // unlocks only what is missing.
        for (int area = DataManager.PlayerStatus!.UnlockedProgress + 1; area <= last; area++)
        {
            Assert.True(Actions.TryRunAction(new UnlockArea { areaId = area }));
        }

        Run.Facade.SendMessageCommand(NotiConst.CONFIRM_UNLOCK_NEXT_FLOOR);
    }

    private sealed class Feature : Script, ILandMarkFeatureView
    {
        public int Taps { get; private set; }

        public void OnClick() => Taps++;
    }
}
