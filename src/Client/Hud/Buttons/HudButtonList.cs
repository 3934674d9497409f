using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>
/// A column of buttons. Some of them show only while the list is opened; those that the player has not reached leave no gap.
/// </summary>
public sealed class HudButtonList : View
{
    /// <summary>Shown only while the list is open, with the button that closes it.</summary>
    public SceneObject[] more { get; set; } = [];

    /// <summary>Opens the list, and is gone while it is open.</summary>
    public SceneObject? moreButton { get; set; }

    public bool isMore { get; private set; }

    public override void OnMessage(IMessage message)
    {
        if (message.Name != "OnHudGroupClicked")
        {
            Less();
        }
        else if (message.Body is HudButtonGroup.Type.SHOW)
        {
            More();
        }
        else
        {
            Less();
        }
    }

    public void More() => Open(true);

    public void Less() => Open(false);

    protected override void OnCreated()
    {
        MessageList.AddRange(["OnHudGroupClicked", "BeginBuild", "ModifyBuild"]);
        base.OnCreated();
    }

    protected override void OnStart() => Open(false);

    protected override void OnUpdate()
    {
        foreach (SceneObject button in SceneObject.Children)
        {
            Placement place = button.GetScript<Placement>()!;
            bool isAbsent = button.Transform.LocalScale == Vector3.Zero;
            if (place.Free != isAbsent)
            {
                place.Free = isAbsent;
            }
        }
    }

    private void Open(bool isOpen)
    {
        isMore = isOpen;
        foreach (SceneObject button in more)
        {
            button.Active = isOpen;
        }

        if (moreButton.Alive())
        {
            moreButton.Active = !isOpen;
        }
    }
}
