/*
 * Draws a shark card for choosing lists and reports taps on it by the cell's index. The cell only
 * forwards the tap; the face on the same object holds the state and paints it. Setting a fish also
 * sets its breed, and the breed decides whether anything is painted at all. The chosen state adds
 * a growing frame beneath the card and a tick above it.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A card with one of the player's sharks, in lists to choose from.</summary>
public sealed class SharkCell : Cell, IPointerClick
{
    public event Action<int>? Clicked;

    public SharkCellFace Face => SceneObject.GetScript<SharkCellFace>()!;

    void IPointerClick.OnPointerClick(PointerEvent e) => Clicked?.Invoke(Index);
}

/// <summary>How the card looks: portrait, level, class, name and stars.</summary>
public sealed class SharkCellFace : PressWidget
{
    /// <summary>
    /// Seconds that the frame takes to grow around a chosen card.
    /// </summary>
    private const double GrowTime = .16;

    private double chosenAt = double.NegativeInfinity;
    private string name = "";

    [NotAuthored]
    public FishData? Fish
    {
        get;
        set
        {
            field = value;
            // Overwrites the breed, even with null, so a card for a bare species needs Breed set
            // after Fish.
            Breed = value?.Breed;
        }
    }

    /// <summary>What the card shows of a species when no particular shark is meant.</summary>
    [NotAuthored]
    public Breed? Breed
    {
        get;
        set
        {
            field = value;
            // Looked up once here, so that painting needs no lookup; a later change of language
            // shows only when Breed is set again.
            name = value is null ? "" : LumentaLocalization.TryGet(LocalizeKeyEncoder.BreedName(value));
        }
    }

    /// <summary>The player has no such shark: only its imprint shows.</summary>
    public bool IsMissing { get; set; }

    public bool Chosen
    {
        get;
        set
        {
            // Setting the same value again keeps the old time, so refreshing a chosen card does
            // not restart its frame.
            chosenAt = field == value ? chosenAt : Now;
            field = value;
        }
    }

    protected override void Paint(Painter painter)
    {
        if (Breed is not { } breed)
        {
            return;
        }

        Area area = Bounds;
        float press = MathF.Max(0, Motion.At(painter.Now));
        // Runs from 0 to 1 after the choice: 0.08 s in, it is 0.5. An unchosen card drops to 0 at
        // once.
        float grown = Chosen ? (float)Math.Clamp((painter.Now - chosenAt) / GrowTime, 0, 1) : 0;
        if (grown > 0)
        {
            ChosenFrame.Paint(painter, area, 36, grown, 12);
        }

        // The contents hang from the card's top, so they move with it when pressed. At a press of
        // 0.5 the shift is 4 and the lip below shrinks from 12 to 7.8.
        Area card = area.Inset(0, 8 * press, 0, 0);
        (string icon, Skin ground) = SharkPageHead.LookOf(breed);
        float y = card.Top;
        if (IsMissing)
        {
            painter.Panel(card, Skin.Imprint);
            painter.Icon(ItemIcons.OfShark(breed) + "-print", new(area.Centre.X + 3, y + 110), 228);
            PaintWords(painter, breed, y);
            return;
        }

        painter.Panel(card, Skin.Owned with { LipHeight = 12 * (1 - (press * .7f)), OutlineWidth = Chosen ? 3 : 4.5f });
        // A fully grown shark gets a grey ground in place of its breed's, but keeps the breed's
        // icon.
        ground = Fish?.IsMaxLevel == true ? Skin.Grey : ground;
        painter.Panel(new(12, y + 12, area.Width - 24, 186), new Skin
        {
            Top = ground.Top, Bottom = ground.Bottom, Outline = Rgba.Hex(0x0A1C3B, .55f), OutlineWidth = 3, Radius = 26,
            Rim = Rgba.Hex(0x04183A, .25f), WellDepth = 12,
        });
        painter.Glow(new(area.Centre.X, y + 106), 112, Rgba.Hex(0xFFFFFF, .5f));
        painter.Icon(ItemIcons.OfShark(breed), new(area.Centre.X + 3, y + 110), 228);
        PaintWords(painter, breed, y);
        // A bare species has no level, so the disc is left out.
        if (Fish is { } fish)
        {
            painter.Disc(new(36, y + 36), 34, Skin.Pearl with { LipHeight = 0, OutlineWidth = 4 });
            painter.Text(Amounts.Write(fish.Level), new(36, y + 36), TextLook.Page(34), .5f);
        }

        painter.Icon(icon, new(area.Width - 36, y + 37), 60);
    }

    protected override void PaintAbove(Painter painter)
    {
        if (Chosen)
        {
            painter.Disc(new(Bounds.Width - 9, Bounds.Height - 12), 33, Skin.Kelp with { LipHeight = 6 });
            painter.Icon("sign-tick", new Vector2(Bounds.Width - 9, Bounds.Height - 15), 45);
        }
    }

    private void PaintWords(Painter painter, Breed breed, float y)
    {
        // Names longer than 15 characters get the smaller type, 25 instead of 31.
        painter.Text(name, new(Bounds.Centre.X, y + 226), TextLook.Page(name.Length > 15 ? 25 : 31), .5f);
        StarRow.Paint(painter, new(Bounds.Centre.X, y + 272), 40, breed.Star, 5, .98f, true);
    }
}
