/*
 * Tests the food fish of the feeding stage in a bare engine, without server or player. One test
 * releases food through a controller and counts the fish in its schools, then clears and releases
 * again. The other follows a single fish to its anchor and back.
 */
using System.Numerics;
using Vantor;
using ZOLT.Feed;

namespace ZOLT.Client.Tests.Feeding;

public sealed class FoodSchoolTests
{
    /// <summary>What is released when, and how many fish each school has then.</summary>
    [Theory]
    [InlineData(30, false, 25, 4)]
    [InlineData(25, false, 25, 0)]
    [InlineData(9, true, 1, 0)]
    [InlineData(500, false, 25, 25)]
    public void SchoolsFillOneAfterTheOther(int amount, bool isGiant, int first, int second)
    {
        using HeadlessGame game = new();
        game.Engine.Assets.Types.Add(typeof(AppFacade).Assembly);
        game.Engine.Assets.AddSource(ContentFolder.OfGame());
        game.Engine.AddSound();
        SceneObject root = new("Food");
        Schools food = root.AddScript<Schools>();
        // One school for each anchor, so these two give the pair of counts compared below. They
        // are set before PrepareFood.
        food.FoodAssembleAnchor.AddRange([new SceneObject("A", root), new SceneObject("B", root)]);
        food.PrepareFood(Template.Make(game.Engine, "Fish", static _ => { }));

        // The number of fish is not the amount: 30 makes 25 and 4, 500 stops at two full schools
        // of 25, and 9 giant ones make a single fish.
        food.ReleaseFood(amount, isGiant);
        Assert.Equal([first, second], food.FoodGroup.Select(static group => group.Count));

        food.OnEatFood(0);
        food.Clear();
        food.ReleaseFood(amount, isGiant);
        Assert.Equal(first + second, food.GetFoodCount());
        // Counts active fish under the root as well, so one left swimming from the first release
        // would show up as a surplus.
        Assert.Equal(first + second, root.Children.Count(static fish => fish.Name == "Fish" && fish.IsActive));
    }

    [Fact]
    public void AFishDartsToItsAnchorAndSettlesWhereItBeganWhenItIsCalledOff()
    {
        using HeadlessGame game = new();
        SceneObject goal = new("Goal");
        (goal.Transform.Position, goal.Transform.LocalAngles) = (new Vector3(0, 0, 20), new Vector3(0, 90, 0));
        SharkFeedingFood fish = new SceneObject("Fish").AddScript<SharkFeedingFood>(food => food.AssembleAnchor = food.DashAnchor = goal.Transform);
        game.Frames(60);
        Assert.True(fish.Transform.Position.Z > 3);

        fish.m_attack = false;
        game.Frames(900);
        // Called off, the fish is back at the origin but faces as its anchor does, within about 8
        // degrees of X.
        Assert.True(fish.Transform.Position.Length() < 0.01f && fish.Transform.Forward.X > 0.99f);
    }

    /// <summary>
    /// Adds nothing of its own: what is tested is the base class.
    /// </summary>
    private sealed class Schools : FlockingFoodController;
}
