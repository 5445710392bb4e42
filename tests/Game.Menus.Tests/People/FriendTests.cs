using Nexa;

namespace Sixfold.Game.Menus.Tests;

public sealed class FriendTests
{
    private static readonly DateTime Noon = new(2026, 7, 1, 12, 0, 0);

    public FriendTests() => World.Reset();

    /// <summary>Units are rounded down. Without tables, a text is its key.</summary>
    [Theory]
    [InlineData(25 * 60, "ONE_DAYS")]
    [InlineData(24 * 60, "HOURS")]
    [InlineData(61, "ONE_HOURS")]
    [InlineData(60, "MINUTES")]
    [InlineData(59, "MINUTES")]
    [InlineData(2, "NOW")]
    public void Absence_is_shown_in_whole_units(int minutes, string text) => Assert.Equal("HOME_FRIEND_LIST_DATE_" + text, FriendDates.GetTextLastLoginDate(TimeSpan.FromMinutes(minutes)));

    [Theory]
    [InlineData("203429636", true)]
    [InlineData(" 0203429636 ", true)]
    [InlineData("-203429636", true)]
    [InlineData("20342963", false)]
    [InlineData("2034296361", false)]
    [InlineData("0", false)]
    [InlineData("lamp", false)]
    [InlineData("-9223372036854775808", false)]
    public void A_number_has_nine_digits(string text, bool valid) => Assert.Equal(valid, LayerHomeFriend.ExistsInputId(text));

    /// <summary>Three friends: 1 was here last, 2 and 3 an hour earlier; 3 is the oldest friend.</summary>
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
    public void More_people_need_a_taller_dialog(int people, float height) => Assert.Equal(height, new LayerHomeFriendRequestDialog().HeightFor(people));

    /// <summary>Rows are set up again whenever they come back into sight.</summary>
    [Fact]
    public void Ticks_stay_while_their_rows_are_out_of_sight()
    {
        _ = new Stage(new() { Now = Noon });
        var row = new SceneObject("row").Add<UIFriendListItem>();
        var record = new FriendRecord<GetFriendListResponse.FriendListParam>(0, new() { FriendId = 1, Name = "Moth", Title = 1, Emblem = 1, LastLoginDate = Noon, FriendRegDate = Noon }, FriendEntityType.Removal, FriendSortType.LastLogin, null) { RemoveChecked = true };
        row.Setup([0, record, null]);
        Assert.True(record.RemoveChecked);
        record.SetItemType(FriendEntityType.Registered);
        Assert.False(record.RemoveChecked);
    }
}
