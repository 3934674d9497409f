using Dorvane.BaseGame.Core.Config;
using Vantor;
using ZOLT.Feed;

namespace ZOLT.Client.Tests.TeamSelection;

/// <summary>In which order lists show sharks, and into which groups they fall.</summary>
public sealed class SharkOrderTests : IDisposable
{
    private static readonly Lazy<GameConfigCollection> Configs = new(static () =>
    {
        GameConfigCollection configs = new();
        configs.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: true);
        return configs;
    });

    /// <summary>Some orders ask the running game whether a shark is busy.</summary>
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>Species with one star and with three, of each class: those of equal stars differ only in class, level or id.</summary>
    [Theory]
    [InlineData(nameof(SharkComparer), "Tank1:30 Tank3:1 Assassin1:5 Fighter1:5 Tank1:40", "Tank3:1 Assassin1:5 Fighter1:5 Tank1:40 Tank1:30")]
    [InlineData(nameof(BattleComparer), "Tank1:10 Assassin1:10 Tank1:90 Fighter3:1", "Fighter3:1 Tank1:90 Assassin1:10 Tank1:10")]
    [InlineData(nameof(MySharksComparer), "Tank3:9 Assassin1:7! Assassin1:8 Assassin1:9", "Assassin1:7! Tank3:9 Assassin1:9 Assassin1:8")]
    [InlineData(nameof(FeedingComparer), "Tank3:max Tank1:4 Assassin1:2 Assassin1:3", "Assassin1:3 Assassin1:2 Tank1:4 Tank3:max")]
    [InlineData(nameof(MySharksComparer.AdultCompare), "Tank3:30 Tank1:0 Assassin1:30 Fighter3:0", "Tank1:0 Fighter3:0 Tank3:30 Assassin1:30")]
    public void SharksComeInTheOrderOfTheirList(string order, string given, string expected)
    {
        IComparer<FishData> comparer = order switch
        {
            nameof(SharkComparer) => new SharkComparer(),
            nameof(BattleComparer) => new BattleComparer(),
            nameof(MySharksComparer) => new MySharksComparer(),
            nameof(MySharksComparer.AdultCompare) => Comparer<FishData>.Create(MySharksComparer.AdultCompare),
            _ => new FeedingComparer(),
        };
        Assert.Equal(expected, string.Join(' ', given.Split(' ').Select(Make).Order(comparer).Select(static fish => fish.Id)));
    }

    [Fact]
    public void TheYoungStandFirstAndEmptyGroupsAreLeftOut()
    {
        FishData[] sharks = [.. "Tank3:0 Fighter1:30 Assassin3:0 Tank1:30 Fighter3:30".Split(' ').Select(Make)];
        Assert.Equal(
            "Baby Tank3:0 Assassin3:0 | Fighter Fighter1:30 Fighter3:30 | Tank Tank1:30",
            string.Join(
                " | ", MySharkListView.Split(sharks).Select(static group => $"{group.Group} {string.Join(' ', group.Sharks.Select(static fish => fish.Id))}")));
    }

    /// <summary>"Tank3:12!" is a new one of level 12, of the first species with that class and so many stars.</summary>
    private static FishData Make(string text)
    {
        string[] parts = text.TrimEnd('!').Split(':');
        Breed breed = Configs.Value.GetBreedRepository()
            .GetBreedsWithConditon<NormalBreed>(breed => breed.SharkClass == parts[0][..^1] && breed.Star == parts[0][^1] - '0')[0];
        int level = parts[1] == "max" ? breed.MaxLevel : int.Parse(parts[1]);
        return new FishData(text, "", breed, level, [], text.EndsWith('!'), skin: 0);
    }
}
