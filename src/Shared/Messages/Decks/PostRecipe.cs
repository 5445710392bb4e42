using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Available_For_Fight, Limit_Over_Post_Count)]
public sealed record PostRecipeRequest(
    long RecipeId, long DeckId, int PlayingTag, int BuildTag, int ConceptTag, string? Comment, bool IsDelete) : HttpRequest<PostRecipeResponse>;

public sealed class PostRecipeResponse : SuccessResponse
{
    public int PostCount { get; set; }
    /// <summary>The whole posted deck, even if it was deleted.</summary>
    public RecipeDataParam? RecipeData { get; set; }
    public long DeleteRecipeId { get; set; }

    public sealed class RecipeDataParam : RecipeRow;
}
