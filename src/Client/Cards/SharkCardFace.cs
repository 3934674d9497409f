using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>What a shark's card looks like. The card's components say what stands on it; what none of them sets stays away.</summary>
/// <remarks>Drawn for a width of 300; the picture takes what height the name and the stars leave.</remarks>
public sealed class SharkCardFace : PressWidget
{
    private const float LowHeight = 312;
    private const float HighHeight = 375;
    private const float Sink = 8;
    private const double GrowTime = .16;
    private const float Shaking = 1.6f;

    private static readonly Rgba Faint = Rgba.Hex(0x64462A);

    private const double JumpTime = .3;

    private double chosenAt = double.NegativeInfinity;
    private double arrivedAt = double.NegativeInfinity;

    /// <summary>The picture's icon; empty shows none.</summary>
    [NotAuthored]
    public string Portrait { get; set; } = "";

    /// <summary>The water behind the picture.</summary>
    [NotAuthored]
    public Skin Ground { get; set; } = Skin.Lagoon;

    [NotAuthored]
    public string Title { get; set; } = "";

    /// <summary>The level in the upper left corner.</summary>
    [NotAuthored]
    public string Level { get; set; } = "";

    /// <summary>The power, which takes the level's place while <see cref="ShowsPower"/>.</summary>
    [NotAuthored]
    public string Power { get; set; } = "";

    [NotAuthored]
    public bool ShowsPower { get; set; }

    /// <summary>The level is lower than what is asked for.</summary>
    [NotAuthored]
    public bool IsTooLow { get; set; }

    /// <summary>The sign of the shark's class.</summary>
    [NotAuthored]
    public string ClassIcon { get; set; } = "";

    /// <summary>How many stars the species can have, and how many of them shine.</summary>
    [NotAuthored]
    public int Stars { get; set; }

    [NotAuthored]
    public int LitStars { get; set; }

    public string StarIcon { get; set; } = "star";

    /// <summary>So much of the lower edge belongs to a button in the right corner: a long row of stars makes way for it.</summary>
    public float CornerWidth { get; set; }

    /// <summary>The card is only the hollow that a missing shark has left in the sand.</summary>
    [NotAuthored]
    public bool IsPrint { get; set; }

    [NotAuthored]
    public bool IsLocked { get; set; }

    /// <summary>The hollow has a question mark in place of a shark.</summary>
    [NotAuthored]
    public bool IsSecret { get; set; }

    /// <summary>Below the padlock, or in place of the stars: what it takes to get the shark.</summary>
    [NotAuthored]
    public string Condition { get; set; } = "";

    /// <summary>A sign at the picture's lower edge: what the shark is at, or what can be done with it.</summary>
    [NotAuthored]
    public string Mark { get; set; } = "";

    /// <summary>Enough food is there for the next level.</summary>
    [NotAuthored]
    public bool CanGrow { get; set; }

    /// <summary>A word on a red tag, such as "New!".</summary>
    [NotAuthored]
    public string Tag { get; set; } = "";

    /// <summary>Cannot be taken now.</summary>
    [NotAuthored]
    public bool IsFaded { get; set; }

    /// <summary>Known, but not owned.</summary>
    [NotAuthored]
    public bool IsPale { get; set; }

    /// <summary>Wobbles, to say that a tap on it counts now.</summary>
    [NotAuthored]
    public bool IsShaking { get; set; }

    /// <summary>The card is shown at a half to three quarters of its size: it does without its name, and its number and stars are larger.</summary>
    public bool IsSmall { get; set; }

    /// <summary>Whether the chosen card wears a tick.</summary>
    public bool Ticks { get; set; } = true;

    [NotAuthored]
    public bool Chosen
    {
        get;
        set
        {
            chosenAt = field == value ? chosenAt : Now;
            field = value;
        }
    }

    /// <summary>Lets the card jump up, as something that has just been put there.</summary>
    public void Arrive() => arrivedAt = Now;

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        area = area with { Left = Motion.ShakeAt(painter.Now) };
        using (painter.With(Pose(painter, area)))
        {
            float grown = Chosen ? (float)Math.Clamp((painter.Now - chosenAt) / GrowTime, 0, 1) : 0;
            ChosenFrame.Paint(painter, area, Skin.Owned.Radius, grown);
            if (IsPrint)
            {
                PaintPrint(painter, area);
            }
            else
            {
                PaintCard(painter, area, MathF.Max(0, Motion.At(painter.Now)));
            }
        }
    }

    protected override void PaintAbove(Painter painter)
    {
        Area area = Bounds;
        using (painter.With(Pose(painter, area)))
        {
            if (Tag.Length > 0)
            {
                Badge.PaintTag(painter, new(area.Centre.X, 3), Tag, 30);
            }

            if (Chosen && Ticks)
            {
                painter.Disc(new(area.Width - 9, area.Height - 12), 33, Skin.Kelp with { LipHeight = 6 });
                painter.Icon("sign-tick", new Vector2(area.Width - 9, area.Height - 15), 45);
            }
        }
    }

    /// <summary>Each card wobbles in its own time, so that a page of them doesn't march.</summary>
    private PaintPose Pose(Painter painter, Area area)
    {
        double phase = SceneObject.GetHashCode() % 97;
        float turn = IsShaking ? Shaking * (float)Math.Sin((painter.Now * (9 + (phase % 3))) + phase) : 0;
        double arrived = (painter.Now - arrivedAt) / JumpTime;
        float zoom = arrived < 1 ? 1 + (.14f * (float)(Math.Sin(arrived * Math.PI * 1.5) * (1 - arrived))) - (.2f * MathF.Pow(1 - (float)arrived, 4)) : 1;
        return turn == 0 && zoom == 1 ? painter.Pose : painter.Pose.Turn(area.Centre, turn, zoom);
    }

    private void PaintCard(Painter painter, Area area, float press)
    {
        Area card = area.Inset(0, Sink * press, 0, 0);
        float high = Math.Clamp((area.Height - LowHeight) / (HighHeight - LowHeight), 0, 1);
        float height = area.Height - float.Lerp(126, 156, high);
        float y = card.Top;
        painter.Panel(card, Skin.Owned with { LipHeight = 12 * (1 - (press * .7f)), OutlineWidth = Chosen ? 3 : 4.5f });
        Area picture = new(card.Left + 12, y + 12, area.Width - 24, height);
        painter.Panel(picture, new Skin
        {
            Top = Ground.Top, Bottom = Ground.Bottom, Outline = Rgba.Hex(0x0A1C3B, .55f), OutlineWidth = 3, Radius = 26,
            Rim = Rgba.Hex(0x04183A, .25f), WellDepth = 12,
        });
        painter.Glow(picture.Centre, height * .56f, Rgba.Hex(0xFFFFFF, .5f));
        if (Portrait.Length > 0)
        {
            painter.Icon(Portrait, picture.Centre + new Vector2(3, 6), float.Lerp(228, 246, high), new IconTweak(Grey: IsFaded || IsPale ? .85f : 0));
        }

        PaintWords(painter, card, high, HouseColors.Text);
        if (IsFaded)
        {
            painter.Panel(card, Skin.Flat(Rgba.Hex(0xF5E2BF, .5f), Skin.Owned.Radius));
        }

        PaintCorners(painter, card, picture);
    }

    private void PaintCorners(Painter painter, Area card, Area picture)
    {
        string number = ShowsPower ? Power : Level;
        if (number.Length > 0)
        {
            TextLook look = TextLook.Page(IsSmall ? 56 : 32, IsTooLow && !ShowsPower ? HouseColors.Missing : HouseColors.Text);
            float height = IsSmall ? 84 : 68;
            float width = MathF.Max(height, painter.Width(number, look) + 32);
            painter.Panel(new(card.Left + 2, card.Top + 2, width, height), Skin.Pearl with { LipHeight = 0, OutlineWidth = 4, Radius = height / 2 });
            painter.Text(number, new(card.Left + 2 + (width / 2), card.Top + 2 + (height / 2)), look, .5f);
        }

        if (ClassIcon.Length > 0)
        {
            painter.Icon(ClassIcon, new(card.Right - 36, card.Top + 37), 60);
        }

        if (Mark.Length > 0)
        {
            Vector2 place = new(picture.Left + 30, picture.Bottom - 24);
            painter.Disc(place, 30, Skin.Pearl with { LipHeight = 0, OutlineWidth = 4 });
            painter.Icon(Mark, place, 42);
        }

        if (CanGrow)
        {
            Vector2 place = new(picture.Right - 27, picture.Bottom - 21);
            painter.Disc(place, 25, Skin.Kelp with { LipHeight = 0, OutlineWidth = 4 });
            painter.Icon("sign-up", place, 33);
        }
    }

    private void PaintPrint(Painter painter, Area area)
    {
        float high = Math.Clamp((area.Height - LowHeight) / (HighHeight - LowHeight), 0, 1);
        painter.Panel(area, Skin.Imprint);
        if (Portrait.Length > 0)
        {
            painter.Icon(Portrait, new(area.Centre.X + 3, float.Lerp(104, 120, high)), 228);
        }

        if (IsSecret)
        {
            painter.Icon("sign-question", new(area.Centre.X, 123), 168, new IconTweak(1, Tint: Rgba.Hex(0xBA8F59)));
        }

        if (Mark.Length > 0)
        {
            painter.Icon(Mark, new(area.Left + 42, area.Top + 42), 57);
        }

        if (IsLocked)
        {
            painter.Icon("lock", new(area.Right - 39, area.Top + 42), 54);
        }

        PaintWords(painter, area, high, Faint);
    }

    private void PaintWords(Painter painter, Area card, float high, Rgba color)
    {
        if (IsSmall)
        {
            StarRow.Paint(painter, new(card.Centre.X, card.Bottom - 63), 56, LitStars, Stars, .92f, true, StarIcon);
            return;
        }

        TextLook look = painter.Fit(Title, TextLook.Page(float.Lerp(31, 36, high), color), card.Width - 10);
        painter.Text(Title, new(card.Centre.X, card.Bottom - float.Lerp(86, 108, high)), look, .5f);
        Vector2 below = new(card.Centre.X, card.Bottom - float.Lerp(40, 54, high) - (Title.Length == 0 ? 24 : 0));
        if (Condition.Length > 0)
        {
            painter.Text(Condition, below, TextLook.Page(30, color, bold: false), .5f);
        }
        else if (Stars > 0)
        {
            const float Gap = .98f;
            float star = float.Lerp(40, 45, high);
            float half = star * (1 + ((Stars - 1) * Gap)) / 2;
            StarRow.Paint(painter, below with { X = MathF.Min(below.X, card.Right - CornerWidth - half) }, star, LitStars, Stars, Gap, true, StarIcon);
        }
    }
}
