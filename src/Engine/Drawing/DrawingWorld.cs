namespace Vantor;

/// <summary>Everything of a running game that can be drawn, and the light that it stands in.</summary>
public sealed class DrawingWorld(GameEngine engine)
{
    /// <summary>Seconds after which <see cref="Time"/> begins anew: with days in it, a single number moves in jerks.</summary>
    private const double TimeRound = 4 * 3600;

    private readonly List<Camera> cameras = [];
    private readonly List<Renderer> renderers = [];
    private readonly List<Camera> requested = [];
    private readonly List<Camera> due = [];
    private readonly List<ScreenCopy> grabs = [];
    private readonly List<ScreenCopy> takenGrabs = [];
    private int lastSequence;
    private int? withheldFrame;

    /// <summary>Light, water and fog. Blend two settings to go from one to the other.</summary>
    public LightSetting Light { get; set; } = LightSetting.Day;

    /// <summary>Parts of the light that no scene gets, whatever its setting says: for finding out what each adds.</summary>
    public LightParts SwitchedOff { get; set; }

    /// <summary>Values that every shader can read by name, unless a material says otherwise.</summary>
    public NamedValues Globals { get; } = new();

    public DrawingQuality Quality { get; set; } = DrawingQuality.Full;

    /// <summary>Something hides the whole window: the cameras that aim at it rest.</summary>
    public bool Covered { get; set; }

    /// <summary>This frame's picture stays out of sight: the window goes on showing the one before.</summary>
    public bool IsWithheld => withheldFrame == engine.Time.FrameCount;

    /// <summary>Off: particle systems keep their time and make no new particles.</summary>
    public bool EmitsParticles { get; set; } = true;

    /// <summary>Seconds that moving water, weed and fish follow: game time, so they stand still with the game.</summary>
    public float Time => (float)(engine.Time.Now % TimeRound);

    /// <summary>Cameras that are switched on, in the order in which they draw.</summary>
    public IReadOnlyList<Camera> Cameras => cameras;

    /// <summary>Renderers that are switched on, whether a camera sees them or not.</summary>
    public IReadOnlyList<Renderer> Renderers => renderers;

    /// <summary>The light that a camera draws with.</summary>
    public LightSetting LightOf(Camera camera)
    {
        LightSetting light = camera.Light ?? Light;
        return SwitchedOff == LightParts.None ? light : light with
        {
            Sun = SwitchedOff.HasFlag(LightParts.Sun) ? default : light.Sun,
            Lamps = SwitchedOff.HasFlag(LightParts.Lamps) ? 0 : light.Lamps,
            BackLight = SwitchedOff.HasFlag(LightParts.Lamps) ? default : light.BackLight,
            Shadow = SwitchedOff.HasFlag(LightParts.Shadows) ? light.Sky : light.Shadow,
            Caustics = SwitchedOff.HasFlag(LightParts.Caustics) ? 0 : light.Caustics,
        };
    }

    /// <summary>The last one drawn counts when several share the name.</summary>
    public Camera? FindCamera(string name)
    {
        Camera? last = null;
        foreach (Camera camera in cameras)
        {
            if (camera.SceneObject.Name == name && (last is null || !IsAfter(last, camera)))
            {
                last = camera;
            }
        }

        return last;
    }

    /// <summary>
    /// Begins a picture: the cameras that draw it are those that are on and not covered, and those asked for once. What they
    /// will see is not known yet.
    /// </summary>
    public List<Camera> TakeCameras()
    {
        due.Clear();
        foreach (Camera camera in cameras)
        {
            if (!camera.Covered && !(Covered && camera.Target is null))
            {
                Insert(camera);
            }
        }

        foreach (Camera camera in requested)
        {
            if (camera.Alive() && !due.Contains(camera))
            {
                Insert(camera);
            }
        }

        requested.Clear();
        return due;
    }

    /// <summary>Draws this frame only for those who copy it, such as a page that will hide it.</summary>
    public void Withhold() => withheldFrame = engine.Time.FrameCount;

    /// <summary>
    /// Copies the next finished picture of the window, pages included, into a texture of any size and blurs it: a background for
    /// what opens over it.
    /// </summary>
    /// <param name="blurSteps">Each spreads the copy by so many of its pixels; none leaves it sharp.</param>
    public void GrabScreen(RenderTexture into, params IReadOnlyList<float> blurSteps) => grabs.Add(new ScreenCopy(into, blurSteps));

    /// <summary>For renderers: the copies that the picture in the making has to leave behind.</summary>
    public List<ScreenCopy> TakeGrabs()
    {
        takenGrabs.Clear();
        takenGrabs.AddRange(grabs);
        grabs.Clear();
        return takenGrabs;
    }

    internal void Request(Camera camera) => requested.Add(camera);

    internal void Add(Camera camera) => cameras.Add(camera);

    internal void Remove(Camera camera) => cameras.Remove(camera);

    internal void Add(Renderer renderer)
    {
        renderer.Sequence = ++lastSequence;
        renderers.Add(renderer);
    }

    internal void Remove(Renderer renderer) => renderers.Remove(renderer);

    // Pictures that cameras draw into must be ready before the window shows them.
    private static bool IsAfter(Camera a, Camera b) =>
        (a.Target is null, b.Target is null) switch
        {
            (true, false) => true,
            (false, true) => false,
            _ => a.Depth > b.Depth,
        };

    private void Insert(Camera camera)
    {
        int place = due.Count;
        while (place > 0 && IsAfter(due[place - 1], camera))
        {
            place--;
        }

        due.Insert(place, camera);
    }
}
