using Vantor;

namespace ZOLT.Client.Tests.Hud;

public sealed class UserPathTests
{
    [Fact]
    public void OnlyTheLatestStepOfItsOwnWayIsTakenBack()
    {
        using HeadlessGame game = new();
        UserPath path = UserPath.Instance;
        path.EnterUI("A");
        path.EnterUI("B");

        path.Remove("never added");
        path.ExitUI();

        Assert.Equal("A", Assert.Single(path.paths["UI"]).name);
    }
}
