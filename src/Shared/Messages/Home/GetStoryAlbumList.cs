namespace Nexa;

public sealed record GetStoryAlbumListRequest : HttpRequest<GetStoryAlbumListResponse>;

public sealed class GetStoryAlbumListResponse : SuccessResponse
{
    public StoryAlbumInfoListParam[] StoryAlbumInfoList { get; set; }

    public sealed class StoryAlbumInfoListParam : Row
    {
        public long StoryAlbumId { get => Get<long>(); init => Put(value); }
        /// <summary>1 season, 2 clan, 3 elemental event.</summary>
        public int EventType { get => Get<int>(); init => Put(value); }
        public long EventId { get => Get<long>(); init => Put(value); }
        public long StoryId { get => Get<long>(); init => Put(value); }
    }
}
