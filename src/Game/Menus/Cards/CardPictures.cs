using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>Holds the pictures of cards that may be seen next. Who leafs on finds faces, not backs.</summary>
public sealed class CardPictures(IllustKit? kit)
{
    private IllustHandle[] _held = [];

    public bool IsLoading => Array.Exists(_held, handle => handle.IsLoading);

    /// <summary>Asks for all that a card's face needs. The handle is to be given back to the kit.</summary>
    public static IllustHandle Take(IllustKit kit, ModelCard card)
    {
        var handle = kit.AllocHandleWithUnitId(card.Id);
        kit.RequestCardTex(handle);
        if (card.IsSp) kit.RequestGlintMat(handle);
        return handle;
    }

    /// <summary>Holds the pictures of these cards from now on. What was held before stays if it is among them.</summary>
    public void Hold(IEnumerable<ModelCard> cards)
    {
        if (kit == null) return;
        var (before, next) = (_held, cards.ToArray());
        _held = [.. next.Select(card => Take(kit, card))];
        Picture.Expect(next.Select(card => card.Rarity).Distinct().SelectMany(rarity => kit.RarePresets.SafeGetElementAt(rarity)?.Face ?? []));
        foreach (var handle in before) kit.ReleaseHandle(handle);
    }

    public void Reset() => Hold([]);
}
