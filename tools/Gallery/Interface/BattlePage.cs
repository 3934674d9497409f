/*
 * Lays out a duel from fixed sample values, with no battle behind it. Fill puts down the shades
 * and ghosts, then the rivals' cards, the score and the hits, and last the player's cards with a
 * skill under each. Fighter, Score, Hit and Skill turn a few arguments into widgets at absolute
 * places on a page 1080 wide. The samples are chosen to cover the states of a card: acting, hurt,
 * dead and resting.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>A duel: both teams' cards, the score, hits, and skills that cool down under water.</summary>
public sealed class BattlePage : InterfaceEntry
{
    public override string Name => "battle";

    public override string Summary => "a duel's menu: teams, score, hits, skills";

    protected override void Fill(SceneObject page)
    {
        page.Add<Shade>(0, 0, 1080, 380, shade => shade.Top = Rgba.Hex(0x04142F, .6f));
        // The clear end has the same colour as the dark one and differs only in opacity, so the
        // fade brings in no other hue.
        page.Add<Shade>(0, 1260, 1080, 660, shade => (shade.Top, shade.Bottom) = (Rgba.Hex(0x04142F, 0), Rgba.Hex(0x04142F, .72f)));
        page.Add<IconView>(50, 750, 560, 560, view => (view.Icon, view.Alpha) = ("shark-mako-ghost", .5f));
        page.Add<IconView>(510, 480, 500, 500, view => (view.Icon, view.Alpha, view.Mirrored) = ("shark-ember-ghost", .5f, true));

        // Cards are 318 wide and 345 apart, which leaves gaps of 27 and a margin of 36 on both
        // sides: 726 + 318 = 1044 = 1080 - 36.
        Fighter(page, 36, 45, "ember", "Cinder", 16, .44f, false, true, .58f);
        Fighter(page, 381, 45, "bull", "Brick", 15, .92f, false, false);
        // A life of 0 is what makes this card the dead one.
        Fighter(page, 726, 45, "goblin", "Gnash", 14, 0, false, false);
        Score(page);
        page.Add<Button>(36, 261, 99, 99, button => (button.Skin, button.Icon, button.IconSize, button.Radius) = (Skin.Pearl, "sign-pause", 69, 33));
        page.Add<Button>(873, 261, 171, 99, button =>
            (button.Skin, button.Icon, button.IconSize, button.Text, button.TextSize, button.Radius) = (Skin.Sun, "sign-fast", 60, "×2", 48, 33));

        Hit(page, "128", 800, 585, 132, 0xFFF6C0, 0xFF8A2C, 0x6E1530, .16f);
        Hit(page, "Critical!", 806, 480, 57, 0xFFFFFF, 0xFFD2C2, 0x6E1530, .16f);
        Hit(page, "+36", 320, 840, 78, 0xE9FFC8, 0x5BD35A, 0x0F4A30, 0);

        Fighter(page, 36, 1368, "mako", "Dart", 17, .78f, true, true);
        Fighter(page, 381, 1368, "tiger", "Stripes", 22, .55f, true, false, .62f);
        Fighter(page, 726, 1368, "reef", "Nibbles", 14, .97f, true, false);
        // The x of a skill is the middle of the card above it: 36 + 159 = 195, then 540 and 885.
        Skill(page, 195, "speed", Skin.Lagoon, "Dash", 0, "");
        Skill(page, 540, "shield", Skin.Kelp, "Shell", .62f, "7");
        Skill(page, 885, "bite", Skin.Coral, "Crunch", .26f, "2");
    }

    /// <summary>
    /// The capsule is centred on 540, and the two coloured fields lie 216 to either side of that
    /// line at their outer edges. The digits stand at the middle of their fields, 324 + 129 / 2
    /// being about 388, so moving a field means moving its digit too.
    /// </summary>
    private static void Score(SceneObject page)
    {
        page.Add<Panel>(318, 255, 444, 108, panel => panel.Skin = Skin.Capsule);
        page.Add<Panel>(324, 261, 129, 96, panel => panel.Skin = Skin.Lagoon with { Radius = 48, LipHeight = 0, OutlineWidth = 3, ShadowBlur = 0 });
        page.Add<Panel>(627, 261, 129, 96, panel => panel.Skin = Skin.Coral with { Radius = 48, LipHeight = 0, OutlineWidth = 3, ShadowBlur = 0 });
        Say(page, "2", 388, 309, 75, label => (label.Style, label.Align) = (TextStyle.Scene, .5f));
        Say(page, "1", 691, 309, 75, label => (label.Style, label.Align) = (TextStyle.Scene, .5f));
        // The digits are set to even widths because a clock's text changes while its place should
        // not.
        Say(page, "0:48", 540, 297, 48, label => (label.Style, label.Align, label.Color, label.EvenDigits) = (TextStyle.Scene, .5f, Rgba.Hex(0xFFF0B0), true));
        Say(page, "First to 3", 540, 337, 27, label => (label.Align, label.Bold, label.Color) = (.5f, false, Rgba.Hex(0xD5ECFA)));
    }

    /// <summary>
    /// Here x is the middle of the text, because the label is aligned at .5. The colours are plain
    /// RGB numbers: top and bottom of the letters' gradient, then their outline.
    /// </summary>
    private static void Hit(SceneObject page, string text, float x, float y, float size, uint top, uint bottom, uint line, float slant) =>
        Say(page, text, x, y, size, label =>
        {
            (label.Style, label.Align, label.Slant) = (TextStyle.Scene, .5f, slant);
            (label.Color, label.BottomColor, label.OutlineColor) = (Rgba.Hex(top), Rgba.Hex(bottom), Rgba.Hex(line));
        });

    /// <summary>
    /// Takes the middle of the control and subtracts half of its width of 204. Only a skill with
    /// nothing left to wait calls for attention; the comparison with 0 is exact because callers
    /// pass the literal.
    /// </summary>
    private static void Skill(SceneObject page, float x, string icon, Skin skin, string name, float waits, string seconds) =>
        page.Add<CoolDown>(x - 102, 1590, 204, 204, skill =>
        {
            (skill.Icon, skill.Skin, skill.Text) = (icon, skin, name);
            (skill.Remaining, skill.Seconds, skill.Calls) = (waits, seconds, waits == 0);
        });

    /// <summary>
    /// Draws one card from its upper left corner. The side decides colours and the way the shark
    /// looks, a life of 0 or less overrides the team's colour with grey, and before is the life
    /// ahead of the last hit, left at 0 when there was none.
    /// </summary>
    private static void Fighter(
        SceneObject page, float x, float y, string species, string name, int level, float life, bool mine, bool acts, float before = 0)
    {
        bool dead = life <= 0;
        if (acts)
        {
            // Glow and frame are added ahead of the card so that it lies over them. The glow
            // shares the card's middle, x - 111 + 270 = x + 159, and the frame stands out by 9 on
            // each side.
            page.Add<Glow>(x - 111, y - 97, 540, 356, glow => glow.Color = Rgba.Hex(0xFFC23C, .85f));
            page.Add<Panel>(x - 9, y - 9, 336, 180, panel => panel.Skin = Skin.Chosen with { Top = Rgba.Hex(0xFFF3A0), Radius = 45 });
        }

        // Death is tested first, so a dead shark is grey on either side.
        Skin team = dead ? Skin.Grey : mine ? Skin.Lagoon : Skin.Coral;
        page.Add<Panel>(x, y, 318, 162, panel => panel.Skin = new Skin
        {
            Top = Rgba.Mix(team.Bottom, team.Lip, .45f), Bottom = team.Lip.Darker(.35f), OutlineWidth = 4.5f, Radius = 36,
            Rim = Rgba.Hex(0xFFFFFF, .55f), RimWidth = 3, Shadow = Rgba.Hex(0x03102A, .45f), ShadowBlur = 12, ShadowDrop = 8,
        });
        page.Add<Panel>(x + 12, y + 12, 96, 96, panel => panel.Skin = new Skin
        {
            Top = Rgba.Hex(dead ? 0x8796A4u : 0xD6FAFFu), Bottom = Rgba.Hex(dead ? 0x5B6975u : 0x58B4D6u), OutlineWidth = 3, Radius = 27,
        });
        // The icon's name is put together from the species, so "ember" needs an icon called
        // "shark-ember-face". Rivals are mirrored to look the other way from the player's sharks.
        page.Add<IconView>(x + 13.5f, y + 13.5f, 93, 93, view =>
            (view.Icon, view.Grey, view.Tint, view.Mirrored) = ($"shark-{species}-face", dead ? 1 : 0, dead ? Rgba.Hex(0x8796A4) : null, !mine));
        Say(page, name, x + 123, y + 37, 36, label => (label.Style, label.Color) = (TextStyle.Scene, dead ? Rgba.Hex(0xC9D3DC) : Rgba.White));
        Say(page, "Level " + level, x + 123, y + 83, 30, label => (label.Bold, label.Color) = (false, Rgba.Hex(0xFFFFFF, .85f)));
        WaterBar bar = page.Add<WaterBar>(x + 12, y + 115.5f, 294, 34.5f, bar =>
        {
            (bar.OnSand, bar.TopColor, bar.BottomColor) = (false, Rgba.Hex(mine ? 0xB8F56Au : 0xFFC07Au), mine ? Skin.Kelp.Bottom : Skin.Coral.Bottom);
            // The bar is first shown at the higher of both values and given the present life
            // afterwards. Cinder, with .44 now and .58 before, starts at .58; without a hit the
            // default 0 loses and both values are the same.
            bar.Show(MathF.Max(life, before));
        });
        // This has to follow the Show in the setup, which would otherwise replace the level again.
        bar.Level = life;
        if (dead)
        {
            page.Add<IconView>(x + 18, y + 18, 84, 84, view => view.Icon = "cross");
        }
    }
}
