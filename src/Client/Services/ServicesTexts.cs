namespace OrbekServices;

/// <summary>A text inside the library.</summary>
public sealed class String(ServicesLibrary library, nint pointer, bool isOwned) : RootObject(library, pointer, isOwned)
{
    public String(ServicesLibrary library, string? textUTF8)
        : this(library, library.CallWithText("new_String__SWIG_1", textUTF8), true)
    {
    }

    public static bool operator ==(String? left, String? right) => Equals(left, right);

    public static bool operator !=(String? left, String? right) => !Equals(left, right);

    public string? getUtf8() => Library.CallForText("String_getUtf8", At<String>());

    public override bool Equals(object? obj) => obj is String other && getUtf8() == other.getUtf8();

    public override int GetHashCode() => getUtf8()?.GetHashCode(StringComparison.Ordinal) ?? 0;
}

/// <summary>An identifier inside the library. Two are equal when their class and text are.</summary>
public abstract class Guid(ServicesLibrary library, nint pointer, bool isOwned) : RootObject(library, pointer, isOwned)
{
    public static bool operator ==(Guid? left, Guid? right) => Equals(left, right);

    public static bool operator !=(Guid? left, Guid? right) => !Equals(left, right);

    public string? getTextUtf8() => Library.CallForText("Guid_getTextUtf8", At<Guid>());

    public override bool Equals(object? obj) =>
        obj is Guid other && other.GetType() == GetType() && getTextUtf8() == other.getTextUtf8();

    public override int GetHashCode() => getTextUtf8()?.GetHashCode(StringComparison.Ordinal) ?? 0;
}

/// <summary>Names the game to the services.</summary>
public sealed class ApplicationId(ServicesLibrary library, string guidText)
    : Guid(library, library.CallWithText("new_ApplicationId__SWIG_2", guidText), true);

/// <summary>Names the player to the services.</summary>
public sealed class ProfileId(ServicesLibrary library, nint pointer) : Guid(library, pointer, false);
