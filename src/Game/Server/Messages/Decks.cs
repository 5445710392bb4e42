namespace Nexa;

public sealed class UpdateDeckRequest(
    long deckId, string? deckName, long playMatId, long sleeveId, long skinId, long clanId, long fsCardId, long[] cardId, long[] trigger,
    bool isDelete, long recipeId, long sampleRecipeId) : HttpRequest<UpdateDeckResponse>(
    ("DeckId", deckId), ("DeckName", deckName), ("FightBGId", playMatId), ("SleeveId", sleeveId), ("FightSkinId", skinId), ("ClanId", clanId),
    ("FsCardId", fsCardId), ("CardId", cardId), ("Trigger", trigger), ("IsDelete", isDelete), ("RecipeId", recipeId),
    ("SampleRecipeId", sampleRecipeId));

public sealed class CreateDeckCodeRequest(long deckId) : HttpRequest<CreateDeckCodeResponse>(("DeckId", deckId));
public sealed class InputDeckCodeRequest(string? deckCode) : HttpRequest<InputDeckCodeResponse>(("DeckCode", deckCode));
public sealed class CraftCardRequest(long[] cardIds, long[] craftIds) : HttpRequest<CraftCardResponse>(("CardId", cardIds), ("CraftId", craftIds));
public sealed class MaterializeCardRequest(long[] cardIds) : HttpRequest<MaterializeCardResponse>(("CardId", cardIds));

public sealed class GetRecipeListRequest(
    long clanId, int playingTag, int buildTag, int conceptTag, int startYear, int startMonth, int startDay, int endYear, int endMonth, int endDay) : HttpRequest<GetRecipeListResponse>(
    ("ClanId", clanId), ("PlayingTag", playingTag), ("BuildTag", buildTag), ("ConceptTag", conceptTag), ("StartYear", startYear),
    ("StartMonth", startMonth), ("StartDay", startDay), ("EndYear", endYear), ("EndMonth", endMonth), ("EndDay", endDay));

public sealed class GetMyRecipeListRequest() : HttpRequest<GetMyRecipeListResponse>();

public sealed class PostRecipeRequest(long recipeId, long deckId, int playingTag, int buildTag, int conceptTag, string? comment, bool isDelete) : HttpRequest<PostRecipeResponse>(
    ("RecipeId", recipeId), ("DeckId", deckId), ("PlayingTag", playingTag), ("BuildTag", buildTag), ("ConceptTag", conceptTag), ("Comment", comment),
    ("IsDelete", isDelete));

public sealed class PostBulletinBoardGoodRequest(long recipeId) : HttpRequest<PostBulletinBoardGoodResponse>(("RecipeId", recipeId));
public sealed class CancelBulletinBoardGoodRequest(long recipeId) : HttpRequest<CancelBulletinBoardGoodResponse>(("RecipeId", recipeId));
