using Vantor;

namespace ZOLT.Party;

/// <summary>The places around the ship. One animal after the other swims out to its own and dances there.</summary>
public sealed class PartyHouseSeaAnimalsAnchorCollection : View
{
    private readonly List<SceneObject> shown = [];
    private List<SeaAnimalConfigItem> invited = [];

    public List<PartyHouseSeaAnimalsTrackStruct> Tracks { get; } = [];

    /// <summary>Share of a track in a second.</summary>
    public float SeaAnimalsSpeed { get; set; } = 0.5f;

    public float AnimalLength { get; set; } = 6;

    public int AnimalsCount => Tracks.Count;

    public int CurrentSeaAnimalsCount => shown.Count;

    /// <summary>The animals of another party take the place of those that are there.</summary>
    public void PushParty(List<SeaAnimalConfigItem> animals)
    {
        StopRoutines();
        shown.ForEach(static animal => animal.Destroy());
        shown.Clear();
        invited = animals;
    }

    /// <param name="progress">From 0, nobody has come, to 1, all are there.</param>
    public void UpdatePartyPrepareProgression(float progress)
    {
        while (shown.Count < Math.Min((int)(Tracks.Count * progress), invited.Count))
        {
            PartyHouseSeaAnimalsTrackStruct track = Tracks[shown.Count];
            SceneObject animal = PartyAnimals.Copy(invited[shown.Count], track.Path.Moved!.SceneObject, AnimalLength);
            shown.Add(animal);
            StartRoutine(Travel(animal, track));
        }
    }

    private IEnumerator<Wait?> Travel(SceneObject animal, PartyHouseSeaAnimalsTrackStruct track)
    {
        yield return Wait.Over(1 / SeaAnimalsSpeed, Easing.Linear, share => track.Path.Seek(share));
        animal.GetScript<Animator>()!.SetTrigger(PartyAnimals.Dance);
        Transform holder = track.Path.Moved!;
        yield return Wait.Over(1 / SeaAnimalsSpeed, Easing.Linear, share =>
            holder.Rotation = Blend.Lerp(holder.Rotation, Angles.ToRotation(0, track.IdleTurn, 0), share));
    }
}

/// <summary>The way of one animal; what the path moves is its holder.</summary>
[Authored]
public sealed class PartyHouseSeaAnimalsTrackStruct
{
    public PathMover Path { get; set; } = null!;

    /// <summary>Where it looks when it has arrived, in degrees around the upright axis.</summary>
    public float IdleTurn { get; set; }
}
