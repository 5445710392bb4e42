using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>What a stored deck lost on its way into the editor. The player is told.</summary>
[Flags]
public enum DraftLoss
{
    None = 0,
    /// <summary>A special print that isn't owned became the plain one.</summary>
    SpecialPrint = 1,
    /// <summary>Another illustration that isn't owned became the first one.</summary>
    Illustration = 2,
    /// <summary>A card can't be had any more.</summary>
    Card = 4,
}

/// <summary>How it begins.</summary>
public sealed partial class DeckDraft
{
    /// <summary>Fills the pool with all that a deck of this clan may hold, and the deck with those cards.</summary>
    public DraftLoss Load(ModelDeck deck)
    {
        Entries = [];
        Pool.Clear();
        Pool.AddRange(CardOrder.InPool((GameData.UnitTable?.Records ?? []).Where(unit => unit.Id > 0 && Fits(unit, deck.ClanId)).Select(unit => new ModelCard(unit)).Where(card => card.Possess || CanBeHad(card))));
        foreach (var card in Pool)
        {
            card.SetCount(card.PossessCount);
            // Every card of the highest grade bears a trigger.
            if (card.Grade == MenuDefines.MaxGrade) card.SetTrigger(TriggerId.Critical);
        }

        var loss = DraftLoss.None;
        if (deck.FsCardId > 0) loss |= Take(deck.FsCardId, 0);
        foreach (var (id, trigger) in deck.CardId.Zip(deck.Trigger)) loss |= Take(id, trigger);
        return loss;
    }

    private static bool Fits(UnitRecord unit, long clanId) => unit.ClanId == clanId || unit.ClanId == DeckRules.AnyClan || (unit.SubClanId != 0 && unit.SubClanId == clanId);

    /// <summary>Cards to come stay secret.</summary>
    private static bool CanBeHad(ModelCard card) => card.IsShowList && Periods.Date(card.Record!.StartDate) <= Director.CurrentTime;

    private DraftLoss Take(long cardId, long trigger)
    {
        var card = Find(cardId);
        // Nobody knows it any more.
        var loss = card == null ? DraftLoss.Card : DraftLoss.None;
        if (card is { Possess: false, IsSp: true })
        {
            card = Find(cardId - cardId % 10 + 1);
            loss = card == null ? DraftLoss.Card : DraftLoss.SpecialPrint;
        }

        if (card is { Possess: false, IsShowList: false })
        {
            card = card.IllustNumber == 1 ? null : Find(card.Id - card.Id % 1000 + 11);
            loss |= card == null ? DraftLoss.Card : DraftLoss.Illustration;
        }

        if (card == null) return loss;
        if (card.Grade == MenuDefines.MaxGrade && trigger != 0) SetTrigger(card.Id, (TriggerId)trigger);
        Add(card.Id);
        return loss;
    }
}
