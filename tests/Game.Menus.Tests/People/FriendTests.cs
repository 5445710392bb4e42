using Nexa;

namespace Sixfold.Game.Menus.Tests;

public sealed class FriendTests
{
    private static readonly DateTime Noon = new(2026, 7, 1, 12, 0, 0);

    public FriendTests() => World.Reset();

    /// <summary>What has only begun doesn't count. Without tables a text is its key.</summary>
    [Theory]
    [InlineData(25 * 60, "ONE_DAYS")]
    [InlineData(24 * 60, "HOURS")]
    [InlineData(61, "ONE_HOURS")]
    [InlineData(60, "MINUTES")]
    [InlineData(59, "MINUTES")]
    [InlineData(2, "NOW")]
    public void Absence_is_told_in_whole_units(int minutes, string text) => Assert.Equal("HOME_FRIEND_LIST_DATE_" + text, FriendDates.Ago(TimeSpan.FromMinutes(minutes)));

    [Theory]
    [InlineData("203429636", true)]
    [InlineData(" 0203429636 ", true)]
    [InlineData("-203429636", true)]
    [InlineData("20342963", false)]
    [InlineData("2034296361", false)]
    [InlineData("0", false)]
    [InlineData("lamp", false)]
    public void A_number_has_nine_digits(string text, bool valid) => Assert.Equal(valid, LayerHomeFriend.ExistsInputId(text));

    /// <summary>Three friends: 1 came last, 2 and 3 an hour before him; 3 is the oldest friend.</summary>
    [Theory]
    [InlineData(FriendSortType.LastLogin, true, "1 2 3")]
    [InlineData(FriendSortType.LastLogin, false, "2 3 1")]
    [InlineData(FriendSortType.Approved, true, "3 1 2")]
    [InlineData(FriendSortType.Approved, false, "2 1 3")]
    public void Friends_are_sorted_and_equals_stay_in_order(FriendSortType sort, bool ascending, string order)
    {
        (int Id, int Away, int Days)[] friends = [(1, 0, 5), (2, 1, 1), (3, 1, 9)];
        var records = friends.Select((friend, i) => new FriendRecord<GetFriendListResponse.FriendListParam>(
            i, new() { FriendId = friend.Id, Name = "", Title = 1, Emblem = 1, LastLoginDate = Noon.AddHours(-friend.Away), FriendRegDate = Noon.AddDays(-friend.Days) }, FriendEntityType.Registered, sort, null));
        Assert.Equal(order, string.Join(' ', LayerHomeFriend.Sorted(records, sort, ascending).Select(record => record.ShownName)));
    }

    [Theory]
    [InlineData(1, 460)]
    [InlineData(3, 746)]
    [InlineData(6, 950)]
    public void The_question_grows_with_the_people(int people, float height) => Assert.Equal(height, new LayerHomeFriendRequestDialog().HeightFor(people));
}
