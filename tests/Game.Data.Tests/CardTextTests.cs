/*
 * Tests the texts GameData puts together from card tables: names, abilities and explanations of
 * keywords. Each test loads the same few rows through Cards and holds them in a using, because
 * GameData is static and reads whatever is loaded.
 */
using Client.DataModel;
using Client.DataModel.Tables;
using Sixfold.Engine;

namespace Sixfold.Tests.Data;

public class CardTextTests
{
    /// <summary>
    /// Only the print ending in 011 has a unit row, so names for the other prints must be found
    /// through it.
    /// </summary>
    private static Rows Cards() => new(
        Rows.Text("WARDEN", "<ruby=x>Lantern</ruby> Warden<open"),
        new UnitRecord { Id = 11101031011, NameId = "WARDEN", Grade = 2, Power = 9000, AbilityIds = [1110103101, 0, 0, 0, 0] },
        new UnitTextRecord { Id = 11101031013, Flavor = "Twice." },
        new AbilityTextRecord { Id = 1110103101, Text = "<color=#ff0000>Draw</color> a card.", Keyword1Id = 7, Keyword2Id = 14, Keyword2Args = [0, 11101031011] },
        new AbilityTextRecord { Id = 1110103102, Text = "Stand.", Keyword1Id = 7, Keyword2Id = 4, Keyword2Args = [8, 0], Keyword3Id = 13, Keyword3Args = [5, 11101031011] },
        new AbilityTextRecord { Id = 1110103121, Text = "Later.", Keyword1Id = 8 },
        new KeywordDefinitionRecord { Id = 4, Text = "Means:" },
        new KeywordDefinitionRecord { Id = 7, Text = "Seven {x}" },
        new KeywordDefinitionRecord { Id = 8, Text = "Eight" },
        new KeywordDefinitionRecord { Id = 13, Text = "{0}, as {1}" },
        new KeywordDefinitionRecord { Id = 14, Text = "{0}|{1}|{2}|{3}" },
        new NameGroupRecord { Id = 5, Ja = "Lamps" });

    [Fact]
    public void Names_come_from_the_regular_print()
    {
        using var data = Cards();
        // Both the closed tags and the unfinished "<open" are removed.
        Assert.Equal("Lantern Warden", GameData.UnitIdToUnitName(11101031011, true));
        Assert.Equal("Lantern Warden SP", GameData.UnitIdToUnitName(11101031013, true));
        Assert.Equal("Lantern Warden", GameData.UnitIdToUnitName(11101031013, false));
        Assert.StartsWith("<ruby=x>Lantern", GameData.UnitIdToUnitNameWithTag(11101031010, true));
        Assert.Equal("Twice.", GameData.UnitIdToFlavorText(11101031013));
        Assert.Equal("", GameData.UnitIdToUnitName(99901031013, true));
        // With Debug on, an unknown unit shows the id of its regular print instead of nothing. The
        // switch is static, so it is turned off again.
        Device.Debug = true;
        Assert.Equal("99901031011", GameData.UnitIdToUnitName(99901031013, true));
        Device.Debug = false;
    }

    [Fact]
    public void Each_ability_has_its_own_line()
    {
        using var data = Cards();
        // The 0 and the repeated id add no line.
        Assert.Equal("<color=#ff0000>Draw</color> a card.\nStand.", GameData.GetAbilitiesText([1110103101, 1110103102, 0, 1110103101], false));
        // With true the tags go, and "Later." is left out while its line break stays.
        Assert.Equal("Draw a card.\n", GameData.GetAbilitiesText([1110103101, 1110103121], true));
        Assert.Equal("Later.", GameData.GetAbilityText(1110103121, false));
    }

    [Fact]
    public void Each_keyword_is_explained_once()
    {
        using var data = Cards();
        const string line = "\n--------------------\n";
        // Keyword 7 occurs in two abilities but is explained once. Keyword 8 is already explained
        // inside 4, whose argument it is, so the third ability adds nothing. "{x}" is no numbered
        // place and stays.
        var expected = $"Seven {{x}}{line}Lantern Warden|2|9000|Draw a card.{line}Means:\nEight{line}Lamps, as Lantern Warden";
        Assert.Equal(expected, GameData.GenerateKeywordText([1110103101, 1110103102, 1110103121, 0, 0]));
    }
}
