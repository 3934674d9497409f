/*
 * Fills the party's animal places when the creatures are called in, and empties them when the
 * party ends. The guests are chosen by PartyAnimals; each is copied under its own spawn anchor,
 * set wandering around the wander anchor of the same index, and told to dance.
 */
using Vantor;
using ZOLT.Party.Command;

namespace ZOLT.Party;

/// <summary>Brings the sea animals that dance over the floor.</summary>
public sealed class PartyAnimalController : View
{
    private readonly List<SceneObject> animals = [];

    public List<SceneObject> _tSpawnAnchors { get; } = [];

    /// <summary>One for each place at which an animal appears.</summary>
    public List<SceneObject> _tWanderAnchors { get; } = [];

    public float AnimalWanderSpeed { get; set; } = 4;

    public float AnimalRotateSpeed { get; set; } = 0.5f;

    public float AnimalLength { get; set; } = 12;

    public string _defaultAnimTrigger { get; set; } = PartyAnimals.Dance;

    public override void OnMessage(IMessage message)
    {
        // Runs for both messages: PartyEnd only clears, while InitCreatures replaces whatever is
        // there.
        animals.ForEach(static animal => animal.Destroy());
        animals.Clear();
        if (message.Body is PartyCommand_InitCreatures { Party: var party })
        {
            // With 6 spawn anchors and an AnimalCount of 4, 4 animals come. Spawn uses the same
            // index for _tWanderAnchors, so that list must be at least as long.
            int places = Math.Min(_tSpawnAnchors.Count, party.VisualConfig.AnimalCount);
            animals.AddRange(PartyAnimals.Invite(party.Config, places, Engine.Random).Select(Spawn));
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PartyCommandType.InitCreatures, PartyCommandType.PartyEnd]);
        base.OnCreated();
    }

    private SceneObject Spawn(SeaAnimalConfigItem row, int place)
    {
        SceneObject animal = PartyAnimals.Copy(row, _tSpawnAnchors[place], AnimalLength);
        // The index as text, "0", "1" and so on, is the name that
        // PartyBehaviourAnimalBubbleCreator puts in a bubble's TargetUid.
        animal.AddScript<PartyAnimalVisual>(visual => visual.Uid = place.ToString());
        WanderBehaviour wander = animal.AddScript<WanderBehaviour>();
        wander.SetSpeed(AnimalWanderSpeed, AnimalRotateSpeed);
        wander.SetAnchor(_tWanderAnchors[place]);
        wander.Init(this);
        wander.Enter(null);
        animal.GetScript<Animator>()!.SetTrigger(_defaultAnimTrigger);
        return animal;
    }
}
