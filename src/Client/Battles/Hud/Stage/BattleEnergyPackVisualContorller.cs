/*
 * Mirrors the battle's energy packs as bubbles on free holders. Packs come and go only by the
 * battle's commands: a tap merely calls Collect, and the bubble stays until PACK_REMOVED arrives.
 * The model chooses which set of holders is in use, and a change of model moves the living bubbles
 * over. A removal pops the bubble, may send its icon to a card, and passes a hint command on for
 * the text.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shows the bubbles of a battle. A tap asks the battle for the bubble; what the battle gives flies to the shark's card.</summary>
public sealed class BattleEnergyPackVisualContorller : View
{
    private const float PopSeconds = 0.5f;

    /// <summary>
    /// Also decides which holders are taken, so a bubble must leave this list when it is destroyed.
    /// </summary>
    private readonly List<BattleEnergyPackVisual> bubbles = [];

    public enum eModel
    {
        /// <summary>The sharks dash at each other through the bubbles.</summary>
        CRASH = 0,
        FIGHT = 1,
    }

    public eModel Model { get; private set; }

    /// <summary>Places of bubbles in a fight, beside the fighters.</summary>
    public List<SceneObject> PackHolderList { get; } = [];

    /// <summary>Their places before it.</summary>
    public List<SceneObject> PackHolderList_CRASH { get; } = [];

    public Template BubblePrefab { get; set; } = null!;

    public Template TapVFX { get; set; } = null!;

    public Template AutoPickupVFX { get; set; } = null!;

    public FlyingIcons Trail { get; set; } = null!;

    /// <summary>Has the cards to which what was collected flies.</summary>
    public BattleHUDController Cards { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case BattleRoundStartCommand:
                Init(eModel.CRASH);
                break;
            case BattleFightStartCommand:
                Init(eModel.FIGHT);
                break;
            case BattleFightEndCommand:
                ClearAllPackVisual();
                break;
            case BattleEnergyCommand { EnergyCmdType: BattleEnergyCommand.eCmdType.PACK_ADD, Pack: { } pack }:
                AddPackVisual(pack);
                break;
            // A pack that never got a bubble finds no match here, and its removal is ignored.
            case BattleEnergyCommand { EnergyCmdType: BattleEnergyCommand.eCmdType.PACK_REMOVED, Pack: { } pack } removal
                when bubbles.Find(bubble => bubble.Data == pack) is { } visual:
                RemovePackVisual(visual, removal);
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }

    protected override void OnUpdate()
    {
        // Bubbles are hidden in PASS and shown in FIND; other states leave them as they are.
        if (BattleManager.Display?.RoundSO_Current.State is (BattleRoundState.eState.PASS or BattleRoundState.eState.FIND) and var state)
        {
            foreach (BattleEnergyPackVisual bubble in bubbles)
            {
                bubble.SceneObject.Active = state == BattleRoundState.eState.FIND;
            }
        }
    }

    /// <summary>Bubbles that the battle keeps alive glide over to the other places.</summary>
    private void Init(eModel model)
    {
        // Starting the same model again leaves the bubbles alone.
        if (model != Model)
        {
            Model = model;
            foreach (BattleEnergyPackVisual bubble in bubbles)
            {
                // From is an offset from the holder, so the visible position is the holder's
                // centre plus From. With a centre of (300, 200) and an offset of (10, 0) that is
                // (310, 200).
                Vector2 from = bubble.SceneObject.Parent!.GetScript<Placement>()!.Area.Centre + bubble.From;
                // The new parent is set inside the loop, so the next search sees this holder as
                // taken. When none is free, the bubble keeps its old place.
                if (FindFreeHolder() is { } holder)
                {
                    bubble.SceneObject.Parent = holder;
                    // Keeps the bubble where it was seen as the glide begins: for (310, 200) and a
                    // new centre of (500, 400) the offset is (-190, -200), which then shrinks to
                    // zero.
                    bubble.From = from - holder.GetScript<Placement>()!.Area.Centre;
                }
            }
        }
    }

    private void ClearAllPackVisual()
    {
        bubbles.ForEach(static bubble => bubble.SceneObject.Destroy());
        bubbles.Clear();
    }

    /// <remarks>By the view's own chance: that of the battle belongs to the battle.</remarks>
    private SceneObject? FindFreeHolder()
    {
        // Depends on Model, so Init must set it before searching.
        List<SceneObject> free = (Model == eModel.FIGHT ? PackHolderList : PackHolderList_CRASH)
            .FindAll(holder => !bubbles.Exists(bubble => bubble.SceneObject.Parent == holder));
        return free.Count > 0 ? Engine.Random.Pick(free) : null;
    }

    private void AddPackVisual(BattleEnergyPack pack)
    {
        // With all holders taken the pack gets no bubble, and so cannot be tapped.
        if (FindFreeHolder() is not { } holder)
        {
            return;
        }

        BattleEnergyPackVisual visual = BubblePrefab.Copy(holder).GetScript<BattleEnergyPackVisual>()!;
        visual.Data = pack;
        // Starts the glide from the middle of this view. For a size of 1000 by 600 and a holder at
        // (800, 150), From is (-300, 150), which leads to (500, 300).
        visual.From = -holder.GetScript<Placement>()!.Area.Centre + (SceneObject.GetScript<Placement>()!.Size / 2);
        visual.Clicked += () =>
        {
            // TakeTap drops a repeat in the next frame: after a tap in frame 100, one in 101 is
            // ignored and one in 102 counts.
            if (BattleManager.Service is { } battle && visual.TakeTap(battle.Frame))
            {
                BattleManager.Collect(pack);
            }
        };
        bubbles.Add(visual);
    }

    private void RemovePackVisual(BattleEnergyPackVisual visual, BattleEnergyCommand removal)
    {
        bubbles.Remove(visual);
        // Read before the bubble is destroyed, since the pop, the flying icon and the hint all
        // start here.
        Vector2 place = visual.SceneObject.GetScript<Placement>()!.ScreenMiddle;
        // A removal without a shark counts as not the player's and gets the automatic pop and
        // sound.
        bool isPlayers = removal.Shark is { Group: Battle.BattleGroup.PLAYER };
        SceneObject pop = (isPlayers ? TapVFX : AutoPickupVFX).Copy(SceneObject);
        BattleScreenPoints.Put(pop, place);
        pop.Destroy(PopSeconds);
        visual.SceneObject.Destroy();
        AudioManager.Play(isPlayers ? "ZOLTUIBattleBubblePopPlayerOs" : "ZOLTUIBattleBubblePopAutoOs");
        // Without a hint the removal ends with the pop; no icon flies and no text is asked for.
        if (!removal.DisplayPickUpHint)
        {
            return;
        }

        // The icon flies only if the pack wants a trail and the collecting shark has a card.
        if (visual.Data.SO.trailVFX && removal.Shark is { } collector && Cards.CardOf(collector) is { } card)
        {
            AudioManager.Play("ZOLTUIBattleBubblePopAutoOs");
            Trail.Fly(visual.Data.SO.PackIcon, place, card.SharkAvatarImage.Placement.ScreenMiddle, 1);
        }

        // BattleStageHintHolder answers this with the text at Position. OnMessage here has no case
        // for this type, so the command does not come round again.
        BattleManager.SendMVCCommand(new BattleEnergyCommand(BattleEnergyCommand.eCmdType.PACK_HINT_TRIGGER, visual.Data, removal.Shark) { Position = place });
    }
}
