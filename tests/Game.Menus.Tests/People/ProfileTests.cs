namespace Sixfold.Game.Menus.Tests;

public sealed class ProfileTests
{
    public ProfileTests() => World.Reset();

    [Theory]
    [InlineData("Always late.", "Always late.")]
    [InlineData("Awake because of the moths", "Awake because |of the moths")]
    [InlineData("A BCDEFGHIJKLMNOPQRSTUVWXYZAB", "A BCDEFGHIJKLMN|OPQRSTUVWXYZAB")]
    [InlineData("ABCDEFGHIJKLMNO", "ABCDEFGHIJKLMNO")]
    [InlineData("ABCDEFGHIJKLMNOP", "ABCDEFGHIJKLMNO|P")]
    [InlineData("ABCDEFGHIJKLMN🦊PQ", "ABCDEFGHIJKLMN|🦊PQ")]
    [InlineData("ABCDEFGHIJKLMNOPQRST|two|three", "ABCDEFGHIJKLMNO|two")]
    [InlineData("one|", "one|")]
    public void A_comment_is_folded_in_two(string written, string kept) => Assert.Equal(kept.Replace('|', '\n'), LayerHomeProfileChange.Fold(written.Replace('|', '\n')));

    [Theory]
    [InlineData(0, 0)]
    [InlineData(10, 1)]
    [InlineData(11, 2)]
    [InlineData(50, 2)]
    [InlineData(51, 3)]
    [InlineData(100, 3)]
    [InlineData(101, 0)]
    public void The_first_hundred_legends_have_medals(int place, int medal) => Assert.Equal(medal, Season(1, place, 17, 0).Medal);

    /// <summary>Seasons come newest first: if tied, the newer one counts.</summary>
    [Fact]
    public void The_best_season_is_named()
    {
        ProfilePastAchievementsRecord[] seasons = [Season(4, 40, 17, 10), Season(3, 12, 16, 90), Season(2, 12, 17, 80), Season(1, 0, 17, 80)];
        Assert.Equal((3L, 2L), (ProfilePastAchievementsRecord.BestPlace(seasons)!.SeasonId, ProfilePastAchievementsRecord.Highest(seasons)!.SeasonId));
        Assert.Null(ProfilePastAchievementsRecord.BestPlace(seasons[3..]));
        Assert.Null(ProfilePastAchievementsRecord.Highest([new(1, "", default, default, false, null)]));
    }

    private static ProfilePastAchievementsRecord Season(long id, int place, int rank, long points) =>
        new(id, "", default, default, false, new() { SeasonId = id, LegendRank = place, Rank = rank, RankPoint = points, LegendScore = points });
}
