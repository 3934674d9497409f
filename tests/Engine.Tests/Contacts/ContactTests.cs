/*
 * Checks the collider world from two sides: rays that list what they hit, and listeners that log
 * contacts while a body moves. Both tests build their colliders with Add in a headless game, which
 * xUnit creates anew with the class for each test and disposes afterwards.
 */
using System.Numerics;

namespace Vantor.Tests;

public sealed class ContactTests : IDisposable
{
    private readonly HeadlessGame game = new();

    private ColliderWorld World => game.Engine.Part<ColliderWorld>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ARayMeetsEverythingNearestFirstAtItsPresentPlace()
    {
        BoxCollider house = Add<BoxCollider>("house", new(0, 0, 20), c => c.Size = new(4));
        SphereCollider shark = Add<SphereCollider>("shark", new(0, 0, 10), c => c.Radius = 2);
        Add<SphereCollider>("around the eye", Vector3.Zero, c => c.Radius = 3);
        Add<SphereCollider>("behind", new(0, 0, -10), c => c.Radius = 2);
        var ray = new Ray(Vector3.Zero, Vector3.UnitZ);

        // The shark's centre at 10 less its radius of 2 gives 8, and the house at 20 less half its
        // size of 4 gives 18. The sphere that the ray starts in and the one behind it are no hits.
        Assert.Equal([("shark", 8f), ("house", 18f)], World.Meet(ray).Select(h => (h.SceneObject.Name, h.Distance)));
        Assert.Equal(new Vector3(0, 0, 18), World.Meet(ray)[1].Point);
        Assert.Single(World.Meet(ray, length: 10));

        // No frame runs between these changes and the rays, so a new place, layer or active state
        // must count at once.
        shark.Transform.Position = new(0, 0, 30);
        Assert.Equal(["house", "shark"], World.Meet(ray).Select(h => h.SceneObject.Name));
        house.SceneObject.Layer = 3;
        Assert.Equal(["shark"], World.Meet(ray, layers: ~Layers.Mask(3)).Select(h => h.SceneObject.Name));
        shark.SceneObject.Active = false;
        Assert.Equal(["house"], World.Meet(ray).Select(h => h.SceneObject.Name));
    }

    [Fact]
    public void ABodyAndATriggerHearOfTheirContactOnce()
    {
        Ears gate = Add<BoxCollider>("gate", Vector3.Zero, c => c.IsTrigger = true).SceneObject.AddScript<Ears>();
        gate.Transform.LocalAngles = new(0, 45, 0);
        Ears diver = Add<SphereCollider>("diver", new(5, 0, 0), _ => { }).SceneObject.AddScript<Ears>();
        Add<BoxCollider>("wall", new(0.2f, 0, 0), c => c.IsTrigger = true);
        diver.SceneObject.AddScript<Body>();

        // Goes from far outside over two places near the gate's edge to the centre and back; the
        // second 0 would reveal a contact that is reported again while it lasts.
        foreach (float x in new[] { 5, 1.25f, 1.15f, 0, 0, 5 })
        {
            diver.Transform.Position = new(x, 0, 0);
            game.Frame();
        }

        Assert.Equal(["+diver", "-diver"], gate.Heard);
        // Sorted with begins before ends and names descending, so the order in which gate and wall
        // report is left open.
        Assert.Equal(["+wall", "+gate", "-wall", "-gate"], diver.Heard.OrderBy(h => h[0] == '-').ThenByDescending(h => h));
    }

    private static T Add<T>(string name, Vector3 at, Action<T> setUp)
        where T : Collider, new()
    {
        T collider = new SceneObject(name).AddScript(setUp);
        collider.Transform.Position = at;
        return collider;
    }

    private sealed class Ears : Script, IContactListener
    {
        public List<string> Heard { get; } = [];

        public void OnContactBegan(Collider other) => Heard.Add("+" + other.SceneObject.Name);

        public void OnContactEnded(Collider other) => Heard.Add("-" + other.SceneObject.Name);
    }
}
