namespace Nexa;

public sealed class PostRecipeResponse : SuccessResponse
{
    public int PostCount { get; set; }
    /// <summary>Whole, also when it was deleted.</summary>
    public RecipeDataParam? RecipeData { get; set; }
    public long DeleteRecipeId { get; set; }

    public sealed class RecipeDataParam : RecipeRow;
}
