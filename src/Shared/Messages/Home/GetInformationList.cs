namespace Nexa;

public sealed record GetInformationListRequest : HttpRequest<GetInformationListResponse>;

public sealed class GetInformationListResponse : SuccessResponse
{
    public InformationListParam[] InformationList { get; set; }
    public int InformationCount { get; set; }

    public sealed class InformationListParam : Row
    {
        public long InfoId { get => Get<long>(); init => Put(value); }
        public string Title { get => Get<string>(); init => Put(value); }
        public int InfoKind { get => Get<int>(); init => Put(value); }
        public DateTime StartDate { get => Get<DateTime>(); init => Put(value); }
        public DateTime EndDate { get => Get<DateTime>(); init => Put(value); }
        public int ButtonType { get => Get<int>(); init => Put(value); }
        public string ButtonImageUri { get => Get<string>(); init => Put(value); }
        public string HtmlUri { get => Get<string>(); init => Put(value); }
    }
}
