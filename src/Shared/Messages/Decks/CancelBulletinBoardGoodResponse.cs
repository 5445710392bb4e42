namespace Nexa;

public sealed class CancelBulletinBoardGoodResponse : SuccessResponse
{
    public long RecipeId { get; set; }
    public int GoodCount { get; set; }
}
