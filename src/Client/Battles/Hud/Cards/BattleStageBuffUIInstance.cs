using System.Globalization;
using Vantor;

namespace ZOLT;

/// <summary>The small picture of a buff, with a number when it has grown.</summary>
public sealed class BattleStageBuffUIInstance : Script
{
    private (string? Icon, int Stack) shown;

    public IconView Icon { get; set; } = null!;

    public Label Stack { get; set; } = null!;

    [NotAuthored]
    public IBattleBuffInfo Buff { get; private set; } = null!;

    public void LoadBuff(IBattleBuffInfo buff)
    {
        Buff = buff;
        Refresh();
    }

    protected override void OnUpdate() => Refresh();

    private void Refresh()
    {
        if (shown == (Buff.Icon, Buff.Stack))
        {
            return;
        }

        shown = (Buff.Icon, Buff.Stack);
        Icon.Icon = "buff-" + Buff.Icon;
        Stack.Text = Buff.Stack > 1 ? Buff.Stack.ToString(CultureInfo.InvariantCulture) : "";
    }
}
