/*
 * Tries out a list group whose entries change lists when tapped. UIListGroupAbstract adds the data
 * and tells the group to sort by state; UIItemAbstract shows an entry and moves it. The state
 * decides both the list and the colour of the button.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Gallery;

/// <summary>Fills the <see cref="UIListGroup"/> beside it with a hundred entries, half of them in each list.</summary>
public sealed class UIListGroupAbstract : Base
{
    protected override void OnStart()
    {
        UIListGroup listGroup = SceneObject.GetScript<UIListGroup>()!;
        // Set before the first Add, so that the group can place entries as they come: ids 0 to 49
        // have state 0, 50 to 99 state 1.
        listGroup.SetGroupIDHash(static data => ((UIItemDataAbstract)data).state);
        for (int id = 0; id < 100; id++)
        {
            listGroup.Add(new UIItemDataAbstract { id = id, state = id > 49 ? 1 : 0 });
        }
    }
}

public sealed class UIItemDataAbstract
{
    public int id { get; init; }

    public int state { get; set; }
}

/// <summary>Goes to the first list when it is tapped, and stands out there.</summary>
public sealed class UIItemAbstract : UIListItemView<UIItemDataAbstract>
{
    private Button Face => SceneObject.GetScript<Button>()!;

    public override void SetData(UIItemDataAbstract item) =>
        (Face.Text, Face.Skin) = (item.id.ToString(), item.state != 0 ? Skin.Lagoon : Skin.Coral);

    protected override void OnStart() => Face.AddButtonClickEvent(RefreshState);

    private void RefreshState()
    {
        UIListGroup group = SceneObject.GetScriptInParents<UIListGroup>()!;
        // Read at the tap and not kept, since SetData can give this view another entry.
        UIItemDataAbstract data = Item!.GetData<UIItemDataAbstract>();
        if (data.state != 0)
        {
            data.state = 0;
            // The state has to change first, because the group finds the list through it.
            group.Relocate(data);
            group.FocusTo(data);
        }

        foreach (SceneObject other in group.GetAll())
        {
            // An entry that was in state 0 already does not move, but it stands out too; the
            // others go back to scale 1.
            other.Transform.LocalScale = new Vector3(other == SceneObject ? 1.1f : 1);
        }
    }
}
