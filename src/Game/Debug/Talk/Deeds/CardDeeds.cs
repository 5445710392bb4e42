using static Sixfold.Game.Debug.Deeds;

namespace Sixfold.Game.Debug;

internal static class CardDeeds
{
    [Deed(trades: true)]
    private static void CraftCard(StateStack s)
    {
        var card = Wishes.Of(GameData.UnitTable!.Records.Select(unit => unit.Id));
        var unit = GameData.UnitTable[card];
        var recipe = GameData.CraftTable!.Records.Find(row => row.ClanId == unit?.ClanId && row.Rarity == unit.Rarity && row.SpCard == unit.IsSp);
        SharedStateDelegates.PushStateRequestCraftCardApi(s, card, recipe?.Id ?? 1);
    }

    [Deed(trades: true)]
    private static void DissolveCard(StateStack s) =>
        SharedStateDelegates.PushStateRequestMaterializeCardApi(s, Wishes.Of(Me.UserCardList?.Select(card => card.CardId)));

    [Deed(trades: true)] private static void SaveDeck(StateStack s) => Save(s, isDelete: false);
    [Deed(trades: true)] private static void DeleteDeck(StateStack s) => Save(s, isDelete: Me.UserDeckList!.Count > 2);
    [Deed]
    private static void CreateDeckCode(StateStack s) =>
        SharedStateDelegates.PushStateRequestCreateDeckCodeApi(s, Wishes.Of(Me.UserDeckList?.Select(deck => deck.DeckId)));

    [Deed]
    private static void InputDeckCode(StateStack s) =>
        SharedStateDelegates.PushStateRequestInputDeckCodeApi(s, (GameData.GetApiResponse("CreateDeckCode") as Nexa.CreateDeckCodeResponse)?.DeckCode
            ?? "12345678");

    /// <summary>Changes a deck, copies it as a new one, or deletes it.</summary>
    private static void Save(StateStack s, bool isDelete)
    {
        if (Me.UserDeckList is not [_, ..] decks) return;
        var deck = Chance.Decide.Pick(decks);
        var less = Chance.Decide.Int(0, 3);
        var isNew = !isDelete && decks.Count < 5 && Chance.Decide.Int(0, 2) == 0;
        SharedStateDelegates.PushStateRequestUpdateDeckApi(
            s, isNew ? 0 : deck.DeckId, Wishes.Text("Lamps", "Second try", deck.DeckName), deck.FightBGId, deck.SleeveId, deck.FightSkinId, deck.ClanId,
            deck.FsCardId, [.. deck.CardId.Skip(less)], [.. deck.Trigger.Skip(less)], isDelete, 0, 0);
    }
}
