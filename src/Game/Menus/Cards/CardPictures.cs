using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>Keeps the pictures of cards that may be shown next, so that turning a page reveals faces, not backs.</summary>
public sealed class CardPictures(IllustKit? kit)
{
    private IllustHandle[] _held = [];
    private int _seen;

    /// <summary>Whether a card in sight has no picture yet. Cards that may come next don't count.</summary>
    public bool IsLoading => _held.Take(_seen).Any(handle => handle.IsLoading);

    /// <summary>Requests everything that a card's face needs. The caller must release the handle to the kit.</summary>
    public static IllustHandle Take(IllustKit kit, ModelCard card)
    {
        var handle = kit.AllocHandleWithUnitId(card.Id);
        kit.RequestCardTex(handle);
        if (card.IsSp) kit.RequestGlintMat(handle);
        return handle;
    }

    /// <summary>Holds the pictures of a list's current page, counted from 1, and of its neighbours.</summary>
    public void Hold(IEnumerable<CardListPageRecord> pages, int present)
    {
        Hold(CardsOn(present), CardsOn(present + 1).Concat(CardsOn(present - 1)));

        IEnumerable<ModelCard> CardsOn(int page) => pages.ElementAtOrDefault(page - 1)?.Records.Select(card => card.ModelCard!) ?? [];
    }

    /// <summary>Holds the pictures of these cards from now on. Pictures held before stay if they are among them.</summary>
    public void Hold(IEnumerable<ModelCard> seen, IEnumerable<ModelCard>? next = null)
    {
        if (kit == null) return;
        var (before, cards) = (_held, seen.ToArray());
        _seen = cards.Length;
        cards = [.. cards, .. next ?? []];
        _held = [.. cards.Select(card => Take(kit, card))];
        Picture.Expect(cards.SelectMany(card => kit.RarePresets.SafeGetElementAt(card.Rarity)?.Face ?? []));
        foreach (var handle in before) kit.ReleaseHandle(handle);
    }

    public void Reset() => Hold([]);
}
