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
                applicationId.At<ApplicationId>(),
                applicationBuildId.At<String>(),
                gameConfigEvent.At<GameConfigEvent>()),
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
                gameStartEventGameVersion.At<String>(),
                eventTypesForSaveGame.At<Vector_EventTypeInfo>(),
                gameStartEventCustomData.At<String>()),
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
        Library.Call("std_vector_EventTypeInfo_Add", At<std_vector_EventTypeInfo>(), x.At<EventTypeInfo>());
        ServicesErrors.ThrowPending();
    }

    public IEnumerator<EventTypeInfo> GetEnumerator()
    {
        int count = Count;
        for (int i = 0; i < count; i++)
        {
            yield return Count == count ? this[i] : throw new InvalidOperationException("Collection modified.");
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

public sealed class Vector_EventTypeInfo(ServicesLibrary library)
    : std_vector_EventTypeInfo(library, library.Call("new_Vector_EventTypeInfo__SWIG_0"));
