using Dorvane.BaseGame.Core.Config;

namespace ZOLT.Client.Tests.TeamSelection;

public sealed class TeamChoiceTests
{
    private static readonly Lazy<Breed> Species = new(static () =>
    {
        GameConfigCollection configs = new();
        configs.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: true);
        return configs.GetBreedRepository().Get<Breed>("300001");
    });

    private readonly Dictionary<char, FishData> sharks = "ABCDE".ToDictionary(
        static name => name, static name => new FishData(name.ToString(), "", Species.Value, 1, [], isNew: false, skin: 0));

    /// <summary>Letters are sharks, dots free places. A digit taps a place, a letter a shark of the list.</summary>
    [Theory]
    [InlineData("...", "0", "...", "0")] // an empty place waits
    [InlineData("...", "01", "...", "1")] // then another one
    [InlineData("...", "0D", "D..", "-")]
    [InlineData("A.C", "00", "A.C", "-")] // tapped again, it is let go
    [InlineData("A..", "02", "..A", "-")]
    [InlineData("ABC", "02", "CBA", "-")]
    [InlineData("A..", "D", "AD.", "-")] // whoever is tapped joins
    [InlineData("ABC", "D", "ABC", "D")] // and waits when all places are taken
    [InlineData("ABC", "D1", "ADC", "-")]
    [InlineData("ABC", "DD", "ABC", "-")]
    [InlineData("ABC", "DE0", "EBC", "-")]
    [InlineData("ABC", "1D", "ADC", "-")]
    [InlineData("ABC", "1A", "ABC", "1")] // nobody fights twice
    [InlineData("ABC", "xA", "BC.", "-")] // the others move up
    [InlineData("A..", "+D", "AD.", "-")] // added by a page
    [InlineData("ABC", "+D", "ABC", "-")]
    [InlineData("ABC", "2+D", "ABD", "2")]
    [InlineData(".B.", "n1", ".B.", "2")] // the next free place waits
    [InlineData(".BC", "n1", ".BC", "0")]
    [InlineData("ABC", "n1", "ABC", "-")]
    public void TapsChangeTheTeam(string team, string moves, string expected, string waiting)
    {
        BattleChooseStatus status = new(3);
        status.InitSelectedTeam([.. team.Select(name => sharks.GetValueOrDefault(name))]);
        for (int i = 0; i < moves.Length; i++)
        {
            switch (moves[i])
            {
                case 'x':
                    status.RemoveFish(sharks[moves[++i]]);
                    break;
                case '+':
                    status.AddFish(sharks[moves[++i]]);
                    break;
                case 'n':
                    status.FindNextEmptySlot(moves[++i] - '0');
                    break;
                case >= '0' and <= '9':
                    status.OnClickSlot(moves[i] - '0');
                    break;
                default:
                    status.OnClickFish(sharks[moves[i]]);
                    break;
            }
        }

        Assert.Equal(expected, string.Concat(status.SelectedTeam.Select(static fish => fish?.Id ?? ".")));
        Assert.Equal(waiting, !status.IsModify ? "-" : status.SlotSelected() ? $"{status.CurrentChooseIndex}" : status.ReplaceData!.Id);
    }

    [Fact]
    public void OnlyTheLivingGoOnInAnEndlessEvent()
    {
        Dictionary<string, int> lives = new() { ["A"] = 0, ["B"] = 70 };
        (List<FishData> team, List<int> left) = BattleChooseEndlessEvent.Living(
            [sharks['A'], null, sharks['B'], sharks['C']], id => lives.GetValueOrDefault(id, MapEventInstanceBattleEvent.FullHp));
        Assert.Equal(("BC", "70 -1"), (string.Concat(team.Select(static fish => fish.Id)), string.Join(' ', left)));
    }

    /// <summary>Also after another start, when the saved list has lost its empty places.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(1)]
    public void LentSharksKeepTheirPlacesAndTheLastTeamFillsTheOthers(int places) => Assert.Equal(
        [sharks['D'], sharks['B'], null],
        BattleChooseTeaseMode.GetPresetFishes(
            new[] { sharks['D'], null, null }[..places], ["A", "B", "sold"], id => id == "sold" ? null : sharks[id[0]]));
}
