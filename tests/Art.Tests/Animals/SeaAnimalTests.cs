/*
 * Loads sea animals as templates, lets them move in a headless game and measures the result. One
 * test compares baked poses of the skin to find animals that stay stiff or burst apart; the other
 * reads joint transforms to check the lean in a turn. Begin prepares the game for both, and the
 * caller disposes of it.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Tests.Animals;

public sealed class SeaAnimalTests
{
    /// <summary>The clips are made by rule: a joint that they miss leaves an animal stiff, a wrong one tears it apart.</summary>
    [Fact]
    public void EveryAnimalOfTheDesignTablesSwimsInOnePiece()
    {
        using HeadlessGame game = Begin();
        string[] prey = ["Diver_1", "Submarine_Small", "Submarine_Big", "Clownfish", "Lobster", "Cowfish", "Octopus", "Tuna", "LionFish"];
        List<string> gaps = [];
        foreach (string name in new StaticSeaAnimalConfig().GetByPrefix("9000").Select(animal => animal.mesh).Concat(prey))
        {
            if (game.Engine.Assets.Load<Template>(VillageArtMaker.Animals + name) is not { } template)
            {
                gaps.Add($"{name}: no model");
                continue;
            }

            SceneObject animal = template.Copy();
            SkinnedMeshRenderer skin = animal.FindChild("Body")!.GetScript<SkinnedMeshRenderer>()!;
            // Two frames pass before the first pose is baked, so that it is one of the running
            // animation.
            game.Frames(2);
            MeshData before = skin.BakePose();
            float resting = skin.Mesh!.Data.ComputeBounds().Radius;
            game.Run(0.37);
            MeshData after = skin.BakePose();
            float moved = before.Positions.Zip(after.Positions, Vector3.Distance).Max();
            float swimming = after.ComputeBounds().Radius;
            // With a resting radius of 2 the swimming one must stay below 2.5. The negated
            // comparison also catches a radius that is not a number.
            if (moved < 0.01f || !(swimming < resting * 1.25f))
            {
                gaps.Add($"{name}: moved {moved:0.000}, radius {resting:0.00} became {swimming:0.00}");
            }

            animal.Destroy();
        }

        Assert.True(gaps.Count == 0, string.Join('\n', gaps));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void AnAnimalLeansIntoItsTurnWithItsTailOnTheInside(int side)
    {
        using HeadlessGame game = Begin();
        SceneObject animal = game.Engine.Assets.Load<Template>(VillageArtMaker.Animals + "Narwhal_1")!.Copy();
        animal.AddScript<AnimalSteering>();
        // The side is 1 or -1, and multiplying by it below folds both turns into the same ranges.
        animal.GetScript<Animator>()!.Set(AnimalSteering.Aside, side);
        game.Run(3);
        SceneObject part = animal.FindChild("Body")!;
        // For an axis of length one this means a lean of about 24 to 37 degrees.
        Assert.InRange(part.Transform.Right.Y * side, -0.6f, -0.4f);
        // Follows the spine joint by joint to its last one, which stands for the tail.
        while (part.Children.FirstOrDefault(static child => child.Name.StartsWith("Spine", StringComparison.Ordinal)) is { } next)
        {
            part = next;
        }

        Assert.InRange(part.Transform.Position.X * side, 0.1f, 3);
    }

    private static HeadlessGame Begin()
    {
        HeadlessGame game = new();
        game.Engine.Assets.AddSource(ContentFolder.OfGame());
        game.Engine.Assets.Types.Add(typeof(AnimalRecipe).Assembly);
        game.Engine.Assets.AddMaker(new VillageArtMaker());
        return game;
    }
}
