namespace Vantor;

/// <summary>Behaviour on a scene object. Override the hooks that are needed; the others cost nothing.</summary>
/// <remarks>
/// The engine guards every call into a script: what it throws is logged with the object's name, and the frame goes on.
/// </remarks>
public abstract class Script : IMortal
{
    private bool enabled = true;

    /// <summary>The object that carries the script; set before any hook runs.</summary>
    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    public GameEngine Engine => SceneObject.Engine;

    /// <summary>Whether the script wants to run. A script runs while it is enabled and its object active.</summary>
    public bool Enabled
    {
        get => enabled && !Failed;
        set
        {
            if (SceneObject is null)
            {
                enabled = value;
                return;
            }

            Check();
            if (enabled != value)
            {
                enabled = value;
                Engine.Lifecycle.ApplyEnabled(this);
            }
        }
    }

    /// <summary>Whether the enabled hook has run and the disabled hook has not.</summary>
    public bool IsRunning { get; internal set; }

    public bool IsDead { get; private set; }

    public bool Dying => IsDead || Marked || SceneObject.Dying;

    internal bool Marked { get; set; }

    internal bool Created { get; set; }

    internal bool Started { get; set; }

    internal bool DestroyedHookRan { get; set; }

    /// <summary>Set when the created hook threw: such a script never runs.</summary>
    internal bool Failed { get; set; }

    /// <summary>Routines that this script owns; null until it starts one.</summary>
    internal List<Routine>? Routines { get; set; }

    /// <summary>
    /// Starts a routine. Its first step runs inside the call. It ends when stopped or when the object is switched off or
    /// destroyed, but not when only the script is disabled.
    /// </summary>
    public Routine StartRoutine(IEnumerator<Wait?> steps)
    {
        Check();
        return Engine.Routines.Start(this, steps);
    }

    public void StopRoutines()
    {
        if (Routines is not null)
        {
            Engine.Routines.EndAll(Routines);
        }
    }

    /// <summary>
    /// Calls an action after some game time, and then once for each period passed when there is one (0: once a frame).
    /// The timer takes the place of the script's earlier one of that name, runs on hidden objects too and ends with the script.
    /// </summary>
    public void StartTimer(string name, float delay, Action action, float? period = null)
    {
        Check();
        StopTimer(name);
        Engine.Timers.Start(this, name, delay, period, action);
    }

    public void StopTimer(string name) => Engine.Timers.Stop(this, name);

    public bool IsTimerRunning(string name) => Engine.Timers.IsRunning(this, name);

    /// <summary>Asks for the end of this script; its object stays.</summary>
    public void Destroy() => Engine.Destruction.Mark(this);

    public override string ToString() => SceneObject is null ? GetType().Name : $"{SceneObject} ({GetType().Name})";

    internal void Die()
    {
        IsDead = true;
        DropContents();
    }

    /// <summary>
    /// The dead may be remembered for long, by a manager that has not looked since or by an event: what takes much room must not stay with them.
    /// </summary>
    private protected virtual void DropContents()
    {
    }

    /// <summary>Runs once, when the object is active for the first time and all fields of its tree are set.</summary>
    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    /// <summary>Runs once, before the script's first step, update or picture, never inside the call that made it.</summary>
    protected virtual void OnStart()
    {
    }

    protected virtual void OnFixedStep()
    {
    }

    protected virtual void OnUpdate()
    {
    }

    protected virtual void OnLateUpdate()
    {
    }

    protected virtual void OnDisabled()
    {
    }

    protected virtual void OnDestroyed()
    {
    }

    internal void Check()
    {
        Engine.CheckThread();
        if (IsDead)
        {
            throw new DeadObjectException($"The script {this}");
        }
    }

    /// <summary>The hooks as the engine calls them.</summary>
    internal static class Hook
    {
        public static readonly Action<Script> Created = static s => s.OnCreated();
        public static readonly Action<Script> Enabled = static s => s.OnEnabled();
        public static readonly Action<Script> Start = static s => s.OnStart();
        public static readonly Action<Script> FixedStep = static s => s.OnFixedStep();
        public static readonly Action<Script> Update = static s => s.OnUpdate();
        public static readonly Action<Script> LateUpdate = static s => s.OnLateUpdate();
        public static readonly Action<Script> Disabled = static s => s.OnDisabled();
        public static readonly Action<Script> Destroyed = static s => s.OnDestroyed();
    }
}
