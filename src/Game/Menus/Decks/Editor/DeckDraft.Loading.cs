using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>What a stored deck lost on its way into the editor. The player gets a message about it.</summary>
[Flags]
public enum DraftLoss
{
    None = 0,
    /// <summary>A special print that isn't owned, or not in this number, became the plain one.</summary>
    SpecialPrint = 1,
    /// <summary>Another illustration that isn't owned became the first one.</summary>
    Illustration = 2,
    /// <summary>A card no longer exists.</summary>
    Card = 4,
}

/// <summary>How a draft begins: its pool, then the cards of a stored deck.</summary>
public sealed partial class DeckDraft
{
    /// <summary>Fills the pool with everything that a deck of this clan may hold.</summary>
    public void GetCardList(long clanId)
    {
        DeckCards = [];
        AllCardPool.Clear();
        AllCardPool.AddRange(CardOrder.InPool((GameData.UnitTable?.Records ?? []).Where(unit => unit.Id > 0 && Fits(unit, clanId))
            .Select(unit => new ModelCard(unit))
            .Where(card => card.Possess || CanBeHad(card))));
        foreach (var card in AllCardPool)
        {
            card.SetCount(card.PossessCount);
            // Every card of the highest grade has a trigger.
            if (card.Grade == MenuDefines.MaxGrade) card.SetTrigger(TriggerId.Critical);
        }
    }

    /// <summary>Moves the cards of that deck from the pool into the draft.</summary>
    public DraftLoss GetDeckCards(ModelDeck deck)
    {
        var loss = DraftLoss.None;
        if (deck.FsCardId > 0) loss |= Take(deck.FsCardId, 0);
        foreach (var (id, trigger) in deck.CardId.Zip(deck.Trigger)) loss |= Take(id, trigger);
        return loss;
    }

    private static bool Fits(UnitRecord unit, long clanId) =>
        unit.ClanId == clanId || unit.ClanId == DeckRules.AnyClan || (unit.SubClanId != 0 && unit.SubClanId == clanId);

    /// <summary>Cards that are yet to appear stay secret.</summary>
    private static bool CanBeHad(ModelCard card) =>
        DebugOptions.GetShowAllCard || card.IsShowList && Periods.Date(card.Record!.StartDate) <= Director.CurrentTime;

    private ModelCard? SpCardToNormalCard(ModelCard card) => GetCard(card.Id - card.Id % 10 + 1);
    private ModelCard? AnotherIllustCardToNormalCard(ModelCard card) => card.IllustNumber == 1 ? null : GetCard(card.Id - card.Id % 1000 + 11);

    private DraftLoss Take(long cardId, long trigger)
    {
        var card = GetCard(cardId);
        // The tables no longer know the card.
        var loss = card == null ? DraftLoss.Card : DraftLoss.None;
        // Special prints aren't lent: plain copies replace those that are missing.
        if (card is { Count: < 1, IsSp: true })
        {
            card = SpCardToNormalCard(card);
            loss = card == null ? DraftLoss.Card : DraftLoss.SpecialPrint;
        }

        if (card is { Possess: false, IsShowList: false })
        {
            card = AnotherIllustCardToNormalCard(card);
            loss |= card == null ? DraftLoss.Card : DraftLoss.Illustration;
        }

        if (card == null) return loss;
        if (card.Grade == MenuDefines.MaxGrade && trigger != 0) SetTriggerForSameCardNameIdCard(card.Id, (TriggerId)trigger);
        AddCardToDeck(card.Id);
        return loss;
    }
}
