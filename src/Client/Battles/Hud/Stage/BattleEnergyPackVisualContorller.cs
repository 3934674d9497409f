using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shows the bubbles of a battle. A tap asks the battle for the bubble; what the battle gives flies to the shark's card.</summary>
public sealed class BattleEnergyPackVisualContorller : View
{
    private const float PopSeconds = 0.5f;

    private readonly List<BattleEnergyPackVisual> bubbles = [];
    private readonly Random random = new(1);

    /// <summary>Places of bubbles, beside what the player must see.</summary>
    public List<SceneObject> PackHolderList { get; } = [];

    public Template BubblePrefab { get; set; } = null!;

    public Template TapVFX { get; set; } = null!;

    public Template AutoPickupVFX { get; set; } = null!;

    public FlyingIcons Trail { get; set; } = null!;

    /// <summary>Has the cards to which what was collected flies.</summary>
    public BattleHUDController Cards { get; set; } = null!;

    public BattleStageHintHolder Hints { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case BattleEnergyCommand { EnergyCmdType: BattleEnergyCommand.eCmdType.PACK_ADD, Pack: { } pack }:
                AddPackVisual(pack);
                break;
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

    /// <remarks>Its place is chosen by the view's own chance: that of the battle belongs to the battle.</remarks>
    private void AddPackVisual(BattleEnergyPack pack)
    {
        List<SceneObject> free = PackHolderList.FindAll(holder => !bubbles.Exists(bubble => bubble.SceneObject.Parent == holder));
        if (free.Count == 0)
        {
            return;
        }

        SceneObject holder = free[random.Next(free.Count)];
        BattleEnergyPackVisual visual = BubblePrefab.Copy(holder).GetScript<BattleEnergyPackVisual>()!;
        visual.Data = pack;
        visual.From = -holder.GetScript<Placement>()!.Area.Centre + (SceneObject.GetScript<Placement>()!.Size / 2);
        visual.Clicked += () =>
        {
            if (BattleManager?.Service is { } battle && visual.TakeTap(battle.Frame))
            {
                BattleManager.Collect(pack);
            }
        };
        bubbles.Add(visual);
    }

    private void RemovePackVisual(BattleEnergyPackVisual visual, BattleEnergyCommand removal)
    {
        bubbles.Remove(visual);
        Vector2 place = visual.SceneObject.GetScript<Placement>()!.ScreenMiddle;
        bool isPlayers = removal.Shark is { Group: Battle.BattleGroup.PLAYER };
        SceneObject pop = (isPlayers ? TapVFX : AutoPickupVFX).Copy(SceneObject);
        BattleScreenPoints.Put(pop, place);
        pop.Destroy(PopSeconds);
        visual.SceneObject.Destroy();
        AudioManager?.Play(isPlayers ? "ZOLTUIBattleBubblePopPlayerOs" : "ZOLTUIBattleBubblePopAutoOs");
        if (removal is not { DisplayPickUpHint: true, Shark: { } collector })
        {
            return;
        }

        BattleEnergyPackData so = visual.Data.SO;
        if (isPlayers)
        {
            Hints.Print(place, BattleSkillTexts.PatchLocWithParams(so.DescLocalization, so.DescParams), so.PackIcon);
        }

        if (so.trailVFX && Cards.CardOf(collector) is { } card)
        {
            Trail.Fly(so.PackIcon, place, card.SharkAvatarImage.Placement.ScreenMiddle, 1);
        }
    }
}
