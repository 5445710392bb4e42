namespace Client.Scenes.Menus;

/// <summary>What an offer gives. A set shows its first items side by side.</summary>
public sealed class UIExchangeItemThumbnail : Component
{
    [Scene] private UIItemThumbnail? _single;
    [Scene] private SceneObject? _set;
    [Scene] private UIItemThumbnail[] _things = [];

    /// <param name="record">The offer.</param>
    /// <param name="isTappable">Whether a tap shows an item's details.</param>
    public void Setup(ExchangeRecord record, bool isTappable)
    {
        GameHelper.SetActive(_set, record.IsSetPrize);
        GameHelper.SetActive(_single, !record.IsSetPrize);
        if (!record.IsSetPrize)
            _single?.Setup(record.ExchangeItemId, record.ItemKit, isTappable ? () => record.ItemThumbnailCallback(record.ExchangeItemId, false) : null);
        var prizes = record.IsSetPrize ? record.ServerData.PrizeGroupParams : [];
        Action? tell = isTappable ? () => record.ItemThumbnailCallback(record.PrizeExchangeId, true) : null;
        for (var i = 0; i < _things.Length; i++)
        {
            GameHelper.SetActive(_things[i], i < prizes.Length);
            if (i < prizes.Length) _things[i].Setup(prizes[i].Type, prizes[i].ItemId, record.ItemKit, tell);
        }
    }

    public void Reset()
    {
        _single?.Reset();
        foreach (var thing in _things) thing.Reset();
    }
}
