/*
 * Edits one string through two indexes, cursor and mark, with the selection between them. Whether
 * a field is being edited is not stored here: it is the one that Engine.Input.Typist names, which
 * Begin sets and End clears. While editing, OnUpdate feeds typed letters and then keys into
 * Replace, which changes the text, places the cursor and raises Changed. Paint scrolls the line so
 * that the cursor stays in view, and clicks rely on the scroll it left behind.
 */
using System.Numerics;

namespace Vantor;

/// <summary>One line of text that the player writes. A touch begins, Enter or a touch elsewhere ends, Escape brings the old text back.</summary>
public sealed class TextField : Widget, IPointerClick
{
    private const float Margin = 27;

    private string text = "";
    /// <summary>
    /// The text as Begin found it, for End to restore. Code that sets Text during editing leaves
    /// this as it is.
    /// </summary>
    private string before = "";
    private int cursor;
    /// <summary>
    /// The fixed end of the selection, where cursor is the moving one. Equal indexes mean that
    /// nothing is selected.
    /// </summary>
    private int mark;
    private float slide;

    public TextField() => TakesTouches = true;

    /// <summary>The text has changed, by the player or by code.</summary>
    public event Action<string>? Changed;

    /// <summary>The player has finished with Enter.</summary>
    public event Action<string>? Submitted;

    public event Action? Began;

    public string Text
    {
        get => text;
        set
        {
            text = Cut(value ?? "");
            // A shorter text would leave the indexes beyond its end, so both are pulled in, which
            // also drops the selection. Changed follows even when the text is the same as before.
            cursor = mark = Math.Min(cursor, text.Length);
            Changed?.Invoke(text);
        }
    }

    /// <summary>Shown while there is no text.</summary>
    public string Hint { get; set; } = "";

    public int MostLetters { get; set; } = 40;

    public float TextSize { get; set; } = 39;

    /// <summary>Writing goes on behind the text instead of replacing it, and nothing brings the old text back.</summary>
    public bool IsDraft { get; set; }

    /// <summary>Shows a dot for each letter, and lets none be copied.</summary>
    public bool IsSecret { get; set; }

    public bool IsEditing => SceneObject is not null && Engine.Input.Typist == this;

    public void Begin()
    {
        if (!IsEditing)
        {
            (Engine.Input.Typist.OrNull() as TextField)?.End(cancel: false);
            Engine.Input.Typist = this;
            // Outside a draft everything is selected, so the first letter typed replaces it:
            // "Anna" gives mark 0 and cursor 4.
            before = text;
            (mark, cursor) = (IsDraft ? text.Length : 0, text.Length);
            Began?.Invoke();
        }
    }

    public void End(bool cancel)
    {
        if (!IsEditing)
        {
            return;
        }

        // Cleared before Text is set, so that listeners to Changed already find the field no
        // longer editing.
        Engine.Input.Typist = null;
        if (cancel)
        {
            Text = IsDraft ? text : before;
        }
    }

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        bool began = !IsEditing;
        Begin();
        // The click that begins keeps the selection made by Begin; only a later one places the
        // cursor. The sum for x undoes the shift by Margin - slide in Paint.
        if (!began)
        {
            float x = Engine.Part<CanvasSystem>().ToWidget(Placement, e.Position).X - Margin + slide;
            cursor = mark = Block.SourceAt(x);
        }
    }

    protected override void OnDisabled() => End(cancel: true);

    protected override void OnUpdate()
    {
        if (!IsEditing)
        {
            return;
        }

        PlayerInput input = Engine.Input;
        if (input.Touches.Any(touch => touch.Phase == TouchPhase.Began && touch.Widget != SceneObject))
        {
            End(cancel: false);
            return;
        }

        // Letters go before keys, so that those typed in the same frame as Enter are still part of
        // what is submitted.
        foreach (char letter in input.Letters)
        {
            if (Takes(letter))
            {
                Replace(letter.ToString());
            }
        }

        EditKeys(input);
    }

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        painter.Panel(area, Skin.SandWell with { Radius = 27, OutlineWidth = 3 });
        TextBlock block = Block;
        float room = area.Width - (2 * Margin);
        float at = block.AreaOf(cursor)?.Left ?? block.Width;
        // Moves only as far as the cursor needs. With a room of 446 and the cursor at 600, slide
        // becomes at least 154, which puts the cursor at the right margin. Without editing the
        // line shows its beginning.
        slide = IsEditing ? Math.Clamp(slide, at - room, Math.Max(0, at)) : 0;
        var middle = new Vector2(Margin - slide, area.Centre.Y);
        if (text.Length == 0 && !IsEditing)
        {
            painter.Text(Hint, middle, TextLook.Page(TextSize, HouseColors.FaintText, false));
            return;
        }

        CanvasClip clip = painter.Clip;
        PixelArea inside = painter.Pixels(area.Inset(Margin / 2, 0, Margin / 2, 0));
        // Narrows the clip that is already set instead of replacing it, so a field inside a
        // scrolled window stays cut off by that too. It has to be put back at the end.
        painter.Clip = clip with { Window = clip.Window?.Overlap(inside) ?? inside };
        if (IsEditing && cursor != mark)
        {
            float from = block.AreaOf(Math.Min(cursor, mark))?.Left ?? 0;
            float to = block.AreaOf(Math.Max(cursor, mark))?.Left ?? block.Width;
            painter.Panel(new(middle.X + from, area.Centre.Y - (TextSize * .62f), to - from, TextSize * 1.24f), Skin.Flat(Rgba.Hex(0x45D2DC, .55f), 6));
        }

        painter.Text(block, middle with { Y = middle.Y + (TextSize * TypeFace.CapitalHeight / 2) });
        if (IsEditing && painter.Now % 1 < .6)
        {
            painter.Panel(new(middle.X + at, area.Centre.Y - (TextSize * .55f), 4.5f, TextSize * 1.1f), Skin.Flat(HouseColors.Text, 2));
        }

        painter.Clip = clip;
    }

    /// <summary>What the player writes is shown letter for letter.</summary>
    private TextBlock Block => new(IsSecret ? new string('•', text.Length) : TextMarkup.Plain(text), TextLook.Page(TextSize, bold: false));

    /// <summary>What the font lacks would stand as a box in a name for good.</summary>
    private bool Takes(char letter) => !char.IsControl(letter) && (IsSecret || TypeFace.SemiBold.Has(letter));

    private void EditKeys(PlayerInput input)
    {
        bool control = input.IsDown(GameKey.Control, this);
        bool select = input.IsDown(GameKey.Shift, this);
        bool Pressed(GameKey key) => input.IsPressed(key, this);
        if (control && Pressed(GameKey.A))
        {
            (mark, cursor) = (0, text.Length);
        }
        else if (control && (Pressed(GameKey.C) || Pressed(GameKey.X)) && cursor != mark && !IsSecret)
        {
            Engine.Platform.Window.Clipboard = text[Math.Min(cursor, mark)..Math.Max(cursor, mark)];
            if (Pressed(GameKey.X))
            {
                Replace("");
            }
        }
        else if (control && Pressed(GameKey.V))
        {
            // Filtered first, so line breaks and other control characters drop out, and inserted
            // in one go, so that Changed is raised once.
            Replace(new string([.. Engine.Platform.Window.Clipboard.Where(Takes)]));
        }
        else if (Pressed(GameKey.Backspace) || Pressed(GameKey.Delete))
        {
            if (cursor == mark)
            {
                // With nothing selected, one letter is selected first and then removed like any
                // selection: in "abc" with the cursor at 3, Backspace sets mark to 2 and leaves
                // "ab".
                mark = Pressed(GameKey.Backspace) ? Step(-1) : Step(1);
            }

            Replace("");
        }
        else if (Pressed(GameKey.Left) || Pressed(GameKey.Right))
        {
            Move(Pressed(GameKey.Left) ? Step(-1) : Step(1), select);
        }
        else if (Pressed(GameKey.Home) || Pressed(GameKey.End))
        {
            Move(Pressed(GameKey.Home) ? 0 : text.Length, select);
        }
        else if (Pressed(GameKey.Enter))
        {
            // Ends before Submitted is raised, so a listener may begin editing again without being
            // undone here.
            End(cancel: false);
            Submitted?.Invoke(text);
        }
        else if (Pressed(GameKey.Escape))
        {
            End(cancel: true);
        }
    }

    private void Move(int to, bool select)
    {
        cursor = to;
        mark = select ? mark : to;
    }

    /// <summary>One letter to a side; letters of two halves are never torn apart.</summary>
    private int Step(int way)
    {
        int to = Math.Clamp(cursor + way, 0, text.Length);
        // Landing between two halves goes one further the same way: with a letter and an emoji,
        // indexes 0 to 3, a step left from 3 meets 2 and goes on to 1.
        return to > 0 && to < text.Length && char.IsLowSurrogate(text[to]) ? to + way : to;
    }

    private void Replace(string with)
    {
        int from = Math.Min(cursor, mark);
        string rest = text[Math.Max(cursor, mark)..];
        // Shortens what is inserted, not what follows it: with 38 of 40 letters and nothing
        // selected, a paste of 5 keeps its first 2.
        with = with[..Math.Clamp(MostLetters - from - rest.Length, 0, with.Length)];
        text = Cut(text[..from] + with + rest);
        cursor = mark = from + with.Length;
        Changed?.Invoke(text);
    }

    private string Cut(string value)
    {
        // MostLetters counts UTF-16 units, so an emoji of two halves takes two. If the limit falls
        // between them the first half goes as well: three letters and such an emoji, cut at 4,
        // leave the three letters.
        int length = Math.Min(value.Length, MostLetters);
        return length > 0 && length < value.Length && char.IsHighSurrogate(value[length - 1]) ? value[..(length - 1)] : value[..length];
    }
}
