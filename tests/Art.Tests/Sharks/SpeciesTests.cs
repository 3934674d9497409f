/*
 * Checks the stock of sharks: recipes and pictures against the design tables, meshes against
 * triangle budgets, outlines against each other, and how long loaded templates are kept. xUnit
 * shares one tank among the tests of this class and runs them one after another, so templates
 * loaded by one may still be held in the next. The two tests that walk through species and bosses
 * gather their faults and fail once at the end, so a single run names them together.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Art.Tests.Sharks;

public sealed class SpeciesTests : IClassFixture<SharkTank>
{
    private readonly SharkTank tank;

    public SpeciesTests(SharkTank tank) => this.tank = tank;

    [Fact]
    public void EveryAnimalOfTheDesignTablesHasItsRecipeAndPictures()
    {
        StaticBreedConfig breeds = new();
        // ToDictionary throws on a repeated name, so a boss and a species can't share one.
        Dictionary<string, SharkRecipe> recipes = tank.Models.Species.Concat(tank.Models.Bosses).ToDictionary(recipe => recipe.Name);
        List<string> gaps = [];
        foreach ((string name, string tag) in breeds.FindAll().Select(breed => (breed.mesh_id, breed.tag))
            .Concat(new StaticBossBreedConfig().FindAll().Select(boss => (boss.mesh_id, boss.tag))))
        {
            // A recipe of the wrong class is a gap just like a missing one; the message tells them
            // apart by whether recipe is null.
            if (!recipes.TryGetValue(name, out SharkRecipe? recipe) || recipe.Class != tag)
            {
                gaps.Add($"{name} ({tag}): {(recipe is null ? "no recipe" : "is a " + recipe.Class)}");
            }
        }

        // A breed needs 18 pictures, six kinds each for the plain name, _Baby and _Master. A breed
        // still to come needs only the six of its plain name, and a name used twice is asked for
        // once.
        foreach (string visual in breeds.FindAll().SelectMany(breed => (string[])[breed.mesh_id, breed.mesh_id + "_Baby", breed.mesh_id + "_Master"])
            .Concat(breeds.FindAllComingSoon().Select(breed => breed.mesh_id).Distinct()))
        {
            gaps.AddRange(new[] { "", "-face", "-round", "-print", "-fossil", "-ghost" }
                .Select(kind => $"shark-{visual}{kind}").Where(icon => !IconLibrary.Has(icon)));
        }

        Assert.True(gaps.Count == 0, string.Join('\n', gaps));
        Assert.NotNull(tank.Game.Engine.Assets.Load<Template>(new SharkVisual("ComingSoon").Path));
    }

    /// <summary>Each takes ten megabytes as long as anybody holds it.</summary>
    [Fact]
    public void OfManySharksThatFilledAPageTheLastStayAtHandAndTheFirstGo()
    {
        Template[] seen = [.. Enumerable.Range(0, 10).Select(Load)];

        // The last one is asked for before the first, because loading the first again could push
        // another out.
        Assert.Same(seen[^1], Load(9));
        Assert.NotSame(seen[0], Load(0));
        // Letting go of a template must not end it, since somebody, here the test, may still hold
        // it.
        Assert.False(seen[0].IsDead);

        Template Load(int number) => tank.Game.Engine.Assets.Load<Template>(new SharkVisual(tank.Models.Species[number].Name).Path)!;
    }

    /// <summary>Holes, lost joints and places without a number show up as black or exploding skins.</summary>
    [Fact]
    public void AllBodiesAreSoundAndKeepToTheirBudget()
    {
        // Species are built on several threads at once, and adding to a plain List from all of
        // them could lose entries.
        ConcurrentBag<string> faults = [];
        Parallel.ForEach(tank.Models.Species.Concat(tank.Models.Bosses), species =>
        {
            SharkRecipe baby = SharkVariants.Of(species, isBaby: true, "");
            foreach ((SharkRecipe recipe, SharkDetail detail, int budget) in ((SharkRecipe, SharkDetail, int)[])
                [(species, SharkDetail.Stage, 17000), (species, SharkDetail.Village, 2500), (species, SharkDetail.Crowd, 900),
                    (baby, SharkDetail.Village, 2500)])
            {
                SharkClay clay = SharkSculptor.Build(recipe, detail);
                MeshData mesh = clay.Mesh;
                mesh.Verify();
                // The squared length isn't finite as soon as one coordinate is NaN or infinite, so
                // one check covers all three. The product with One adds up the four weights, which
                // must make 1 to within 0.01.
                bool isWhole = mesh.Positions.TrueForAll(static place => float.IsFinite(place.LengthSquared()))
                    && mesh.Normals.TrueForAll(static normal => MathF.Abs(normal.Length() - 1) < 0.01f)
                    && mesh.Joints.TrueForAll(joints => joints.Joint0 < clay.Rig.JointCount && MathF.Abs(Vector4.Dot(joints.Weights, Vector4.One) - 1) < 0.01f);
                if (!isWhole || mesh.TriangleCount > budget || mesh.Positions.Count > MeshData.MaxVertices)
                {
                    faults.Add(
                        $"{species.Name}{(recipe == species ? "" : " as a baby")}: "
                        + $"{mesh.TriangleCount} triangles of {budget}, {(isWhole ? "whole" : "broken")}");
                }
            }
        });
        Assert.True(faults.IsEmpty, string.Join('\n', faults));
    }

    [Fact]
    public void NoTwoSpeciesShareBothOutlineAndPattern()
    {
        // Only both together make twins: an overlap of 0.95 passes with different patterns, and so
        // does a shared pattern with an overlap of 0.85.
        IEnumerable<OutlinePair> twins = SharkOutlines.MostAlike(tank.Models.Species, 300).Where(pair => pair.SharesPattern && pair.Overlap > 0.91f);
        Assert.Empty(twins);
    }

    /// <summary>Cards of two players must look the same, whatever thread painted them.</summary>
    [Fact]
    public void PicturesComeOutTheSameEveryTime()
    {
        Picture[] pictures = new Picture[4];
        // Each turn writes only its own slot, so the array needs no lock.
        Parallel.For(0, pictures.Length, i => pictures[i] = IconLibrary.Paint("shark-Tiger_Shark", 80, 80));
        Assert.All(pictures, picture => Assert.Equal(pictures[0].Pixels, picture.Pixels));
        // Four empty pictures would be equal too, so 15 to 80 percent of the pixels must be fully
        // opaque, which is 960 to 5120 of 6400.
        Assert.InRange(pictures[0].Pixels.Count(static pixel => pixel.A == 255) / (float)pictures[0].Pixels.Length, 0.15f, 0.8f);
    }
}
