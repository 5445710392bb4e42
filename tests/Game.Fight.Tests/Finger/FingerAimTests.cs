using System.Numerics;

namespace Sixfold.Game.Fight.Tests;

/// <summary>Which unit a finger aims at: the enemy's columns are at -3, 0 and 3, its rows 2.5 and 7 away.</summary>
public class FingerAimTests
{
    [Theory]
    // Straight ahead is the unit opposite, from every column.
    [InlineData("R1", "None", 0, 50, false, -3, 2.5)]
    [InlineData("S", "None", 0, 50, false, 0, 2.5)]
    [InlineData("R2", "None", 0, 50, false, 3, 2.5)]
    [InlineData("R4", "None", 0, 50, false, -3, 2.5)]
    // To the side: the neighbours.
    [InlineData("R1", "None", 30, 50, false, 0, 2.5)]
    [InlineData("R1", "None", 60, 20, false, 3, 2.5)]
    [InlineData("S", "None", -60, 20, false, -3, 2.5)]
    [InlineData("R2", "None", -30, 50, false, 0, 2.5)]
    // Once aimed at, the lead unit holds on to the finger longer.
    [InlineData("S", "None", 35, 50, false, 3, 2.5)]
    [InlineData("S", "S", 35, 50, false, 0, 2.5)]
    // Long pulls reach the back row, for units that may attack it.
    [InlineData("S", "None", 0, 200, false, 0, 2.5)]
    [InlineData("S", "None", 0, 70, true, 0, 2.5)]
    [InlineData("S", "None", 0, 200, true, 0, 7)]
    public void Sling_chooses_column_and_row(string from, string aimed, float x, float y, bool reachesBack, float column, float row) =>
        Assert.Equal(new Vector3(column, 0, row), FingerAim.Sling(Enum.Parse<CircleId>(from), Enum.Parse<CircleId>(aimed), new(x, y), reachesBack));

    [Theory]
    [InlineData(0, 39)]
    [InlineData(0, -80)]
    [InlineData(20, -60)]
    public void Short_or_backward_pulls_dont_aim(float x, float y) => Assert.Null(FingerAim.Sling(CircleId.S, CircleId.None, new(x, y), false));

    [Theory]
    [InlineData(0, 5, false, 0, 2.5)]
    [InlineData(9, 8, false, 3.5, 7)]
    [InlineData(-1, 9, true, -1, 2.5)]
    [InlineData(0, 12, true, 0, 7)]
    [InlineData(0, 2, false, 0, 2)]
    public void Beyond_the_middle_the_place_counts(float x, float depth, bool boosts, float column, float row) =>
        Assert.Equal(new Vector3(column, 0, row), FingerAim.Place(new(x, 0, depth), boosts));
}
