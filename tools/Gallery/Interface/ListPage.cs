/*
 * Shows 120 shark cards in a scrolling grid, and the chosen shark in a foot below it. Fill builds
 * the frame, the list and the foot, then hands the list a Book, which supplies cards on request
 * and holds the choice. A click runs from the card to Choose, which stores the index, reports the
 * shark to the foot through the callback and marks the active cards afresh. Mark is also called
 * for each card handed out, so a card that scrolls into view gets the right look.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>The shark book: tabs, a long list of cards that are built only while they show, and a foot with the chosen shark.</summary>
public sealed class ListPage : InterfaceEntry
{
    public override string Name => "list";

    public override string Summary => "the shark book, a recycling list of 120 cards";

    protected override void Fill(SceneObject page)
    {
        page.Add<Panel>(36, 36, 1008, 1848);
        page.Add<PageHeader>(39, 39, 1002, 132, header => header.Text = "Shark book");
        page.Add<RoundButton>(51, 54, 90, 90, button => (button.Icon, button.Skin) = ("sign-back", Skin.Pearl));
        page.Add<RoundButton>(936, 51, 96, 96, button => (button.Icon, button.Skin) = ("sign-cross", Skin.Coral));
        page.Add<TabBar>(60, 205, 960, 110, tabs =>
        {
            tabs.Tabs.AddRange(["All 36", "Mine 14", "New 2", "Missing 22"]);
            (tabs.TextSize, tabs.Bleed) = (36, 18);
        });

        // The height ends the area at y 1674, where the rule of the foot begins. The width is
        // exactly three cards of 300 and two gaps of 18, so it has to change together with Columns
        // and Gap.
        ScrollArea area = page.Add<ScrollArea>(60, 315, 936, 1359, area => (area.Fade, area.BarGap) = (66, 15));
        CellList list = area.SceneObject.AddScript<CellList>(list => (list.Columns, list.Gap, list.Padding) = (3, 18, 36));

        page.Add<Panel>(39, 1674, 1002, 3, panel => panel.Skin = Skin.Flat(Rgba.Hex(0xD2AE7A)));
        page.Add<Panel>(66, 1704, 126, 126, panel => panel.Skin = Skin.Kelp with { Radius = 63, LipHeight = 0 });
        IconView face = page.Add<IconView>(69, 1707, 120, 120);
        Label name = Say(page, "", 216, 1740, 45);
        Label kind = Say(page, "", 216, 1794, 33, label => (label.Bold, label.Color) = (false, HouseColors.FaintText));
        page.Add<Button>(696, 1698, 300, 138, button => (button.Skin, button.Text, button.TextSize) = (Skin.Kelp, "Choose", 51));
        // Must stay after face, name and kind are made, because the constructor of Book calls this
        // action at once to fill the foot. The text needs a species of at least one letter:
        // "tiger" at level 22 gives "Tiger shark, level 22".
        list.Source = new Book(chosen =>
        {
            face.Icon = $"shark-{chosen.Species}-round";
            name.Text = chosen.Name;
            kind.Text = $"{char.ToUpperInvariant(chosen.Species[0])}{chosen.Species[1..]} shark, level {chosen.Level}";
        });
    }

    /// <summary>120 cards of twelve sharks.</summary>
    internal sealed class Book : ICellSource
    {
        /// <summary>
        /// An entry with a condition, such as "Level 18", cannot be chosen; its name is empty and
        /// its level 0. Seven of the twelve have none.
        /// </summary>
        private static readonly SharkEntry[] Sharks =
        [
            new("reef", "Nibbles", "bite", Skin.Lagoon, 3, 14), new("tiger", "Stripes", "shield", Skin.Kelp, 4, 22),
            new("ember", "Cinder", "bite", Skin.Sun, 5, 3, IsNew: true), new("mako", "Dart", "speed", Skin.Violet, 4, 17),
            new("lemon", "Zest", "speed", Skin.Lagoon, 2, 9), new("goblin", "", "", Skin.Grey, 0, 0, "Level 18"),
            new("whale", "Pebble", "shield", Skin.Kelp, 3, 11), new("night", "", "", Skin.Grey, 0, 0, "12 / 20"),
            new("bull", "Grumble", "bite", Skin.Lagoon, 3, 12), new("lemon", "", "", Skin.Grey, 0, 0, "Level 24"),
            new("mako", "", "", Skin.Grey, 0, 0, "Level 26"), new("tiger", "", "", Skin.Grey, 0, 0, "Level 30"),
        ];

        private readonly Action<SharkEntry> tell;
        /// <summary>
        /// An index into the 120 cards, not into the twelve sharks. Cards 1 and 13 show the same
        /// shark, yet only the one clicked is marked. The start value must point at an entry
        /// without a condition, as the constructor reports it unchecked.
        /// </summary>
        private int chosen = 1;
        private Glow? light;

        public Book(Action<SharkEntry> tell)
        {
            this.tell = tell;
            tell(Sharks[chosen]);
        }

        public int CountCells(CellList list) => 120;

        public float SizeOfCell(CellList list, int index) => 375;

        public Cell GetCell(CellList list, int index)
        {
            var card = (SharkCard)list.Take("card", () =>
            {
                SharkCard made = list.Content.Add<SharkCard>();
                // Subscribed once, when the card is made. The handler uses the index that the
                // click reports instead of capturing the one from GetCell, since a recycled card
                // later stands for another index.
                made.Clicked += at => Choose(list, at);
                return made;
            });
            // Entry and mark are set on each request, outside the factory, because a recycled card
            // still carries those of its former index.
            card.Face.Entry = Sharks[index % Sharks.Length];
            Mark(list, card, index);
            return card;
        }

        private void Choose(CellList list, int index)
        {
            SharkEntry shark = Sharks[index % Sharks.Length];
            if (shark.Condition.Length > 0)
            {
                return;
            }

            // Has to be set before the loop, since Mark compares with this field. The same loop
            // clears the old card and marks the new one.
            chosen = index;
            tell(shark);
            // Loops over a copy, so that a change to the active cells while marking cannot upset
            // the enumeration.
            foreach (Cell cell in list.ActiveCells.ToArray())
            {
                Mark(list, (SharkCard)cell, cell.Index);
            }
        }

        /// <summary>The chosen card lies over its neighbours, but its light below them all.</summary>
        private void Mark(CellList list, SharkCard card, int index)
        {
            card.Face.Chosen = card.IsInFront = index == chosen;
            if (index == chosen)
            {
                // One light is made at the first need and then moved. It is a child of the
                // content, like the cards, and goes back to the first place among them so that it
                // stays below.
                light ??= list.Content.Add<Glow>(glow => glow.Color = Rgba.Hex(0xFF9C1C, .9f));
                light.SceneObject.SiblingIndex = 0;
                // Works out the card's corner from its index, so 300 and 375 must match the card's
                // width and SizeOfCell. Index 7 is in column 1 of row 2: x = 318, y = 36 + 2 * 393
                // = 822. The light, 580 by 648, is then shifted to share the card's middle.
                float x = index % list.Columns * (300 + list.Gap);
                float y = list.Padding + (index / list.Columns * (375 + list.Gap));
                (light.Placement.Left, light.Placement.Top) = (x - 140, y - 136);
                (light.Placement.Width, light.Placement.Height) = (580, 648);
            }
        }
    }
}
