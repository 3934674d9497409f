namespace Vantor;

/// <summary>
/// Labels, buttons and text fields that are asked for anew in every frame; what is not asked for again is gone. Areas are
/// pixels from the upper left corner of the window.
/// </summary>
/// <remarks>A control is known by its kind and its turn: it keeps what was typed as long as those before it stay.</remarks>
public sealed class DeveloperControls
{
    private const int MostLetters = 200;

    private readonly Row<Label> labels;
    private readonly Row<Button> buttons;
    private readonly Row<TextField> fields;
    private readonly HashSet<Button> clicked = [];
    private readonly Dictionary<TextField, string> given = [];

    internal DeveloperControls(SceneObject canvas)
    {
        labels = new Row<Label>(canvas, static label => label.Style = TextStyle.Scene);
        buttons = new Row<Button>(canvas, button => button.Clicked += () => clicked.Add(button));
        fields = new Row<TextField>(canvas, static field => field.MostLetters = MostLetters);
    }

    /// <summary>Shows a text letter for letter.</summary>
    public void Label(Area area, string text, float size = 33, Rgba? color = null)
    {
        Label label = labels.Next(area);
        label.Text = TextMarkup.Plain(text);
        label.Size = size;
        label.Color = color;
    }

    /// <summary>True once after each click.</summary>
    public bool Button(Area area, string text, float size = 33)
    {
        Button button = buttons.Next(area);
        (button.Text, button.TextSize) = (TextMarkup.Plain(text), size);
        return clicked.Remove(button);
    }

    /// <summary>Answers the text as it has been edited, to be passed in again in the next frame.</summary>
    public string Field(Area area, string text, float size = 33)
    {
        TextField field = fields.Next(area);
        field.TextSize = size;
        if (given.GetValueOrDefault(field) != text)
        {
            field.Text = text;
        }

        return given[field] = field.Text;
    }

    /// <summary>Hides what was not asked for since the last call.</summary>
    internal void EndFrame()
    {
        labels.EndFrame();
        buttons.EndFrame();
        fields.EndFrame();
        clicked.Clear();
    }

    /// <summary>The controls of one kind, in the order in which they are asked for.</summary>
    private sealed class Row<T>(SceneObject canvas, Action<T> setUp)
        where T : Widget, new()
    {
        private readonly List<T> made = [];
        private int used;

        public T Next(Area area)
        {
            if (used == made.Count)
            {
                made.Add(canvas.Add(setUp));
            }

            T control = made[used++];
            Placement place = control.Placement;
            place.Left = area.Left;
            place.Top = area.Top;
            place.Width = area.Width;
            place.Height = area.Height;
            control.SceneObject.Active = true;
            return control;
        }

        public void EndFrame()
        {
            for (int i = used; i < made.Count; i++)
            {
                made[i].SceneObject.Active = false;
            }

            used = 0;
        }
    }
}
