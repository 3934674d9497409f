using System.Collections;

namespace OrbekServices;

/// <summary>What the services have to know before a session is opened.</summary>
public sealed class GameConfig : RootObject
{
    public GameConfig(ServicesLibrary library, ApplicationId applicationId, String applicationBuildId, GameConfigEvent gameConfigEvent)
        : base(
            library,
            library.Call(
                "new_GameConfig__SWIG_2",
                getCPtr<ApplicationId>(applicationId),
                getCPtr<String>(applicationBuildId),
                getCPtr<GameConfigEvent>(gameConfigEvent)),
            true) =>
        ServicesErrors.ThrowPending();
}

/// <summary>What the services report on their own at the start of the game.</summary>
public sealed class GameConfigEvent : RootObject
{
    public GameConfigEvent(
        ServicesLibrary library,
        String gameStartEventGameVersion,
        Vector_EventTypeInfo eventTypesForSaveGame,
        String gameStartEventCustomData)
        : base(
            library,
            library.Call(
                "new_GameConfigEvent__SWIG_3",
                getCPtr<String>(gameStartEventGameVersion),
                getCPtr<Vector_EventTypeInfo>(eventTypesForSaveGame),
                getCPtr<String>(gameStartEventCustomData)),
            true) =>
        ServicesErrors.ThrowPending();
}

public sealed class EventTypeInfo : RootObject
{
    public EventTypeInfo(ServicesLibrary library, EventType type)
        : base(library, library.Call("new_EventTypeInfo__SWIG_2", new ServicesArgument((int)type)), true)
    {
    }

    internal EventTypeInfo(ServicesLibrary library, nint pointer)
        : base(library, pointer, false)
    {
    }
}

/// <summary>A list inside the library.</summary>
public abstract class std_vector_EventTypeInfo(ServicesLibrary library, nint pointer)
    : ServicesObject(library, pointer, true), IReadOnlyList<EventTypeInfo>
{
    public int Count => (int)Library.Call("std_vector_EventTypeInfo_size", At<std_vector_EventTypeInfo>());

    /// <summary>Valid as long as the list.</summary>
    public EventTypeInfo this[int index]
    {
        get
        {
            EventTypeInfo item = new(
                Library,
                Library.Call("std_vector_EventTypeInfo_getitem", At<std_vector_EventTypeInfo>(), new ServicesArgument(index)));
            ServicesErrors.ThrowPending();
            return item;
        }
    }

    public void Add(EventTypeInfo x)
    {
        Library.Call("std_vector_EventTypeInfo_Add", At<std_vector_EventTypeInfo>(), getCPtr<EventTypeInfo>(x));
        ServicesErrors.ThrowPending();
    }

    public IEnumerator<EventTypeInfo> GetEnumerator() => new std_vector_EventTypeInfoEnumerator(this);

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>Goes through a list inside the library, and stops when its size changes.</summary>
public sealed class std_vector_EventTypeInfoEnumerator(std_vector_EventTypeInfo list) : IEnumerator<EventTypeInfo>
{
    private const string Modified = "Collection modified.";

    private readonly int currentSize = list.Count;
    private int currentIndex = -1;
    private EventTypeInfo? currentObject;

    public EventTypeInfo Current => currentObject ?? throw new InvalidOperationException(currentIndex < 0 ? "Enumeration not started." : Modified);

    object IEnumerator.Current => Current;

    public bool MoveNext()
    {
        currentObject = list.Count == currentSize && currentIndex + 1 < currentSize ? list[++currentIndex] : null;
        return currentObject is not null;
    }

    public void Reset()
    {
        Dispose();
        if (list.Count != currentSize)
        {
            throw new InvalidOperationException(Modified);
        }
    }

    public void Dispose() => (currentIndex, currentObject) = (-1, null);
}

public sealed class Vector_EventTypeInfo(ServicesLibrary library)
    : std_vector_EventTypeInfo(library, library.Call("new_Vector_EventTypeInfo__SWIG_0"));
