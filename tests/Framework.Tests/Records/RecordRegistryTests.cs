/*
 * Checks how a library judges the classes it is given. Declarations that clash or cannot be built
 * make the constructor throw, while members that could not be stored are gathered in Faults and
 * the library still comes up. The nested classes of Faulty supply one example per fault and are
 * registered here by hand, closed over int. Further tests look types up by name and by exact
 * class.
 */
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Tests.Records;

public class RecordRegistryTests
{
    [Theory]
    [InlineData(typeof(Faulty<int>.NoConstructor), "don't have constructor with no parameters")]
    [InlineData(typeof(Faulty<int>.SameKeyTwice), "declares the key \"a\" twice")]
    [InlineData(typeof(Faulty<int>.Animal), "Animal:*is already registered by*in Serializable data lib")]
    public void DeclarationsThatCannotWorkStopTheStart(Type type, string expected)
    {
        // The sample Animal goes in first, so that the Animal of Faulty finds its name taken. The
        // other two types fail on their own.
        var error = Assert.Throws<InvalidOperationException>(() => new SerializableDataLibrary([typeof(Animal), type]));

        // The stars mark stretches of the message that are left open, such as type names. Each
        // piece between them must occur, in whatever order.
        Assert.All(expected.Split('*'), part => Assert.Contains(part, error.Message));
    }

    [Theory]
    [InlineData(typeof(Faulty<int>.Kinds), "array:Int32[]", "unsigned:UInt32", "maybe:Nullable", "numbered:Dictionary", "nested:List", "record:Unknown",
        "fixedOnce:cannot be both")]
    [InlineData(typeof(Faulty<int>.Heir), "hidden:it is private", "taken:its key is taken", "_id:reserved")]
    [InlineData(typeof(Faulty<int>.Names), "long:32-bit", "twice:value 1")]
    public void MembersThatWouldBeLostAreReported(Type type, params string[] expected)
    {
        IReadOnlyList<string> faults = new SerializableDataLibrary([type]).Faults;

        // The equal count guards against extra faults, which the search below would not notice.
        Assert.Equal(expected.Length, faults.Count);
        Assert.All(expected, pair =>
        {
            // Before the colon stands the member or key, behind it a part of the reason:
            // "array:Int32[]" needs one fault that contains both.
            string[] parts = pair.Split(':');
            Assert.Contains(faults, fault => fault.Contains(parts[0]) && fault.Contains(parts[1]));
        });
    }

    [Fact]
    public void ToolsFindAClassByItsSimpleNameToo()
    {
        Assert.Same(typeof(Shark), GameAssemblies.FindTypeInCurrentDomain(typeof(Shark).FullName!));
        Assert.Same(typeof(RecordRegistryTests), GameAssemblies.FindTypeInCurrentDomain(nameof(RecordRegistryTests)));
        Assert.Null(GameAssemblies.FindTypeInCurrentDomain("NoSuchClass"));
    }

    [Fact]
    public void LookupsKnowTheExactClassOnly()
    {
        SerializableDataLibrary library = SampleRecords.Library;

        Assert.Equal("Shark", library.GetDataClassNameByType(typeof(Shark)));
        Assert.Same(library.EnumHierarchy, library.GetDataClassHierarchyByType(typeof(Mood)));
        // Undeclared inherits from Animal, but the lookup does not fall back to the base class.
        Assert.Null(library.GetDataClassHierarchyByType(typeof(Undeclared)));
        // The keys of the class itself come before the inherited name and friends, and the written
        // text follows the same order.
        Assert.Equal(["level", "born"], library.GetDataClassHierarchy("Shark")!.ClassFields.Keys.Take(2));
    }

    private sealed class Undeclared : Animal;
}

public enum Long : long;

/// <summary>
/// Both names share the value 1 and neither carries SerializedName, as Sleepy does in Mood, so the
/// name to write would be undecided.
/// </summary>
public enum Doubled
{
    One = 1,
    Uno = 1,
}

/// <summary>Classes that no library may take. Being generic, they stay out of the one that the process builds.</summary>
public static class Faulty<T>
{
    /// <summary>
    /// The primary constructor takes the place of the parameterless one that the library asks for.
    /// </summary>
    [SerializableDataClass]
    public sealed class NoConstructor(int number) : SerializableDataBase
    {
        public int Number => number;
    }

    /// <summary>
    /// One key twice within a class stops the constructor. A key already used by a parent class, as
    /// in Heir, is just reported.
    /// </summary>
    [SerializableDataClass]
    public sealed class SameKeyTwice : SerializableDataBase
    {
        [SerializableDataField("a")]
        public int One { get; set; }

        [SerializableDataField("a")]
        public int Two { get; set; }
    }

    [SerializableDataClass("Animal")]
    public sealed class Animal : SerializableDataBase;

    /// <summary>
    /// Without the class attribute this type is not registered, so the member record in Kinds
    /// cannot be stored.
    /// </summary>
    public sealed class Unknown : SerializableDataBase;

    [SerializableDataClass]
    public sealed class Kinds : SerializableDataBase
    {
        [SerializableDataField("array")]
        public int[]? array;

        [SerializableDataField("unsigned")]
        public uint unsigned;

        [SerializableDataField("maybe")]
        public int? maybe;

        [SerializableDataField("numbered")]
        public Dictionary<int, int>? numbered;

        [SerializableDataField("nested")]
        public List<List<int>>? nested;

        [SerializableDataField("record")]
        public Unknown? record;

        [SerializableDataField("fixed")]
        public readonly int fixedOnce;
    }

    /// <summary>
    /// Carries no class attribute itself; its members come into play through Heir. The private
    /// field hidden is reported there, while a private field of the registered class itself, like
    /// level in Shark, is stored.
    /// </summary>
    public class Parent : SerializableDataBase
    {
        [SerializableDataField("taken")]
        public int taken;

        [SerializableDataField("hidden")]
        private int hidden = 1;

        public int Sum => hidden + taken;
    }

    [SerializableDataClass]
    public sealed class Heir : Parent
    {
        [SerializableDataField("taken")]
        public int own;

        [SerializableDataField("_id")]
        public int id;
    }

    [SerializableDataClass]
    public sealed class Names : SerializableDataBase
    {
        [SerializableDataField("long")]
        public Long @long;

        [SerializableDataField("twice")]
        public Doubled twice;
    }
}
