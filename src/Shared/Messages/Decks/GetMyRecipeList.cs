namespace Nexa;

[KeptAs("GetRecipeList")]
public sealed record GetMyRecipeListRequest : HttpRequest<GetMyRecipeListResponse>;

public sealed class GetMyRecipeListResponse : SuccessResponse
{
    public RecipeListParam[] RecipeList { get; set; }

    public sealed class RecipeListParam : RecipeRow;
}
