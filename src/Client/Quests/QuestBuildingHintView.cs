/*
 * Draws a bobbing disc with an icon at the quest building. A timer polls the quest service and
 * keeps the outcome in Shown, which Extent and Paint read. Board must be set before the first
 * tick, as QuestBuilding does while adding the script.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Calls the player to the notice board: a quest is done, or a new one hangs there.</summary>
public sealed class QuestBuildingHintView : VillageSign
{
    private const float Look = 0.1f;

    public enum Hint
    {
        None,
        NewQuest,
        UnclaimedQuest,
    }

    public Hint Shown { get; private set; }

    /// <summary>The board that shows the hint.</summary>
    [NotAuthored]
    public BuildingBase Board { get; set; } = null!;

    /// <summary>
    /// Has to hold the disc through its whole swing: the centre's y runs from -67 to -53, so with
    /// radius 54 the disc covers -121 to 1.
    /// </summary>
    public override Area Extent => Shown == Hint.None ? default : new Area(-57, -123, 114, 126);

    public override void Paint(Painter painter, Vector2 middle)
    {
        if (Shown == Hint.None)
        {
            return;
        }

        Vector2 centre = middle + new Vector2(0, (7 * (float)Math.Sin(painter.Now * 3)) - 60);
        bool isDone = Shown == Hint.UnclaimedQuest;
        painter.Disc(centre, 54, (isDone ? Skin.Kelp : Skin.Sun) with { Radius = 54 });
        painter.Icon(isDone ? "gift" : "quest", centre - new Vector2(0, 4), 70);
    }

    protected override void OnStart() => StartTimer(nameof(UpdateQuestHint), 0, UpdateQuestHint, Look);

    private void UpdateQuestHint()
    {
        // While the building is not working, Shown keeps its last value.
        if (Board.ConstructInfo?.data.IsWorking() == true)
        {
            // A reward to claim outranks a new quest.
            Shown = Client.Quest.Service.CanClaim() ? Hint.UnclaimedQuest : Client.Quest.Service.HasNew() ? Hint.NewQuest : Hint.None;
        }
    }
}
