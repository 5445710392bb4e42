using Nexa;

namespace Server.Request;

/// <summary>Decks, cards and the deck board.</summary>
public static partial class WebAPI
{
    public static UpdateDeckResponse parseGvUpdateDeckResponse(UpdateDeckResponse response) =>
        Keep(response, player => player.updateUserDeckList(response.UserDeck!, response.IsDelete));

    public static GetRecipeListResponse parseGvGetRecipeListResponse(GetRecipeListResponse response) =>
        Keep(response, player => player.setRecipeList(response.RecipeList));
    public static GetMyRecipeListResponse parseGvGetMyRecipeListResponse(GetMyRecipeListResponse response) =>
        Keep(response, player => player.setMyRecipeList(response.RecipeList));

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
