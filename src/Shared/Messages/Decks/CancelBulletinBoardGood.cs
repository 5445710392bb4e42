namespace Nexa;

[KeptAs("PostGood")]
public sealed record CancelBulletinBoardGoodRequest(long RecipeId) : HttpRequest<CancelBulletinBoardGoodResponse>;

public sealed class CancelBulletinBoardGoodResponse : SuccessResponse
{
    public long RecipeId { get; set; }
    public int GoodCount { get; set; }
}
