namespace OrbekServices;

/// <summary>Stands for one object inside the library, and releases it exactly once if it owns it.</summary>
/// <remarks>
/// The classes below mirror the library's own: each is known there by its name, and each level of a class may see the same
/// object at another address.
/// </remarks>
public abstract class ServicesObject : IDisposable
{
    private readonly Dictionary<Type, nint> pointers = [];
    private bool isOwned;

    /// <param name="library">Where the object lives.</param>
    /// <param name="pointer">Its address as the most derived class sees it.</param>
    /// <param name="isOwned">False for an object that belongs to another one and lives only as long.</param>
    protected ServicesObject(ServicesLibrary library, nint pointer, bool isOwned)
    {
        Library = library;
        this.isOwned = isOwned;
        for (Type level = GetType(); ; level = level.BaseType!)
        {
            pointers[level] = pointer;
            if (level.BaseType == typeof(ServicesObject))
            {
                break;
            }

            pointer = library.Call($"{level.Name}_SWIGUpcast", new ServicesArgument(pointer));
        }
    }

    ~ServicesObject() => Release();

    internal ServicesLibrary Library { get; }

    public void Dispose()
    {
        Release();
        GC.SuppressFinalize(this);
    }

    /// <summary>An argument of a call. A missing one reaches the library as a null pointer, and it is the library that objects.</summary>
    internal static ServicesArgument getCPtr<TLevel>(TLevel? proxy)
        where TLevel : ServicesObject => proxy?.At<TLevel>() ?? new ServicesArgument(0);

    /// <summary>The object as one of its classes sees it.</summary>
    internal ServicesArgument At<TLevel>()
        where TLevel : ServicesObject
    {
        lock (pointers)
        {
            return new(pointers.GetValueOrDefault(typeof(TLevel)), this);
        }
    }

    private void Release()
    {
        lock (pointers)
        {
            if (isOwned && pointers.GetValueOrDefault(GetType()) is not 0 and var pointer)
            {
                isOwned = false;
                Library.Call($"delete_{GetType().Name}", new ServicesArgument(pointer));
            }

            pointers.Clear();
        }
    }
}

/// <summary>Base of most objects of the library.</summary>
public abstract class RootObject(ServicesLibrary library, nint pointer, bool isOwned)
    : ServicesObject(library, pointer, isOwned);

/// <summary>Base of objects that the library itself also holds on to.</summary>
public abstract class RefCountedObject(ServicesLibrary library, nint pointer, bool isOwned)
    : ServicesObject(library, pointer, isOwned);
