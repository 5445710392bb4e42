namespace Nexa;

public sealed record GetClanEventListRequest : HttpRequest<GetClanEventListResponse>;

public sealed class GetClanEventListResponse : SuccessResponse
{
    public ClanEventListParam[] ClanEventList { get; set; }
    public ClanEventStoryListParam[] ClanEventStoryList { get; set; }
    public ClanEventGradeListParam[] ClanEventGradeList { get; set; }
    public ClanEventDropItemListParam[] ClanEventDropItemList { get; set; }

    public sealed class ClanEventListParam : Row
    {
        public long ClanEventId { get => Get<long>(); init => Put(value); }
        public DateTime StartDate { get => Get<DateTime>(); init => Put(value); }
        /// <summary>The end of the fights.</summary>
        public DateTime EndDate { get => Get<DateTime>(); init => Put(value); }
        /// <summary>The end of draws and exchanges.</summary>
        public DateTime GachaEndDate { get => Get<DateTime>(); init => Put(value); }
        public long ChallengeItemId { get => Get<long>(); init => Put(value); }
        public long TokenId { get => Get<long>(); init => Put(value); }
        public long FightDeckGroupId { get => Get<long>(); init => Put(value); }
        public long StoryGroupId { get => Get<long>(); init => Put(value); }
        public long GachaGroupId { get => Get<long>(); init => Put(value); }
        public int GachaTokenConsumption { get => Get<int>(); init => Put(value); }
        public long StoryPoint { get => Get<long>(); init => Put(value); }
        public long StoryLevel { get => Get<long>(); init => Put(value); }
    }

    public sealed class ClanEventStoryListParam : ClanEventStoryRow;
    public sealed class ClanEventGradeListParam : ClanEventGradeRow;

    public sealed class ClanEventDropItemListParam : Row
    {
        public long ClanEventId { get => Get<long>(); init => Put(value); }
        public int Grade { get => Get<int>(); init => Put(value); }
        public int Type { get => Get<int>(); init => Put(value); }
        public long ItemId { get => Get<long>(); init => Put(value); }
        public long Count { get => Get<long>(); init => Put(value); }
    }
}
