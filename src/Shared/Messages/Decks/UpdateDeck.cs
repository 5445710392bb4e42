using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Limit_Over_Deck_Card_Count, Limit_Over_Deck_Count)]
public sealed record UpdateDeckRequest(
    long DeckId, string? DeckName, long FightBGId, long SleeveId, long FightSkinId, long ClanId, long FsCardId, long[] CardId, long[] Trigger,
    bool IsDelete, long RecipeId, long SampleRecipeId) : HttpRequest<UpdateDeckResponse>;

public sealed class UpdateDeckResponse : SuccessResponse
{
    /// <summary>The whole deck, even if it was deleted.</summary>
    public UserDeckParam? UserDeck { get; set; }
    public bool IsDelete { get; set; }

    public sealed class UserDeckParam : DeckRow;
}
