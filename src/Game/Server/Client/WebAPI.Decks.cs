using Nexa;

namespace Server.Request;

/// <summary>Decks, cards and the deck board.</summary>
public static partial class WebAPI
{
    public static ApiCall<UpdateDeckResponse> updateDeck(
        long deckId, string? deckName, long playMatId, long sleeveId, long skinId, long clanId, long fsCardId, long[] cardId, long[] trigger,
        bool isDelete, long recipeId, long sampleRecipeId) =>
        Post(new UpdateDeckRequest(deckId, deckName, playMatId, sleeveId, skinId, clanId, fsCardId, cardId, trigger, isDelete, recipeId, sampleRecipeId), parseGvUpdateDeckResponse);

    public static ApiCall<CreateDeckCodeResponse> createDeckCode(long deckId) => Post(new CreateDeckCodeRequest(deckId));
    public static ApiCall<InputDeckCodeResponse> inputDeckCode(string? deckCode) => Post(new InputDeckCodeRequest(deckCode));
    public static ApiCall<CraftCardResponse> craftCard(long[] cardIds, long[] craftIds) => Post(new CraftCardRequest(cardIds, craftIds), parseGvCraftCardResponse);
    public static ApiCall<MaterializeCardResponse> materializeCard(long[] cardIds) => Post(new MaterializeCardRequest(cardIds), parseGvMaterializeCardResponse);

    public static ApiCall<GetRecipeListResponse> getRecipeList(
        long clanId, int playingTag, int buildTag, int conceptTag, int startYear, int startMonth, int startDay, int endYear, int endMonth, int endDay) =>
        Post(new GetRecipeListRequest(clanId, playingTag, buildTag, conceptTag, startYear, startMonth, startDay, endYear, endMonth, endDay), parseGvGetRecipeListResponse);

    public static ApiCall<GetMyRecipeListResponse> getMyRecipeList() => Post(new GetMyRecipeListRequest(), parseGvGetMyRecipeListResponse);

    public static ApiCall<PostRecipeResponse> postRecipe(long recipeId, long deckId, int playingTag, int buildTag, int conceptTag, string? comment, bool isDelete) =>
        Post(new PostRecipeRequest(recipeId, deckId, playingTag, buildTag, conceptTag, comment, isDelete), parseGvPostRecipeResponse);

    public static ApiCall<PostBulletinBoardGoodResponse> postBulletinBoardGood(long recipeId) => Post(new PostBulletinBoardGoodRequest(recipeId), parseGvPostBulletinBoardGoodResponse);

    public static ApiCall<CancelBulletinBoardGoodResponse> cancelBulletinBoardGood(long recipeId) =>
        Post(new CancelBulletinBoardGoodRequest(recipeId), parseGvCancelBulletinBoardGoodResponse);

    public static UpdateDeckResponse parseGvUpdateDeckResponse(UpdateDeckResponse response) => Keep(response, player => player.updateUserDeckList(response.UserDeck!, response.IsDelete));

    public static CraftCardResponse parseGvCraftCardResponse(CraftCardResponse response) => Keep(response, player =>
    {
        player.Trade(response.ItemTradeList);
        player.KeepClans(response.UserClanInfoList);
    });

    public static MaterializeCardResponse parseGvMaterializeCardResponse(MaterializeCardResponse response) => Keep(response, player => player.Trade(response.ItemTradeList));
    public static GetRecipeListResponse parseGvGetRecipeListResponse(GetRecipeListResponse response) => Keep(response, player => player.setRecipeList(response.RecipeList));
    public static GetMyRecipeListResponse parseGvGetMyRecipeListResponse(GetMyRecipeListResponse response) => Keep(response, player => player.setMyRecipeList(response.RecipeList));

    public static PostRecipeResponse parseGvPostRecipeResponse(PostRecipeResponse response) => Keep(response, player =>
    {
        player.updateMyRecipe(response.RecipeData!);
        if (response.DeleteRecipeId != 0) player.deleteMyRecipe(response.DeleteRecipeId);
        player.updatePostCount(response.PostCount);
    });

    public static PostBulletinBoardGoodResponse parseGvPostBulletinBoardGoodResponse(PostBulletinBoardGoodResponse response) => Keep(response, player =>
        player.updateRecipe(response.RecipeId, response.GoodCount));

    public static CancelBulletinBoardGoodResponse parseGvCancelBulletinBoardGoodResponse(CancelBulletinBoardGoodResponse response) => Keep(response, player =>
        player.updateRecipe(response.RecipeId, response.GoodCount, isGood: false));
}
