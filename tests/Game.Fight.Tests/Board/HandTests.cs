using Plinth.UI;

namespace Sixfold.Tests.Fight.Board;

public class HandTests
{
    /// <summary>Cards lie side by side while there is room, and the enemy's from right to left.</summary>
    [Theory]
    [InlineData(0, 1, "0")]
    [InlineData(0, 3, "-134.4 0 134.4")]
    [InlineData(0, 5, "-232.8 -116.4 0 116.4 232.8")]
    [InlineData(1, 3, "134.4 0 -134.4")]
    [InlineData(0, 9, "-232.8 -174.6 -116.4 -58.2 0 58.2 116.4 174.6 232.8")]
    public void Rows(int player, int count, string places)
    {
        var side = new PlayerContext { Index = player };
        Assert.Equal(places, string.Join(' ', Enumerable.Range(0, count).Select(i => MathF.Round(side.GetHandsPositionAt(i, count).position.X, 1))));
    }

    [Fact]
    public void A_fan_tilts_outwards_and_no_layout_lays_nothing()
    {
        var side = new PlayerContext();
        side.SetHandsLayoutMode(HandsLayoutMode.Arc, withEmotion: false);
        SRT left = side.GetHandsPositionAt(0, 3), middle = side.GetHandsPositionAt(1, 3);
        Assert.True(left.angle.Z > 0 && middle.angle.Z == 0 && left.position.Y < middle.position.Y);
        side.SetHandsLayoutMode(HandsLayoutMode.None, withEmotion: false);
        Assert.Equal(default, side.GetHandsPositionAt(0, 3));
    }
}
