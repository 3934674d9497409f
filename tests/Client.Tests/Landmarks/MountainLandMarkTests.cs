using ZOLT.GameAction;
using static ZOLT.LandMarkCollectionProxy;

namespace ZOLT.Client.Tests.Landmarks;

public sealed class MountainLandMarkTests : ServedGame
{
    [Fact]
    public void ALandMarkWakesWithItsTerraceOrWithATapAfterIt()
    {
        Enter("exp.add 900000", "food.add 90000000");
        MountainLandMarkView lamp = LandMark(1), market = LandMark(2);
        OpenReefTo(7);
        lamp.OnClick();
        Assert.Equal((LandMarkUnlockState.ONLY_MAP_AREA_UNLOCKED, LandMarkUnlockState.UNLOCKED), (lamp.state, market.state));
        Assert.Null(Pages.GetPopUpPageInfo(PageEnum.VILLAGE_LANDMARK_UNLOCK_FINISH));

        OpenReefTo(8);
        Assert.True(lamp.canUnlockView.Active);
        lamp.OnClick();

        Await<LandMarkUnlockFinish>();
        Assert.Equal(LandMarkUnlockState.UNLOCKED, lamp.state);
        Assert.NotEmpty(lamp.unlockedView.AllFish);
        AssertSessionLives();
    }

    private MountainLandMarkView LandMark(int id) => Run.Engine.Objects.FindScripts<MountainLandMarkView>().Single(view => view.landmarkId == id);

    private void OpenReefTo(int last)
    {
        for (int area = DataManager.PlayerStatus!.UnlockedProgress + 1; area <= last; area++)
        {
            Assert.True(Actions.TryRunAction(new UnlockArea { areaId = area }));
        }

        Run.Facade.SendMessageCommand(NotiConst.CONFIRM_UNLOCK_NEXT_FLOOR);
    }
}
