using static Sixfold.Game.Debug.Deeds;

namespace Sixfold.Game.Debug;

internal static class BoardDeeds
{
    [Deed]
    private static void GetRecipeList(StateStack s) =>
        SharedStateDelegates.PushStateRequestGetRecipeListApi(s, Wishes.Of([0, 11, 21, 31]), 2026, 1, 1, 2026, Wishes.Number(12), 1);
    [Deed] private static void GetMyRecipeList(StateStack s) => SharedStateDelegates.PushStateRequestGetMyRecipeListApi(s);

    [Deed(trades: true)]
    private static void PostRecipe(StateStack s) =>
        SharedStateDelegates.PushStateRequestPostRecipeApi(
            s, Chance.Decide.Int(0, 2) == 0 ? 0 : Wishes.Of(Mine), Wishes.Of(Me.UserDeckList?.Select(deck => deck.DeckId)), Wishes.Text("One more?", ""));

    [Deed(trades: true)] private static void DeleteRecipe(StateStack s) => SharedStateDelegates.PushStateRequestDeleteRecipe(s, Wishes.Of(Mine));
    [Deed(trades: true)] private static void PostGood(StateStack s) => SharedStateDelegates.PushStateRequestPostBulletinBoardGoodApi(s, Wishes.Of(Shown));
    [Deed(trades: true)] private static void CancelGood(StateStack s) => SharedStateDelegates.PushStateRequestCancelBulletinBoardGoodApi(s, Wishes.Of(Shown));

    private static IEnumerable<long>? Mine => Me.MyRecipeList?.Select(recipe => recipe.RecipeId);
    private static IEnumerable<long>? Shown => Me.RecipeList?.Select(recipe => recipe.RecipeId);
}
