/*
 * One class serves both ends of the list: type decides whether a click opens or closes it, and
 * HudButtonList reacts to the message that carries type.
 */
namespace ZOLT;

/// <summary>Opens or closes the part of the button list that is not always there.</summary>
public sealed class HudButtonGroup : HudButtonBase
{
    public enum Type
    {
        SHOW = 0,
        HIDE = 1,
    }

    public Type type { get; set; }

    protected override void OnCreated()
    {
        if (type == Type.SHOW)
        {
            // Must precede base.OnCreated, which reads the kept mark through newHintType.
            newHintType = NewHintType.HUD_GROUP_ICON;
        }

        base.OnCreated();
    }

    protected override void OnStart() => Repeat(UpdateFeatureUnlock, 1);

    protected override void OnClick()
    {
        base.OnClick();
        if (type == Type.SHOW)
        {
            AudioManager.Play("ZOLTUIHudButtonClubOs");
            SetIsNewOnAction(false);
        }

        facade.SendMessageCommand(NotiConst.ON_HUD_GROUP_CLICKED, type);
    }
}
