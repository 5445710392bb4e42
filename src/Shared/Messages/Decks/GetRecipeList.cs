namespace Nexa;

public sealed record GetRecipeListRequest(
    long ClanId, int PlayingTag, int BuildTag, int ConceptTag,
    int StartYear, int StartMonth, int StartDay, int EndYear, int EndMonth, int EndDay) : HttpRequest<GetRecipeListResponse>;

public sealed class GetRecipeListResponse : SuccessResponse
{
    public RecipeListParam[] RecipeList { get; set; }

    public sealed class RecipeListParam : RecipeRow;
}
