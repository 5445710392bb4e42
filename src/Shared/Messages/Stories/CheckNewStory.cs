namespace Nexa;

public sealed record CheckNewStoryRequest : HttpRequest<CheckNewStoryResponse>;

public sealed class CheckNewStoryResponse : SuccessResponse
{
    public UserStoriesListParam[] UserStoriesList { get; set; }

    public sealed class UserStoriesListParam : StoryRow;
}
