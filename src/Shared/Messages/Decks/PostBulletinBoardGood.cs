namespace Nexa;

[KeptAs("PostGood")]
public sealed record PostBulletinBoardGoodRequest(long RecipeId) : HttpRequest<PostBulletinBoardGoodResponse>;

public sealed class PostBulletinBoardGoodResponse : SuccessResponse
{
    public long RecipeId { get; set; }
    public int GoodCount { get; set; }
}
