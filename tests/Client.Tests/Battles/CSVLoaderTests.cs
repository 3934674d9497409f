/*
 * Pins down how CSVLoader splits a line and fills up a short one.
 */
namespace ZOLT.Tests.Battles;

public sealed class CSVLoaderTests
{
    [Theory]
    [InlineData("a,b,c", "a|b|c")]
    [InlineData(",a", "|a")]
    [InlineData("a,,b,", "a||b")]
    [InlineData("\"1,2\",\"say \"\"hi\"\"\", c ", "1,2|say \"\"hi\"\"| c ")]
    [InlineData("\"\"", "\"\"")]
    [InlineData("\"open,b", "\"open|b")]
    public void ALineIsSplitAtItsCommas(string line, string fields) => Assert.Equal(fields, string.Join('|', CSVLoader.SplitCsvLine(line)));

    /// <summary>
    /// Three columns are named, so three values come back although the line holds one field.
    /// </summary>
    [Fact]
    public void AShortLineHasEmptyFields() =>
        Assert.Equal(["7", "", ""], CSVLoader.ParseLine("7", new Dictionary<int, string> { [0] = "Id", [1] = "Level", [9] = "None" }, 2).Values);
}
