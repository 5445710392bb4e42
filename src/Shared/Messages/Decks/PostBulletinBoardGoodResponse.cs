namespace Nexa;

public sealed class PostBulletinBoardGoodResponse : SuccessResponse
{
    public long RecipeId { get; set; }
    public int GoodCount { get; set; }
}
