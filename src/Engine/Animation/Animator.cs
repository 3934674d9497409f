namespace Vantor;

/// <summary>Moves the tree of its object as a controller says.</summary>
/// <remarks>
/// Hiding and showing the object starts the controller over; disabling only the script freezes the pose.
/// </remarks>
public sealed class Animator : Script
{
    private readonly AnimationParameters parameters = new();
    private LayerPlayer[] layers = [];
    private AnimatedTree? tree;

    public AnimationController? Controller
    {
        get;
        set
        {
            field = value;
            Rebind();
            Restart();
        }
    }

    /// <summary>Plays one clip, for things that need no controller.</summary>
    public AnimationClip? Clip
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            Controller = value is null ? null : AnimationController.Of(value);
        }
    }

    public float Speed { get; set; } = 1;

    /// <summary>Goes on while game time stands, as pages do.</summary>
    public bool UsesRealTime { get; set; }

    public int LayerCount => Layers.Length;

    /// <summary>False until the tree stands as the controller wants it.</summary>
    internal bool IsPosed { get; private set; }

    private LayerPlayer[] Layers
    {
        get
        {
            Prepare();
            return layers;
        }
    }

    public void Set(string parameter, bool value) => Set(parameter, value ? 1f : 0f);

    public void Set(string parameter, int value) => Set(parameter, (float)value);

    public void Set(string parameter, float value)
    {
        Prepare();
        parameters[parameter] = value;
    }

    /// <summary>Stays set until a transition takes it.</summary>
    public void SetTrigger(string parameter) => Set(parameter, true);

    public void ResetTrigger(string parameter) => Set(parameter, false);

    public bool GetBool(string parameter) => GetFloat(parameter) != 0;

    public int GetInt(string parameter) => (int)GetFloat(parameter);

    public float GetFloat(string parameter)
    {
        Prepare();
        return parameters[parameter];
    }

    public float GetLayerWeight(int layer) => layer >= 0 && layer < Layers.Length ? layers[layer].Weight : 0;

    /// <summary>A layer that the controller lacks is ignored.</summary>
    public void SetLayerWeight(int layer, float weight)
    {
        if (layer >= 0 && layer < Layers.Length)
        {
            layers[layer].Weight = Math.Clamp(weight, 0, 1);
        }
    }

    /// <summary>The number of a layer, or -1.</summary>
    public int LayerOf(string name) => Array.FindIndex(Layers, l => l.Name == name);

    /// <summary>What a layer plays now.</summary>
    public AnimationStateInfo StateOf(int layer = 0) => layer >= 0 && layer < Layers.Length ? layers[layer].Info : new("", 0, 0, false);

    public bool IsIn(string state, int layer = 0) => StateOf(layer).Name == state;

    /// <summary>Goes to a state at once or by blending. Layer -1 is the first that has the state.</summary>
    public void Play(string state, int layer = -1, float fraction = 0, float fadeIn = 0)
    {
        for (int i = 0; i < Layers.Length; i++)
        {
            if ((layer < 0 || layer == i) && layers[i].Find(state) is { } found)
            {
                layers[i].Enter(found, fraction, fadeIn);
                return;
            }
        }

        Engine.Log.Warning($"{this} has no state \"{state}\".");
    }

    /// <summary>Lets time pass for the controller alone. Zero seconds take due transitions and set the pose, no more.</summary>
    public void Advance(float seconds)
    {
        if (Layers.Length == 0)
        {
            return;
        }

        for (int i = 0; i < layers.Length; i++)
        {
            layers[i].Advance(seconds * Speed, parameters);
        }

        // An event or a state's script may have hidden the object.
        if (layers.Length == 0)
        {
            return;
        }

        tree ??= new AnimatedTree(SceneObject, Controller!.Layers.SelectMany(static l => l.States).Select(static s => s.Clip));
        tree.Begin();
        for (int i = 0; i < layers.Length; i++)
        {
            layers[i].Apply(tree);
        }

        tree.Apply();
        IsPosed = true;
    }

    /// <summary>Looks for the moved objects anew, after the tree below has changed.</summary>
    public void Rebind()
    {
        tree?.Begin();
        tree?.Apply();
        tree = null;
        IsPosed = false;
    }

    protected override void OnEnabled() => Engine.Part<AnimationSystem>().Add(this);

    protected override void OnDisabled()
    {
        Engine.Part<AnimationSystem>().Remove(this);
        if (!SceneObject.IsActive)
        {
            Restart();
        }
    }

    /// <summary>Starts the controller when it is first asked for anything.</summary>
    private void Prepare()
    {
        if (layers.Length == 0 && Controller.Alive() && SceneObject is not null)
        {
            parameters.Reset(Controller);
            layers = [.. Controller.Layers.Select((layer, i) => new LayerPlayer(this, layer, i))];
            Array.ForEach(layers, static l => l.Start());
        }
    }

    private void Restart()
    {
        Array.ForEach(layers, static l => l.Stop());
        layers = [];
        IsPosed = false;
    }
}
