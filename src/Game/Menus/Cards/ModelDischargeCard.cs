using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>A card from a pack. A copy too many has been turned into materials.</summary>
public sealed class ModelDischargeCard(long unitId, bool isMaterial)
{
    private MaterializeRecord? _materializeRecord;

    public ModelCard ModelCard { get; } = new(unitId, 0, 1, false, false);
    public bool IsMaterial { get; } = isMaterial;

    public long Id => ModelCard.Id;
    public int Rarity => ModelCard.Rarity;
    public long ClanId => ModelCard.ClanId;
    public bool Sp => ModelCard.IsSp;
    public int Count => ModelCard.Count;

    public MaterializeRecord? MaterializeRecord =>
        _materializeRecord ??= GameData.MaterializeTable?.Records.Find(row => row.Clan == ClanId && row.Rarity == Rarity && row.Sp == Sp);
    public long MaterializeItemId => MaterializeRecord?.ItemId1 ?? 0;
    public int MaterializeItemCount => MaterializeRecord?.Count1 ?? 0;
    /// <summary>The materials for all copies together.</summary>
    public int MaterializeItemTotalCount => MaterializeItemCount * Count;
    /// <summary>The paper of its clan that a rare card yields as well, for all copies together.</summary>
    public (long ItemId, int Count) Paper => (MaterializeRecord?.ItemId2 ?? 0, (MaterializeRecord?.Count2 ?? 0) * Count);

    /// <summary>
    /// Arranges a draw by the places in its packs: the last card first, since a pack's better card is where a stroke ends. Copies of a card take their
    /// marks in the order in which they are seen: the first one is the new one, and one too many comes last.
    /// </summary>
    public static List<ModelDischargeCard> Shown(long[] ids, bool[] isMaterial, bool[] isNew)
    {
        var drawn = ids.Index().GroupBy(card => card.Item, card => card.Index).ToDictionary(copies => copies.Key, copies => new Queue<int>(copies));
        var shown = new ModelDischargeCard[ids.Length];
        foreach (var place in Enumerable.Range(0, ids.Length).Chunk(GachaAnimationManager.CountCardUnitPack).SelectMany(pack => pack[1..].Append(pack[0])))
        {
            var id = ids[^(place + 1)];
            var mark = drawn[id].Dequeue();
            shown[place] = new(id, isMaterial[mark]);
            shown[place].ModelCard.SetIsNew(isNew[mark]);
        }

        return [.. shown];
    }

    public void SetCount(int count) => ModelCard.SetCount(count);
    public void AddCount() => ModelCard.Increment();
}
