namespace Nexa;

public sealed class GetMyRecipeListResponse : SuccessResponse
{
    public RecipeListParam[] RecipeList { get; set; }

    public sealed class RecipeListParam : RecipeRow;
}
