namespace ZOLT.Client.Tests.Hud;

public sealed class UserPathTests : ServedGame
{
    [Fact]
    public void OnlyTheLatestStepOfItsOwnWayIsTakenBack()
    {
        Begin(NoVillage);
        UserPath path = UserPath.Instance;
        path.EnterUI("A");
        path.EnterUI("B");

        path.Remove("never added");
        path.ExitUI();

        Assert.Equal("A", Assert.Single(path.paths["UI"]).name);
    }
}
