/*
 * Fades coloured screen edges in and out with the buffs of the player's shark in battle. OnUpdate
 * moves a share between 0 and 1 for each look, and Paint draws every look whose share is above 0.
 * Several looks can be visible at once, each fading on its own.
 */
using Vantor;

namespace ZOLT;

/// <summary>The light at the edges of the screen while a buff lasts.</summary>
[Authored]
public sealed class BattleBuffScreenLook
{
    /// <summary>Name of the buff's picture.</summary>
    public string Buff { get; set; } = null!;

    public Rgba Color { get; set; }
}

/// <summary>Lets the player feel what ails the shark in the field: frost, fire or darkness creeps in from the edges.</summary>
public sealed class BattleBuffFullScreenVFXController : Widget
{
    private const float VFXFadeOutDuration = 0.5f;
    private const float Breadth = 210;

    /// <summary>
    /// How far each look has faded in; a look without an entry counts as 0.
    /// </summary>
    private readonly Dictionary<BattleBuffScreenLook, float> shares = [];

    public List<BattleBuffScreenLook> Looks { get; } = [];

    protected override void OnUpdate()
    {
        UISourceMapper? display = AppFacade.Instance.RequireManager<BattleManager>(ManagerName.Battle).Display;
        // Without a display this is true, but the test of the shark below then fails, so the looks
        // fade out anyway.
        bool isFight = display?.RoundSO_Current.State is not (BattleRoundState.eState.SUMMARY or BattleRoundState.eState.END);
        // A frame of 0.02 s gives a step of 0.04, so a full fade takes 25 frames. Fading in uses
        // the same duration.
        float step = Engine.Time.FrameTime / VFXFadeOutDuration;
        foreach (BattleBuffScreenLook look in Looks)
        {
            // A shark without life loses the effect even if its buffs are still listed.
            bool lasts = isFight && display?.SharkSO_PlayerInBattle is { Life: > 0 } shark && Has(shark, look.Buff);
            // The clamp keeps a long buff from piling up a share above 1, which would delay the
            // fade-out.
            shares[look] = Math.Clamp(shares.GetValueOrDefault(look) + (lasts ? step : -step), 0, 1);
        }
    }

    private static bool Has(BattleUIData_SHARK shark, string icon)
    {
        for (int i = 0; i < shark.Buffs.Count; i++)
        {
            if (shark.Buffs[i].Icon == icon)
            {
                return true;
            }
        }

        return false;
    }

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        foreach ((BattleBuffScreenLook look, float share) in shares)
        {
            if (share > 0)
            {
                // The sine makes the edge pulse between 0.7 and 1 times its share.
                Rgba edge = look.Color.Fade(share * (0.85f + (0.15f * MathF.Sin((float)painter.Now * 3))));
                Rgba none = look.Color.Fade(0);
                // Opaque at the top edge and clear inwards; the lower band swaps the two colours
                // to mirror it.
                painter.Gradient(area with { Height = Breadth }, edge, none);
                painter.Gradient(new Area(0, area.Height - Breadth, area.Width, Breadth), none, edge);
                foreach (float side in (ReadOnlySpan<float>)[0, area.Width])
                {
                    // The squash stretches the glow to half the height: at a height of 1260, 630 /
                    // 210 gives 3.
                    painter.Glow(new(side, area.Height / 2), Breadth, edge, squash: area.Height / 2 / Breadth);
                }
            }
        }
    }
}
