using Sixfold.ContentBuild.Tables;
using Sixfold.Engine;

namespace Sixfold.ContentBuild.Tests;

public class AbilityReferenceTests
{
    [Fact]
    public void The_page_lists_what_cards_can_say_now()
    {
        string[] lines = [.. new AbilityReference(Home.Sources).List()];
        var page = File.ReadAllText(ShowAbilitiesCommand.Page);
        Assert.True(page == ShowAbilitiesCommand.Written(page, lines), "docs/abilities.md is out of date: ./dev content show abilities --write");
        Assert.Equal("188 kinds: 175 work, 13 do nothing", lines[^1]);
    }

    [Fact]
    public void Every_word_has_a_case() => Assert.Equal([], new AbilityReference(Home.Sources).Untried);
}
