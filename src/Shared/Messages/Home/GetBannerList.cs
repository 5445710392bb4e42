namespace Nexa;

public sealed record GetBannerListRequest(long Category) : HttpRequest<GetBannerListResponse>;

public sealed class GetBannerListResponse : SuccessResponse
{
    public BannerListParam[] BannerList { get; set; }

    public sealed class BannerListParam : Row
    {
        public DateTime EndDate { get => Get<DateTime>(); init => Put(value); }
        public DateTime EventEndDate { get => Get<DateTime>(); init => Put(value); }
        public string TextRouleId { get => Get<string>(); init => Put(value); }
        public string Text1Condition { get => Get<string>(); init => Put(value); }
        public string TextRouleId2 { get => Get<string>(); init => Put(value); }
        public string Text2Condition { get => Get<string>(); init => Put(value); }
        public long Priority { get => Get<long>(); init => Put(value); }
        public long ActiveFG { get => Get<long>(); init => Put(value); }
        public string BannerImageId { get => Get<string>(); init => Put(value); }
        /// <summary>"0" nothing, "1" a menu, "2" the page in Params01.</summary>
        public string TransitionType { get => Get<string>(); init => Put(value); }
        public string TransitionScenes01 { get => Get<string>(); init => Put(value); }
        public string TransitionScenes02 { get => Get<string>(); init => Put(value); }
        public string Params01 { get => Get<string>(); init => Put(value); }
        public string Params02 { get => Get<string>(); init => Put(value); }
    }
}
