using Client.DataModel.Tables;
using Sixfold.Tests.Data;
using static Sixfold.Game.Menus.Tests.Binder;

namespace Sixfold.Game.Menus.Tests;

public class FilterTests
{
    private static readonly CardFilter Any = new();

    /// <summary>The player owns "1b" and "1b+". Cards named "a" are RRR, all others C.</summary>
    public static TheoryData<string, CardFilter, bool, string> Cases => new()
    {
        { "1b 1b+", Any, false, "1b 1b+" },
        { "1b 1b+ 1c 1c+", Any, true, "1b 1b+ 1c" },                              // special prints only when owned
        { "0a 0b 1a 1b", Any with { Rarity = 1 }, true, "0a 0b" },                // lead units, whatever their rarity
        { "0a 1a 1b", Any with { Rarity = 16 }, true, "1a" },
        { "0a 1a 1b", Any with { Rarity = 18 }, true, "1a 1b" },
        { "1b 1b+", Any with { StandardOrSp = 1 }, true, "1b" },
        { "1b 1b+", Any with { StandardOrSp = 2 }, true, "1b+" },
        { "1c 2c 3c", Any with { FilteredPower = true, PowerValue = 8000 }, true, "2c 3c" },
        { "1c 2c 3c", Any with { FilteredPower = true, PowerValue = 8000, PowerOperator = 1 }, true, "2c" },
        { "1c 2c 3c", Any with { FilteredPower = true, PowerValue = 8000, PowerOperator = 2 }, true, "1c 2c" },
        { "1b 1b+", Any with { Word = "sp" }, true, "1b+" },
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Cards_that_pass(string cards, CardFilter filter, bool showAll, string pass)
    {
        Open("1b 1b+");
        Assert.Equal(pass, string.Join(' ', cards.Split(' ').Where(card => filter.Lets(new(Id(card), 0, 1, false, false), showAll, 0, -1, false))));
        Assert.Equal(filter, CardFilter.Read(filter.Write()));
    }

    [Theory]
    [InlineData("Lantern", true)]
    [InlineData("LAN", true)]
    [InlineData("owl", true)]                              // its race
    [InlineData("stand it up", true)]                      // words of its ability, without the tags in between
    [InlineData("Warden, Retired", true)]                  // as printed on the card, including the comma
    [InlineData("stand it up, in", true)]
    [InlineData("ride", true)]                             // a synonym of a word in its ability
    [InlineData("bury", false)]                            // the card says "buried"
    [InlineData("color", false)]                           // only a tag
    [InlineData("fox", false)]
    public void Words_on_a_card(string typed, bool found)
    {
        Open(null, Rows.Text("name", "Lantern Warden, Retired"), Rows.Text("owls", "Owl"), new RaceRecord { Id = 3, ja = "owls" },
            new AbilityTextRecord { Id = 70, Text = "<color=#fff>Stand</color> it up, in the Upgrade. It was buried" },
            new WordSearchConvertRecord { Id = 1, OriginWord = "Upgrade", SearchWords = ["Ride", "", "", "", ""] });
        var unit = Client.DataModel.GameData.UnitTable![Id("1b")]!;
        (unit.NameId, unit.RaceIds, unit.AbilityIds) = ("name", [3, 0], [70, 0, 0, 0, 0]);
        Assert.Equal(found, FilterHelper.FilteredWordCard(new(unit), FilterHelper.Normalize(typed)));
    }

    [Fact]
    public void A_typed_word_never_breaks_the_answer() => Assert.Equal("a b", CardFilter.Read((Any with { Word = FilterHelper.Normalize("A, B") }).Write())!.Word);

    [Theory]
    [InlineData("2021 5 2020 8", true, "2021 5 2021 8")]
    [InlineData("2021 9 2020 8", true, "2021 9 2021 9")]
    [InlineData("2021 5 2021 3", false, "2021 3 2021 3")]
    [InlineData("2019 1 2026 12", false, "2019 1 2026 7")] // no date is in the future
    [InlineData("2026 9 2026 7", true, "2026 7 2026 7")]
    public void Months_stay_in_order(string chosen, bool startChanged, string range)
    {
        int[] n = [.. chosen.Split(' ').Select(int.Parse)];
        var (a, b, c, d) = new MonthRange(n[0], n[1], n[2], n[3]).Adjust(startChanged, new(2026, 7, 15));
        Assert.Equal(range, $"{a} {b} {c} {d}");
    }
}
