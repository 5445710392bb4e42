using Client.DataModel.Tables;
using Sixfold.ContentBuild.Tables;
using Sixfold.Engine;

namespace Sixfold.ContentBuild.Tests;

public class TalkTests
{
    /// <summary>The player comes home every five minutes, for two hours.</summary>
    [Theory]
    [InlineData(8)]
    [InlineData(12)]
    [InlineData(19)]
    [InlineData(23)]
    public void No_figure_greets_with_one_sentence_all_evening(int hour)
    {
        var lines = Compiler.Latest(Home.Sources).Rows.Of<CharacterTalkHomeRecord>().Where(line => line.ConditionValue1 != "").ToLookup(line => line.Character1);
        Assert.True(lines.Count >= 5);
        foreach (var figure in lines)
        {
            var heard = Enumerable.Range(0, 24).Select(visit => new TimeOnly(hour, 0).AddMinutes(visit * 5))
                .Select(now => figure.FirstOrDefault(line => Times(line).Any(time => now.IsBetween(time.From, time.To)))?.Text).ToArray();
            Assert.InRange(heard.Count(line => line == null), 12, 20);
            Assert.All(heard.OfType<string>().GroupBy(line => line), line => Assert.InRange(line.Count(), 1, 3));
        }
    }

    private static IEnumerable<(TimeOnly From, TimeOnly To)> Times(CharacterTalkHomeRecord line) =>
        line.ConditionValue1.Split('|').Zip(line.ConditionValue2.Split('|'), (from, to) => (TimeOnly.Parse(from), TimeOnly.Parse(to)));
}
