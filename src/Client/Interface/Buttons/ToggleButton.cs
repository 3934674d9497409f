using Vantor;

namespace ZOLT;

/// <summary>A button that stays on or off, alone or as one of a group of which one is on.</summary>
public class ToggleButton : SelectionStatus
{
    private bool isSetState;

    public enum ToggleState
    {
        OFF,
        ON,

        /// <summary>Clicked although it was on.</summary>
        CONFIRM,
    }

    public ToggleButtonGroup? toggleButtonGroup { get; set; }

    public bool defaultOn { get; set; }

    /// <summary>Hears what a click in the group made of this button.</summary>
    [NotAuthored]
    public Action<ToggleState>? onToggleClick { get; set; }

    /// <summary>Hears of every setting, also of one that changes nothing.</summary>
    [NotAuthored]
    public Action<bool>? onSetOn { get; set; }

    public override void SetSelected(bool val)
    {
        base.SetSelected(val);
        isSetState = true;
        onSetOn?.Invoke(isSelected);
    }

    public void SetToggleButtonGroup(ToggleButtonGroup? group)
    {
        toggleButtonGroup = group;
        group?.RegisterToggleButton(this);
    }

    internal void ChangeStateByGroup(bool value)
    {
        bool was = isSelected;
        SetSelected(value);
        if (was || value)
        {
            onToggleClick?.Invoke(!value ? ToggleState.OFF : was ? ToggleState.CONFIRM : ToggleState.ON);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        toggleButtonGroup?.RegisterToggleButton(this);
        SceneObject.GetScript<PressWidget>().AddButtonClickEvent(() =>
        {
            if (toggleButtonGroup.Alive())
            {
                toggleButtonGroup.TurnOn(this);
            }
            else
            {
                SetSelected(!isSelected);
            }
        });
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (defaultOn && !isSetState)
        {
            SetSelected(true);
        }
    }

    protected override void OnDestroyed() => toggleButtonGroup?.UnregisterToggleButton(this);
}
