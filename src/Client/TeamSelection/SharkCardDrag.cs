using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets a card be pulled into a team, to another place of it, or out of it.</summary>
/// <remarks>Cards of a list follow the finger when it pulls sideways or has rested a moment; else the list scrolls.</remarks>
public sealed class SharkCardDrag : Base, IPointerDrag
{
    private const double RestTime = .22;
    private const float PictureSize = 300;

    private FishData? fish;
    private int from;
    private SceneObject? picture;

    /// <summary>The place of the team that the card shows; null in a list.</summary>
    public BattleChooseSlot? Slot { get; set; }

    private BattleChooseBasePanel? Panel => SceneObject.GetScriptInParents<BattleChooseBasePanel>();

    void IPointerDrag.OnDragStart(PointerEvent e)
    {
        Vector2 way = e.Position - e.Touch.Start;
        bool scrolls = Slot is null && MathF.Abs(way.Y) > MathF.Abs(way.X) && Engine.Time.RealNow - e.Touch.StartTime < RestTime;
        SharkCardFace face = SceneObject.GetScript<SharkCardFace>()!;
        fish = Slot is null ? SceneObject.GetScript<UIListItem>()!.GetData<SharkCardData>().GetShark() : Slot.fishData;
        if (scrolls || fish is null || face.IsFaded || Slot?.CanMove() == false || Panel is not { } panel
            || (Slot is null && panel.Status.Contains(fish.Id)))
        {
            fish = null;
            e.PassOn = true;
            return;
        }

        from = Slot?.index ?? -1;
        if (from < 0)
        {
            // The places show that they can take it.
            panel.Status.StartModify(from, fish);
        }

        face.Alpha = .4f;
        picture = new SceneObject("Dragged", panel.SceneObject);
        picture.AddScript<Placement>(place => (place.Width, place.Height) = (PictureSize, PictureSize));
        picture.AddScript<IconView>(view => view.Icon = SharkPictures.Of(fish));
        Follow(e);
    }

    void IPointerDrag.OnDrag(PointerEvent e) => Follow(e);

    void IPointerDrag.OnDragEnd(PointerEvent e)
    {
        FishData? pulled = fish;
        LetGo();
        if (pulled is not null)
        {
            Panel?.Drop(pulled, from, e.Touch.Phase == TouchPhase.Ended ? e.Position : e.Touch.Start);
        }
    }

    protected override void OnDisabled() => LetGo();

    private void Follow(PointerEvent e)
    {
        if (picture.Alive())
        {
            picture.Transform.Position = new(e.Position, 0);
        }
    }

    private void LetGo()
    {
        picture.OrNull()?.Destroy();
        (picture, fish) = (null, null);
        SceneObject.GetScript<SharkCardFace>()!.Alpha = 1;
    }
}
