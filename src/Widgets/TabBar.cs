namespace Vantor;

/// <summary>Words above a waterline; a fin cuts the water below the chosen one and swims over when another is chosen.</summary>
public sealed class TabBar : Widget, IPointerClick
{
    private const double SwimTime = .28;
    private const float LineTop = 63;

    private static readonly WaterLook Line = new()
    {
        Direction = new(0, -1), Shallow = Rgba.Hex(0x45D2DC), Deep = Rgba.Hex(0x1A93C0), Foam = Rgba.White, WaveHeight = 3, WaveLength = 110,
    };

    private int chosen;
    private float from;
    private double changedAt = double.NegativeInfinity;

    public TabBar() => TakesTouches = true;

    /// <summary>Someone went to a tab, also when it was chosen already.</summary>
    public event Action<int>? Clicked;

    public List<string> Tabs { get; } = [];

    /// <summary>Lets someone into a tab, or tells him why not; then false leaves everything as it is.</summary>
    [NotAuthored]
    public Func<int, bool>? Admit { get; set; }

    public float TextSize { get; set; } = 39;

    /// <summary>How far the waterline reaches beyond both sides, up to the panel's edge.</summary>
    public float Bleed { get; set; }

    public int Chosen
    {
        get => chosen;
        set
        {
            if (chosen != value)
            {
                from = SceneObject is null ? value : FinAt(Now);
                changedAt = SceneObject is null ? double.NegativeInfinity : Now;
                chosen = value;
            }
        }
    }

    /// <summary>Does what a click on a tab does.</summary>
    /// <returns>Whether the tab let someone in.</returns>
    public bool Choose(int tab)
    {
        if (Admit?.Invoke(tab) == false)
        {
            return false;
        }

        Chosen = tab;
        Clicked?.Invoke(tab);
        return true;
    }

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        float x = Engine.Part<CanvasSystem>().ToWidget(Placement, e.Position).X;
        Choose(Math.Clamp((int)(x / Placement.Size.X * Tabs.Count), 0, Math.Max(0, Tabs.Count - 1)));
    }

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        float each = area.Width / Math.Max(1, Tabs.Count);
        float words = 20;
        float fin = FinAt(painter.Now);
        bool swimsBack = changedAt > painter.Now - SwimTime && from > chosen;
        painter.Icon("fin", new((each * (fin + .5f)) + 3, words + 54), 57, new IconTweak(1, Mirrored: swimsBack));
        for (int i = 0; i < Tabs.Count; i++)
        {
            float near = MathF.Max(0, 1 - MathF.Abs(fin - i));
            Rgba color = Rgba.Mix(Rgba.Hex(0x7D6245), HouseColors.Text, near);
            painter.Text(Tabs[i], new(each * (i + .5f), words), TextLook.Page(TextSize + (near > .5f ? 3 : 0), color, near > .5f), .5f);
        }

        painter.Water(new(-Bleed, words + LineTop, area.Width + (2 * Bleed), 24), 0, .6f, Line);
        painter.Panel(new(-Bleed, words + LineTop + 22, area.Width + (2 * Bleed), 3), Skin.Flat(Rgba.Hex(0xC39A67)));
    }

    private float FinAt(double now)
    {
        float t = (float)Math.Clamp((now - changedAt) / SwimTime, 0, 1);
        return float.Lerp(from, chosen, t < .5f ? 4 * t * t * t : 1 - (MathF.Pow(2 - (2 * t), 3) / 2));
    }
}
