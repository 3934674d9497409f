/*
 * Puts the party's sharks on the stage, swaps one that has been raised for its new model, and
 * removes them all at the end. Guests arrive one after another at shuffled places, while the
 * wander anchors rest until a delay has passed. The sharks dictionary holds who is present by fish
 * id, and every arrival, first or replacement, goes through Spawn.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.Client;
using ZOLT.GameAction.Party;
using ZOLT.Party.Command;

namespace ZOLT.Party;

/// <summary>Brings the player's sharks onto the stage.</summary>
public sealed class PartySharkController : View
{
    private const float ArrivalGap = 0.1f;
    /// <summary>
    /// Seconds. With 0.1 between arrivals, about twenty guests can appear before the anchors start
    /// to move.
    /// </summary>
    private const float AnchorsWait = 2;

    private readonly Dictionary<string, PartyWanderShark> sharks = [];
    private List<SceneObject> spawnOrder = [];
    private List<SceneObject> wanderOrder = [];

    public float PartyWanderSpeed { get; set; } = 4;

    public float PartyRotateSpeed { get; set; } = 0.5f;

    public float PartyDashSpeed { get; set; } = 10;

    public float PartyDashRotateSpeed { get; set; } = 3;

    public float LAUNCH_EATING_DIST { get; set; } = 15;

    public SharkQuality Quality { get; set; } = SharkQuality.High;

    /// <summary>Times the size that a shark has in the village.</summary>
    public float Size { get; set; } = 1;

    public List<SceneObject> _tSpawnAnchors { get; } = [];

    /// <summary>Each is moved by its parent, which rests until the guests have arrived.</summary>
    public List<SceneObject> _tWanderAnchors { get; } = [];

    public PartyFoodController _foodController { get; set; } = null!;

    /// <summary>Shows where a guest appears or grows.</summary>
    public Template? ArrivalVFX { get; set; }

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case PartyCommand_InitCreatures command:
                StartRoutine(Welcome(command.Party.PartyData.fishes));
                StartRoutine(DelayFunc(AnchorsWait, () => MoveAnchors(true)));
                break;
            // The guard itself takes the old shark out of the dictionary, which frees the id for
            // its successor. A shark that is not on the stage fails the guard, and nothing
            // happens.
            case PartyCommand_SharkTransform { NewFishData: var raised } when sharks.Remove(raised.Id, out PartyWanderShark? old):
                // Finishes a dash under way, so that its behaviour still hears that the food was
                // eaten; without a dash it does nothing.
                old.ForceEatFood();
                // The new model takes over parent, wander anchor and pose, so the old object must
                // live until these have been read.
                Spawn(raised, old.SceneObject.Parent!, old.m_wanderAnchor!, old.Transform);
                // Bubbles are children of the old model; they burst first, so that their
                // behaviours are told before the model is destroyed.
                old.SceneObject.GetScript<PartySharkVisual>()!.BurstAll();
                old.SceneObject.Destroy();
                break;
            case PartyCommand_PartyEnd:
                // Stops Welcome as well, or late guests would still appear after the stage is
                // cleared.
                StopRoutines();
                foreach (PartyWanderShark shark in sharks.Values)
                {
                    shark.SceneObject.Destroy();
                }

                sharks.Clear();
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PartyCommandType.InitCreatures, PartyCommandType.SharkTransform, PartyCommandType.PartyEnd]);
        base.OnCreated();
        spawnOrder = StartPartyActionHelper.Shuffle(_tSpawnAnchors, () => Engine.Random.Value);
        wanderOrder = StartPartyActionHelper.Shuffle(_tWanderAnchors, () => Engine.Random.Value);
        MoveAnchors(false);
    }

    private void MoveAnchors(bool move) => _tWanderAnchors.ForEach(anchor => anchor.Parent!.Active = move);

    /// <summary>
    /// Guests beyond the number of spawn places are not shown. A uid without a fish leaves its
    /// place empty but still costs the gap.
    /// </summary>
    private IEnumerator<Wait?> Welcome(List<string> guests)
    {
        for (int i = 0; i < Math.Min(guests.Count, spawnOrder.Count); i++)
        {
            if (DataManager.Fishes!.Get(guests[i]) is { } fish)
            {
                // Wander anchors may be shared: with 3 of them, guests 0 and 3 follow the same
                // one. At least one is needed, since the remainder by zero throws.
                Spawn(fish, spawnOrder[i], wanderOrder[i % wanderOrder.Count], spawnOrder[i].Transform);
            }

            yield return Wait.Seconds(ArrivalGap);
        }
    }

    private void Spawn(FishData fish, SceneObject parent, SceneObject wanderAnchor, Transform pose)
    {
        // Without a template the error is logged and the shark gets no entry in the dictionary.
        if (Engine.Assets.Load<Template>(new SharkVisual(fish.VisualId, Quality, !fish.IsAdult).Path) is not { } template)
        {
            Engine.Log.Error("no shark prefab for " + fish.VisualId);
            return;
        }

        SceneObject model = template.Copy(parent, pose.Position, pose.Rotation);
        // Multiplies the template's own scale instead of replacing it.
        model.Transform.LocalScale *= Size * VillageSettings.Instance.SharkScale.GetSharkScale(GlobalSharkScaleConfig.eFeature.VILLAGE, fish.LastBreakLevel);
        sharks[fish.Id] = model.AddScript<PartyWanderShark>(shark =>
        {
            (shark.PartyWanderSpeed, shark.PartyRotateSpeed) = (PartyWanderSpeed, PartyRotateSpeed);
            shark.DASH_SPEED = PartyDashSpeed;
            shark.DASH_ROTATE_SPEED = PartyDashRotateSpeed;
            shark.LAUNCH_EATING_DIST = LAUNCH_EATING_DIST;
            (shark.m_wanderAnchor, shark.FoodController) = (wanderAnchor, _foodController);
        });
        // Bubbles and dashes find their shark by this id.
        model.AddScript<PartySharkVisual>(visual => visual.Uid = fish.Id);
        ArrivalVFX?.Copy(null, pose.Position, Quaternion.Identity);
    }
}
