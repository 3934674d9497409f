/*
 * Shows the party's commands on the creatures of the stage. The base class hangs bubbles on the
 * creature whose Uid a command names and bursts them on removal or when time is over; two hooks
 * let a subclass react. Animals add nothing to this, while sharks also change tint, dance at
 * random moments and pass a dash on to their PartyWanderShark.
 */
using System.Numerics;
using Vantor;
using ZOLT.Party.Command;

namespace ZOLT.Party;

/// <summary>A creature on the stage. It carries the bubbles that the party gives it.</summary>
public abstract class PartyCreatureVisual : View
{
    private readonly List<PartyBubbleVisual> bubbles = [];

    /// <summary>What the party calls it: a shark's uid, or an animal's number.</summary>
    public string Uid { get; set; } = "";

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            // Creatures all receive the command, so the Uid decides which one carries the bubble.
            // The bubble is made a child of the creature and moves with it.
            case PartyCommand_CreateBubble command when command.BubbleData.TargetUid == Uid:
                SceneObject bubble = command.BubbleData.BubblePrefabLinkProperty(command.Party.VisualConfig).Copy(SceneObject);
                bubbles.Add(bubble.AddScript<PartyBubbleVisual>(visual => visual.Init(command.BubbleData, command.BubbleBehaviour)));
                OnBubbleCreated(command);
                break;
            case PartyCommand_RemoveBubble command when command.BubbleData.TargetUid == Uid:
                Burst(visual => visual.Data == command.BubbleData);
                break;
            case PartyCommand_PartyTimeOver:
                BurstAll();
                break;
        }
    }

    public void BurstAll() => Burst(static _ => true);

    protected virtual void OnBubbleCreated(PartyCommand_CreateBubble command)
    {
    }

    protected virtual void OnBubbleDisappear()
    {
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PartyCommandType.CreateBubble, PartyCommandType.RemoveBubble, PartyCommandType.PartyTimeOver]);
        base.OnCreated();
    }

    /// <summary>
    /// FindAll makes a separate list, so bubbles is not being walked while they burst. The hook
    /// runs once per call, however many bubbles matched, even none.
    /// </summary>
    private void Burst(Predicate<PartyBubbleVisual> which)
    {
        bubbles.FindAll(which).ForEach(static bubble => bubble.Burst());
        bubbles.RemoveAll(which);
        OnBubbleDisappear();
    }
}

public sealed class PartyAnimalVisual : PartyCreatureVisual;

/// <summary>A guest: it dances between the meals, and turns golden while it is offered the level reward.</summary>
public sealed class PartySharkVisual : PartyCreatureVisual
{
    /// <summary>Each school that is let out adds one, so the guests grow livelier until they eat.</summary>
    private readonly List<Routine> dances = [];

    public override void OnMessage(IMessage message)
    {
        // The base has to see the message too, or sharks would get no bubbles.
        base.OnMessage(message);
        if (message.Body is PartyCommand_SpawnFood)
        {
            dances.Add(StartRoutine(Dance()));
        }
        else if (message.Body is PartyCommand_SharkDashToFood dash)
        {
            // A dash by one guest calms them all: each shark stops its own dances, and they resume
            // with the next SpawnFood. Only the guest named by FishId swims off.
            dances.ForEach(static dance => dance.Stop());
            dances.Clear();
            if (dash.FishId == Uid)
            {
                SceneObject.GetScript<PartyWanderShark>()!.Dash(dash);
            }
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PartyCommandType.SpawnFood, PartyCommandType.SharkDashToFood]);
        base.OnCreated();
    }

    protected override void OnStart() => dances.Add(StartRoutine(Dance()));

    protected override void OnBubbleCreated(PartyCommand_CreateBubble command) => Tint(command.Party.VisualConfig.RewardSharkTint);

    /// <summary>
    /// White takes back the tint that OnBubbleCreated set.
    /// </summary>
    protected override void OnBubbleDisappear() => Tint(Vector3.One);

    private void Tint(Vector3 color)
    {
        foreach (SkinnedMeshRenderer skin in SceneObject.GetScriptsInTree<SkinnedMeshRenderer>(includeInactive: true))
        {
            skin.Overrides.SetVector("tint", new Vector4(color, 1));
        }
    }

    /// <summary>
    /// Runs until it is stopped from outside. Each routine triggers after 1 to 8 seconds, so with
    /// three in dances a guest gets at least three triggers in about 8 seconds instead of one.
    /// </summary>
    private IEnumerator<Wait?> Dance()
    {
        while (true)
        {
            yield return Wait.Seconds(Engine.Random.Range(1f, 8f));
            SceneObject.GetScript<Animator>()?.SetTrigger("FeelGreat");
        }
    }
}
