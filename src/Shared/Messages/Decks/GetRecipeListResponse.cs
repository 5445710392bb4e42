namespace Nexa;

public sealed class GetRecipeListResponse : SuccessResponse
{
    public RecipeListParam[] RecipeList { get; set; }

    public sealed class RecipeListParam : RecipeRow;
}
