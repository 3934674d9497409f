/*
 * Keeps the list of enabled colliders and the pairs that touch at present. Colliders enter and
 * leave through Add and Remove as their scripts are switched on and off. In the Contacts phase,
 * FindContacts first looks for new pairs around each trigger, then ends the pairs whose shapes
 * have parted, and Tell passes both kinds of news to the listeners on either object. Ray queries
 * read the same list but leave the pairs alone.
 */
namespace Vantor;

/// <summary>All colliders at work: answers rays and tells of contacts between moving bodies and triggers.</summary>
public sealed class ColliderWorld
{
    private readonly GameEngine engine;
    private readonly List<Collider> colliders = [];
    private readonly HashSet<(Collider, Collider)> touching = [];
    private readonly List<(Collider A, Collider B)> ended = [];

    public ColliderWorld(GameEngine engine)
    {
        this.engine = engine;
        engine.Phases.Add(FramePhase.Contacts, FindContacts);
        engine.Part<ColliderTouches>();
    }

    /// <summary>All colliders that a ray enters, nearest first.</summary>
    public List<RayHit> Meet(Ray ray, float length = float.PositiveInfinity, int layers = -1)
    {
        List<RayHit> hits = [];
        Meet(ray, hits, length, layers);
        return hits;
    }

    /// <summary>As the other, into a list that is emptied first.</summary>
    public void Meet(Ray ray, List<RayHit> into, float length = float.PositiveInfinity, int layers = -1)
    {
        into.Clear();
        foreach (Collider collider in colliders)
        {
            // The default mask of -1 has each bit set, so it passes all layers. A hit at exactly
            // the given length still counts.
            if ((layers & (1 << collider.SceneObject.Layer)) == 0 || collider.Meet(ray) is not { } distance || distance > length)
            {
                continue;
            }

            // Insertion keeps the list sorted as it grows: distances 5, 2, 3 give 5, then 2 5,
            // then 2 3 5. Equal distances stay in collider order.
            int place = into.Count;
            while (place > 0 && into[place - 1].Distance > distance)
            {
                place--;
            }

            into.Insert(place, new RayHit(collider, ray.At(distance), distance));
        }
    }

    internal void Add(Collider collider) => colliders.Add(collider);

    /// <summary>Contacts of a collider that vanishes end without a word.</summary>
    internal void Remove(Collider collider)
    {
        colliders.Remove(collider);
        touching.RemoveWhere(pair => pair.Item1 == collider || pair.Item2 == collider);
    }

    private void FindContacts()
    {
        int count = colliders.Count;
        // Listeners may add or remove colliders meanwhile: the count taken before keeps the loop
        // from growing, the second test keeps the index in range.
        for (int i = 0; i < count && i < colliders.Count; i++)
        {
            if (colliders[i].IsTrigger)
            {
                FindContacts(colliders[i]);
            }
        }

        // Parted pairs are gathered first and told later, because a listener that disables a
        // collider changes this set, which must not happen while it is enumerated.
        foreach ((Collider a, Collider b) in touching)
        {
            if (!a.Shape.Touches(b.Shape))
            {
                ended.Add((a, b));
            }
        }

        foreach ((Collider a, Collider b) in ended)
        {
            touching.Remove((a, b));
            Tell(a, b, began: false);
            Tell(b, a, began: false);
        }

        ended.Clear();
    }

    private void FindContacts(Collider trigger)
    {
        ContactShape shape = trigger.Shape;
        for (int i = 0; i < colliders.Count; i++)
        {
            Collider other = colliders[i];
            // Two triggers find each other from both sides, so the pair is looked up in either
            // order. A moving body is needed only to begin a contact; ending one depends on the
            // shapes alone.
            if (other.SceneObject == trigger.SceneObject || touching.Contains((trigger, other)) || touching.Contains((other, trigger))
                || (!IsMoving(trigger) && !IsMoving(other)) || !shape.Touches(other.Shape))
            {
                continue;
            }

            // Recorded before anyone is told, so that a listener which disables one of the two
            // also clears this pair through Remove.
            touching.Add((trigger, other));
            Tell(trigger, other, began: true);
            Tell(other, trigger, began: true);
        }
    }

    private static bool IsMoving(Collider collider) => collider.SceneObject.GetScriptInParents<Body>() is not null;

    private void Tell(Collider collider, Collider other, bool began)
    {
        IReadOnlyList<Script> scripts = collider.SceneObject.Scripts;
        for (int i = 0; i < scripts.Count; i++)
        {
            if (scripts[i] is IContactListener listener and Script { IsRunning: true })
            {
                engine.Guard.Run(scripts[i], _ =>
                {
                    if (began)
                    {
                        listener.OnContactBegan(other);
                    }
                    else
                    {
                        listener.OnContactEnded(other);
                    }
                });
            }
        }
    }
}
