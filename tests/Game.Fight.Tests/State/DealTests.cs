using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

public class DealTests
{
    [Theory]
    [InlineData(0, 1u, 160, "2 22 56 16 36 54 14 58", 35)]
    [InlineData(1, 5u, 161, "3 43 45 35 25 47 73 37", 3)]
    public void Two_seeds_decide_both_libraries(int side, uint seed, int draws, string first, int next)
    {
        World.Reset();
        LabCards.Load();
        var settings = new SettingData();
        foreach (var player in settings.Players) player.DeckItems = LabCards.Deck;
        (settings.P1!.RandSeed, settings.P2!.RandSeed) = (5, 1);

        var fight = FightWiring.New().Context;
        fight.SetPreemptiveIndex(0);
        fight.Setup(settings);

        var dealt = fight.Players[side];
        Assert.Equal((seed, draws), (dealt.RandSeed, dealt.SendRandCount));
        Assert.Equal(first, string.Join(' ', dealt.LibraryToUniqueIds().Take(8)));
        Assert.Equal(next, dealt.Random(0, 40));
    }
}
