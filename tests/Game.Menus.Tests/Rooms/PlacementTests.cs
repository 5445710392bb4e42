namespace Sixfold.Game.Menus.Tests;

/// <summary>Cells, their names and the way things cover them.</summary>
public class PlacementTests
{
    [Theory]
    [InlineData(0, 0, 0, 0, 0)]
    [InlineData(9, 0, 0, 144, 9)]
    [InlineData(0, 0, 9, 9, 90)]
    [InlineData(4, 0, 3, 67, 34)]
    public void A_floor_cell_has_three_names(int x, int y, int z, int id, int index)
    {
        var cell = new Block(x, y, z);
        Assert.Equal((id, index), (PlacementInfo.BlockToPlacementId(cell), PlacementInfo.FloorIndex(cell)));
        Assert.Equal((cell, cell), (PlacementInfo.PlacementIdToBlock(id), PlacementInfo.FloorBlock(index)));
    }

    [Theory]
    [InlineData(Direction.Dir180, 4, 1, 9, 14)]
    [InlineData(Direction.Dir270, 9, 2, 3, 53)]
    [InlineData(Direction.Dir90, 0, 0, 9, 69)]
    [InlineData(Direction.Dir90, 0, 2, 9, 89)]
    public void A_wall_cell_belongs_to_its_wall(Direction wall, int x, int y, int z, int index)
    {
        var cell = new Block(x, y, z);
        Assert.Equal(index, PlacementInfo.WallIndex(cell, wall));
        Assert.Equal((cell, wall), (PlacementInfo.WallBlock(index), PlacementInfo.WallOf(index)));
    }

    [Fact]
    public void Every_place_has_a_cell_and_each_cell_its_middle()
    {
        for (var i = 0; i < 100; i++) Assert.Equal(PlacementInfo.FloorBlock(i), PlacementInfo.PositionToBlock(PlacementInfo.BlockIndexToBlockPosition(i, PlacementType.Floor)));
        Assert.Equal(new(9, 2, 0), PlacementInfo.PositionToBlock(new(99, 99, -99)));
    }

    [Theory]
    [InlineData(Direction.Dir0, 2, 3)]
    [InlineData(Direction.Dir90, 3, -2)]
    [InlineData(Direction.Dir180, -2, -3)]
    [InlineData(Direction.Dir270, -3, 2)]
    public void Quarters_turn_clockwise(Direction way, float x, float z) => Assert.Equal(new(x, 1, z), PlacementInfo.Turn(new(2, 1, 3), way));

    [Theory]
    [InlineData(1000, 50, 0, 99999, 100, 20)]
    [InlineData(1000, 50, 99950, 99999, 100, 0)]
    [InlineData(1000, 50, 99900, 100000, 100, 1)]
    [InlineData(1000, 50, 200000, 99999, 100, 0)]
    [InlineData(49, 50, 0, 99999, 100, 0)]
    [InlineData(1000, 0, 0, 99999, 100, 0)]
    public void Coins_come_in_whole_units_and_never_below_none(long gems, int price, long owned, long limit, int unit, int most) =>
        Assert.Equal(most, CoinShopHandle.GetCanMaxBuyCount(gems, price, owned, limit, unit));
}
