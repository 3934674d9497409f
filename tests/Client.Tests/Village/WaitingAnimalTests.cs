/*
 * Lets an animal swim from several starting points to an anchor and checks that it ends there
 * without its nose tilted up or down.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Village;

public sealed class WaitingAnimalTests
{
    /// <summary>Animals that bring something, or wish for something, wait where the player looks at them for minutes.</summary>
    [Theory]
    [InlineData(0, 25, 0)]
    [InlineData(2, 6, 1)]
    [InlineData(-40, -20, 3)]
    public void WhoeverHasSwumToItsPlaceLiesThereLevel(float x, float y, float z)
    {
        using VillageStage stage = new();
        SceneObject animal = new("Animal");
        animal.Transform.Position = new Vector3(x, y, z);
        animal.Transform.Rotation = Angles.ToRotation(0, 90, 0);
        WanderBehaviour way = animal.AddScript<WanderBehaviour>();
        // The new object stands at the origin, so the length of the animal's position below is its
        // distance from the anchor.
        way.SetAnchor(new SceneObject("Place"));
        way.SetSpeed(6, 0.8f);
        way.Init(this);
        way.Enter(null);
        stage.Game.Run(40);
        Assert.True(animal.Transform.Position.Length() < 0.1f, $"It is at {animal.Transform.Position}.");
        // For a direction of length 1, a height of 0.03 is a tilt of about 1.7 degrees.
        Assert.InRange(animal.Transform.Forward.Y, -0.03f, 0.03f);
    }
}
