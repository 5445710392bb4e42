namespace Nexa;

public sealed record GetExtraFightListRequest : HttpRequest<GetExtraFightListResponse>;

public sealed class GetExtraFightListResponse : SuccessResponse
{
    public UserExtraFightListParam[] UserExtraFightList { get; set; }

    public sealed class UserExtraFightListParam : KeptRow
    {
        public long ExtraFightId { get => Get<long>(); init => Put(value); }
        public bool IsNew { get => Get<bool>(); init => Put(value); }
        public bool IsClear { get => Get<bool>(); init => Put(value); }
        /// <summary>1 training, 2 challenge.</summary>
        public int ChallengeType { get => Get<int>(); init => Put(value); }
    }
}
