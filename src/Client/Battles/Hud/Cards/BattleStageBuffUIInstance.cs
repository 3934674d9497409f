/*
 * Keeps a buff's picture in step with the buff by looking at it in each update instead of waiting
 * for events. LoadBuff comes first: it sets the buff, draws it and plays the entry. From then on
 * OnUpdate redraws while the buff lives and plays the exit once it is destroyed.
 */
using Vantor;

namespace ZOLT;

/// <summary>The small picture of a buff, with the number of its stacks.</summary>
public sealed class BattleStageBuffUIInstance : Script
{
    private (string? Icon, int Stack) drawn;
    private bool showed;

    public IconView Icon { get; set; } = null!;

    /// <summary>What the buff is called.</summary>
    public Label Desc { get; set; } = null!;

    public Label Stack { get; set; } = null!;

    public Animator anim { get; set; } = null!;

    [NotAuthored]
    public IBattleBuffInfo Buff { get; private set; } = null!;

    public void LoadBuff(IBattleBuffInfo buff)
    {
        Buff = buff;
        Desc.Text = LumentaLocalization.TryGet(buff.SO.ShortDesLoc);
        Refresh();
        Show();
    }

    public void Show()
    {
        if (!showed)
        {
            showed = true;
            anim.SetTrigger("Appear");
        }
    }

    public void Hide()
    {
        // OnUpdate calls this in each update after the buff has ended; the flag lets the trigger
        // fire only once.
        if (showed)
        {
            showed = false;
            anim.SetTrigger("DisAppear");
        }
    }

    protected override void OnUpdate()
    {
        if (Buff is { IsDestroyed: false })
        {
            Refresh();
        }
        else
        {
            Hide();
        }
    }

    private void Refresh()
    {
        // Compares icon and stack as a pair, so an unchanged buff costs no new text.
        if (drawn == (Buff.Icon, Buff.Stack))
        {
            return;
        }

        drawn = (Buff.Icon, Buff.Stack);
        Icon.Icon = "buff-" + Buff.Icon;
        Stack.Text = Buff.Stack.ToString();
    }
}
