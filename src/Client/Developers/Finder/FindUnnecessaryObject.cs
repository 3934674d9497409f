using Vantor;

namespace ZOLTDEBUG.FINDUNUSE;

/// <summary>
/// Finds what moves without anyone caring: it switches all scripts of a kind off, waits, and lists those that the game has not
/// switched on again.
/// </summary>
public sealed class FindUnnecessaryObject : Script
{
    private const float WaitSeconds = 3;

    public enum ObjectType
    {
        /// <summary>Animators with states.</summary>
        ANIMATOR,

        /// <summary>Animators that play one clip.</summary>
        ANIMATION,

        PARTICLE,
    }

    public event Action<List<Script>>? DataReadyEvent;

    public PressWidget Find { get; set; } = null!;

    public TabBar TypeOfObject { get; set; } = null!;

    public static bool IsActiveComponent(Script script) => script is ParticleSystem system ? system.IsEmitting : script.IsRunning;

    public static void Switch(Script script, bool on)
    {
        if (script is not ParticleSystem system)
        {
            script.Enabled = on;
        }
        else if (on)
        {
            system.Play();
        }
        else
        {
            system.StopEmitting();
        }
    }

    protected override void OnCreated()
    {
        TypeOfObject.Tabs.AddRange(Enum.GetNames<ObjectType>());
        Find.Clicked += () => StartRoutine(FindAfterWaiting((ObjectType)TypeOfObject.Chosen));
    }

    private IEnumerator<Wait?> FindAfterWaiting(ObjectType type)
    {
        List<Script> enabled = Engine.Objects.FindScripts<Script>().FindAll(script => IsActiveComponent(script) && type == script switch
        {
            Animator animator => animator.Clip is null ? ObjectType.ANIMATOR : ObjectType.ANIMATION,
            ParticleSystem => ObjectType.PARTICLE,
            _ => (ObjectType?)null,
        });
        enabled.ForEach(static script => Switch(script, on: false));
        yield return Wait.Seconds(WaitSeconds);
        DataReadyEvent?.Invoke(enabled.FindAll(static script => script.Alive() && !IsActiveComponent(script)));
    }
}
