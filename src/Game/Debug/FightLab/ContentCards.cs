using Client.DataModel.Tables;
using Plinth.AssetBundles;

namespace Sixfold.Game.FightLab;

/// <summary>The game's own cards by grade, one after the other, so that a position shows many of them.</summary>
public sealed class ContentCards
{
    private readonly ILookup<(int Grade, bool IsSentinel), UnitRecord> _cards;
    private readonly Dictionary<(int, bool), int> _given = [];

    public ContentCards()
    {
        var drawn = (GameData.UnitTable?.Records ?? []).Where(unit => AssetBundleManager.ContainsInCatalog(GameData.UnitIdToCardAssetBundleName(unit.Id))).DistinctBy(unit => unit.Id / 10);
        _cards = drawn.ToLookup(unit => ((int)unit.Grade, unit.IsSentinel));
    }

    public IEnumerable<UnitRecord> All => _cards.SelectMany(cards => cards);

    /// <summary>As <see cref="LabCards.Id"/>: kind 2 is a sentinel, where there is one.</summary>
    public UnitRecord Next(int grade, int kind)
    {
        var key = (grade, kind == 2);
        UnitRecord[] cards = [.. _cards.Contains(key) ? _cards[key] : _cards[(grade, false)]];
        var turn = _given[key] = _given.GetValueOrDefault(key) + 1;
        return cards[(turn - 1) % cards.Length];
    }
}
